/*
 * Runs Animator on a small figure with two arms, using clips and controllers written as XML into
 * the test's own resource folder. The fixture builds the figure inactive and writes the clips Idle
 * and Swing; Start then loads a controller, hands it over and activates the node. After that a
 * test sets parameters or calls Play, lets frames of known length pass, and reads the state, the
 * parameters and the angles and positions of the arms. What behaviours hear goes into a string
 * that all tests share and the fixture clears.
 */
#include "engine/motion/Animator.h"

#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

std::string s_told;  // what the behaviours heard, in order

class SwingBehaviour : public StateBehaviour {
public:
    void OnStateEnter(Animator& animator) override {
        s_told += "swing ";
        // Nothing may touch this object after the call: the hook can replace the controller, and
        // the behaviour goes with the old one. The check is needed because calling an empty
        // std::function throws.
        if (onEnter) onEnter(animator);
    }
    void OnStateExit(Animator&) override { s_told += "swung "; }
    std::function<void(Animator&)> onEnter;
};
COMPONENT(SwingBehaviour)

class AnimatorTest : public WorldTest {
protected:
    // The old folder is saved before the body replaces it, and the destructor puts it back for
    // whatever test runs next.
    AnimatorTest() : m_content(Resources::Folder()) {
        Resources::SetFolder(Folder());
        s_told.clear();
        // The figure stays inactive until Start has set the controller, so activation finds the
        // animator complete.
        node.SetActive(false);
        node.AddChild("ArmLeft").SetLocalPosition({-1, 0, 0});
        node.AddChild("ArmRight").SetLocalPosition({1, 0, 0});
        // Loaded assets outlive a test: each has a folder of its own.
        static int made = 0;
        m_folder = fmt::format("animator{}/", ++made);
        Clip("Idle", "<item node='ArmLeft' value='rotation' keys='0 0 0 0'/>",
             "loops='true' length='1'");
        // The last key makes this clip 0.5 s long. Within that time the left arm turns to 90
        // degrees about y and Progress rises to 1, while the single key holds the arm's y at 5.
        // The track without a node applies to the animator's own node.
        Clip("Swing", R"(<item node="ArmLeft" value="rotation" keys="0 0 0 0; 0.5 0 90 0"/>
                         <item node="ArmLeft" value="position.y" keys="0 5"/>
                         <item value="Animator.Progress" keys="0 0; 0.5 1"/>)");
    }
    ~AnimatorTest() override { Resources::SetFolder(m_content); }

    void Clip(const std::string& name, const std::string& tracks,
              const std::string& attributes = "") {
        WriteFile("resources/" + m_folder + name + ".xml",
                  "<Clip " + attributes + "><tracks>" + tracks + "</tracks></Clip>");
    }

    /// "@" stands for the folder of the clips.
    Ref<AnimatorController> Load(const std::string& name, std::string layers) {
        // Every controller declares the same parameters, so the tests' conditions can name them
        // without declaring any.
        WriteFile(
            "resources/" + m_folder + name + ".xml",
            "<AnimatorController ints='BatterState' floats='Progress;Height;Width' triggers='Jump'"
            " bools='IsStop'><layers>" +
                Replace(layers, "@", m_folder) + "</layers></AnimatorController>");
        return Resources::Load<AnimatorController>(m_folder + name);
    }

    Animator& Start(const std::string& layers) {
        auto& animator = node.Add<Animator>();
        animator.SetController(Load("Controller", layers));
        node.SetActive(true);
        return animator;
    }

    static std::string Replace(std::string_view text, std::string_view from, std::string_view to) {
        return engine::Replace(text, from, to);
    }

    Vec3 Left() const { return node.Find("ArmLeft")->LocalEuler(); }
    Vec3 Right() const { return node.Find("ArmRight")->LocalEuler(); }

    Node& node = World::Create("batter");

private:
    std::filesystem::path m_content;
    std::string m_folder;
};

// Idle stands first and is the state a figure starts in. The way to Swing has no `from`, so it is
// open from whatever state is current, and it switches without a blend. The way back waits for the
// end of the clip and then blends for 0.2 s. The mirroring layer has weight 0 and stays out of the
// pose until a test raises it.
constexpr const char* Batting = R"(
    <item name="RightHandLayer">
        <states>
            <item name="Idle" clip="@Idle"/>
            <item name="Swing" clip="@Swing" behaviours="SwingBehaviour"/>
        </states>
        <transitions>
            <item to="Swing" when="BatterState = 3" blend="0"/>
            <item from="Swing" to="Idle" exit="1" when="BatterState != 3" blend="0.2"/>
        </transitions>
    </item>
    <item name="LeftHandLayer" mirrors="RightHandLayer" weight="0"/>)";

}  // namespace

TEST_F(AnimatorTest, AnswersTheOldStateUntilItMoves) {
    Animator& animator = Start(Batting);
    Frames(1);
    const int idle = AnimatorController::HashOf("RightHandLayer.Idle");
    animator.SetInt("BatterState", 3);
    // Setting a parameter moves nothing by itself; transitions are weighed in the next frame, and
    // code that reads the state in between still gets the old one.
    EXPECT_EQ(animator.State().pathHash, idle);
    Frames(1);
    EXPECT_TRUE(animator.State().Is("RightHandLayer.Swing"));
    EXPECT_EQ(animator.State().time, 0);
    // Five frames of 0.05 s make 0.25 s, half of the 0.5 s clip. State time counts in clip
    // lengths, so it reads 0.5, and the arm is halfway to 90 degrees.
    Frames(5, 0.05f);
    EXPECT_NEAR(animator.State().time, 0.5f, 1e-4);
    EXPECT_NEAR(Left().y, 45, 1e-3);
    EXPECT_NEAR(animator.GetFloat("Progress"), 0.5f, 1e-4) << "written by the clip";
}

TEST_F(AnimatorTest, WritesItsPoseEveryFrameAndBlendsBack) {
    Animator& animator = Start(Batting);
    animator.SetInt("BatterState", 3);
    // One second is twice the length of the clip, but BatterState is still 3, which keeps the way
    // back to Idle shut.
    Frames(20, 0.05f);
    EXPECT_NEAR(Left().y, 90, 1e-3) << "the last pose stays";
    node.Find("ArmLeft")->SetLocalEuler({1, 2, 3});
    Frames(1);
    EXPECT_NEAR(Left().y, 90, 1e-3);
    animator.SetInt("BatterState", 1);
    Frames(1);
    EXPECT_TRUE(animator.State().Is("RightHandLayer.Idle"));
    EXPECT_NEAR(Left().y, 90, 1e-3) << "the blend starts where it was";
    // 0.1 s of the 0.2 s blend has passed: the angle is halfway from 90 to 0. Idle has no track
    // for the position, so y sinks from 5 towards its rest value 0 and stands at 2.5.
    Frames(2, 0.05f);
    EXPECT_NEAR(Left().y, 45, 1);
    EXPECT_NEAR(node.Find("ArmLeft")->LocalPosition().y, 2.5f, 0.1f);
    Frames(3, 0.05f);
    EXPECT_NEAR(Left().y, 0, 1e-3);
    EXPECT_EQ(node.Find("ArmLeft")->LocalPosition(), Vec3(-1, 0, 0)) << "at rest: no clip moves it";
    EXPECT_EQ(animator.GetFloat("Progress"), 0);
}

TEST_F(AnimatorTest, MirroredLayerChangesSides) {
    Animator& animator = Start(Batting);
    animator.SetInt("BatterState", 3);
    animator.SetLayerWeight(1, 1);
    Frames(20, 0.05f);
    // The tracks of ArmLeft drive ArmRight here. The turn about y changes its sign, and -90 reads
    // back as 270. The left arm is at 0 although the first layer swings it, because the mirrored
    // layer at full weight takes over its pose as well.
    EXPECT_NEAR(Right().y, 270, 1e-3);
    EXPECT_NEAR(Left().y, 0, 1e-3);
    // Mirroring leaves the height alone: y is 5 as in the clip, and x keeps the arm's own rest
    // value.
    EXPECT_EQ(node.Find("ArmRight")->LocalPosition(), Vec3(1, 5, 0));
}

TEST_F(AnimatorTest, BehavioursHearOfTheirStatesAndMayChangeEverything) {
    Animator& animator = Start(Batting);
    const auto behaviour = animator.Behaviour<SwingBehaviour>();
    ASSERT_TRUE(behaviour);
    animator.SetInt("BatterState", 3);
    Frames(2);
    EXPECT_EQ(std::exchange(s_told, {}), "swing ");
    // BatterState is still 3, so the next frame leaves Idle for Swing again, and the behaviour
    // hears both an exit and an enter.
    EXPECT_TRUE(animator.Play("Idle"));
    Frames(1);
    EXPECT_EQ(std::exchange(s_told, {}), "swung swing ") << "the parameter still says so";
    const auto other = Load("Other", "<item name='L'><states><item name='Only'/></states></item>");
    behaviour->onEnter = [&](Animator& self) { self.SetController(other); };
    // Going through Idle makes Swing be entered once more, which fires the hook and swaps the
    // controller in the middle of a transition.
    animator.Play("Idle");
    Frames(3);
    EXPECT_TRUE(animator.State().Is("L.Only"));
    EXPECT_EQ(animator.GetInt("BatterState"), 0) << "parameters start anew";
    // The handle empties itself once the behaviour is gone with the old controller, so holding on
    // to it is harmless but it must be tested before use.
    EXPECT_FALSE(behaviour);
}

TEST_F(AnimatorTest, TriggerIsTakenOnce) {
    Animator& animator = Start(R"(<item name="L">
        <states><item name="Stand" clip="@Idle"/><item name="Jump" clip="@Swing"/></states>
        <transitions>
            <item from="Stand" to="Jump" when="Jump;!IsStop"/>
            <item from="Jump" to="Stand" exit="1"/>
        </transitions></item>)");
    animator.SetBool("IsStop", true);
    animator.SetTrigger("Jump");
    Frames(5, 0.1f);
    EXPECT_TRUE(animator.State().Is("L.Stand")) << "it waits for the other condition";
    animator.SetBool("IsStop", false);
    Frames(1, 0.1f);
    EXPECT_TRUE(animator.State().Is("L.Jump"));
    // Three seconds are ample for the 0.5 s jump and the way back. A trigger that was still set
    // would send the figure from Stand into Jump again.
    Frames(30, 0.1f);
    EXPECT_TRUE(animator.State().Is("L.Stand"));
}

TEST_F(AnimatorTest, AwaitedExitHoldsBackOtherWaysToTheSameState) {
    Animator& animator = Start(R"(<item name="L">
        <states><item name="Idle" clip="@Idle"/><item name="Swing" clip="@Swing"/><item name="After"/></states>
        <transitions>
            <item to="Swing" when="BatterState = 3"/>
            <item from="Swing" to="After" when="BatterState = 4" exit="1"/>
            <item to="After" when="BatterState = 4"/>
        </transitions></item>)");
    animator.SetInt("BatterState", 3);
    Frames(1, 0.1f);
    animator.SetInt("BatterState", 4);
    // 0.4 s of the 0.5 s clip have passed. The last transition has no `exit` and its condition
    // already holds, but the one before it leads to the same state and is waiting for the end, so
    // the figure stays. Two more frames reach 0.6 s and let it go.
    Frames(4, 0.1f);
    EXPECT_TRUE(animator.State().Is("L.Swing"));
    Frames(2, 0.1f);
    EXPECT_TRUE(animator.State().Is("L.After"));
}

TEST_F(AnimatorTest, ParametersBlendTheClipsOfAState) {
    Clip("Low", "<item node='ArmLeft' value='rotation' keys='0 0 0 0'/>");
    Clip("High", "<item node='ArmLeft' value='rotation' keys='0 60 0 0'/>");
    Clip("Out", "<item node='ArmLeft' value='rotation' keys='0 0 0 40'/>");
    Animator& animator =
        Start(R"(<item name="L"><states><item name="Catch" x="Width" y="Height"><blend>
        <item clip="@Low"/><item clip="@High" y="2"/><item clip="@Out" x="1"/>
        </blend></item></states></item>)");
    // The clips stand at the points (0, 0), (0, 2) and (1, 0) of Width and Height. Between two
    // points the angles mix by distance: height 1 gives 30 of High's 60 degrees, width 0.5 gives
    // 20 of Out's 40. Height 9 lies beyond the last clip and stays at its 60.
    const struct {
        float width, height;
        Vec3 angles;
    } cases[] = {{0, 0, {0, 0, 0}},  {0, 2, {60, 0, 0}}, {0, 1, {30, 0, 0}},
                 {1, 0, {0, 0, 40}}, {0, 9, {60, 0, 0}}, {0.5f, 0, {0, 0, 20}}};
    for (const auto& wanted : cases) {
        animator.SetFloat("Width", wanted.width);
        animator.SetFloat("Height", wanted.height);
        Frames(1);
        EXPECT_NEAR(glm::distance(Left(), wanted.angles), 0, 0.01f)
            << wanted.width << " " << wanted.height;
    }
}

TEST_F(AnimatorTest, MirroredLayerBlendsTheOtherWay) {
    Clip("Out", "<item node='ArmLeft' value='position' keys='0 -2 0 0'/>");
    Clip("In", "<item node='ArmLeft' value='position' keys='0 -1 0 0'/>");
    Animator& animator = Start(R"(<item name="R"><states><item name="Reach" x="Width"><blend>
        <item clip="@In" x="-1"/><item clip="@Out" x="1"/></blend></item></states></item>
        <item name="L" mirrors="R"/>)");
    animator.SetFloat("Width", -1);
    Frames(1);
    // The mirrored layer reads Width -1 as 1 and so picks Out, whose x of -2 becomes 2 on the
    // other arm. Without that change of sign it would pick In and end at 1.
    EXPECT_EQ(node.Find("ArmRight")->LocalPosition(), Vec3(2, 0, 0));
}

TEST_F(AnimatorTest, MaskedLayerCoversOnlyItsNodes) {
    Clip("Both", R"(<item node="ArmLeft" value="rotation" keys="0 0 0 30"/>
                    <item node="ArmRight" value="rotation" keys="0 0 0 30"/>)");
    Start(R"(<item name="L"><states><item name="Idle" clip="@Idle"/></states></item>
             <item name="M" only="ArmRight"><states><item name="Both" clip="@Both"/></states></item>)");
    // The second layer's clip turns both arms by 30 degrees, but its mask lets only the right one
    // through.
    Frames(1);
    EXPECT_NEAR(Left().z, 0, 1e-3);
    EXPECT_NEAR(Right().z, 30, 1e-3);
}

TEST_F(AnimatorTest, ReactivatedFigureStartsAnewWithItsParameters) {
    Animator& animator = Start(Batting);
    Frames(1);
    animator.Play("Swing");
    animator.SetFloat("Height", 0.5f);
    Frames(1);
    node.SetActive(false);
    node.SetActive(true);
    // Activation takes effect at once, without a frame: the state goes back to the first one while
    // the parameters keep their values.
    EXPECT_TRUE(animator.State().Is("RightHandLayer.Idle"));
    EXPECT_EQ(animator.GetFloat("Height"), 0.5f);
    animator.Play("Swing");
    animator.SetEnabled(false);
    animator.SetEnabled(true);
    EXPECT_TRUE(animator.State().Is("RightHandLayer.Swing")) << "switched off, it only stood still";
}

TEST_F(AnimatorTest, FaultyControllersNameTheFault) {
    // Each controller has one fault, and the second text is the part of the message that must name
    // it.
    const std::pair<const char*, const char*> cases[] = {
        {"<item name='L'/>", "layer L: no states"},
        {"<item name='L'><states><item name='A'/></states><transitions><item to='B' "
         "when='Jump'/></transitions></item>",
         "no state \"B\""},
        {"<item name='L'><states><item name='A'/></states><transitions><item to='A' "
         "when='Jmp'/></transitions></item>",
         "no parameter \"Jmp\""},
        {"<item name='L'><states><item name='A'/></states><transitions><item to='A' when='Height > "
         "x'/></transitions></item>",
         "is no condition"},
        {"<item name='L'><states><item name='A'/></states><transitions><item "
         "to='A'/></transitions></item>",
         "needs `when` or `exit`"},
        {"<item name='L' mirrors='M'/>", "no layer \"M\" before it"},
    };
    int number = 0;
    for (const auto& [layers, problem] : cases) {
        EXPECT_FALSE(Load(fmt::format("Bad{}", ++number), layers));
        const std::string errors = TakeErrors();
        EXPECT_NE(errors.find(problem), std::string::npos) << errors;
    }
}
