/*
 * Checks that a dialog brings along the atlas texture its scene lacks, and that opening the next
 * scene takes it away again.
 */
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class DialogAtlasTest : public SceneTest {
protected:
    DialogAtlasTest() {
        keys->SpriteMaterial()->mainTexture = nullptr;  // an earlier test's scene had it
    }

    // Loaded before the constructor's body runs, which already uses it.
    Ref<Atlas> keys = Resources::Load<Atlas>("Batting/Batting");
    bool AreKeysThere() { return bool(keys->SpriteMaterial()->mainTexture); }
};

}  // namespace

TEST_F(DialogAtlasTest, DialogBringsTheAtlasThatItsSceneLacksUntilTheSceneGoes) {
    Open("PENNANT_2016");
    EXPECT_FALSE(AreKeysThere());
    Dialog<EventWorldGetKeyDialog>();
    EXPECT_TRUE(AreKeysThere());
    Open("MEDAL_EXCHANGE");
    EXPECT_FALSE(AreKeysThere());
}
