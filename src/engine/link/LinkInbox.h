#pragma once
#include "LinkMessage.h"
#include <deque>

// Messages that wait to be taken. The memory of those that were read is kept for new ones.
class LinkInbox {
public:
    void Push(LinkMessage message) { _messages.push_back(std::move(message)); }

    bool Take(LinkMessage& message)
    {
        if (_messages.empty())
            return false;
        if (message.data.capacity() && _spare.size() < MostSpare)
            _spare.push_back(std::move(message.data));
        message = std::move(_messages.front());
        _messages.pop_front();
        return true;
    }

    std::vector<std::uint8_t> Buffer()
    {
        if (_spare.empty())
            return {};
        auto buffer = std::move(_spare.back());
        _spare.pop_back();
        return buffer;
    }

private:
    static constexpr std::size_t MostSpare = 64;

    std::deque<LinkMessage> _messages;
    std::vector<std::vector<std::uint8_t>> _spare;
};
