#pragma once
#include "foundation/SceneSingleton.h"
#include "protocol/records/Enumerations.h"

enum class eOptionType;

// The settings of this device. What a player changes is stored at once.
class PlayerPrefsManager final : public Orvo::SceneSingleton<PlayerPrefsManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;
    void OnDestroy() override;

    // At every start of the title, once the tables are there: they hold the defaults of the switches.
    void Init();

    std::string systemLanguage; // of the device, in English: "Hindi"
    eLanguageType languageType{}; // of every sentence
    Handlers<> changeLanguage;
    void SetLanguage(eLanguageType type);

    bool onSound() const;
    void SetOnSound(bool on);
    bool onVibrate() const;
    void SetOnVibrate(bool on);
    bool onScreenSaver() const;
    void SetOnScreenSaver(bool on);
    bool IsAdvertise() const; // the player knows of the rewarded adverts
    void SetIsAdvertise(bool on);

    bool isPlayMulti = false; // several tables at a time
    void SetPlayMulti(bool on);
    int isPlayInGame = -1;
    void SetPlayInGame(int index);

    std::string userToken() const; // of the last login; a secret
    void SetUserToken(const std::string& token);

private:
    bool Switch(const char* key, eOptionType option) const;
};
