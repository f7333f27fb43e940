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

void Store::Load(std::vector<Product> offered, Ref<const Living> owner, std::function<void(bool)> answer)
{
    products = std::move(offered);
    AnswerNextFrame(owner, std::move(answer), !products.empty());
}

const Store::Product* Store::Find(const std::string& productId) const
{
    auto const found = std::ranges::find(products, productId, &Product::id);
    return found == products.end() ? nullptr : &*found;
}

void Store::Buy(const std::string& productId, const std::string& payload, Ref<const Living> owner, Answer answer)
{
    auto const end = [=, this](Result result) {
        auto const purchase = result == Result::Bought ? Pay(productId, payload) : Purchase{productId, payload, {}};
        AnswerNextFrame(owner, answer, result, purchase);
    };
    auto const product = Find(productId);
    if (!product)
        end(Result::Failed);
    else if (ask)
        ask(*product, end);
    else
        end(Result::Bought);
}

// The receipt names what was paid for by its payload.
Store::Purchase Store::Pay(const std::string& productId, const std::string& payload)
{
    Purchase const purchase{productId, payload, "practice-" + std::to_string(randombytes_random()) + ":" + payload};
    _open.push_back(purchase);
    Keep();
    return purchase;
}

void Store::Confirm(const std::string& receipt)
{
    std::erase_if(_open, [&](auto& purchase) { return purchase.receipt == receipt; });
    Keep();
}
