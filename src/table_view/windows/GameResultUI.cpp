/*
 * Shows what the player has won or lost when leaving a table. Take splits the data into points and
 * balance and keeps the boosted part in _boosted, from which Refresh decides between the boost
 * effect and the OK button.
 */
#include "table_view/windows/GameResultUI.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "table/InGameManager.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<GameResultUI> const registerGameResultUI{"GameResultUI"};

static std::string PointText(const Text& text, std::int64_t points)
{
    return ConvertNumber::GetQPNumber(points, static_cast<int>(text.fontSize), true);
}

void GameResultUI::Start()
{
    UIWindow::Start();
    _okButton->OnClick(this, [this] { ClickCloseButton(); });
}

void GameResultUI::Refresh()
{
    _okButton->Object().SetActive(_boosted < 1);
    if (_boosted >= 1)
        _resultBuffGetQP->OnEffect(_boosted);
}

void GameResultUI::Take(const OpenGameResult& result)
{
    ShowPoints(result);
    ShowBalance(result);
}

void GameResultUI::ShowPoints(const OpenGameResult& result)
{
    bool const isTeenPatti = result.game == eGameCategory::CATEGORY_TEENPATTI;
    _getqP->SetActive(isTeenPatti);
    _rake->SetActive(!isTeenPatti);
    _getValue->SetText(PointText(*_getValue, result.points));
    _rakeValue->SetText(PointText(*_rakeValue, result.dealerCost));
    _disable->SetActive(result.points == 0);
    // Outside Teen Patti this is zero, so Refresh shows the button at once and plays no effect.
    _boosted = isTeenPatti ? result.boostedPoints : 0;
}

void GameResultUI::ShowBalance(const OpenGameResult& result)
{
    bool const hasWon = result.balance >= 1, isPoints = result.changed == eUserUpdateType::TYPE_QUOVAPOINT;
    // Offsets into two rows of four sentences. Chips lost give 440001 and 440005; points won give
    // 440001 + 2 + 1 = 440004 and 440008. A balance of zero counts as not won.
    int const first = isPoints ? 2 : 0, won = hasWon ? 1 : 0;
    // The sentences already tell a gain from a loss, so the number goes without its sign.
    auto const amount = std::abs(result.balance);
    _localTitle->SetIndex(440001 + first + won);
    _balanceText->SetIndex(440005 + first + won);
    _chipIcon->SetActive(!isPoints);
    _qPIcon->SetActive(isPoints);
    _balanceValue->SetText(isPoints ? PointText(*_balanceValue, amount) : ConvertNumber::GetChipNumber(amount));
}

// The shop may follow with an offer; otherwise the lobby goes on with what it has to show.
void GameResultUI::ClickCloseButton()
{
    UIManager::Instance().CloseUI(true);
    Announce(LobbyIdle{});
}

}
