#include "net/NetworkCheck.h"
#include "engine/Layout.h"
#include "engine/Web.h"

static Registered<NetworkCheck> const registerNetworkCheck{"NetworkCheck"};

void NetworkCheck::GetHtmlFromUri(std::string address, Callback<std::string> answer)
{
    StartRoutine(Ask(std::move(address), std::move(answer)));
}

Routine NetworkCheck::Ask(std::string address, Callback<std::string> answer)
{
    constexpr std::size_t beginning = 80;
    auto const request = WebRequest::Get(address);
    while (!request->IsDone())
        co_await NextFrame{};
    bool const isGood = request->Succeeded() && request->Status() >= 200 && request->Status() < 299;
    answer(isGood ? request->Body().substr(0, beginning) : "");
}
