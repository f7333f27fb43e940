#pragma once
#include "foundation/Aes256.h"
#include "foundation/SceneSingleton.h"
#include <optional>

namespace Orvo {

// Holds the cipher of the table files. It needs the key to be configured, so no scene carries it.
class EncrypManager : public SceneSingleton<EncrypManager> {
public:
    static inline std::string keyAndIV; // a setting; a secret, so never logged

    bool IsGlobal() const override { return true; }
    void Awake() override
    {
        SceneSingleton::Awake();
        _aes.emplace(keyAndIV);
    }
    const Aes256& AES256() const { return _aes.value(); }

private:
    std::optional<Aes256> _aes;
};

}
