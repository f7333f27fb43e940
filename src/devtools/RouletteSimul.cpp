#include "data/tables/SlotMachineBaseTable.h"
#include "data/tables/SlotMachineRouletteSymbolProbTable.h"
#include "devtools/GuestLogin.h"
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "engine/device/Device.h"
#include "foundation/logging/Debug.h"
#include "net/AcUserInfo.h"
#include "net/SlotMachineRequests.h"
#include "ui/widgets/CopyList.h"
#include <charconv>

using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace {
struct testRouletInfo {
    int id = 0, nCount = 0, bCount = 0; // a symbol of the wheel, and how often it came in normal and in fever plays

    testRouletInfo& operator+=(const testRouletInfo& other)
    {
        nCount += other.nCount;
        bCount += other.bCount;
        return *this;
    }
};

class RouletteTallyRow final : public Component {
public:
    void Show(const testRouletInfo& symbol, const testRouletInfo& all)
    {
        _texts[0].SetText(std::to_string(symbol.id));
        ShowCount(1, symbol.nCount, all.nCount);
        ShowCount(3, symbol.bCount, all.bCount);
        ShowCount(5, symbol.nCount + symbol.bCount, all.nCount + all.bCount);
    }

private:
    void ShowCount(std::size_t text, int count, int all)
    {
        _texts[text].SetText(std::to_string(count));
        _texts[text + 1].SetText(
            all < 1 ? "-" : Orvo::Format("{0:0.00%}", static_cast<float>(count) / static_cast<float>(all)));
    }

    FieldList<Text> _texts{this, "_texts"};
};
Registered<RouletteTallyRow> const registerRouletteTallyRow{"RouletteTallyRow"};

// Plays the roulette many times over and counts what comes. Each play is paid for, and what it wins is left alone.
class RouletteSimul final : public Component {
    void Start() override
    {
        if (auto const machine = SlotMachineBaseTable::Instance().GetData(RouletteMachine)) {
            feverValue = machine->FeverValue;
            for (auto const symbol : SlotMachineRouletteSymbolProbTable::Instance().GetDataList(machine->BetGroup))
                infoList.push_back({symbol->Id});
        }
        Refresh();
        _spinButton->OnClick(this, [this] { Spin(); });
        _resetButton->OnClick(this, [this] { Reset(); });
    }

    void Reset()
    {
        for (auto& info : infoList)
            info.nCount = info.bCount = 0;
        Refresh();
    }

    void Refresh()
    {
        testRouletInfo all;
        for (auto& info : infoList)
            all += info;
        _rows.Show(*_row, infoList, [&](auto& row, auto& info) { row.Show(info, all); });
        _totalSpin->SetText(std::to_string(all.nCount + all.bCount));
    }

    int TypedCount() const
    {
        auto const& text = _inputField->GetText();
        int count = 0;
        std::from_chars(text.data(), text.data() + text.size(), count);
        return count;
    }

    void Spin()
    {
        if (_isRunning || TypedCount() <= 0)
            return;
        _isRunning = true;
        spinCount = TypedCount();
        // A play whose link is lost is never answered.
        auto const endByCut = [this](const std::string&) { End(RESULT_NETWORKERROR); };
        AcNetFacade::Instance().RegisterServerDisconnectionCallBack({this, endByCut});
        if (AcUserInfo::Instance()._isLogin)
            return Play(spinCount);
        _state->SetText("Logging in…");
        auto const begin = [this](eGameResult login) { login == RESULT_OK ? Play(spinCount) : End(login); };
        LogInAsGuest(Device::Instance().UniqueId(), {this, begin});
    }

    void Play(int count)
    {
        spinCount = count;
        if (spinCount <= 0)
            return End(RESULT_OK);
        _state->SetText(Orvo::Format("{0} to go", spinCount));
        bool const isFever = AcUserInfo::User()._rouletteFeverCount == feverValue; // the answer changes it
        auto const goOn = [this, isFever](auto& answer) {
            if (answer._result != RESULT_OK)
                return End(answer._result);
            Count(answer._symbolDataId, isFever);
            Play(spinCount - 1);
        };
        SendPacket_req_slotMachineRoulettePlay({this, goOn});
    }

    void Count(int symbolId, bool isFever)
    {
        auto const info = std::ranges::find(infoList, symbolId, &testRouletInfo::id);
        if (info == infoList.end())
            return Debug::LogFormat("The roulette has no symbol {0}", symbolId);
        ++(isFever ? info->bCount : info->nCount);
        Refresh();
    }

    void End(eGameResult result)
    {
        if (std::exchange(_isRunning, false))
            _state->SetText(
                result == RESULT_OK ? "" : Orvo::Format("Ended by result {0}, {1} to go", int(result), spinCount));
    }

    Field<Button> _spinButton{this, "_spinButton"}, _resetButton{this, "_resetButton"};
    Field<InputField> _inputField{this, "_inputField"};
    Field<Text> _totalSpin{this, "_totalSpin"}, _state{this, "_state"};
    Field<RouletteTallyRow> _row{this, "_row"};
    CopyList<RouletteTallyRow> _rows;

    std::vector<testRouletInfo> infoList;
    int feverValue = 0; // of the gauge, for a fever play
    int spinCount = 0; // still to be made; those of a run that has ended early stay
    bool _isRunning = false;
};
Registered<RouletteSimul> const registerRouletteSimul{"RouletteSimul"};
}
