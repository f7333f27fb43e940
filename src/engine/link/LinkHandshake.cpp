/*
 * Agrees on the keys of a connection in one message each way, by X25519 exchange and hashing.
 * Hello seals the application's name for the server's lasting key, and ReadHello opens it and
 * keeps what Answer needs. Answer and ReadAnswer then mix in the server's fresh key and leave each
 * end with a cipher for what follows. Both messages have one form: a readable public key, then a
 * sealed text.
 */
#include "LinkHandshake.h"
#include <algorithm>
#include <initializer_list>
#include <sodium.h>

namespace {
std::optional<LinkKey> Shared(const LinkKey& secret, std::span<const std::uint8_t> other)
{
    LinkKey shared;
    if (crypto_scalarmult(shared.data(), secret.data(), other.data()) != 0)
        return std::nullopt; // a key that was made to give a known result
    return shared;
}

template <std::size_t count>
std::array<LinkKey, count> Derive(std::initializer_list<LinkKey> from)
{
    std::array<LinkKey, count> keys;
    // Hashes the keys as one block, which works because an initializer_list lies in one piece. The
    // hash gives at most 64 bytes, so count cannot go above 2.
    crypto_generichash(keys[0].data(), sizeof keys, from.begin()->data(), from.size() * sizeof(LinkKey), nullptr, 0);
    return keys;
}

LinkCipher HelloCipher(const LinkKey& shared, const LinkKey& clientKey, const LinkKey& serverKey)
{
    auto const [key] = Derive<1>({shared, clientKey, serverKey});
    // One key for both directions will do, as only the client seals with it.
    return {key, key};
}

std::vector<std::uint8_t> KeyAndText(const LinkKey& key, const std::string& text, LinkCipher& cipher)
{
    std::vector<std::uint8_t> bytes(key.size() + text.size() + LinkCipher::Overhead);
    std::copy(key.begin(), key.end(), bytes.begin());
    std::span const data(reinterpret_cast<const std::uint8_t*>(text.data()), text.size());
    cipher.Seal(LinkCipher::Kind::Data, 0, data, bytes.data() + key.size());
    return bytes;
}

std::optional<LinkKey> ReadKey(std::span<const std::uint8_t> bytes)
{
    LinkKey key;
    if (bytes.size() < key.size())
        return std::nullopt;
    std::copy_n(bytes.begin(), key.size(), key.begin());
    return key;
}

std::optional<std::string> ReadText(std::span<const std::uint8_t> bytes, LinkCipher& cipher)
{
    std::vector<std::uint8_t> text;
    // ReadKey must have succeeded on the same bytes, or there would be no 32 to skip.
    if (!cipher.Open(0, bytes.subspan(sizeof(LinkKey)), text))
        return std::nullopt;
    return std::string(text.begin(), text.end());
}
}

std::vector<std::uint8_t> ClientHandshake::Hello(const std::string& application) const
{
    LinkKey const key = PublicLinkKey(_secret);
    auto cipher = HelloCipher(Shared(_secret, _serverKey).value_or(LinkKey{}), key, _serverKey);
    return KeyAndText(key, application, cipher);
}

std::optional<std::string> ClientHandshake::ReadAnswer(std::span<const std::uint8_t> answer, LinkCipher& cipher) const
{
    auto const freshKey = ReadKey(answer);
    auto const shared = Shared(_secret, _serverKey);
    auto const fresh = freshKey ? Shared(_secret, *freshKey) : std::nullopt;
    if (!shared || !fresh)
        return std::nullopt;
    // The order must be that of Answer, or the ends derive different keys. The first result is
    // what the client sends with, the second what the server sends with.
    auto const [ours, theirs] = Derive<2>({*shared, *fresh, PublicLinkKey(_secret), *freshKey, _serverKey});
    // Reading the answer uses up number 0 of channel 0, as sealing it did at the server, so both
    // ends go on there with number 1.
    cipher = {ours, theirs};
    return ReadText(answer, cipher);
}

std::optional<std::string> ServerHandshake::ReadHello(std::span<const std::uint8_t> hello, const LinkKey& secretKey)
{
    auto const clientKey = ReadKey(hello);
    auto const shared = clientKey ? Shared(secretKey, *clientKey) : std::nullopt;
    if (!shared)
        return std::nullopt;
    _publicKey = PublicLinkKey(secretKey);
    _clientKey = *clientKey;
    _shared = *shared;
    auto cipher = HelloCipher(_shared, _clientKey, _publicKey);
    return ReadText(hello, cipher);
}

// Needs a ReadHello that succeeded, for the keys it kept.
std::vector<std::uint8_t> ServerHandshake::Answer(const std::string& refusal, LinkCipher& cipher) const
{
    LinkKey const secret = MakeSecretLinkKey();
    LinkKey const key = PublicLinkKey(secret);
    LinkKey const fresh = Shared(secret, _clientKey).value_or(LinkKey{});
    auto const [theirs, ours] = Derive<2>({_shared, fresh, _clientKey, key, _publicKey});
    cipher = {ours, theirs};
    return KeyAndText(key, refusal, cipher);
}
