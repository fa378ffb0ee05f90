/*
 * Checks the two kinds of singleton against each other. With both, the first one created is what
 * I() gives, and the node of a later one is removed. They differ in that a second
 * SingletonComponent is still initialised, while a second Singleton isn't. The hooks write the
 * name of their node, so the record tells who was called.
 */
#include "game/app/SingletonComponent.h"

#include "game/app/Singleton.h"
#include "tests/TestWorld.h"

using namespace game;

namespace {

std::string s_calls;

class OneManager : public SingletonComponent<OneManager> {
public:
    void OnBegin() override { s_calls += Owner().Name() + ".begin "; }
    void OnFrame() override { s_calls += Owner().Name() + ".frame "; }

protected:
    void Initialize() override { s_calls += Owner().Name() + ".initialize "; }
};
COMPONENT(OneManager)

class Holder : public Singleton<Holder> {
protected:
    void Initialize() override { s_calls += Owner().Name() + ".initialize "; }
};
COMPONENT(Holder)

class SingletonTest : public WorldTest {
protected:
    SingletonTest() { s_calls.clear(); }
    std::string TakeCalls() { return std::exchange(s_calls, {}); }
};

}  // namespace

TEST_F(SingletonTest, SecondComponentIsInitialisedAndGoesWithoutFurtherHooks) {
    EXPECT_FALSE(OneManager::I());
    OneManager& first = World::Create("first").Add<OneManager>();
    EXPECT_EQ(OneManager::I(), &first);
    World::Create("second").Add<OneManager>();
    EXPECT_EQ(TakeCalls(), "first.initialize second.initialize ");
    Frames(1);
    // The surplus one is gone before its first frame, hence neither begin nor frame.
    EXPECT_EQ(TakeCalls(), "first.begin first.frame ");
    EXPECT_EQ(World::TopNodes().size(), 1u);

    World::Destroy(&first.Owner());
    Frames(1);
    // Destroying the holder frees the place, and the next one created takes it.
    EXPECT_FALSE(OneManager::I());
    OneManager& next = World::Create("next").Add<OneManager>();
    EXPECT_EQ(OneManager::I(), &next);
}

TEST_F(SingletonTest, FirstHolderStaysAcrossScenesAndLaterOnesAreNotInitialised) {
    Holder& first = World::Create("first").Add<Holder>();
    World::Create("second").Add<Holder>();
    // The third one comes out of a scene file, so the rule is also tried against a load, which the
    // first must survive.
    WriteFile("scenes/Next.xml", "<scene><node name=\"third\"><Holder/></node></scene>");
    Resources::SetFolder(Folder());
    World::Load("Next");
    Frames(2);
    Resources::SetFolder("content");
    EXPECT_EQ(TakeCalls(), "first.initialize ");
    EXPECT_EQ(Holder::I(), &first);
    EXPECT_EQ(World::TopNodes().size(), 1u);
}
