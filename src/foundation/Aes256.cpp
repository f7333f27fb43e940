/*
 * Enciphers and deciphers bytes, strings, files and streams with AES-256 in CBC mode through
 * OpenSSL. Each operation makes a new Run from the stored key and vector, feeds it with Next and
 * closes it with Last. Most functions have the whole text in memory and use Run::Whole, while
 * DecipheringStream pulls its source through in blocks as it is read. Faults are thrown as
 * exceptions, also out of a stream.
 */
#include "foundation/Aes256.h"
#include "foundation/Utils.h"
#include <algorithm>
#include <fstream>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <sodium.h>
#include <sstream>
#include <system_error>
#include <utility>

namespace Orvo {

namespace {
// The values go to OpenSSL as numbers, 0 to decrypt and 1 to encrypt, so the order matters.
enum class Way { Decrypt, Encrypt };

void Check(int result, const char* fault)
{
    // The OpenSSL calls used here return 1 when they succeed.
    if (result != 1)
        throw std::runtime_error(fault);
}

// One run of the cipher over a text that comes in pieces.
class Run {
public:
    Run(Way way, const Aes256::Key& key, const Aes256::Vector& vector)
    {
        Check(EVP_CipherInit_ex(_context.get(), EVP_aes_256_cbc(), nullptr, key.data(), vector.data(), int(way)),
            "no cipher");
    }
    Aes256::Bytes Next(Aes256::Range piece)
    {
        // OpenSSL counts in int, and the room for the result must fit as well.
        if (!std::in_range<int>(piece.size() + EVP_MAX_BLOCK_LENGTH))
            throw std::length_error("too much to encipher at once");
        // The cipher holds back what does not fill a block, so a call can give less or more than
        // it took, but by no more than a block. Enciphering 20 bytes gives 16 here and 16 from
        // Last.
        Aes256::Bytes result(piece.size() + EVP_MAX_BLOCK_LENGTH);
        int size = 0;
        Check(EVP_CipherUpdate(_context.get(), result.data(), &size, piece.data(), int(piece.size())), "no cipher");
        result.resize(size);
        return result;
    }
    Aes256::Bytes Last()
    {
        Aes256::Bytes result(EVP_MAX_BLOCK_LENGTH);
        int size = 0;
        // Adds the padding, or checks and removes it. Deciphering fails here if the length is no
        // multiple of 16 or the padding does not come out right. Nothing may follow on this run.
        Check(EVP_CipherFinal_ex(_context.get(), result.data(), &size), "the key is wrong or the data damaged");
        result.resize(size);
        return result;
    }
    Aes256::Bytes Whole(Aes256::Range bytes)
    {
        auto result = Next(bytes);
        auto const last = Last();
        result.insert(result.end(), last.begin(), last.end());
        return result;
    }

private:
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> _context{EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free};
};

class DecipheringBuffer : public std::streambuf {
protected:
    DecipheringBuffer(Run run, std::shared_ptr<std::istream> source) : _run(std::move(run)), _source(std::move(source))
    {
    }

    int underflow() override
    {
        // Next may give nothing for a short piece or a single block, as the cipher holds that
        // back. An empty buffer would mean the end to the reader, so this goes on until there is
        // text or the source is over.
        for (_plain.clear(); _plain.empty() && !_over;) {
            std::uint8_t block[4096];
            _source->read(reinterpret_cast<char*>(block), sizeof block);
            auto const size = static_cast<std::size_t>(_source->gcount());
            // Last runs once, when the source gives no more bytes. After that _over keeps the loop
            // from starting again, and each further call reports the end.
            _over = size == 0;
            _plain = _over ? _run.Last() : _run.Next({block, size});
        }
        auto const begin = reinterpret_cast<char*>(_plain.data());
        setg(begin, begin, begin + _plain.size());
        // The bytes are unsigned, so 0xFF returns 255 and is not taken for the end, which is
        // negative.
        return _plain.empty() ? traits_type::eof() : _plain[0];
    }

private:
    Run _run;
    std::shared_ptr<std::istream> _source;
    Aes256::Bytes _plain;
    bool _over = false;
};

// The buffer is a base and comes first, because it must exist before std::istream is given a
// pointer to it.
class DecipheringStream : DecipheringBuffer, public std::istream {
public:
    DecipheringStream(Run run, std::shared_ptr<std::istream> source)
        : DecipheringBuffer(std::move(run), std::move(source))
        , std::istream(static_cast<DecipheringBuffer*>(this))
    {
        // A stream catches what its buffer throws and sets badbit. With this it throws the fault
        // on, so damaged data does not look like a normal end.
        exceptions(badbit);
    }
};

Aes256::Range AsBytes(std::string_view text)
{
    return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
}

std::string AsText(const Aes256::Bytes& bytes) { return {bytes.begin(), bytes.end()}; }

template <class Stream>
Stream Open(const std::filesystem::path& path)
{
    Stream file{path, std::ios::binary};
    if (!file)
        throw std::filesystem::filesystem_error("no access", path, {errno, std::generic_category()});
    return file;
}
}

Aes256::Aes256()
{
    Check(RAND_bytes(_key.data(), _key.size()), "no random numbers");
    Check(RAND_bytes(_vector.data(), _vector.size()), "no random numbers");
}

Aes256::Aes256(std::string_view keyAndIV)
{
    Bytes bytes(keyAndIV.size() + 1); // never empty, as the decoder wants it
    std::size_t size = 0;
    // With no place given for the end of the text, the decoder refuses anything left over behind
    // the Base64.
    if (sodium_base642bin(bytes.data(), bytes.size(), keyAndIV.data(), keyAndIV.size(), nullptr, &size, nullptr,
            sodium_base64_VARIANT_ORIGINAL))
        throw std::invalid_argument("not a Base64 text");
    // The key comes first and the vector behind it: 32 and 16 bytes for this cipher, so 48 in all
    // or 64 letters of Base64.
    if (size != _key.size() + _vector.size())
        throw std::runtime_error("Wrong Key And IV");
    std::copy_n(bytes.begin(), _key.size(), _key.begin());
    std::copy_n(bytes.begin() + _key.size(), _vector.size(), _vector.begin());
}

Aes256::Bytes Aes256::Encrypt(Range bytes) const { return Run{Way::Encrypt, _key, _vector}.Whole(bytes); }

Aes256::Bytes Aes256::EncryptString(std::string_view text) const { return Encrypt(AsBytes(text)); }

std::unique_ptr<std::istream> Aes256::EncryptToStream(Range bytes) const
{
    // The whole text is enciphered before the stream is returned, so faults come from this call
    // and not from reading.
    return std::make_unique<std::istringstream>(AsText(Encrypt(bytes)));
}

void Aes256::EncryptToFile(const std::filesystem::path& path, Range bytes) const
{
    // Enciphered before the file is opened, since opening empties it and a fault in the cipher
    // would then cost the old content.
    auto const text = AsText(Encrypt(bytes));
    auto file = Open<std::ofstream>(path);
    // From here a failed write or close throws. The file is closed by hand because its destructor
    // would hide a fault.
    file.exceptions(std::ios::badbit | std::ios::failbit);
    file.write(text.data(), static_cast<std::streamsize>(text.size()));
    file.close();
}

void Aes256::EncryptStringToFile(const std::filesystem::path& path, std::string_view text) const
{
    EncryptToFile(path, AsBytes(text));
}

Aes256::Bytes Aes256::Decrypt(Range bytes) const { return Run{Way::Decrypt, _key, _vector}.Whole(bytes); }

std::string Aes256::DecryptString(Range bytes) const { return AsText(Decrypt(bytes)); }

Aes256::Bytes Aes256::DecryptFromFile(const std::filesystem::path& path) const
{
    auto file = Open<std::ifstream>(path);
    return Decrypt(ReadAllBytes(file));
}

std::string Aes256::DecryptStringFromFile(const std::filesystem::path& path) const
{
    return AsText(DecryptFromFile(path));
}

std::unique_ptr<std::istream> Aes256::DecryptToStream(Range bytes) const
{
    // The stream owns a copy, so the caller's bytes may go before it is read.
    auto source = std::make_shared<std::istringstream>(std::string(bytes.begin(), bytes.end()));
    return std::make_unique<DecipheringStream>(Run{Way::Decrypt, _key, _vector}, std::move(source));
}

std::unique_ptr<std::istream> Aes256::DecryptToStream(std::istream& source) const
{
    // A shared pointer without an owner deletes nothing. The caller's source must outlive the
    // returned stream, which reads on from where the source stands.
    std::shared_ptr<std::istream> const borrowed{std::shared_ptr<void>{}, &source};
    return std::make_unique<DecipheringStream>(Run{Way::Decrypt, _key, _vector}, borrowed);
}

}
