/*
 * Checks how a pool hands out copies of a prefab, takes them back and grows. A small scene written
 * by the fixture holds the prefab and a pool of three, and a component on the prefab records what
 * each copy is told. The tests depend on the order in which copies are returned, as the last one
 * back is the first one out.
 */
#include "game/resources/PoolManager.h"
#include "tests/TestWorld.h"

using namespace game;

namespace {

/// Counts what it hears.
class Effect : public Component {
public:
    // Adds 1 for a sleeping node and 100 for an active one, so a single number tells both how
    // often and in which state it was told.
    void OnSpawn() { spawned += Owner().Active() ? 100 : 1; }
    void OnDespawn() { ++despawned; }
    METHODS(Effect, OnSpawn, OnDespawn)
    int spawned = 0, despawned = 0;
};
COMPONENT(Effect)

class PoolTest : public WorldTest {
protected:
    PoolTest() {
        // The scale of 2 lets a test see that a used copy is reset. The second manager has no
        // list, and PoolManager::I() must still give the one that knows "spark".
        WriteFile("scenes/Pools.xml", R"(<scene>
            <node name="Spark" active="false" scale="2 2 2"><Effect/></node>
            <node name="Pools"><PoolManager><PoolList>
                <item name="spark" prefab="/Spark" max="3"/>
            </PoolList></PoolManager></node>
            <node name="Fixed"><PoolManager/></node></scene>)");
        Resources::SetFolder(Folder());
        World::Load("Pools");
        Frames(2);
    }
    // The folder is a global setting and would otherwise still point to this test's files.
    ~PoolTest() override { Resources::SetFolder("content"); }
};

}  // namespace

TEST_F(PoolTest, CopiesAreUsedAgainAndThePoolGrowsWhenItIsEmpty) {
    const auto& pools = PoolManager::I();
    ASSERT_TRUE(pools);
    const auto spark = pools->Spawn("spark");
    ASSERT_TRUE(spark);
    EXPECT_EQ(spark->Get<Effect>()->spawned, 1) << "told while it sleeps";
    EXPECT_TRUE(pools->IsSpawned(spark));
    // Spoils the copy on purpose; when it is spawned again it must have the prefab's scale of 2.
    spark->SetLocalScale(Vec3(7));
    spark->SetActive(true);

    const auto second = pools->Spawn("spark"), third = pools->Spawn("spark");
    EXPECT_EQ(pools->Owner().ChildCount(), 3);
    EXPECT_TRUE(pools->Spawn("spark"));
    EXPECT_EQ(pools->Owner().ChildCount(), 4) << "one more than it began with";

    pools->Despawn(third);
    pools->Despawn(spark);
    // Returning a copy twice must do nothing. If it were taken in twice, the next two spawns would
    // both give this node, and the last check expects the third one instead.
    pools->Despawn(spark);
    EXPECT_EQ(spark->Get<Effect>()->despawned, 1);
    EXPECT_FALSE(spark->Active());
    const auto again = pools->Spawn("spark");
    EXPECT_EQ(again, spark) << "the one that came back last";
    EXPECT_EQ(again->LocalScale(), Vec3(2));
    EXPECT_EQ(pools->Spawn("spark"), third);
}

TEST_F(PoolTest, OnlyATemplatesCopyWithAPlaceIsActive) {
    const auto& pools = PoolManager::I();
    // The first node of the scene file, which is the prefab itself.
    const Ref<Node> prefab = World::TopNodes()[0];
    EXPECT_FALSE(pools->Spawn("spark", Vec3(1, 2, 3), Quat(1, 0, 0, 0))->Active());
    const auto placed = pools->Spawn(prefab, Vec3(1, 2, 3), Quat(1, 0, 0, 0));
    EXPECT_TRUE(placed->Active());
    EXPECT_EQ(placed->Position(), Vec3(1, 2, 3));
    EXPECT_FALSE(pools->Spawn("nobody"));
    // A copy is no prefab of the pool, so it gives nothing, like an unknown name.
    EXPECT_FALSE(pools->Spawn(placed));
}
