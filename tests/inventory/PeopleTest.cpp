/*
 * Follows a new player through making a character, and a player who looks at the profiles of
 * others. Input goes through the windows, and the result is read from the screen, the client's
 * user and the server's account. The fixture logs in first, and its Open waits for the profile to
 * be answered.
 */
#include "protocol/lobby/User.h"
#include "support/GameTest.h"
#include "ui/open/OpenProfile.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
struct Profiles : GameTest {
    Profiles() { LogIn(); }

    void Open(std::int64_t userUid)
    {
        UIManager::Instance().OpenUI(OpenProfile{userUid});
        Run(0.6);
    }
    static bool IsOpen() { return UIManager::Instance().IsActiveSelf(eGameUI::Profile_UI); }
    void OpenOwn() { Open(AcUserInfo::User()._uId); }
    practice::Account& Account() const { return *server->accounts.Find(AcUserInfo::User()._userId); }
};
}

TEST_F(Profiles, ANewPlayerMakesACharacterOnceAndIsPaidForIt)
{
    auto const chips = AcUserInfo::User().Chip();
    // Takes the first name in the table, so that it is refused and the second one is tried in the
    // same window.
    OtherClient("someone"); // whose name is taken
    OpenOwn();
    Press("_characterSelectButton");
    Run(0.5);
    struct {
        const char* name;
        int refusal;
    } const names[] = {{"someone", 22700}, {"Meera", 0}};
    Press("woman");
    for (auto& [name, refusal] : names) {
        Press("_inputField");
        // More than enough presses to empty the field of "someone", which has seven letters.
        for (int i = 0; i < 20; ++i)
            PressKey(Key::Backspace);
        Type(name);
        Press("_selectButton");
        Run(0.5);
        EXPECT_EQ(BoxText(), refusal ? Sentence(refusal) : "") << name;
        if (refusal)
            PressBack();
        Run(0.4);
    }
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(eGameUI::SelectCharacter_UI));
    EXPECT_EQ(TextOf("Profile_UI/_name"), "Meera") << "the profile below it follows";
    EXPECT_FALSE(Sees("_characterSelectButton"));
    EXPECT_EQ(Account().user._avatarDataId, AcUserInfo::User()._avatarDataId);
    // Paid once over both tries: the refused name brings nothing.
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 50'000);
    EXPECT_EQ(Account().user.Chip(), AcUserInfo::User().Chip());
}

TEST_F(Profiles, OthersComeWithTheirAnswerOrNotAtAll)
{
    // The first request fails, so a box comes instead of the profile; the same profile opens at
    // the second try.
    server->Befall<lobby::AcNetData_CSReq_UserProfileInfo>({.result = eGameResult::RESULT_FAIL, .times = 1});
    Open(501);
    EXPECT_FALSE(IsOpen());
    EXPECT_NE(BoxText(), "");
    PressBack();
    Run(0.4);
    Open(501);
    EXPECT_TRUE(IsOpen());
    EXPECT_FALSE(Sees("_settingButton"));
    Press("_blockButton");
    EXPECT_TRUE(Sees("_blockOn"));
    PressBack();
    Run(0.4);
    // Looks at another player in between, so the mark must belong to the player and not to the
    // window.
    Open(502);
    EXPECT_FALSE(Sees("_blockOn")) << "somebody else's";
    Open(501);
    EXPECT_TRUE(Sees("_blockOn")) << "it is remembered";
    Press("_avatarButton");
    Run(0.2);
    EXPECT_TRUE(Sees("_avatarBackButton"));
}
