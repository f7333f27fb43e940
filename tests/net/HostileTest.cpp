#include "net/Operations.h"
#include "support/SessionTest.h"
#include <random>

using enum eGameResult;

namespace {
struct Hostile : SessionTest {
    void Befall(practice::Fault fault)
    {
        for (std::uint16_t offset = 0; offset < 80; ++offset)
            for (std::uint16_t segment : {3, 5, 9})
                server->faults[protocol::type::_make_packet_id_(segment, offset)] = fault;
    }
    void TearDown() override
    {
        for (auto& e : TakeErrors())
            if (e.find("Wrong Data") == e.npos)
                ADD_FAILURE() << e; // what cannot be read is logged
        SessionTest::TearDown();
    }
};
}

TEST_F(Hostile, AnswersEndEachOperationOnce)
{
    std::vector<practice::Fault> faults{{.copies = 0}, {.copies = 3}, {.delay = 25}, {.delay = 3, .copies = 2}};
    for (int result = 0; result < 16; ++result)
        faults.push_back({.result = static_cast<eGameResult>(result)});
    for (auto result : {RESULT_LOGIN_ALREADYLOGIN, RESULT_LOGIN_BANID, RESULT_LOGIN_USERPROFILEREGISTER,
             RESULT_LOGIN_NOTEXISTENABLEACCOUNTLINK, RESULT_SERVERCHECK})
        faults.push_back({.result = result});
    for (std::size_t bytes = 0; bytes < 60; bytes += 4)
        faults.push_back({.bytes = bytes});

    for (auto& operation : operations)
        for (auto& fault : faults) {
            SCOPED_TRACE(std::string{operation.name} + ", fault " + std::to_string(&fault - faults.data()));
            server->faults.clear();
            ASSERT_EQ(Login(), RESULT_OK);
            Befall(fault);
            int ends = 0;
            operation.start(*facade, [&](eGameResult) { ++ends; });
            Until([&] { return ends > 0; });
            application->Run(fault.delay + 1, 10); // for what comes late, or twice
            ASSERT_EQ(ends, 1);
        }
}

TEST_F(Hostile, BytesOfEveryKindAreSurvived)
{
    ASSERT_EQ(Login(), RESULT_OK);
    std::mt19937 random{1};
    for (int i = 0; i < 20'000; ++i) {
        std::uint16_t const segments[] = {3, 5, 9, 17, 33, 65, 0xFFFF, 1};
        std::uint16_t const offset = random() % 4 ? random() % 100 : static_cast<std::uint16_t>(random());
        auto const id = protocol::type::_make_packet_id_(segments[random() % 8], offset);
        std::vector<std::uint8_t> bytes(4 + random() % 300);
        for (auto& byte : bytes)
            byte = random() % 3 ? 0 : static_cast<std::uint8_t>(random());
        std::memcpy(bytes.data(), &id, 4);
        for (std::uint32_t connection = 1; connection < 5; ++connection)
            server->NetLink().Send(connection, bytes);
        if (i % 100 == 0)
            Run(0.1);
    }
    Run(30);
    EXPECT_EQ(Login(), RESULT_OK);
}
