#pragma once
#include <array>
#include <cstdint>
#include <filesystem>
#include <istream>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Orvo {

// Enciphers table files: AES-256 in CBC mode with PKCS #7 padding. A file holds the cipher text alone; the same key and
// vector serve for all of them, as `openssl enc -aes-256-cbc -K ... -iv ...` has it. It hides a text and does not prove
// that nobody changed it.
class Aes256 {
public:
    using Bytes = std::vector<std::uint8_t>;
    using Range = std::span<const std::uint8_t>;
    using Key = std::array<std::uint8_t, 32>;
    using Vector = std::array<std::uint8_t, 16>;

    Aes256(); // with a random key and vector
    Aes256(const Key& key, const Vector& vector) : _key(key), _vector(vector) { }
    explicit Aes256(std::string_view keyAndIV); // Base64 of both, the key first

    Bytes Encrypt(Range bytes) const;
    Bytes EncryptString(std::string_view text) const;
    std::unique_ptr<std::istream> EncryptToStream(Range bytes) const;
    void EncryptToFile(const std::filesystem::path& path, Range bytes) const;
    void EncryptStringToFile(const std::filesystem::path& path, std::string_view text) const;

    Bytes Decrypt(Range bytes) const;
    std::string DecryptString(Range bytes) const;
    Bytes DecryptFromFile(const std::filesystem::path& path) const;
    std::string DecryptStringFromFile(const std::filesystem::path& path) const;

    // Decipher while they are read; what they read from has to outlive them. A wrong key or damaged data throws there.
    std::unique_ptr<std::istream> DecryptToStream(Range bytes) const;
    std::unique_ptr<std::istream> DecryptToStream(std::istream& source) const;

private:
    Key _key;
    Vector _vector;
};

}
