/*
 * Plays sounds made in memory and counts the frames until they fall silent, so length, pitch,
 * looping and pausing can be checked without a device to listen to. The fixture puts one player
 * and one listener into the test world. Further tests hand a built WAV straight to the reader, or
 * write some to disk and load them as resources.
 */
#include "engine/sound/Sound.h"

#include <gmock/gmock.h>

#include <array>
#include <cstring>

#include "engine/sound/AudioListener.h"
#include "engine/sound/SoundReader.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

/// A WAV file: mono, 8,000 samples a second.
std::string Wav(const std::string& samples, uint32_t kind, uint32_t bits) {
    const auto bytes = static_cast<uint32_t>(samples.size());
    std::string file = "RIFF";
    auto add = [&file](uint32_t value, int size) {
        for (int i = 0; i < size; ++i) file += static_cast<char>(value >> 8 * i);
    };
    // The size in the RIFF header leaves out the 8 bytes before it. So it is 4 for "WAVE", 24 for
    // the format chunk, 8 for the head of the data chunk, and the samples: 36 + bytes.
    add(36 + bytes, 4);
    file += "WAVEfmt ";
    // Sizes are in bytes. The rate of 1000 * bits is 8000 samples of bits / 8 bytes each, so
    // 16,000 a second at 16 bits.
    for (const auto& [value, size] : std::vector<std::pair<uint32_t, int>>{
             {16, 4}, {kind, 2}, {1, 2}, {8000, 4}, {1000 * bits, 4}, {bits / 8, 2}, {bits, 2}}) {
        add(value, size);
    }
    file += "data";
    add(bytes, 4);
    return file + samples;
}

// The cast comes before the doubling, so the data holds whole 16-bit samples: 0.25 seconds are
// 2000 samples in 4000 bytes.
std::string Wav(float seconds) {
    return Wav(std::string(static_cast<size_t>(seconds * 8000) * 2, '\x20'), 1, 16);
}

class SoundTest : public WorldTest {
protected:
    SoundTest() {
        player.clip = Resources::Keep(std::make_unique<AudioClip>(Wav(1)));
        World::Create("ear").Add<AudioListener>();
    }

    // The limit of 1000 frames lets a sound that never ends fail its test instead of hanging it.
    int FramesUntilSilent() {
        int frames = 0;
        for (; player.Playing() && frames < 1000; ++frames) Frames(1);
        return frames;
    }

    // Member initialisers run before the constructor's body, which can therefore set the clip
    // already.
    AudioPlayer& player = World::Create("player").Add<AudioPlayer>();
};

}  // namespace

TEST_F(SoundTest, PlayTimesFollowTheFrames) {
    player.Play();
    EXPECT_EQ(FramesUntilSilent(), 30);
    player.pitch = 2;
    player.Play();
    EXPECT_EQ(FramesUntilSilent(), 15);
    player.pitch = 1;
    player.loop = true;
    player.Play();
    // Five seconds are five whole passes of the clip, so a full pass of 30 frames is left when
    // looping stops.
    Seconds(5);
    EXPECT_TRUE(player.Playing());
    player.loop = false;
    EXPECT_EQ(FramesUntilSilent(), 30) << "it ends with the pass";
    player.PlayOnce(Resources::Keep(std::make_unique<AudioClip>(Wav(0.5f))), 0.5f);
    AudioListener::SetPaused(true);
    // The paused second takes nothing off the sound: its half second still lasts 15 frames.
    Seconds(1);
    AudioListener::SetPaused(false);
    EXPECT_EQ(FramesUntilSilent(), 15);
}

TEST_F(SoundTest, SoundsEndWithTheirPlayerAndTheirClip) {
    player.Play();
    player.PlayOnce(player.clip);
    player.Owner().SetActive(false);
    EXPECT_FALSE(player.Playing());
    player.Play();
    player.Owner().SetActive(true);
    EXPECT_FALSE(player.Playing()) << "inactive players don't start";
    player.Play();
    Resources::Destroy(player.clip.Get());
    EXPECT_FALSE(player.Playing());
    Frames(1);
    player.Play();
    EXPECT_FALSE(player.Playing()) << "no clip, no sound, no error";
}

TEST_F(SoundTest, WhatIsTooLoudIsCutOff) {
    constexpr std::array<float, 4> values{0.5f, 1.5f, -1.5f, -0.25f};
    std::string samples(sizeof values, '\0');
    std::memcpy(samples.data(), values.data(), samples.size());
    SoundReader reader(std::make_shared<const std::string>(Wav(samples, 3, 32)));
    // Each mono sample comes out twice, once per channel. 0.5 becomes 0.5 * 32768 = 16384, while
    // 1.5 and -1.5 stop at the ends of the 16-bit range. Asking for more than there is gives only
    // what is there.
    EXPECT_THAT(reader.Read(10),
                testing::ElementsAre(16384, 16384, 32767, 32767, -32768, -32768, -8192, -8192));
}

TEST_F(SoundTest, ClipsComeFromFiles) {
    const auto content = Resources::Folder();
    Resources::SetFolder(Folder());
    WriteFile("resources/Sound/SE/hit.wav", Wav(0.25f));
    // Twenty bytes end right behind the size of the format chunk, before any of its fields.
    WriteFile("resources/Sound/SE/cut.wav", Wav(0.25f).substr(0, 20));
    WriteFile("resources/Sound/SE/text.ogg", "no sound at all");
    const auto hit = Resources::Load<AudioClip>("Sound/SE/hit");
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->Length(), 0.25f);
    EXPECT_FALSE(Resources::Load<AudioClip>("Sound/SE/cut"));
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("cut.wav: not a sound"));
    EXPECT_FALSE(Resources::Load<AudioClip>("Sound/SE/text"));
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("text.ogg: not a sound"));
    Resources::SetFolder(content);
}
