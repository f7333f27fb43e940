#include "data/tables/ItemBaseTable.h"
#include "data/tables/TutorialBaseTable.h"
#include "data/tables/TutorialTextTable.h"
#include "engine/animation/Animator.h"
#include "engine/Layout.h"
#include "net/TutorialRequests.h"
#include "table_view/seats/ConversationEffect.h"
#include "ui/open/OpenDururarGacha.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/sound/SoundPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {
namespace {

// The mascot brings the gift of a day in the tutorial. The window cannot be left before the gift has been claimed.
class DururarGachaUI final : public UIWindow, public Opens<OpenDururarGacha> {
    void Take(const OpenDururarGacha& gift) override { baseId = gift.tutorialBaseDataId; }

    void Awake() override
    {
        _animator = _gachaDururar->GetBelow<Animator>().front();
        _effect = _gachaDururar->Find("effect");
        _animator->On("OnEffect", this, [this] {
            _effect->SetActive(true);
            PlayClip(*_audioSource, "DuruRar_Gift_Boom_01");
        });
        _animator->On("OnGachaEvent", this, [this] { Claim(); });
    }

    void OnEnable() override
    {
        Hold();
        _effect->SetActive(false);
        PlayClip(*_audioSource, "DuruRar_Gift_01");
        _animator->SetTrigger("Gift");
        auto const row = Table::TutorialBaseTable::Instance().GetData(baseId);
        auto const text = row ? Table::TutorialTextTable::Instance().GetData(row->DururarTextId) : nullptr;
        if (text)
            _conversationEffect->OnConversation(text->StringId, 30, ConversationEffect::IfTalking::Replace);
    }

    void Claim()
    {
        SendPacket_req_tutorialBaseRewardAcquire(
            baseId, {this, [this](eGameResult result, int, const std::vector<AcNetData_ItemAcquireInfo>& items) {
                if (Active())
                    Leave(result, items);
            }});
    }

    // What could not be claimed comes another time.
    void Leave(eGameResult result, const std::vector<AcNetData_ItemAcquireInfo>& items)
    {
        bool const hasGift = result == eGameResult::RESULT_OK && UIManager::HasWindow<OpenGachaResult>();
        UIManager::Instance().CloseUI(*this, !hasGift);
        if (hasGift)
            UIManager::Instance().OpenUI(OpenGachaResult{items, BoxName()});
    }

    std::string BoxName() const
    {
        auto const row = Table::TutorialBaseTable::Instance().GetData(baseId);
        auto const item = row ? Table::ItemBaseTable::Instance().GetData(row->RewardItemId) : nullptr;
        auto const icon = item ? item->ItemIcon() : "";
        return icon.substr(icon.rfind('/') + 1);
    }

    Field<SceneObject> _gachaDururar{this, "_gachaDururar"};
    Field<ConversationEffect> _conversationEffect{this, "_conversationEffect"};
    Field<AudioSource> _audioSource{this, "_audioSource"};
    // Of the figure, by their names
    Ref<Animator> _animator;
    Ref<SceneObject> _effect;

    int baseId = 0;
};

Registered<DururarGachaUI> const registerDururarGachaUI{"DururarGachaUI"};

}
}
