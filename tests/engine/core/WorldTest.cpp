/*
 * Tests the life of nodes and components: when hooks run, when references end, how branches are
 * copied, moved and found. Probes append each hook they get to one shared string, and a test
 * compares that string with the calls it expects; TakeCalls empties it, so each comparison covers
 * just what happened since the last. Actors run code that a test gives them, in order to change
 * the tree from inside a hook. Creating, activating and adding act at once, while a destroyed node
 * goes at the end of a frame, so tests call Frames before they look for the result.
 */
#include "engine/core/World.h"

#include "engine/core/Bind.h"
#include "engine/core/Time.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

std::string s_calls;  // what the probes below did, in order

// Writes entries such as "a.wake " with a space after each, the last included, which is why the
// expected strings end in a space.
void Note(const Component& self, const char* hook) {
    s_calls += self.Owner().Name() + "." + hook + " ";
}

class Probe : public Component {
public:
    void OnWake() override { Note(*this, "wake"); }
    void OnEnable() override { Note(*this, "enable"); }
    void OnBegin() override { Note(*this, "begin"); }
    void OnFrame() override { Note(*this, "frame"); }
    void OnLate() override { Note(*this, "late"); }
    void OnDisable() override { Note(*this, "disable"); }
    void OnDestroy() override { Note(*this, "destroy"); }
};
COMPONENT(Probe)

/// Does in its hooks what a test tells it to.
class Actor : public Component {
public:
    void OnWake() override { Act(onWake); }
    void OnFrame() override { Act(onFrame); }
    void OnLate() override { Act(onLate); }
    void OnDisable() override { Act(onDisable); }

    // An action that wasn't set is skipped, as calling an empty std::function would throw.
    static void Act(const std::function<void()>& action) {
        if (action) action();
    }
    // Add runs the wake hook before it returns, so a member could only be set too late. Being
    // static, the action is shared by all Actors that wake while it is set.
    static inline std::function<void()> onWake;  // set before the component exists
    std::function<void()> onFrame, onLate, onDisable;
};
COMPONENT(Actor)

class Linked : public Component {
public:
    // The copying of references and the field's name in an error message both rest on this list.
    FIELDS(m_Target, m_lstOthers)

    void Use() { m_Target->SetName("used"); }

    Ref<Node> m_Target;
    std::vector<Ref<Probe>> m_lstOthers;
};
COMPONENT(Linked)

class CoreTest : public WorldTest {
protected:
    CoreTest() { s_calls.clear(); }
    // The action captures local variables of a test by reference. Left in place, it would reach
    // into a finished test's stack when the next Actor wakes.
    ~CoreTest() override { Actor::onWake = nullptr; }

    std::string TakeCalls() { return std::exchange(s_calls, {}); }
};

}  // namespace

TEST_F(CoreTest, HooksRunInOrder) {
    Node& node = World::Create("a");
    // Wake and enable happen within Add, but begin waits for the next frame, so code that creates
    // a component can still set it up before it begins.
    node.Add<Probe>();
    EXPECT_EQ(TakeCalls(), "a.wake a.enable ") << "inside the call";
    Frames(1);
    EXPECT_EQ(TakeCalls(), "a.begin a.frame a.late ");
    node.SetActive(false);
    // Switching off and on repeats only disable and enable; wake and begin belong to a component's
    // first time.
    node.SetActive(true);
    EXPECT_EQ(TakeCalls(), "a.disable a.enable ");
    Frames(1);
    EXPECT_EQ(TakeCalls(), "a.frame a.late ") << "begins only once";
    World::Destroy(&node);
    Frames(1);
    EXPECT_EQ(TakeCalls(), "a.frame a.late a.disable a.destroy ") << "goes at the frame's end";
}

TEST_F(CoreTest, SleepingBranchWakesWhenItIsActivated) {
    Node& top = World::Create("top");
    top.SetActive(false);
    Node& child = top.AddChild("child");
    child.Add<Probe>();
    Frames(2);
    EXPECT_EQ(TakeCalls(), "");
    // The copy of an inactive branch is inactive too. Its probe never woke, so it gets neither
    // disable nor destroy.
    World::Destroy(&World::Copy(top));
    Frames(1);
    EXPECT_EQ(TakeCalls(), "") << "what never woke isn't told of its end";
    top.SetActive(true);
    EXPECT_EQ(TakeCalls(), "child.wake child.enable ");
}

TEST_F(CoreTest, NodeThatHidesItselfInItsWakeHookBeginsLater) {
    Node& node = World::Create("dialog");
    Actor::onWake = [&] { node.SetActive(false); };
    // The node is switched off within this call, so the Probe added next lands on an inactive node
    // and stays silent. When the node is activated, the Actor's wake hook isn't run a second time;
    // if it were, it would hide the node again.
    node.Add<Actor>();
    node.Add<Probe>();
    Frames(1);
    EXPECT_EQ(TakeCalls(), "");
    node.SetActive(true);
    Frames(1);
    EXPECT_EQ(TakeCalls(), "dialog.wake dialog.enable dialog.begin dialog.frame dialog.late ");
}

TEST_F(CoreTest, BranchThatIsHiddenWhileItsTreeGoesToSleepSleepsToo) {
    Node& top = World::Create("top");
    Node& child = top.AddChild("child");
    child.Add<Probe>();
    // The child is switched off by hand while its parent's deactivation is still under way. It
    // must get its disable hook once: neither lost because it is already off, nor doubled because
    // both ways reach it.
    top.Add<Actor>().onDisable = [&] { child.SetActive(false); };
    TakeCalls();
    top.SetActive(false);
    EXPECT_EQ(TakeCalls(), "child.disable ");
}

// Hooks take children out of the list that is being walked. If ball leaves [ball, last] at place
// 0, last moves to place 0, and a walk that goes on at place 1 would end without telling last that
// it is disabled and destroyed.
TEST_F(CoreTest, ChildThatLeavesInItsHookKeepsNoSiblingFromTheirs) {
    Node& shelf = World::Create("shelf");
    Node& top = World::Create("top");
    top.SetActive(false);
    Node& manager = top.AddChild("manager");
    // The action is static, so ball's Actor runs it as well when it wakes; moving manager to the
    // top again changes nothing.
    Actor::onWake = [&] { manager.SetParent(nullptr); };  // to outlive the scene
    manager.Add<Actor>();
    Node& ball = top.AddChild("ball");
    ball.Add<Actor>().onDisable = [&] { ball.SetParent(&shelf); };  // back into its pool
    top.AddChild("last").Add<Probe>();
    top.SetActive(true);
    EXPECT_EQ(TakeCalls(), "last.wake last.enable ");
    World::Destroy(&top);
    Frames(1);
    EXPECT_EQ(TakeCalls(), "last.begin last.frame last.late last.disable last.destroy ");
    // The ball only gets here through its disable hook, so this also shows that it had been woken
    // although manager left the list just before it.
    EXPECT_EQ(shelf.ChildCount(), 1);
    Frames(1);
}

TEST_F(CoreTest, FrameHooksKeepTheOrderOfCreation) {
    Node& first = World::Create("1");
    first.Add<Probe>();
    World::Create("2").Add<Probe>();
    // Switched off before its first frame, node 1 gets its first frame hook after node 2 has had
    // one. The order must still be that of creation, not that of activation. All frame hooks come
    // before the first late hook.
    first.SetActive(false);
    Frames(1);
    first.SetActive(true);
    Frames(1);
    TakeCalls();
    Frames(1);
    EXPECT_EQ(TakeCalls(), "1.frame 2.frame 1.late 2.late ");
}

TEST_F(CoreTest, ErrorEndsOnlyItsOwnHook) {
    Node& node = World::Create("Pitcher");
    node.Add<Actor>().onFrame = [] { throw std::runtime_error("no such pitch"); };
    World::Create("b").Add<Probe>();
    Frames(1);
    // The message names the node's path, the component's type and the hook. The probe created
    // after the failing node still gets all of its hooks.
    EXPECT_EQ(TakeErrors(), "/Pitcher (Actor), OnFrame: no such pitch\n");
    EXPECT_EQ(TakeCalls(), "b.wake b.enable b.begin b.frame b.late ");
    Frames(1);
    EXPECT_NE(TakeErrors(), "") << "the component stays on";
}

TEST_F(CoreTest, ReferenceIsAbsentOnceItsTargetIsGone) {
    Node& ball = World::Create("ball");
    const Ref<Node> reference = &ball;
    const Ref<Probe> probe = &ball.Add<Probe>();
    World::Destroy(&ball);
    EXPECT_TRUE(reference) << "usable until the frame ends";
    Frames(1);
    EXPECT_FALSE(reference);
    EXPECT_FALSE(probe);
    EXPECT_EQ(reference, nullptr);
    // A new node may be stored where the old one was. The old reference must not take it for its
    // target, so an address or a place number alone isn't enough to tell whether a target is
    // alive.
    World::Create("takes the free slot");
    EXPECT_FALSE(reference);
    EXPECT_THROW(reference->Name(), AbsentReference);
}

TEST_F(CoreTest, UseOfAnAbsentFieldNamesTheField) {
    Node& node = World::Create("Batter");
    node.Add<Linked>();
    node.Add<Actor>().onFrame = [&] { node.Get<Linked>()->Use(); };
    // Guarded stands in for the world's call of a hook: it catches the error and reports it with
    // the component and the given name. The message can say which field was absent though Use
    // itself says nothing about it.
    Guarded(node.Get<Linked>().Get(), "Use", [&] { node.Get<Linked>()->Use(); });
    EXPECT_EQ(TakeErrors(), "/Batter (Linked), Use: a reference to a Node is absent: m_Target\n");
}

// References to something inside the copied branch are turned to its counterpart in the copy;
// those that lead outside stay as they are. m_lstOthers holds one of each kind, so a list has to
// be handled entry by entry.
TEST_F(CoreTest, CopyPointsIntoItselfAndKeepsOutsideReferences) {
    Node& outside = World::Create("outside");
    Node& row = World::Create("row");
    Node& label = row.AddChild("label");
    auto& linked = row.Add<Linked>();
    linked.m_Target = &label;
    linked.m_lstOthers = {&label.Add<Probe>(), &outside.Add<Probe>()};

    Node& copy = World::Copy(row);
    EXPECT_EQ(copy.Name(), "row(Clone)");
    const auto copied = copy.Get<Linked>();
    EXPECT_EQ(copied->m_Target, copy.Find("label"));
    EXPECT_NE(copied->m_Target, linked.m_Target);
    EXPECT_EQ(copied->m_lstOthers[0], copy.Find("label")->Get<Probe>());
    EXPECT_EQ(copied->m_lstOthers[1], outside.Get<Probe>());
    EXPECT_EQ(linked.m_Target, &label) << "the original is untouched";
}

TEST_F(CoreTest, ReparentingKeepsThePlaceUnlessToldOtherwise) {
    Node& stand = World::Create("stand");
    stand.SetPosition({10, 0, 0});
    stand.SetEuler({0, 90, 0});
    stand.SetLocalScale(Vec3(2));
    Node& flag = World::Create("flag");
    flag.SetPosition({1, 2, 3});
    flag.SetParent(&stand);
    EXPECT_NEAR(glm::distance(flag.Position(), Vec3(1, 2, 3)), 0, 1e-5);
    // To look the same below a parent of scale 2, the flag's own scale becomes 1 / 2.
    EXPECT_NEAR(flag.LocalScale().x, 0.5f, 1e-5);
    flag.SetParent(nullptr);
    flag.SetPosition({1, 2, 3});
    flag.SetLocalScale(Vec3(1));
    flag.SetParent(&stand, Keep::LocalPlace);
    // Here the local values are kept and the place follows: (1, 2, 3) doubled is (2, 4, 6), turned
    // by 90 degrees about y it is (6, 4, -2), and with the stand's place added (16, 4, -2).
    EXPECT_NEAR(glm::distance(flag.Position(), Vec3(16, 4, -2)), 0, 1e-4);
    // The flag is the stand's child by now, so this would close a circle.
    EXPECT_THROW(stand.SetParent(&flag), std::logic_error);
}

TEST_F(CoreTest, PlacesBelowAFlatNodeStayNumbers) {
    Node& dialog = World::Create("dialog");  // about to grow
    // A scale of 0 can't be undone by dividing: the result would be infinite or not a number.
    // Along that axis the local place becomes 0 instead, and the other axes are converted as
    // usual.
    dialog.SetLocalScale({0, 1, 1});
    Node& row = dialog.AddChild("row");
    row.SetPosition({3, 4, 5});
    EXPECT_EQ(row.LocalPosition(), Vec3(0, 4, 5));
    Node& arrow = World::Create("arrow");
    arrow.SetPosition({1, 2, 3});
    arrow.SetParent(&dialog);
    // A bad number stored while the scale was 0 would show up now. The arrow's x of 1 is lost for
    // good, but the result is finite.
    dialog.SetLocalScale(Vec3(1));
    EXPECT_EQ(arrow.Position(), Vec3(0, 2, 3));
}

TEST_F(CoreTest, GlobalSearchSkipsInactiveNodes) {
    Node& root = World::Create("Root");
    Node& ok = root.AddChild("Panel").AddChild("Ok");
    // With a leading slash a path starts at a top node; without it the first name may be at any
    // depth. So "/Panel/Ok" finds nothing, while "Panel/Ok" does.
    for (const char* path : {"/Root/Panel/Ok", "Root/Panel/Ok", "Panel/Ok", "Ok"}) {
        EXPECT_EQ(World::Find(path), &ok) << path;
    }
    EXPECT_FALSE(World::Find("/Panel/Ok"));
    ok.SetActive(false);
    EXPECT_FALSE(World::Find("Ok"));
    EXPECT_EQ(root.Find("Panel/Ok"), &ok) << "a search below a node sees it";
}

TEST_F(CoreTest, ClocksStandStillAtScaleZeroButRealTimeGoesOn) {
    Time::SetScale(0);
    // The fixture's frames add up: 30 of them make one second of real time, even while the scaled
    // clock stays at 0.
    Frames(30);
    EXPECT_EQ(Time::Now(), 0);
    EXPECT_NEAR(Time::RealNow(), 1, 1e-4);
}

TEST_F(CoreTest, EulerAnglesComeBackAsTheyWentIn) {
    // Angles come back between 0 and 360, so 350 must not return as -10. At 90 degrees about x the
    // other two axes turn the same way and only their combination can be recovered; the case uses
    // 0 for z, the form in which the answer is expected.
    for (const Vec3 angles :
         {Vec3(10, 20, 30), Vec3(0, 270, 0), Vec3(350, 0, 180), Vec3(90, 40, 0)}) {
        const Vec3 back = ToEuler(FromEuler(angles));
        EXPECT_NEAR(glm::distance(back, angles), 0, 0.05f) << angles.x << " " << angles.y;
    }
    const Vec3 right = FromEuler({0, 90, 0}) * Vec3(0, 0, 1);
    EXPECT_NEAR(right.x, 1, 1e-5) << "turning right by 90 degrees looks along x";
}

TEST_F(CoreTest, BoundCallbackDoesNothingOnceItsOwnerIsGone) {
    Node& node = World::Create("screen");
    int answers = 0;
    auto onReply = Bind(&node.Add<Probe>(), [&](int answer) { answers += answer; });
    onReply(1);
    World::Destroy(&node);
    Frames(1);
    // The callback outlives the component and is called anyway. A total of 11 would mean that the
    // owner's end went unnoticed.
    onReply(10);
    EXPECT_EQ(answers, 1);
}

TEST_F(CoreTest, PlaceBelowANodeIsExactWhereverThatNodeGoes) {
    Node& panel = World::Create("panel");
    Node& row = panel.AddChild("row");
    Node& label = row.AddChild("label");
    row.SetLocalPosition({0.1f, -70.3f, 0});
    label.SetLocalPosition({12.7f, 3.3f, 0});
    label.SetLocalEuler({0, 0, 30});
    label.SetLocalScale(Vec3(0.7f));
    const Mat4 before = label.MatrixBelow(panel);
    // A large offset and an awkward scale make rounding visible. The exact comparison holds only
    // if the panel's own matrix stays out of the calculation; going to world space and back would
    // change the last digits.
    panel.SetPosition({1e4f / 3, 7, 0});
    panel.SetLocalScale(Vec3(1 / 569.0f));
    EXPECT_EQ(label.MatrixBelow(panel), before);
    // The row is neither turned nor scaled, so the places simply add up: 0.1 + 12.7 = 12.8 and
    // -70.3 + 3.3 = -67.
    EXPECT_NEAR(glm::distance(Vec3(before[3]), Vec3(12.8f, -67, 0)), 0, 1e-4);
    EXPECT_EQ(panel.MatrixBelow(panel), Mat4(1));
    const Vec3 through = panel.WorldMatrix() * before * Vec4(1, 2, 0, 1);
    EXPECT_NEAR(glm::distance(through, label.ToWorld({1, 2, 0})), 0, 1e-3);
}
