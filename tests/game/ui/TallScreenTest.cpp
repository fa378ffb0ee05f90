#include "engine/core/Layers.h"
#include "engine/graphics/Screen.h"
#include "game/ui/widgets/TallScreen.h"
#include "tests/TestScreen.h"
#include "tests/game/SceneTest.h"
#include "toolkit/Button.h"
#include "toolkit/RowList.h"
#include "toolkit/UiRoot.h"

using namespace game;

namespace {

constexpr int Width = 720, CommonHeight = 1280, TallHeight = 1600;

/// How far the highest and the lowest button of the scene, outside its lists, lie from the edges of
/// the screen, in units, and how high its list is.
struct Margins {
    float top = 0, bottom = 0;
    int list = 0;
};

class TallScreenTest : public SceneTest {
protected:
    ~TallScreenTest() override { Screen::SetSize(Width, CommonHeight); }

    Margins Measure(const std::string& document, int height) {
        Screen::SetSize(Width, height);
        Open(document);
        Margins margins{1e6f, 1e6f};
        for (const auto& root : World::FindAllType<UiRoot>()) {
            if (root->Owner().Layer() != Layers::Find("UI")) continue;  // the scene's own
            for (const auto& button : root->Owner().GetAllBelow<Button>()) {
                if (button->Owner().GetAbove<ScrollView>()) continue;
                const float y = button->Owner().Position().y, half = root->HalfHeight();
                margins.top = std::min(margins.top, (1 - y) * half);
                margins.bottom = std::min(margins.bottom, (1 + y) * half);
            }
            for (const auto& list : root->Owner().GetAllBelow<RowList>()) {
                margins.list = std::max(margins.list, list->height);
            }
        }
        return margins;
    }
};

}  // namespace

TEST_F(TallScreenTest, BarsStayAtTheEdgesAndListsTakeTheHeight) {
    constexpr float more = (TallHeight - CommonHeight) * 640.0f / Width;
    for (const char* screen : {"LEAGUE_TOP_MEMBER_LIST", "DUGOUT_2016", "PENNANT_2016", "PRIZE",
                               "ANNIVERSARY_MEDAL_EXCHANGE", "BATTINGCENTER_TOP_2016"}) {
        const Margins common = Measure(screen, CommonHeight), tall = Measure(screen, TallHeight);
        EXPECT_NEAR(tall.top, common.top, 2) << screen;
        EXPECT_NEAR(tall.bottom, common.bottom, 2) << screen;
        if (common.list > 0) EXPECT_NEAR(tall.list, common.list + more, 2) << screen;
    }
}
