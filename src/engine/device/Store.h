#pragma once
#include "engine/Handlers.h"
#include <string>

// The store's purchases. A purchase stays open until Confirm, even across restarts: what was paid is never lost.
class Store {
public:
    struct Product {
        std::string id, title, priceText;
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

    // A device's store knows titles and prices itself. The desktop's takes these.
    void Load(std::vector<Product> offered, Ref<const Living> owner, std::function<void(bool)> answer);
    bool IsReady() const { return !products.empty(); }
    const Product* Find(const std::string& productId) const;
    void Buy(const std::string& productId, const std::string& payload, Ref<const Living> owner, Answer answer);
    const std::vector<Purchase>& Open() const { return _open; }
    void Confirm(const std::string& receipt);

    std::vector<Product> products;
    // Asks the player whether to pay, as a device's store does by itself. Without it the desktop's sells at once.
    std::function<void(const Product&, std::function<void(Result)>)> ask;

private:
    Purchase Pay(const std::string& productId, const std::string& payload);
    void Keep();
    std::vector<Purchase> _open;
};
