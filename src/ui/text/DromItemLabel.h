#pragma once
#include "engine/Component.h"
#include "engine/Watch.h"

namespace Brenvik::Dalmora {

// Beside the text of an entry that may be written in Devanagari whatever the language is, such as "हिन्दी" in the list
// of languages. It rewrites whatever is set there.
class DromItemLabel final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override { _subscriptions.Clear(); }

private:
    WatchGroup _subscriptions;
};

}
