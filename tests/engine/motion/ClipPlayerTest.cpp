/*
 * Checks ClipPlayer on clips written as XML: what tracks can move, when events are called, and how
 * clips start, end, loop and queue. Each test has a node with a player and a Banner, which offers
 * fields for tracks and methods for events and notes the calls it gets. Add writes a clip, loads
 * it and appends it to the player's list; Play starts it by name, and Frames moves time on. Waiter
 * measures from inside a routine whether a clip and a wait of equal length end together.
 */
#include "engine/motion/ClipPlayer.h"

#include "engine/core/ClassInfo.h"
#include "engine/core/SceneFile.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/graphics/Screen.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

/// What a screen's own component offers to clips: fields, and methods for their events.
class Banner : public Component {
public:
    // Tracks find the fields and events find the methods by these names. The two members that only
    // record for the tests, calls and writes, are left off the list.
    FIELDS(uv_x, colour, caption)
    METHODS(Banner, OnShown, PlaySe, Say, Again)

    void OnShown() { calls += "shown "; }
    void PlaySe(int se) { calls += fmt::format("se{} ", se); }
    void Say(const std::string& text) { calls += text + " "; }
    void Again() {
        // Restarts the very clip whose event is being called, so the player must cope with its
        // state changing in the middle of its event list.
        calls += "again ";
        Get<ClipPlayer>()->Play("Again");
    }
    // Counts the notices of written fields, so that a test can show that an ended clip sends none.
    void OnFieldsWritten() override { ++writes; }

    float uv_x = 0;
    Colour colour;
    std::string caption;
    std::string calls;
    int writes = 0;
};
COMPONENT(Banner)

class Waiter : public Component {
public:
    Routine WaitFor(float length) {
        co_await Seconds(length);
        const auto player = Get<ClipPlayer>();
        endedInTime = !player->Playing();
        position = Owner().LocalPosition().x;
        calls = Get<Banner>()->calls;
        // Comes after the readings are taken. The value -1 lies outside the clip's range, so a
        // late write by the player would show.
        Owner().SetLocalPosition({-1, 0, 0});
    }
    bool endedInTime = false;
    float position = 0;
    std::string calls;
};
COMPONENT(Waiter)

class ClipPlayerTest : public WorldTest {
protected:
    ClipPlayerTest() : m_content(Resources::Folder()) { Resources::SetFolder(Folder()); }
    ~ClipPlayerTest() override { Resources::SetFolder(m_content); }

    /// Gives the player a clip of that name.
    void Add(const std::string& name, const std::string& body, const std::string& attributes = "") {
        // Loaded assets outlive a test: each has a file of its own.
        static int made = 0;
        const std::string path = fmt::format("{}/{}", ++made, name);
        WriteFile("resources/" + path + ".xml", "<Clip " + attributes + ">" + body + "</Clip>");
        // Order matters to the tests: the first clip stands in for a missing default, and searches
        // by ending return the first match.
        player.clips.push_back(Resources::Load<Clip>(path));
    }

    // Members are initialised in the order of declaration, so the node has to stand above the two
    // components added to it.
    Node& node = World::Create("panel");
    ClipPlayer& player = node.Add<ClipPlayer>();
    Banner& banner = node.Add<Banner>();

private:
    std::filesystem::path m_content;
};

// Runs x from 10 down to 0 in 0.3 s, with one event on the first moment and one on the last, the
// two places where a call is easily lost or doubled.
constexpr const char* Slide = R"(
    <tracks><item value="position.x" keys="0 10; 0.3 0"/></tracks>
    <events><item time="0" call="PlaySe" argument="7"/><item time="0.3" call="OnShown"/></events>)";

}  // namespace

TEST_F(ClipPlayerTest, EventsHandOverNumbersAndTexts) {
    // The quotes inside the last argument keep 51 a text; the plain 7 goes to PlaySe as a number.
    // Events of the same time are called in the order of the file.
    Add("Call", R"(<events><item time="0" call="PlaySe" argument="7"/>
                           <item time="0" call="Say" argument="fanfare"/>
                           <item time="0" call="Say" argument="'51'"/></events>)");
    player.Play("Call");
    Frames(2);
    EXPECT_EQ(banner.calls, "se7 fanfare 51 ");
}

TEST_F(ClipPlayerTest, MovesWhateverItsTracksName) {
    Node& frame = node.AddChild("frame");
    frame.SetLocalPosition({1, 2, 3});
    auto& child = frame.Add<Banner>();
    // A track with a node moves that child, one without moves the player's own node. A value is a
    // part of the transform, or a field with or without its component's name, down to a single
    // channel such as colour.a.
    Add("All", R"(<tracks>
        <item node="frame" value="position.x" keys="0 10; 0.1 20"/>
        <item node="frame" value="rotation" keys="0 0 0 0; 0.1 0 0 90 QuadOut"/>
        <item node="frame" value="scale" way="Smooth" keys="0 1 1 1; 0.05 3 1 1; 0.1 2 1 1"/>
        <item node="frame" value="uv_x" keys="0 0; 0.1 0.5"/>
        <item node="frame" value="Banner.colour" keys="0 #FF0000; 0.1 #00FF0080"/>
        <item node="frame" value="caption" keys="0 one; 0.1 two words"/>
        <item node="frame" value="Banner.enabled" keys="0 true; 0.1 false"/>
        <item value="colour.a" keys="0 0; 0.1 0.25"/>
        </tracks>)");
    EXPECT_TRUE(player.Play("All"));
    Frames(2);
    // Texts can't be mixed, so the first one stays until the second key is reached.
    EXPECT_EQ(child.caption, "one");
    EXPECT_GT(frame.LocalScale().x, 1);
    Frames(2);
    // Only x has a track; y and z keep the 2 and 3 they had before.
    EXPECT_EQ(frame.LocalPosition(), Vec3(20, 2, 3));
    EXPECT_NEAR(frame.LocalEuler().z, 90, 1e-3);
    EXPECT_EQ(frame.LocalScale(), Vec3(2, 1, 1));
    EXPECT_EQ(child.uv_x, 0.5f);
    EXPECT_EQ(child.colour.g, 1);
    EXPECT_EQ(child.caption, "two words");
    EXPECT_FALSE(child.Enabled());
    EXPECT_EQ(banner.colour.a, 0.25f);
    const int writes = child.writes;
    Frames(3);
    EXPECT_EQ(child.writes, writes) << "an ended clip writes no more";
}

TEST_F(ClipPlayerTest, WhatWaitsBesideALayoutWaitsBesideAWiderScreen) {
    const char* const way =
        R"(<tracks><item value="position" keys="0 -640 900 0; 0.05 -640 900 0; 0.1 0 0 0"/>
                               </tracks>)";
    // The first two screens are as wide as the layout or narrower in proportion and keep the -640.
    // At 768 x 1024 the sides show more, 0.75 of the height instead of 0.5625, so the start moves
    // out to -852. The end at 0 and the height of 900 stay. The start is held until 0.05 s because
    // the first frame already moves time on.
    struct {
        int width, height;
        float start;
    } const cases[] = {{720, 1280, -640}, {720, 1600, -640}, {768, 1024, -852}};
    Add("In", way);
    for (const auto& c : cases) {
        Screen::SetSize(c.width, c.height);
        player.Play("In");
        Frames(1);
        EXPECT_EQ(node.LocalPosition(), Vec3(c.start, 900, 0)) << c.width << " x " << c.height;
        Frames(4);
        EXPECT_EQ(node.LocalPosition(), Vec3(0));
    }
}

TEST_F(ClipPlayerTest, EndsInTheFrameInWhichAWaitOfItsLengthEnds) {
    Add("In", Slide);
    auto& waiter = node.Add<Waiter>();
    // Covers frames that divide 0.3 s evenly and ones that don't. At 0.1 s and scale 15 a frame
    // spans 1.5 s, so the whole clip passes within one.
    for (const float frame : {1 / 30.f, 1 / 60.f, 0.1f, 0.02f}) {
        for (const float scale : {1.f, 2.f, 15.f}) {
            Time::SetScale(scale);
            banner.calls.clear();
            player.Play("In");
            waiter.StartRoutine(waiter.WaitFor(player.Find("In")->Length()));
            // Runs until the routine has noted the calls. The slowest case needs about 0.3 * 60 =
            // 18 frames, so 40 only keeps a failure from looping without end.
            for (int i = 0; i < 40 && waiter.calls.empty(); ++i) Frames(1, frame);
            EXPECT_TRUE(waiter.endedInTime) << frame << " x" << scale;
            EXPECT_EQ(waiter.position, 0);
            EXPECT_EQ(waiter.calls, "se7 shown ");
            Frames(2, frame);
            EXPECT_EQ(node.LocalPosition().x, -1) << "the clip lets go of the node";
            waiter.calls.clear();
        }
    }
}

TEST_F(ClipPlayerTest, FirstPoseShowsInTheFrameInWhichItStarts) {
    Add("In", Slide);
    bool started = false;
    // Starts the clip in the middle of a frame. The flag keeps later calls of this function from
    // playing it again.
    World::At(Phase::Routines, [&] { started = started || player.Play("In"); });
    Frames(1);
    EXPECT_EQ(node.LocalPosition().x, 10);
}

TEST_F(ClipPlayerTest, EventsAreCalledOncePerPass) {
    Add("In", Slide);
    player.Play("In");
    Frames(1, 0.1f);
    player.Play("In");  // again, from its start
    Frames(20, 0.1f);
    // The first event is called once for each start and the last only once, since the first pass
    // was cut off at 0.1 s.
    EXPECT_EQ(std::exchange(banner.calls, {}), "se7 se7 shown ");

    Add("Loop", R"(<events><item time="0.1" call="PlaySe" argument="1"/>
                           <item time="0.2" call="PlaySe" argument="2"/></events>)",
        "length='0.2' loops='true'");
    player.Play("Loop");
    // Each frame reaches one event: 0.1, 0.2, then 0.1 of the next pass. After 0.7 s the fourth
    // pass has just called its first.
    Frames(7, 0.1f);
    EXPECT_EQ(std::exchange(banner.calls, {}), "se1 se2 se1 se2 se1 se2 se1 ");
    Time::SetScale(4);
    // One frame now spans 0.4 s, from 0.7 to 1.1 s, and so holds two full passes. All four events
    // in it must be called, in order.
    Frames(1, 0.1f);
    player.Stop();
    EXPECT_EQ(banner.calls, "se2 se1 se2 se1 ") << "passes that fit into one frame count too";
}

TEST_F(ClipPlayerTest, LoopOfNearlyNoLengthEndsEachFrame) {
    // Walking through the passes of one frame singly would practically never finish at this
    // length, so the test is that Frames returns at all and the clip still plays.
    Add("Tiny", "<tracks><item value='position.x' keys='0 1'/></tracks>",
        "length='1e-30' loops='true'");
    player.Play("Tiny");
    Frames(3);
    EXPECT_TRUE(player.Playing("Tiny"));
}

TEST_F(ClipPlayerTest, EventMayRestartOrLeaveItsClip) {
    Add("Again",
        R"(<events><item time="0.1" call="Again"/><item time="0.1" call="OnShown"/></events>)");
    player.Play("Again");
    // Each frame reaches 0.1 s, and the first event sends the clip back to 0. That ends the pass,
    // so OnShown at the same time is dropped.
    Frames(4, 0.1f);
    EXPECT_EQ(banner.calls, "again again again again ") << "what stands behind is left out";
    player.Stop();
}

TEST_F(ClipPlayerTest, StatesSetSpeedAndTime) {
    Add("Throw", Slide);
    Add("Wait", "<tracks><item value='position.y' keys='0 1; 1 2'/></tracks>");
    player.Play("Throw");
    ClipPlayer::State& thrown = *player.Find("Throw");
    thrown.speed = 2;
    player.Queue("Wait");
    Frames(1, 0.1f);
    // At speed 2 the frame of 0.1 s moves the clip by 0.2 s, two thirds of the way from 10 to 0,
    // which leaves 10 / 3.
    EXPECT_NEAR(node.LocalPosition().x, 10 / 3.f, 1e-4);
    EXPECT_EQ(thrown.Length(), 0.3f) << "doesn't depend on the speed";
    Frames(1, 0.1f);
    EXPECT_TRUE(player.Playing("Wait"));
    // The second frame carries the throw past its end. The queued clip takes over in that same
    // frame and starts at 0, without the time left over.
    EXPECT_EQ(node.LocalPosition().y, 1) << "its first pose follows at once";

    banner.calls.clear();
    player.Play("Throw");
    // Set after Play, which starts at 0. Jumping to the end passes over the event at 0, so no se7
    // is heard.
    thrown.time = thrown.Length();  // a tap skips it
    Frames(1, 0.1f);
    EXPECT_EQ(node.LocalPosition().x, 0);
    EXPECT_EQ(banner.calls, "shown ") << "only what stands at the end";

    player.Play("Throw");
    thrown.speed = 0;
    Frames(5, 0.1f);
    EXPECT_TRUE(player.Playing("Throw"));
    EXPECT_EQ(node.LocalPosition().x, 10) << "holds the first pose";
    thrown.time = 0.15;
    player.Stop();
    // Sample writes the pose of the state's time without playing. Stop left that time at 0.15,
    // half of 0.3 s, so x is 5.
    player.Sample("Throw");
    EXPECT_NEAR(node.LocalPosition().x, 5, 1e-4);
}

TEST_F(ClipPlayerTest, FindsClipsByTheEndOfTheirName) {
    Add("CloseOut", Slide);
    Add("PanelIN", Slide);
    Add("FadeIn", Slide);
    ASSERT_TRUE(player.FindEnding("in"));
    // Case doesn't count, and of the two clips that match, the one added first wins. Play, in
    // contrast, wants the full name.
    EXPECT_EQ(player.FindEnding("in")->Name(), "PanelIN");
    EXPECT_FALSE(player.FindEnding("show"));
    EXPECT_FALSE(player.Play("in"));
}

TEST_F(ClipPlayerTest, WithoutADefaultTheFirstClipPlays) {
    EXPECT_FALSE(player.Play());
    Add("First", "<tracks><item value='position.x' keys='0 1; 1 2'/></tracks>");
    Add("Second", "<tracks><item value='position.x' keys='0 5'/></tracks>");
    EXPECT_TRUE(player.Play());
    EXPECT_TRUE(player.Playing("First"));
    player.clip = player.clips[1];
    EXPECT_TRUE(player.Play());
    EXPECT_TRUE(player.Playing("Second"));
}

TEST_F(ClipPlayerTest, ActivationPlaysTheDefaultClipAnew) {
    Add("Idle", "<tracks><item value='position.x' keys='0 1; 1 2'/></tracks>", "loops='true'");
    player.clip = player.clips[0];
    node.SetActive(false);
    node.SetActive(true);
    Frames(10, 0.05f);
    // 0.5 s of the way from 1 to 2; the tolerance allows for one frame of 0.05 s more or less.
    EXPECT_NEAR(node.LocalPosition().x, 1.5f, 0.06f);
    node.SetActive(false);
    EXPECT_FALSE(player.Playing());
    node.SetActive(true);
    Frames(2, 0.05f);
    // Going on from where it stopped would give about 1.6. Starting anew gives at most 1.1 after
    // two frames.
    EXPECT_NEAR(node.LocalPosition().x, 1, 0.11f);
}

TEST_F(ClipPlayerTest, AddedEventBelongsToOnePlayer) {
    Add("Out", "", "length='0.2'");
    auto& other = World::Create("other").Add<ClipPlayer>();
    other.clips = player.clips;
    // Both players hold the same loaded clip, so the event is added to this player's state and not
    // to the clip. It stands exactly at the end and must still be called, once.
    player.Find("Out")->AddEvent({.time = 0.2f, .call = "OnShown"});
    player.Play("Out");
    other.Play("Out");
    Frames(5, 0.1f);
    EXPECT_EQ(banner.calls, "shown ");
}

TEST_F(ClipPlayerTest, FaultyFilesNameTheKey) {
    // In turn: a time that is no number, a key without a value, too many values, an unknown easing
    // name and an empty list. The first two messages must quote the very key at fault, not the
    // whole list.
    const std::pair<const char*, const char*> cases[] = {
        {"0 1; x 2", "\"x 2\" isn't a key"},
        {"0 1; 0.5", "\"0.5\" isn't a key"},
        {"0 1 2 3 4 5", "isn't a key"},
        {"0 1 Quad", "isn't a key"},
        {"", "no keys"},
    };
    int number = 0;
    for (const auto& [keys, problem] : cases) {
        const std::string name = fmt::format("Bad{}", ++number);
        const auto file = WriteFile(
            "resources/" + name + ".xml",
            fmt::format("<Clip><tracks><item value='scale' keys='{}'/></tracks></Clip>", keys));
        EXPECT_FALSE(Resources::Load<Clip>(name)) << keys;
        const std::string errors = TakeErrors();
        EXPECT_NE(errors.find(problem), std::string::npos) << errors;
        // The checker must find the same fault in the file without loading it as a clip, and
        // report it once.
        EXPECT_EQ(SceneFile::Check(file).size(), 1u);
    }
}

TEST_F(ClipPlayerTest, MissingTargetDoesNotStopTheOthers) {
    // The track without a target stands first, so one that gave up there would leave x unmoved.
    Add("In", R"(<tracks><item node="gone" value="scale" keys="0 1 1 1"/>
                         <item value="position.x" keys="0 5"/></tracks>)");
    player.Play("In");
    Frames(1);
    EXPECT_EQ(node.LocalPosition().x, 5);
}
