#include "foundation/Singleton.h"
#include "foundation/EncrypManager.h"
#include "support/EngineTest.h"
#include <gmock/gmock.h>

using namespace Orvo;
using testing::ElementsAre;

namespace {
struct Hall : SceneSingleton<Hall> {
    bool started = false;

    bool IsGlobal() const override { return false; }
    void Awake() override
    {
        SceneSingleton::Awake();
        started = true;
    }
};
struct Voice : SceneSingleton<Voice> {
    bool IsGlobal() const override { return true; }
};
struct Book : Singleton<Book> { };

class SingletonTest : public EngineTest {
protected:
    void SetUp() override
    {
        Log::SetSink([this](LogLevel, std::string_view text, std::string_view) { lines.emplace_back(text); });
    }
    template <class T>
    T& Make()
    {
        return application->Scene().AddChild("manager").Add<T>();
    }
    std::vector<std::string> lines;
};
}

TEST_F(SingletonTest, TheFirstStaysWhenASecondComes)
{
    EXPECT_FALSE(Hall::HasInstance());
    EXPECT_THROW(Hall::Instance(), Gone);
    auto& first = Make<Hall>();
    auto& second = Make<Hall>();
    EXPECT_TRUE(second.started);
    EXPECT_EQ(&Hall::Instance(), &first);
    second.Object().Destroy();
    application->Step(0.1);
    EXPECT_EQ(&Hall::Instance(), &first);
    first.Object().Destroy();
    EXPECT_FALSE(Hall::HasInstance());
    application->Step(0.1);
    EXPECT_THROW(Hall::Instance(), Gone);
    auto& third = Make<Hall>();
    EXPECT_EQ(&Hall::Instance(), &third);
    EXPECT_THAT(lines,
        ElementsAre("Hall 타입의 로컬 싱글톤 인스턴스가 생성되었습니다.",
            "Hall 타입의 로컬 싱글톤 인스턴스가 이미 존재합니다.", "Hall 타입의 로컬 싱글톤 인스턴스가 파괴되었습니다.",
            "Hall 타입의 로컬 싱글톤 인스턴스가 생성되었습니다."));
}

TEST_F(SingletonTest, OnlyAGlobalOneOutlivesItsScene)
{
    Make<Hall>();
    Make<Voice>();
    application->ReplaceScene(std::make_unique<SceneObject>("next"));
    EXPECT_FALSE(Hall::HasInstance());
    EXPECT_TRUE(Voice::HasInstance());
}

TEST_F(SingletonTest, APlainOneIsMadeAtItsFirstUse)
{
    EXPECT_FALSE(Book::HasInstance());
    auto& book = Book::Instance();
    EXPECT_TRUE(Book::HasInstance());
    EXPECT_EQ(&Book::Instance(), &book);
}

TEST_F(SingletonTest, TheCipherNeedsItsKey)
{
    Make<EncrypManager>().Object().Destroy();
    EXPECT_THAT(lines, testing::Contains("Wrong Key And IV"));
    EncrypManager::keyAndIV = "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4v";
    Make<EncrypManager>();
    EXPECT_EQ(EncrypManager::Instance().AES256().Encrypt({}).size(), 16u);
    EncrypManager::keyAndIV.clear();
}
