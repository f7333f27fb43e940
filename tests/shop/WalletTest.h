/*
 * Gives wallet tests a logged-in player and the means to work the wallet's windows by path.
 * Register() creates a wallet without its form, Fill() and PressAndWait() act as the player, and
 * ExpectWords() goes through refusals that the practice server is told to give. The constructor
 * logs in first, as the other helpers look up the account by the client's user id.
 */
#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "net/WalletRequests.h"
#include "practice/Belongings.h"
#include "support/GameTest.h"

// A player with a linked account, who fills in the wallet's forms.
struct WalletTest : GameTest {
    using enum eGameResult;
    using eGameUI = Brenvik::Dalmora::eGameUI;

    WalletTest()
    {
        LogIn();
        Me().user._accountLinkType = AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    }

    // Without the form, and with the terms accepted.
    void Register(const std::string& password = "secret")
    {
        auto& user = Me().user;
        user._payTMUseAgreement = AcUserInfo::User()._payTMUseAgreement = true;
        // Placed before the request, which has to carry the same number and code to be accepted.
        server->walletCodes[user._uId] = {"9876543210", "123456", 1e9};
        SendPacket_req_payTMRegister(password, "a@b.c", "9876543210", "123456", {});
        Run(0.5);
    }

    practice::Account& Me() { return *server->accounts.Find(AcUserInfo::User()._uId); }
    std::string CodeOnPhone() { return server->walletCodes[AcUserInfo::User()._uId].code; }
    static bool IsOpen(eGameUI window) { return Brenvik::Dalmora::UIManager::Instance().IsActiveSelf(window); }
    // Looks for the part before the first slash in the scene and for the rest below it, so
    // "PayTMUse_UI/_count" cannot find a _count of another window. Gives null if the first part is
    // missing.
    SceneObject* Find(const std::string& path) const
    {
        auto const slash = path.find('/');
        auto const found = application->Scene().Find(path.substr(0, slash));
        return slash == path.npos || !found ? found : found->Find(path.substr(slash + 1));
    }
    bool CanPress(const std::string& button) const { return Find(button)->Get<Button>()->Interactable(); }

    void Open(eGameUI window)
    {
        Brenvik::Dalmora::UIManager::Instance().OpenUI(window);
        Run(0.4);
    }
    void Fill(const std::string& field, const std::string& text)
    {
        // Typing adds to what is there, so the field is emptied first and can be filled
        // repeatedly.
        Find(field)->Get<InputField>()->SetText("");
        Press(field);
        Type(text);
    }
    void PressAndWait(const std::string& button)
    {
        Press(button);
        // Without this pause the wait could end before the request has begun to load.
        Run(0.1);
        Until([] { return !IsLoading(); });
        Run(0.4);
    }

    struct Refusal {
        eGameResult result;
        int sentence;
    };
    // What the player reads after each, with what was typed still there for a correction.
    template <class Request>
    void ExpectWords(const std::string& form, const std::string& button, std::initializer_list<Refusal> refusals)
    {
        for (auto [result, sentence] : refusals) {
            server->Befall<Request>({.result = result});
            PressAndWait(form + "/" + button);
            EXPECT_EQ(BoxText(), Sentence(sentence)) << form << " " << static_cast<int>(result);
            PressAndWait("_yesButton");
            EXPECT_TRUE(Sees(form) && CanPress(form + "/" + button));
        }
        // Takes the last refusal back, so that later requests get the server's own answer.
        server->Befall<Request>({});
    }
};
