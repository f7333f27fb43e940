/*
 * Makes X25519 key pairs with libsodium and turns keys into hexadecimal text and back.
 */
#include "LinkKey.h"
#include <sodium.h>

static_assert(std::tuple_size<LinkKey>() == crypto_scalarmult_BYTES);

namespace {
[[maybe_unused]] int const ready = sodium_init(); // before any thread starts
}

LinkKey MakeSecretLinkKey()
{
    LinkKey key;
    randombytes_buf(key.data(), key.size());
    return key;
}

LinkKey PublicLinkKey(const LinkKey& secret)
{
    LinkKey key;
    crypto_scalarmult_base(key.data(), secret.data());
    return key;
}

std::string LinkKeyText(const LinkKey& key)
{
    // sodium_bin2hex also writes a closing zero, so 32 bytes need 65 characters; the last is
    // dropped again.
    std::string text(key.size() * 2 + 1, '\0');
    sodium_bin2hex(text.data(), text.size(), key.data(), key.size());
    text.pop_back();
    return text;
}

std::optional<LinkKey> ReadLinkKey(std::string_view text)
{
    LinkKey key;
    std::size_t size = 0;
    const char* end = nullptr;
    // Decoding stops at the first character that is no digit, so size refuses a text that is too
    // short, and end one with anything after the 64 digits.
    if (sodium_hex2bin(key.data(), key.size(), text.data(), text.size(), nullptr, &size, &end) != 0
        || size != key.size() || end != text.data() + text.size())
        return std::nullopt;
    return key;
}
