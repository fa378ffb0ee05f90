/*
 * Checks the overlays shown above a replay: the score digits, the banners, the celebration and the
 * effect with a player's picture. Each test copies a template into the world, calls the component
 * and lets game time pass to see when the end callback comes and what stays visible.
 */
#include "engine/core/SceneFile.h"
#include "game/app/SceneManager.h"
#include "game/playback/RegularTournament_ReplayEffectUI.h"
#include "game/playback/RegularTournament_ReplayInfo.h"
#include "game/playback/RegularTournament_ReplayWinUI.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "tests/game/HostTest.h"
#include "toolkit/Panel.h"

using namespace game;

using ReplayOverlaysTest = HostTest;

namespace {

/// The sprites of a score that can be seen, from left to right.
std::string Shown(const Node& digits) {
    // The last character of a sprite's name is its digit. Hidden nodes are skipped, so a score of
    // one digit gives a text of one character.
    std::string text;
    for (const char* name : {"One", "Tens", "Units"}) {
        const Ref<Node> digit = digits.Find(name);
        if (digit->Active()) text += digit->Get<toolkit::SpriteView>()->Sprite().back();
    }
    return text;
}

}  // namespace

TEST_F(ReplayOverlaysTest, ScoreShowsTwoDigitsAndRemembersMore) {
    Node& node = World::Copy(*Template::Load("Playback/ScoreDigits"));
    const auto digits = node.Get<SOC_ScoreDigits>();
    EXPECT_EQ(Shown(node), "0");
    // 150 is shown as 99 but still returned as 150. The 9 at the end checks that the second digit
    // goes away again.
    for (const auto& [score, text] : {std::pair{7, "7"}, {12, "12"}, {150, "99"}, {9, "9"}}) {
        digits->SetScore(score);
        EXPECT_EQ(Shown(node), text);
        EXPECT_EQ(digits->GetScore(), score);
    }
}

TEST_F(ReplayOverlaysTest, EachBannerTellsItsEnd) {
    using enum RegularTournament_ReplayInfo::SPRITE;
    Node& node = World::Copy(*Template::Load("Playback/RegularTournament_ReplayInfo"));
    const auto info = node.Get<RegularTournament_ReplayInfo>();
    std::string told;
    for (const auto& [kind, name] : {std::pair{STRIKEOUT, "strikeout"}, {LOSE, "lose"}}) {
        // The panel is switched off before each round, so it is Show that must switch it on, also
        // for the second banner.
        node.Get<Panel>()->SetEnabled(false);
        info->Show(kind, [&] { told += name; });
        EXPECT_TRUE(node.Get<Panel>()->Enabled());
        for (const auto& word : node.Find("Word")->Children()) {
            const auto sprite = word->Get<toolkit::SpriteView>();
            EXPECT_EQ(sprite->Enabled(), sprite->Sprite() == name);
        }
        Seconds(3.1f);
    }
    // Each callback ran exactly once and within its own 3.1 s, otherwise a name would be doubled
    // or missing.
    EXPECT_EQ(told, "strikeoutlose");
}

TEST_F(ReplayOverlaysTest, AHiddenCelebrationStaysHidden) {
    Node& node = World::Copy(*Template::Load("Playback/RegularTournament_ReplayWinUI"));
    const auto win = node.Get<RegularTournament_ReplayWinUI>();
    int ends = 0;
    win->Show([&] { ++ends; });
    Seconds(2.1f);
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(node.Find("Word")->Active());
    // The second celebration has no callback, which must be accepted. It is hidden after 1 s, and
    // the further 2 s go past the time at which the first one had ended, so a step still pending
    // would bring the word back.
    win->Show(nullptr);
    Seconds(1);
    win->Hide();
    Seconds(2);
    EXPECT_FALSE(node.Find("Word")->Active());
}

TEST_F(ReplayOverlaysTest, AReplayDoesntWaitForAPictureWithoutAConnection) {
    // The image address leads to the test's own folder, where no pictures lie, so every attempt to
    // fetch one fails. It must be set before the root scene loads.
    answers["getImageBaseUrl"] = "file://" + Folder().string() + "/";
    SceneManager::LoadRootScene();
    Frames(4);
    Node& node = World::Copy(*Template::Load("Playback/RegularTournament_ReplayEffectUI"));
    const auto effect = node.Get<RegularTournament_ReplayEffectUI>();
    effect->Init();
    Baseball::Pennant::Lineup player;
    player.charaData.team = 20;
    int ends = 0;
    effect->Show(true, player, "", [&] { ++ends; });
    Seconds(1);
    EXPECT_EQ(ends, 0) << "it may still come";
    Seconds(5);
    EXPECT_EQ(ends, 1);
    // A minute is left for further attempts to fail. None of them may report the end a second
    // time.
    Seconds(60);
    EXPECT_EQ(ends, 1) << "the last attempt has failed, too";
    EXPECT_FALSE(node.Get<toolkit::Panel>()->Enabled()) << "nothing of it shows";
}
