/*
 * Checks how the weights in a server reply become a list of 101 balls, grouped by kind in the
 * order of the reply. Weights are scaled to 100 and the first kind gets the extra ball: 70 and 30
 * give 71 and 30. Null, zero and negative weights drop out, an unknown name counts as normal, and
 * huge weights must not overflow their sum.
 */
#include "game/batting/modes/BattingCenterUtil.h"

#include <gtest/gtest.h>

using namespace game;
using enum ETHROW_BALL_TYPE;

TEST(BattingCenterUtilTest, BallsComeAsOftenAsTheReplySays) {
    using Counts = std::vector<std::pair<ETHROW_BALL_TYPE, int>>;  // in a row
    const struct {
        const char* specialBall;
        Counts expected;
    } cases[] = {
        {R"({})", {{NORMAL, 101}}},
        {R"([])", {{NORMAL, 101}}},
        {R"({"hide":0,"fake":0})", {{NORMAL, 101}}},
        {R"({"hide":null,"meteor":5})", {{METEOR, 101}}},
        {R"({"normal":70,"hide":30})", {{NORMAL, 71}, {HIDE, 30}}},
        {R"({"hide":1,"normal":7})", {{HIDE, 13}, {NORMAL, 88}}},  // 12.5 is rounded to even
        {R"({"hide":1,"fake":1,"flash":2})", {{HIDE, 26}, {FAKE, 25}, {FLASH, 50}}},
        {R"({"hide":1,"normal":2})", {{HIDE, 34}, {NORMAL, 67}}},
        {R"({"Hide":50,"hide":50})", {{NORMAL, 51}, {HIDE, 50}}},
        {R"({"hide":2000000000,"fake":2000000000})", {{HIDE, 51}, {FAKE, 50}}},
        {R"({"hide":3,"fake":-1})", {{HIDE, 101}}},
    };
    for (const auto& c : cases) {
        const JSONElement reply(fmt::format(R"({{"specialBall":{}}})", c.specialBall));
        Counts counts;
        for (const auto ball : BattingCenterUtil::CreateBallList(reply.get("specialBall"))) {
            // A kind that came back later would open a second run, so the comparison checks order
            // as well as number.
            if (counts.empty() || counts.back().first != ball) counts.emplace_back(ball, 0);
            ++counts.back().second;
        }
        EXPECT_EQ(counts, c.expected) << c.specialBall;
    }
}
