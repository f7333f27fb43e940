/*
 * Plays the part of a phone's payment dialog. Awake installs a handler in the Store, which passes
 * each request to Ask; that keeps the callback and shows the product, until one of the two buttons
 * sends the result back through Answer.
 */
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/device/Store.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

namespace {
// Asks whether to pay, as the store of a phone does by itself. It lies over the overlay that waits for it.
class StoreSheet final : public Component {
    void Awake() override
    {
        // The Store can keep this handler longer than the sheet exists, hence the Ref: a request
        // without a sheet is answered with Failed at once.
        Store::Instance().ask = [sheet = Ref<StoreSheet>{this}](auto& product, auto answer) {
            if (sheet)
                sheet->Ask(product, std::move(answer));
            else
                answer(Store::Result::Failed);
        };
        _payButton->OnClick(this, [this] { Answer(Store::Result::Bought); });
        _cancelButton->OnClick(this, [this] { Answer(Store::Result::Cancelled); });
    }

    void Ask(const Store::Product& product, std::function<void(Store::Result)> answer)
    {
        _answer = std::move(answer);
        _product->SetText(product.title);
        _price->SetText(product.priceText);
        _sheet->SetActive(true);
    }

    void Answer(Store::Result result)
    {
        _sheet->SetActive(false);
        // Emptied before the call, so one request gets one answer, and the callback may start
        // another purchase.
        if (auto const answer = std::exchange(_answer, {}))
            answer(result);
    }

    Field<SceneObject> _sheet{this, "_sheet"};
    Field<Text> _product{this, "_product"}, _price{this, "_price"};
    Field<Button> _payButton{this, "_payButton"}, _cancelButton{this, "_cancelButton"};
    std::function<void(Store::Result)> _answer;
};
}
static Registered<StoreSheet> const registerStoreSheet{"StoreSheet"};

}
