#pragma once
#include "engine/device/AppLinks.h"

// The link that the test screens share, with whatever a title and a text may hold.
inline AppLinks::Description TestInvitation(const std::string& title, const std::string& text)
{
    return {.link = "https://social.teenpatti.example/page?invitedby=test-account",
        .domain = "https://go.teenpatti.example",
        .iosBundle = "example.teenpatti.ios",
        .androidPackage = "com.brenvik.dalmora",
        .title = title,
        .text = text,
        .picture = "https://teenpatti.example/FriendInvite.PNG"};
}
