/*
 * Checks the game's sounds: the table of interface sounds, the limit on sounds at one time,
 * stopping, the player's switches and the handing of unknown music to the host. Effects are judged
 * by their handle, where 0 means that nothing plays, and host music by the calls that TakeCalls
 * returns and clears. The save data and the release flag are static, so the fixture sets them
 * back.
 */
#include "game/app/App.h"
#include "game/app/Property.h"
#include "game/data/SaveData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

/// The resident sounds that players get.
class GameSoundTest : public HostTest {
protected:
    GameSoundTest() { SaveData::SystemSaveData = {}; }
    ~GameSoundTest() override {
        Property::release = true;
        SaveData::SystemSaveData = {};
    }
    const Ref<SoundManager>& sound = App::Sound();
};

}  // namespace

TEST_F(GameSoundTest, EveryInterfaceSoundIsThere) {
    // A row without a key is silent and must give 0. A row's place in the table has to equal its
    // id.
    for (const auto& row : GuiSoundHelper::SE_INFO_TABLE) {
        const int handle = GuiSoundHelper::playSe(row.m_id);
        EXPECT_EQ(handle != 0, !row.m_key.empty()) << ToText(row.m_id);
        EXPECT_EQ(&row - GuiSoundHelper::SE_INFO_TABLE.data(), static_cast<int>(row.m_id));
        // Frees the places, or a long table would run into the limit and later rows would give 0.
        sound->StopAll();
    }
}

TEST_F(GameSoundTest, ThereIsRoomFor64SoundsUntilOneEnds) {
    // Counts how many sounds start before one is refused. Frames of 0.08 seconds keep the calls
    // apart, as the same sound asked for again within a frame gets the old handle. The bound of
    // twice the buffer ends the loop if nothing is refused.
    const auto fill = [this] {
        int played = 0;
        while (sound->PlaySE("35") != 0 && played++ < 2 * SoundManager::BufferSize)
            Frames(1, 0.08f);
        return played;
    };
    EXPECT_EQ(fill(), SoundManager::BufferSize);
    Seconds(4.6f);
    EXPECT_EQ(sound->PlaySE("7"), 0) << "a sound keeps its place a little longer than it is heard";
    Seconds(1.5f);
    EXPECT_NE(sound->PlaySE("7"), 0);
}

TEST_F(GameSoundTest, ReleasedBuildsStopAnEffectOnlyByForce) {
    const int handle = sound->PlaySE("51");
    // In a release build a plain stop is refused, by handle as well as by name, and the sound goes
    // on.
    EXPECT_FALSE(sound->StopSE(handle, 0));
    sound->StopSE("51", 0);
    EXPECT_TRUE(sound->CheckPlay("51"));
    sound->StopSE_Force("51", 0);
    EXPECT_FALSE(sound->CheckPlay("51"));
    Property::release = false;
    EXPECT_TRUE(sound->StopSE(sound->PlaySE("51"), 0));
    EXPECT_FALSE(sound->CheckPlay("51"));
}

TEST_F(GameSoundTest, ThePlayersSwitchesCount) {
    SaveData::SystemSaveData.SEEnabled = false;
    EXPECT_EQ(sound->PlaySE("51"), 0);
    SaveData::SystemSaveData.BGEnabled = false;
    sound->PlayBGMById("unknown");
    EXPECT_EQ(TakeCalls(), "");
}

TEST_F(GameSoundTest, MusicEndsWhenThePlayerSwitchesItOff) {
    sound->PlayBGMById("only_the_hosts");
    Frames(1);
    // Drops the call that started the music, so that only the stop is left to compare.
    TakeCalls();
    SaveData::SystemSaveData.BGEnabled = false;
    Frames(2);
    EXPECT_EQ(TakeCalls(), "stopBGM()\n");
}

TEST_F(GameSoundTest, UnknownMusicIsTheHosts) {
    sound->PlayBGMById("only_the_hosts", 0.5f);
    EXPECT_EQ(TakeCalls(), "playBGMVolume(only_the_hosts, 0, 0.5, true)\n");
    sound->PlayBGMById("only_the_hosts");
    sound->PlayBGMById("");
    EXPECT_EQ(TakeCalls(), "") << "it plays already, and goes on when no other is named";
}

TEST_F(GameSoundTest, ATapThatSeveralScreensAnswerSoundsOnce) {
    const int handle = sound->PlaySE("7");
    EXPECT_EQ(sound->PlaySE("7"), handle);
    EXPECT_NE(sound->PlaySE("51"), handle);
    Frames(1);
    // Calls one frame apart still count as the same tap; after two more frames a new sound starts.
    EXPECT_EQ(sound->PlaySE("7"), handle) << "one of them may be a frame late";
    Frames(2);
    EXPECT_NE(sound->PlaySE("7"), handle);
}

TEST_F(GameSoundTest, MusicThatCouldNotStartCanBeTriedAgain) {
    sound->PlayBGMById("community");  // its bundle isn't loaded
    // The name must stay empty, or a second try would be taken for music that plays already.
    EXPECT_EQ(sound->GetCurrentBGMName(), "");
}
