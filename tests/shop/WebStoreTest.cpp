/*
 * Buys goods on the practice web server's store page over HTTP and delivers the order to the
 * player's post box on the game server.
 */
#include "engine/Web.h"
#include "practice/Goods.h"
#include "practice/PatchServer.h"
#include "support/GameTest.h"

// Waits in real time, since the web server does not follow the game's clock, and steps the
// application in between. It gives up after 2000 rounds of 2 ms, about 4 seconds.
static long StatusOf(const std::shared_ptr<WebRequest>& request)
{
    for (int i = 0; i < 2000 && !request->IsDone(); ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds{2});
        Application::Current().Step(0.01);
    }
    return request->Status();
}

// What is paid on the practice server's page waits in the post box, with its bonus.
TEST_F(GameTest, GoodsOfTheWebStoreComeToThePostBox)
{
    LogIn();
    auto const user = AcUserInfo::User()._uId;
    PatchServer web{dataFolder};
    auto const page = web.Address() + "store/901?country=IN&user=" + std::to_string(user);
    ASSERT_EQ(StatusOf(WebRequest::Get(page)), 200);
    // Looking at the page must not order anything.
    EXPECT_TRUE(web.TakeOrders().empty());
    ASSERT_EQ(StatusOf(WebRequest::Post(page, "")), 200);
    auto const orders = web.TakeOrders();
    ASSERT_EQ(orders.size(), 1u);
    practice::DeliverFromWeb(*server, orders[0].goodsId, orders[0].userUId);
    practice::DeliverFromWeb(*server, 101, user); // is not sold there
    // The last post being the paid one also shows that the refused goods added none after it.
    auto const& posts = server->accounts.Find(user)->progress.posts;
    ASSERT_FALSE(posts.empty());
    EXPECT_EQ(posts.back()->_itemDataId, 3);
    EXPECT_EQ(posts.back()->_itemCount, 550);
}
