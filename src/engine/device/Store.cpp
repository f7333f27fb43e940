#include "engine/device/Store.h"
#include "engine/device/NextFrameAnswer.h"
#include "engine/Json.h"
#include "engine/Storage.h"
#include <sodium/randombytes.h>

static const char* const openKey = "StorePurchases";

Store& Store::Instance() { return Application::Current().Single<Store>(); }

Store::Store() { FromJson(Preferences::Instance().GetString(openKey, "[]"), _open); }

void Store::Keep()
{
    Preferences::Instance().SetString(openKey, ToJson(_open));
    Preferences::Instance().Save();
}

// The desktop's store sells whatever it is asked for, at one rupee more each.
void Store::Load(const std::vector<std::string>& productIds, Ref<const Living> owner, std::function<void(bool)> answer)
{
    products.clear();
    for (double price = 80; auto& id : productIds)
        products.push_back({id, "₹" + std::to_string(static_cast<int>(price)) + ".00", price++, "INR"});
    AnswerNextFrame(owner, std::move(answer), !products.empty());
}

const Store::Product* Store::Find(const std::string& productId) const
{
    auto const found = std::ranges::find(products, productId, &Product::id);
    return found == products.end() ? nullptr : &*found;
}

void Store::Buy(const std::string& productId, const std::string& payload, Ref<const Living> owner, Answer answer)
{
    auto const result = Find(productId) ? nextResult : Result::Failed;
    Purchase purchase{productId, payload, {}};
    if (result == Result::Bought) {
        purchase.receipt = "practice-" + std::to_string(randombytes_random());
        _open.push_back(purchase);
        Keep();
    }
    AnswerNextFrame(owner, std::move(answer), result, purchase);
}

void Store::Confirm(const std::string& receipt)
{
    std::erase_if(_open, [&](auto& purchase) { return purchase.receipt == receipt; });
    Keep();
}
