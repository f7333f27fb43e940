/*
 * Encrypts and authenticates messages with ChaCha20-Poly1305 from libsodium. Each end counts the
 * messages of a channel for itself, per direction; the count goes into the nonce but is not sent,
 * so a channel's messages must be opened in the order in which they were sealed.
 */
#include "LinkCipher.h"
#include <cstring>
#include <sodium.h>

static_assert(LinkCipher::Overhead == 1 + crypto_aead_chacha20poly1305_ietf_ABYTES);
static_assert(std::tuple_size<LinkKey>() == crypto_aead_chacha20poly1305_ietf_KEYBYTES);

namespace {
// A key seals each message under another nonce: kind, channel and the message's number on it.
struct Nonce {
    Nonce(LinkCipher::Kind kind, std::uint8_t channel, std::uint64_t number)
    {
        bytes[0] = static_cast<std::uint8_t>(kind);
        bytes[1] = channel;
        std::memcpy(bytes + 4, &number, sizeof number);
    }

    std::uint8_t bytes[crypto_aead_chacha20poly1305_ietf_NPUBBYTES] = {};
};
}

// The caller sees to it that channel is below LinkChannels and that sealed has room for the data
// and Overhead more bytes.
void LinkCipher::Seal(Kind kind, std::uint8_t channel, std::span<const std::uint8_t> data, std::uint8_t* sealed)
{
    Nonce const nonce(kind, channel, _sent[channel]++);
    // The kind travels readable, yet it is part of the nonce too: if it is changed on the way,
    // Open fails.
    sealed[0] = static_cast<std::uint8_t>(kind);
    crypto_aead_chacha20poly1305_ietf_encrypt(
        sealed + 1, nullptr, data.data(), data.size(), nullptr, 0, nullptr, nonce.bytes, _sendKey.data());
}

std::optional<LinkCipher::Kind> LinkCipher::Open(
    std::uint8_t channel, std::span<const std::uint8_t> sealed, std::vector<std::uint8_t>& data)
{
    if (sealed.size() < Overhead || channel >= LinkChannels)
        return std::nullopt;
    auto const kind = static_cast<Kind>(sealed[0]);
    Nonce const nonce(kind, channel, _received[channel]++);
    // A sealed message of 20 bytes gives 3 of data, one of 17 gives none.
    data.resize(sealed.size() - Overhead);
    if (crypto_aead_chacha20poly1305_ietf_decrypt(data.data(), nullptr, nullptr, sealed.data() + 1, sealed.size() - 1,
            nullptr, 0, nonce.bytes, _receiveKey.data())
        != 0)
        return std::nullopt;
    return kind;
}
