#pragma once
#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Routine.h"
#include "foundation/Singleton.h"
#include <string>

// Whether a web page can be had from here.
class NetworkCheck final : public Component {
public:
    // Gives the first 80 bytes of the page; an empty text if it cannot be had.
    void GetHtmlFromUri(std::string address, Callback<std::string> answer);

private:
    Routine Ask(std::string address, Callback<std::string> answer);
};

struct NetCommon : Orvo::Singleton<NetCommon> { };
