#include "data/PlayerPrefsManager.h"
#include "data/TableFolder.h"
#include "engine/device/Device.h"
#include "engine/sound/AudioListener.h"
#include "engine/Storage.h"
#include "support/EngineTest.h"

namespace {
struct StoredSettings : EngineTest {
    PlayerPrefsManager* settings = nullptr;
    int changes = 0;

    void StartTitle(const char* language)
    {
        Restart();
        Device::Instance().language = language;
        settings = &application->Root().AddChild("Settings").Add<PlayerPrefsManager>();
        settings->changeLanguage.Add(settings, [this] { ++changes; });
        Brenvik::Dalmora::Table::LoadTables(TextInFolder);
        settings->Init();
    }
};
}

TEST_F(StoredSettings, StartWithTheLanguageOfTheDevice)
{
    StartTitle("English");
    EXPECT_EQ(settings->languageType, eLanguageType::TYPE_ENG);
    EXPECT_FALSE(Preferences::Instance().HasKey("Language"));
    EXPECT_EQ(changes, 0);

    StartTitle("Hindi");
    EXPECT_EQ(settings->languageType, eLanguageType::TYPE_INDIA);
    EXPECT_EQ(changes, 1);
    settings->SetLanguage(eLanguageType::TYPE_INDIA);
    EXPECT_EQ(changes, 1);

    StartTitle("English");
    EXPECT_EQ(settings->languageType, eLanguageType::TYPE_INDIA) << "what is stored comes before the device";
}

TEST_F(StoredSettings, OutliveTheClient)
{
    StartTitle("English");
    EXPECT_EQ(Preferences::Instance().GetInt("PlayInGame"), -1);
    EXPECT_TRUE(settings->onSound() && settings->onVibrate()) << "as the options table says";
    EXPECT_FALSE(settings->IsAdvertise());
    settings->SetOnSound(false);
    EXPECT_EQ(AudioListener::Instance().volume, 0);
    settings->SetPlayMulti(true);
    settings->SetUserToken("token-of-the-player");

    StartTitle("English");
    EXPECT_FALSE(settings->onSound());
    EXPECT_EQ(AudioListener::Instance().volume, 0);
    EXPECT_TRUE(settings->isPlayMulti);
    EXPECT_EQ(settings->userToken(), "token-of-the-player");
    std::string stored;
    ASSERT_TRUE(ReadWhole(dataFolder / "preferences.json", stored));
    EXPECT_EQ(stored.find("token-of-the-player"), stored.npos);
}
