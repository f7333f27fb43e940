#include "account_view/BuffPanel.h"
#include "account_view/PictureLoader.h"
#include "data/tables/BuffBaseTable.h"
#include "engine/After.h"
#include "net/AcUserInfo.h"
#include "net/FacebookManager.h"
#include "practice/PatchServer.h"
#include "protocol/lobby/Buff.h"
#include "support/Content.h"
#include "support/ScreenTest.h"
#include <thread>

using namespace Brenvik::Dalmora;

namespace {
struct Pictures : ScreenTest {
    Pictures()
    {
        LoadContent({});
        std::filesystem::create_directories(folder / "a b");
        std::filesystem::create_directories(folder / "c");
        WritePngFile(Picture{200, 200}, folder / "a b/picture");
        WritePngFile(Picture{300, 300}, folder / "c/picture");
        server.emplace(folder);
        auto address = server->Address();
        address.pop_back();
        application->Root().AddChild("network").Add<FacebookManager>().pictureHost = address;
    }

    Image& Show(float width)
    {
        auto& object = ScreenTest::Show("<image component=\"PictureLoader\" size=\"" + std::to_string(width) + " 100\"/>");
        Run(0.1);
        return *object.Get<Image>();
    }
    static void Set(Image& image, const std::string& userId) { image.Object().Get<PictureLoader>()->SetPicture(0, userId); }
    bool Comes(Image& image, float width)
    {
        for (int i = 0; i < 500 && image.sprite->region.width != width; ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds{2});
            application->Step(0.01);
        }
        return image.sprite->region.width == width;
    }

    std::filesystem::path folder = dataFolder / "network";
    std::optional<PatchServer> server;
};
}

TEST_F(Pictures, OfTheNetworkAreFetchedOnce)
{
    auto& large = Show(200);
    Set(large, "a b");
    ASSERT_TRUE(Comes(large, 200)) << "the name goes into the address in safe letters";
    server->TakeRequests();

    auto& small = Show(150);
    Set(small, "a b");
    EXPECT_EQ(small.sprite->region.width, 200) << "at once";
    Run(0.1);
    EXPECT_TRUE(server->TakeRequests().empty());
}

// The first player's picture is still on its way when the seat is another's.
TEST_F(Pictures, NeverLandOnAnotherPlayer)
{
    auto& image = Show(300);
    Set(image, "a b");
    Set(image, "c");
    ASSERT_TRUE(Comes(image, 300));
    EXPECT_FALSE(FacebookManager::Instance().GetFacebookImage("a b"));
    EXPECT_EQ(FacebookManager::Instance().GetFacebookImage("c")->size, 300);
}

TEST_F(Pictures, AreFetchedWhenTheyAreSeen)
{
    auto& image = Show(200);
    image.Object().SetActive(false);
    Set(image, "a b");
    Run(0.1);
    EXPECT_TRUE(server->TakeRequests().empty());
    image.Object().SetActive(true);
    EXPECT_TRUE(Comes(image, 200));
}

namespace {
struct Boosts : ScreenTest {
    Boosts()
    {
        LoadContent({});
        panel = Show(R"(<panel component="BuffPanel"><panel field="_slot" component="BuffSlot" active="false">
            <image field="_icon"/><text field="_value"/><text field="_textTimer" component="TextTimer"/></panel></panel>)")
                    .Get<BuffPanel>();
    }

    void Give(int buffDataId, double seconds)
    {
        protocol::frontend::lobby::AcNetData_SCNotify_BuffUpdate notice;
        auto const& buff = notice._updateBuffInfoList.emplace_back(std::make_shared<AcNetData_BuffInfo>());
        buff->_buffDataId = buffDataId;
        buff->_endDateTime = AcUserInfo::ServerDateTime().AddSeconds(seconds);
        AcUserInfo::Instance()._buffInfoList.push_back(buff);
        Announce(notice);
        Run(0.1);
    }

    Ref<BuffPanel> panel;
};
}

TEST_F(Boosts, ShowTheOneThatLastsLongestForAnyOfTheModes)
{
    panel->SetBuffPanel({10501, 10201}, false);
    Run(0.1);
    EXPECT_FALSE(Sees("_value"));
    Give(1, 30);
    EXPECT_EQ(TextOf("_value"), "+5%");
    Give(3, 60);
    EXPECT_EQ(TextOf("_value"), "+25%");
    Run(61);
    EXPECT_FALSE(Sees("_value")) << "it is over, and nobody had to say so";

    panel->SetBuffPanel(10501, false);
    Give(1, 30);
    EXPECT_FALSE(Sees("_value")) << "it is for other modes";
}
