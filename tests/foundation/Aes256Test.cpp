/*
 * Checks AES-256 encryption of bytes, streams, strings and files by round trips, by damaged input
 * and by exchanging files with the openssl command. One Base64 text supplies both key and IV. The
 * exchange needs openssl on the path and a build folder that can be written to.
 */
#include "foundation/Aes256.h"
#include "foundation/Utils.h"
#include <gtest/gtest.h>

using namespace Orvo;

// Has to stay the same key and IV as the hexadecimal ones given to openssl below, or the exchange
// fails.
static const char* const keyAndIV = "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4v";
static const std::string text = "id,name\n1,한글 ₹\n";

static std::filesystem::path File(const char* name) { return std::filesystem::path(BUILD_FOLDER) / name; }

TEST(Aes256, PadsToWholeBlocks)
{
    Aes256 const cipher;
    // Padding always adds at least one byte, so 15 bytes fill one block but 16 need a second.
    // Likewise 10'000 is exactly 625 blocks and grows by a whole one.
    for (auto [size, enciphered] : {std::pair{0, 16}, {15, 16}, {16, 32}, {10'000, 10'016}}) {
        Aes256::Bytes const bytes(size, 7);
        auto const secret = cipher.Encrypt(bytes);
        EXPECT_EQ(secret.size(), std::size_t(enciphered));
        EXPECT_EQ(cipher.Decrypt(secret), bytes);
        auto const stream = cipher.EncryptToStream(bytes);
        EXPECT_EQ(ReadAllBytes(*cipher.DecryptToStream(*stream)), bytes);
    }
}

TEST(Aes256, RefusesWrongKeysAndDamagedData)
{
    Aes256 const cipher{keyAndIV};
    auto secret = cipher.EncryptString(text);
    // One byte less leaves an incomplete last block.
    secret.pop_back();
    EXPECT_THROW(cipher.Decrypt(secret), std::runtime_error);
    EXPECT_THROW(ReadAllBytes(*cipher.DecryptToStream(secret)), std::runtime_error);
    EXPECT_THROW(cipher.DecryptFromFile("/nowhere/table.bytes"), std::filesystem::filesystem_error);

    // Sixty Base64 characters hold 45 bytes. The endings make 45, 47 and 49, all beside the 48
    // needed for a 32 byte key and a 16 byte IV.
    std::string const base = std::string(keyAndIV).substr(0, 60);
    for (auto end : {"", "LS4=", "LS4vMA=="})
        try {
            Aes256{base + end};
            ADD_FAILURE() << end;
        } catch (const std::runtime_error& error) {
            EXPECT_STREQ(error.what(), "Wrong Key And IV");
        }
    // A character outside Base64 is reported as a different error from a wrong length.
    EXPECT_THROW(Aes256{base + "LS4?"}, std::invalid_argument);
}

TEST(Aes256, UnderstandsTheOpensslCommand)
{
    Aes256 const cipher{keyAndIV};
    auto const ours = File("ours.bytes"), theirs = File("theirs.bytes"), plain = File("plain.txt");
    auto const command = "openssl enc -aes-256-cbc -K 000102030405060708090a0b0c0d0e0f101112131415161718191a1b1c1d1e1f"
                         " -iv 202122232425262728292a2b2c2d2e2f";
    cipher.EncryptStringToFile(ours, text);
    // The tool first deciphers our file, then enciphers the result for us to read, so both
    // directions are covered.
    ASSERT_EQ(std::system((std::string(command) + " -d -in " + ours.string() + " -out " + plain.string()).c_str()), 0);
    ASSERT_EQ(std::system((std::string(command) + " -in " + plain.string() + " -out " + theirs.string()).c_str()), 0);
    EXPECT_EQ(cipher.DecryptStringFromFile(theirs), text);
    EXPECT_EQ(cipher.DecryptStringFromFile(ours), text);
    for (auto& file : {ours, theirs, plain})
        std::filesystem::remove(file);
}
