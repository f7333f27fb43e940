#pragma once
#include "engine/Handlers.h"
#include <string>

// The store's purchases. A purchase stays open until Confirm, even across restarts: what was paid is never lost.
class Store {
public:
    struct Product {
        std::string id, priceText;
        double price = 0;
        std::string currency; // three letters
    };
    struct Purchase {
        std::string productId, payload, receipt;
        void Members(auto& member)
        {
            member("productId", productId), member("payload", payload), member("receipt", receipt);
        }
    };
    enum class Result { Bought, Cancelled, Failed };
    using Answer = std::function<void(Result, Purchase)>;

    static Store& Instance();
    Store();

    void Load(const std::vector<std::string>& productIds, Ref<const Living> owner, std::function<void(bool)> answer);
    bool IsReady() const { return !products.empty(); }
    const Product* Find(const std::string& productId) const;
    void Buy(const std::string& productId, const std::string& payload, Ref<const Living> owner, Answer answer);
    const std::vector<Purchase>& Open() const { return _open; }
    void Confirm(const std::string& receipt);

    // What the desktop answers next, and what it sells.
    Result nextResult = Result::Bought;
    std::vector<Product> products;

private:
    void Keep();
    std::vector<Purchase> _open;
};
