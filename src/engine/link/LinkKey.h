#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A server proves itself by its secret key; clients know the public one that belongs to it.
using LinkKey = std::array<std::uint8_t, 32>;

LinkKey MakeSecretLinkKey();
LinkKey PublicLinkKey(const LinkKey& secret);

std::string LinkKeyText(const LinkKey& key); // 64 hexadecimal digits, for settings and files
std::optional<LinkKey> ReadLinkKey(std::string_view text);
