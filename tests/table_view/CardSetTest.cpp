/*
 * Opens hands in a seat's card set and reads the faces back from the pictures on the screen. Hand
 * builds what the client gets at the end of a game, and Shown turns the visible pictures into a
 * line of numbers. This checks order and wild cards together for the games listed.
 */
#include "data/PlayerPrefsManager.h"
#include "practice/tables/Cards.h"
#include "support/Content.h"
#include "support/EngineTest.h"
#include "table_view/cards/Card.h"
#include "table_view/cards/PlayerCardSet.h"

using namespace Brenvik::Dalmora;

namespace {
struct CardSet : EngineTest {
    CardSet()
    {
        LoadContent({});
        application->Scene().AddChild("settings").Add<PlayerPrefsManager>();
        Instantiate("ui/Managers", application->Scene());
        cards = Instantiate("ui/parts/SeatCards", application->Scene()).Get<PlayerCardSet>();
        // The layout is emptied, so that nothing is shown before the first hand.
        cards->Reset();
    }

    static ShownHand Hand(const std::string& dealt, const std::string& jokers, eGameType game)
    {
        ShownHand hand{{}, jokers.empty() ? practice::Cards{} : practice::ReadCards(jokers), game};
        hand.deck._cardList = practice::ReadCards(dealt);
        // The rank is one pair whatever the cards are; these tests do not look at it.
        hand.deck._genealogyType = eGenealogyType::TYPE_ONEPAIR;
        return hand;
    }

    // From left to right; "*" marks a card that is wild, "?" the joker.
    std::string Shown() const
    {
        // Each picture is compared with the faces up to the back, and one that matches none adds
        // nothing. A wild card is known by its tint, which has little blue.
        std::string shown;
        for (auto& picture : cards->Object().GetBelow<Image>(SceneObject::Which::Active))
            for (int face = 0; face <= cardBack; ++face)
                if (*picture->sprite == ResourcesManager::Instance().GetCardImage(face))
                    shown +=
                        (face == jokerFace ? "?" : std::to_string(face)) + (picture->colour->b < 0.5f ? "* " : " ");
        return shown;
    }

    PlayerCardSet* cards;
};
}

TEST_F(CardSet, ShowsAHandAsEachGameReadsIt)
{
    // Faces count thirteen to a suit from the ace, in the order S, D, H, C: 7D is 13 + 6 = 19. The
    // first hand is shown rising, 7, king, ace, and a wild card stands at the right end. The last
    // case has no jokers, so its ace, king and seven stay plain even in this game.
    struct {
        const char *hand, *jokers;
        eGameType game;
        const char* shown;
    } const cases[] = {
        {"AS KH 7D", "", eGameType::TYPE_CLASSIC, "19 38 0 "},
        {"9C 9D 9H", "9C 9D", eGameType::TYPE_JOKER, "47 21 34* "},
        {"KS KH KD", "KS 2C 5D", eGameType::TYPE_AK47, "25 38 12* "},
        {"AS KH 7D", "", eGameType::TYPE_AK47, "19 38 0 "},
    };
    for (auto [hand, jokers, game, shown] : cases) {
        cards->Reset();
        EXPECT_EQ(Shown(), "");
        cards->CardOpen(true, Hand(hand, jokers, game));
        EXPECT_EQ(Shown(), shown) << hand << " with " << jokers;
    }
}
