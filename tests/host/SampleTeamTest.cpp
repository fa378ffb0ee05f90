// The sample server and the view reckon the same team, each by itself.
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "host/SampleReplies.h"
#include "tests/TestWorld.h"

using namespace game::Dugout;

class SampleTeamTest : public WorldTest {
protected:
    // DugoutData keeps what it has read in static members such as topData, so it is released when
    // the fixture goes, also after a test that an ASSERT ended early.
    ~SampleTeamTest() override { DugoutData::ReleaseDataAll(); }
};

TEST_F(SampleTeamTest, ViewReckonsTheStrengthThatTheServerTells) {
    // A copy, because the next step writes a reply of its own among the samples.
    std::filesystem::copy("samples/server", Folder() / "server",
                          std::filesystem::copy_options::recursive);
    WriteFile("server/ajax/dugout/top.json", R"json({"lsEvents": [
        {"id": "My", "data": "=player.user"}, {"id": "UserChara", "data": "=cards()"},
        {"id": "totalCapa", "data": "=strength()"}]})json");
    host::SampleReplies replies(Folder());
    // An ASSERT, since topData is dereferenced right after it.
    ASSERT_TRUE(DugoutData::DeserializeTopData(replies.Ask("/ajax/dugout/top")));
    const TopData& top = *DugoutData::topData;
    EXPECT_EQ(top.memberData.LineupOrder.Cards().size(), 25u);
    // Without this, two strengths of zero would pass as equal below.
    EXPECT_GT(top.totalCapa, 0);
    EXPECT_EQ(game::DugoutCapacityUtil::CalcTotalCapa(top.memberData.LineupOrder,
                                                      top.memberData.PositionOrder, {}),
              top.totalCapa);
}
