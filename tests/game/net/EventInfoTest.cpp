/*
 * Checks the countdown of an open event world and the keys that prolong it. Time passes by moving
 * realtimeAtDeserialize back, so nothing waits.
 */
#include "game/net/EventInfo.h"

#include <gtest/gtest.h>

using namespace game;
using namespace game::EventWorld;

namespace {

// Of the three braces two make a literal one and the third belongs to the placeholder, so the
// members end up inside an object.
EventInfo Read(const char* members) {
    return EventInfo(JSONElement(fmt::format("{{{}}}", members)));
}

}  // namespace

TEST(EventInfoTest, TheTimeOfAnOpenWorldRunsDown) {
    // 3725 s are 1:02:05; after 126 s the 3599 left drop the hour. Time stops at 0 when 61 of 60 s
    // have passed, and a pause keeps all 60.
    const struct {
        const char* members;
        int passed, left;
        const char* text;
    } cases[] = {
        {R"("isOpen":1,"isOpenSec":3725)", 0, 3725, "1:02:05"},
        {R"("isOpen":1,"isOpenSec":3725)", 126, 3599, "59:59"},
        {R"("isOpen":1,"isOpenSec":60)", 61, 0, "00:00"},
        {R"("isOpen":1,"isOpenSec":60,"isPause":1)", 500, 60, "01:00"},
        {R"("isOpen":0,"isOpenSec":60)", 0, 0, "00:00"},
    };
    for (const auto& c : cases) {
        EventInfo world = Read(c.members);
        world.realtimeAtDeserialize -= c.passed;
        EXPECT_EQ(world.GetOpenSec(), c.left) << c.members;
        EXPECT_EQ(world.GetOpenTime(), c.text) << c.members;
        EXPECT_EQ(world.IsOpen(), c.left > 0) << c.members;
    }
}

TEST(EventInfoTest, UsedKeysRunOutOneAfterTheOther) {
    // The used keys hold 7200 s and 5400 are left, so the last key is half spent while the first
    // is still whole. The total counts the unused key too: 60 + 30 + 60 minutes are 9000 s.
    EventInfo world = Read(R"("isOpen":1,"isOpenSec":5400,"keyData":[{"type":1,"min":60,)"
                           R"("used":true},{"type":3,"min":30},{"type":2,"min":60,"used":true}])");
    EXPECT_FLOAT_EQ(world.GetKeyEnableRate(0), 1);
    EXPECT_FLOAT_EQ(world.GetKeyEnableRate(1), 1);
    EXPECT_FLOAT_EQ(world.GetKeyEnableRate(2), 0.5f);
    EXPECT_EQ(world.GetKeyEnableSec(3), 0);
    EXPECT_EQ(world.GetTotalOpenSec(), 9000);

    world.Refresh();
    EXPECT_TRUE(world.IsKeyUsing());
    // Both used keys are spent now; Refresh() clears them and keeps the unused one.
    world.realtimeAtDeserialize -= 5400;
    world.Refresh();
    EXPECT_FALSE(world.IsKeyUsing());
    EXPECT_EQ(world.keyData[0].GetKeyType(), KEY::NONE);
    EXPECT_EQ(world.keyData[1].GetKeyType(), KEY::GOLD);
}
