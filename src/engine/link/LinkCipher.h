#pragma once
#include "LinkKey.h"
#include "LinkMessage.h"
#include <span>

// Seals what one connection sends and opens what it receives. A sealed message opens only in its place: nothing can be
// changed, left out, repeated or moved to another channel.
class LinkCipher {
public:
    enum class Kind : std::uint8_t { Data, Goodbye };
    static constexpr std::size_t Overhead = 17; // the kind and the proof

    LinkCipher() = default;
    LinkCipher(const LinkKey& sendKey, const LinkKey& receiveKey) : _sendKey(sendKey), _receiveKey(receiveKey) { }

    void Seal(Kind kind, std::uint8_t channel, std::span<const std::uint8_t> data, std::uint8_t* sealed);

    // Nothing if this is not the next message of the other side.
    std::optional<Kind> Open(
        std::uint8_t channel, std::span<const std::uint8_t> sealed, std::vector<std::uint8_t>& data);

private:
    LinkKey _sendKey{};
    LinkKey _receiveKey{};
    std::uint64_t _sent[LinkChannels] = {};
    std::uint64_t _received[LinkChannels] = {};
};
