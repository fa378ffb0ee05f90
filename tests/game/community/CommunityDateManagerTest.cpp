/*
 * Checks that agreeing to the trade board's caution counts for 30 days. The date is kept in
 * Settings and compared with Date's clock, which is shared; the fixture replaces it and its
 * destructor takes it out again, also after a failed test.
 */
#include "game/community/CommunityDateManager.h"

#include "engine/data/Date.h"
#include "engine/files/Settings.h"
#include "tests/game/HostTest.h"

using namespace engine;
using namespace game;

class CommunityDateManagerTest : public HostTest {
protected:
    ~CommunityDateManagerTest() override { Date::SetClock(nullptr); }
    static void SetClock(int64_t seconds) {
        Date::SetClock([seconds] { return seconds; });
    }
};

TEST_F(CommunityDateManagerTest, ACautionComesAgainAfter30Days) {
    constexpr int64_t START = 1'744'772'400, DAYS_30 = 30 * 86'400;
    // Despite its name the method returns true while the agreement still holds.
    const auto isAgreed = [] {
        return CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog();
    };
    Settings::Delete(CommunityDateManager::CommunityTradeBbsConfirmDialogDateKey);
    EXPECT_FALSE(isAgreed());
    SetClock(START);
    CommunityDateManager::SaveOpenedTradeBbsConfirmDialog();
    // The limit itself is outside: a minute before 30 days still counts, the full 2,592,000
    // seconds don't.
    SetClock(START + DAYS_30 - 60);
    EXPECT_TRUE(isAgreed());
    SetClock(START + DAYS_30);
    EXPECT_FALSE(isAgreed());
    // Back at the start the agreement would hold again, so the false below comes from the reset.
    SetClock(START);
    CommunityDateManager::ResetDue30Days();
    EXPECT_FALSE(isAgreed());
    Settings::SetText(CommunityDateManager::CommunityTradeBbsConfirmDialogDateKey, "soon");
    EXPECT_FALSE(isAgreed()) << "what can't be read was no agreement";
}
