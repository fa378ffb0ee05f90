/*
 * Follows the four panels around a cup battle as they slide in, rest and leave again. The fixture
 * writes a tiny scene into the test's folder and points Resources there, so positions are known
 * exactly and no game content is needed.
 */
#include "engine/core/Resources.h"
#include "game/cups/soc/RegularTournament_Battle.h"
#include "tests/TestWorld.h"

using namespace game;

class BattlePresentationTest : public WorldTest {
protected:
    // The old folder is remembered before it is replaced; the destructor needs it for the tests
    // that follow.
    BattlePresentationTest() : m_content(Resources::Folder()) {
        Resources::SetFolder(Folder());
        WriteFile("layers.xml", "<layers/>");
        // The attributes name the child nodes, and the positions given here are where the panels
        // come to rest.
        WriteFile("scenes/Test.xml", R"(<scene><node name="Battle">
            <RegularTournament_Battle m_GameLayer="Layer" m_GuiLeft="Left" m_GuiRight="Right" m_GuiTop="Top" m_GuiBottom="Bottom"/>
            <node name="Layer" active="false"/><node name="Left" position="-100 0 0"/><node name="Right" position="100 0 0"/>
            <node name="Top" position="0 200 0"/><node name="Bottom" position="0 -200 0"/>
        </node></scene>)");
        World::Load("Test");
        Frames(1);
        m_battle = World::FindType<RegularTournament_Battle>();
    }
    ~BattlePresentationTest() override { Resources::SetFolder(m_content); }

    Vec3 At(const char* panel) const { return m_battle->Owner().Find(panel)->LocalPosition(); }

    std::filesystem::path m_content;
    Ref<RegularTournament_Battle> m_battle;
};

TEST_F(BattlePresentationTest, PanelsComeFromAllSidesAndLeave) {
    m_battle->Initialize();
    bool isHidden = false;
    m_battle->OnShow(nullptr);
    EXPECT_TRUE(m_battle->Owner().Find("Layer")->Active());
    Seconds(1.1f);
    EXPECT_EQ(At("Left").x, -100);
    // After 1.1 seconds the left panel has arrived, while the lower one is still outside, below
    // -200.
    EXPECT_LT(At("Bottom").y, -200) << "the lower one comes later";
    Seconds(0.6f);
    EXPECT_EQ(At("Bottom").y, -200);
    Seconds(3);
    // By now the panels are leaving: the upper one is 568 above its place, at 768.
    EXPECT_EQ(At("Top").y, 200 + 568);
    m_battle->OnHide([&isHidden] { isHidden = true; });
    m_battle->Finish_OnHide();
    EXPECT_TRUE(isHidden);
}
