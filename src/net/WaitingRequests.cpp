#include "net/WaitingRequests.h"

void WaitingRequest::Fail()
{
    failure->_result = eGameResult::RESULT_NETWORKERROR;
    tell(*failure);
}

std::optional<WaitingRequest> WaitingRequests::TakeFirst(auto fits)
{
    auto const found = std::ranges::find_if(_requests, fits);
    if (found == _requests.end())
        return std::nullopt;
    auto request = std::move(*found);
    _requests.erase(found);
    return request;
}

std::optional<WaitingRequest> WaitingRequests::Take(std::uint32_t answerId, std::int64_t room)
{
    return TakeFirst([&](const WaitingRequest& request) {
        return request.answerId == answerId && (!room || !request.room || request.room == room);
    });
}

std::optional<WaitingRequest> WaitingRequests::GiveUp(double now)
{
    auto const isOverdue = [now](const WaitingRequest& request) { return request.until < now && !request.IsGivenUp(); };
    auto const found = std::ranges::find_if(_requests, isOverdue);
    if (found == _requests.end() || !found->keepsPlace)
        return TakeFirst(isOverdue);
    auto request = *found;
    found->tell = nullptr;
    return request;
}
