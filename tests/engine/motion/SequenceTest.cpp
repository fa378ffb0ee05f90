/*
 * Plays sequences made of tracks and clips, and checks the weight that each clip has in a frame
 * and which animators are moved. The fixture builds a sequence node and a player that points to
 * it; tests add tracks and clips below the node, call Play and run frames. One test records the
 * calls to a track as text, the other reads the position of an animated node.
 */
#include "engine/motion/Sequence.h"

#include "engine/core/ClassInfo.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

// Shared by all LogTracks and outlives a test, so the fixture empties it first.
std::string s_log;

class LogTrack : public SequenceTrack {
public:
    void OnSequenceStart(const std::vector<Input>& inputs) override {
        s_log += fmt::format("start {} ", inputs.size());
    }
    void OnSequenceFrame(const std::vector<Input>& inputs) override {
        s_log += "(";
        for (const Input& input : inputs) s_log += fmt::format("{:.2f} ", input.weight);
        s_log += ")";
    }
    void OnSequenceEnd(const std::vector<Input>&) override { s_log += " end"; }
};
COMPONENT(LogTrack)

class SequenceTest : public WorldTest {
protected:
    SequenceTest() {
        s_log.clear();
        player.sequence = &sequence;
    }

    template <class Clip>
    Clip& AddClip(Node& track, float start, float duration) {
        auto& clip = track.AddChild("clip").Add<Clip>();
        clip.start = start;
        clip.duration = duration;
        return clip;
    }

    Node& sequence = World::Create("LastBall");
    SequencePlayer& player = World::Create("director").Add<SequencePlayer>();
};

}  // namespace

TEST_F(SequenceTest, OverlappingClipsFadeOver) {
    Node& track = sequence.AddChild("Camera");
    track.Add<LogTrack>();
    // Added in the wrong order on purpose of the check: the weights below come in the order of the
    // clips' starts, not of their creation.
    AddClip<SequenceClip>(track, 0.2f, 0.2f);
    AddClip<SequenceClip>(track, 0, 0.3f);
    player.Play();
    // The clips overlap from 0.2 to 0.3 s. The fifth frame is at 0.25 s, half way through, which
    // gives 0.50 to each.
    Frames(5, 0.05f);
    // The exchange empties the log as it reads it, so the next comparison sees just the later
    // frames.
    EXPECT_EQ(std::exchange(s_log, {}),
              "start 2 (1.00 0.00 )(1.00 0.00 )(1.00 0.00 )(1.00 0.00 )(0.50 0.50 )");
    Frames(2, 0.1f);
    EXPECT_EQ(s_log, "(0.00 1.00 )(0.00 1.00 ) end");
    EXPECT_FALSE(player.Playing());
}

TEST_F(SequenceTest, AnimatesOnlyWhatIsBound) {
    // The folder is a global setting, so the last line of the test puts it back for those that
    // follow.
    Resources::SetFolder(Folder());
    WriteFile("resources/Whiff.xml",
              "<Clip><tracks><item value='position.x' keys='0 4'/></tracks></Clip>");
    for (const char* stream : {"BatterAnimation_LookOut", "BatterAnimation_Whiff"}) {
        Node& track = sequence.AddChild(stream);
        track.Add<AnimationTrack>();
        auto& shown = AddClip<AnimationClip>(track, 0, 1);
        shown.blendIn = 0.4f;
        shown.clip = Resources::Load<Clip>("Whiff");
    }
    auto& batter = World::Create("batter").Add<Animator>();
    // A track is bound by its whole name; the common beginning of both names isn't enough.
    EXPECT_TRUE(player.Bind("BatterAnimation_Whiff", &batter));
    EXPECT_FALSE(player.Bind("BatterAnimation", &batter));
    EXPECT_EQ(player.Outputs().size(), 2u);
    player.Play();
    Frames(2, 0.1f);
    // The fade takes 0.4 s, so the weights are 0.25 and 0.5. The first frame moves x from 0 to 1,
    // the second goes half of the way from there to 4, which is 2.5.
    EXPECT_NEAR(batter.Owner().LocalPosition().x, 2.5f, 1e-4) << "fades in over what is there";
    Frames(9, 0.1f);
    EXPECT_FALSE(player.Playing());
    batter.Owner().SetLocalPosition({9, 0, 0});
    Frames(1);
    // Once the sequence has ended it no longer writes to the node, so the place set by hand stays.
    EXPECT_EQ(batter.Owner().LocalPosition().x, 9);
    Resources::SetFolder("content");
}
