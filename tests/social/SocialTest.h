#pragma once
#include "devtools/GalleryPage.h"
#include "net/FriendRequests.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "support/GameTest.h"

// A player with a linked account, one friend and one who would like to be.
class SocialTest : public GameTest {
protected:
    SocialTest()
    {
        PrepareGallery(); // the pictures that the title would download
        LogIn();
        AcUserInfo::User()._accountLinkType = Account().user._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
        practice::MeetPeople(*server, Account());
        SendPacket_req_friendRequestList({facade, [](eGameResult) {}});
        ReadFriends();
    }

    void ReadFriends()
    {
        bool isThere = false;
        SendPacket_req_friendList({facade, [&](eGameResult) { isThere = true; }});
        ASSERT_TRUE(Until([&] { return isThere; }));
    }
    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._userId); }

    // The texts of that name that are shown within something, in the order of the tree.
    std::vector<std::string> Texts(const std::string& within, const std::string& name) const
    {
        std::vector<std::string> texts;
        for (auto& text : application->Root().Find(within)->GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name == name)
                texts.push_back(text->GetText());
        return texts;
    }

    using Lines = std::vector<std::string>;
    static constexpr std::int64_t asha = practice::FirstFriendly;
};
