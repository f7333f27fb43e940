/*
 * Keeps the settings of the device in Preferences and the login token in SecretStore. Init reads
 * the language and the two play settings into fields, while the switches for sound, vibration and
 * screen saver are looked up afresh at each call, with GameOptionTable giving the default. Setters
 * write through at once. Awake also gives the sentence table a way to ask for the current
 * language, so a change of languageType reaches it without further calls.
 */
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameOptionTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/device/Device.h"
#include "engine/sound/AudioListener.h"
#include "engine/Storage.h"

using Brenvik::Dalmora::Table::GameOptionTable;
using Brenvik::Dalmora::Table::LocalizationSentenceTable;

static void Store(const char* key, std::int64_t value)
{
    Preferences::Instance().SetInt(key, value);
    Preferences::Instance().Save();
}

// What is stored; where nothing is, the value given, which is stored then.
static std::int64_t StoredOrNew(const char* key, std::int64_t value)
{
    if (!Preferences::Instance().HasKey(key))
        Store(key, value);
    return Preferences::Instance().GetInt(key);
}

static void SetListenerVolume(bool on) { AudioListener::Instance().volume = on ? 1 : 0; }

void PlayerPrefsManager::Awake()
{
    SceneSingleton::Awake();
    // The table may call this after the manager is gone, so the lambda holds a Ref and asks
    // InMemory() first; English is the answer then.
    LocalizationSentenceTable::Instance().languageType = [self = Ref<PlayerPrefsManager>(this)] {
        return self.InMemory() ? self->languageType : eLanguageType::TYPE_ENG;
    };
}

void PlayerPrefsManager::OnDestroy()
{
    SceneSingleton::OnDestroy();
    changeLanguage.Clear();
}

// None if there is none yet, or one that this client does not know.
static std::optional<eLanguageType> StoredLanguage()
{
    // The -1 stands for an absent entry and fails the range check like any other unknown number.
    // TYPE_KOR is the upper bound, so a language numbered above it counts as unknown until the
    // bound is raised.
    auto const type = Preferences::Instance().GetInt("Language", -1);
    if (type < 0 || type > static_cast<int>(eLanguageType::TYPE_KOR))
        return {};
    return static_cast<eLanguageType>(type);
}

void PlayerPrefsManager::Init()
{
    systemLanguage = Device::Instance().language;
    Debug::Log(systemLanguage);
    // A stored language is assigned directly, so changeLanguage does not fire for it; a newly
    // chosen one goes through SetLanguage.
    if (auto const stored = StoredLanguage())
        languageType = *stored;
    else
        SetLanguage(systemLanguage == "Hindi" ? eLanguageType::TYPE_INDIA : eLanguageType::TYPE_ENG);
    isPlayInGame = static_cast<int>(StoredOrNew("PlayInGame", isPlayInGame));
    isPlayMulti = StoredOrNew("PlayMulti", isPlayMulti) != 0;
    SetListenerVolume(onSound());
}

void PlayerPrefsManager::SetLanguage(eLanguageType type)
{
    if (type == languageType)
        return;
    // The field changes before the handlers run, so a handler that fetches sentences already gets
    // the new language.
    languageType = type;
    Store("Language", static_cast<int>(type));
    changeLanguage();
}

bool PlayerPrefsManager::Switch(const char* key, eOptionType option) const
{
    // Without a row the switch is on. The default is not stored here, so a new OptionValue in the
    // table reaches players who never touched the switch.
    auto const row = GameOptionTable::Instance().GetData(option);
    return Preferences::Instance().GetInt(key, row ? row->OptionValue : 1) != 0;
}

bool PlayerPrefsManager::onSound() const { return Switch("Sound", eOptionType::TYPE_SOUND); }
bool PlayerPrefsManager::onVibrate() const { return Switch("Vibrate", eOptionType::TYPE_VIBRATE); }
bool PlayerPrefsManager::onScreenSaver() const { return Switch("ScreenSaver", eOptionType::TYPE_SCREENSERVER); }
bool PlayerPrefsManager::IsAdvertise() const { return Preferences::Instance().GetInt("Advertise") != 0; }

void PlayerPrefsManager::SetOnSound(bool on)
{
    SetListenerVolume(on);
    Store("Sound", on);
}
void PlayerPrefsManager::SetOnVibrate(bool on) { Store("Vibrate", on); }
void PlayerPrefsManager::SetOnScreenSaver(bool on) { Store("ScreenSaver", on); }
void PlayerPrefsManager::SetIsAdvertise(bool on) { Store("Advertise", on); }
void PlayerPrefsManager::SetPlayMulti(bool on) { Store("PlayMulti", isPlayMulti = on); }
void PlayerPrefsManager::SetPlayInGame(int index) { Store("PlayInGame", isPlayInGame = index); }

std::string PlayerPrefsManager::userToken() const { return SecretStore::Instance().Get("UserToken"); }
void PlayerPrefsManager::SetUserToken(const std::string& token) { SecretStore::Instance().Set("UserToken", token); }
