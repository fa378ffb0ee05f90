/*
 * Plays the whole Pennant scene and watches the figures from outside, to see that animation and
 * movement go together and that the length of a match doesn't depend on the frame rate. The first
 * test counts frames by what each figure does, and the second measures game time until the battle
 * is finished.
 */
#include "game/playback/battle/CharacterManager.h"

#include "engine/motion/ClipPlayer.h"
#include "game/playback/battle/BattleManager.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::Playback;

class CharacterManagerTest : public SceneTest {
protected:
    using Figure = MiniPlayerAnimationController;

    static bool Plays(const Figure& figure, Figure::AnimClips clip) {
        // The clip's number is used as an index into the player's states, so the enum and the list
        // of states must keep the same order.
        const auto player = figure.Get<ClipPlayer>();
        return player->Playing(player->States().at(static_cast<size_t>(clip)).Name());
    }
};

TEST_F(CharacterManagerTest, TheBatterSwingsAndRunnersRunWhilePlaysGoOn) {
    const auto figures = Open<CharacterManager>("Pennant");
    const auto match = World::FindType<BattleManager>();
    int swinging = 0, running = 0, gliding = 0;  // frames
    std::map<const Figure*, Vec3> places;
    for (int frame = 0; frame < 900; ++frame) {
        Frames(1);
        for (const auto& figure : figures->Owner().GetAllBelow<Figure>()) {
            // Swings count only in the main update, so those shown in other states of the match
            // don't help to reach the limit.
            const bool isOn = match->State() == BattleManager::LState::MainUpdate;
            if (figure->myRole == Figure::Role::Batter && isOn) {
                swinging += Plays(*figure, Figure::AnimClips::Batting);
            }
            if (figure->myRole != Figure::Role::Runner) continue;
            const Vec3 place = figure->Owner().Position();
            // A runner seen for the first time has no former place and counts as not moved. Later
            // frames compare with the place noted one frame earlier.
            const auto before = places.find(&*figure);
            const bool hasMoved = before != places.end() && before->second != place;
            if (hasMoved) ++(Plays(*figure, Figure::AnimClips::Running) ? running : gliding);
            places[&*figure] = place;
        }
    }
    EXPECT_GT(swinging, 80) << "not only when a swing from behind a duel ends";
    EXPECT_GT(running, 10);
    // The limit grows with the running frames: 40 of them allow at most 9 frames of moving without
    // the running clip.
    EXPECT_LT(gliding, running / 4) << "only those that are set onto home plate";
}

TEST_F(CharacterManagerTest, AMatchTakesAsLongOnASlowPhone) {
    const auto playAt = [this](float frame) {
        Open<CharacterManager>("Pennant");
        const auto match = World::FindType<BattleManager>();
        const double start = Time::Now();
        // The limit of 100 s of game time ends the loop if a match never finishes.
        while (match->State() != BattleManager::LState::BattleFinished &&
               Time::Now() < start + 100) {
            Frames(1, frame);
        }
        return Time::Now() - start;
    };
    const double usual = playAt(1 / 30.f);
    // The same match is played at 30 and at 12 frames a second. If the first takes 60 s, the
    // second must take between 54 and 66.
    EXPECT_NEAR(playAt(1 / 12.f), usual, usual * 0.1);
}
