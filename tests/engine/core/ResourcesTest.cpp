/*
 * Checks which assets DestroyUnused removes and which references keep one alive. The tests watch
 * objects through handles of ObjectTable, which can be asked about an object even after it is
 * gone.
 */
#include "engine/core/Resources.h"

#include "engine/core/SceneFile.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

struct Page : Asset {};

/// Holds one page by a reference, and takes the other one with it.
struct Book : Asset {
    // Destroys a page by itself, so a sweep that removes books sees other assets vanish meanwhile.
    ~Book() override { Resources::Destroy(owned.Get()); }

    Ref<Page> owned = Resources::Keep(std::make_unique<Page>());
    Ref<Page> shared = Resources::Keep(std::make_unique<Page>());
};

}  // namespace

TEST(ResourcesTest, UnusedAssetsGoWithWhatOnlyTheyUse) {
    Ref<Book> used = Resources::Keep(std::make_unique<Book>());
    // Nobody holds these books, so the sweep meets many that take a page along.
    for (int i = 0; i < 50; ++i) Resources::Keep(std::make_unique<Book>());
    // A plain pointer doesn't keep the page.
    const Page* page = Resources::Keep(std::make_unique<Page>()).Get();
    const auto handle = ObjectTable::HandleOf(*page);
    Resources::DestroyUnused();
    EXPECT_FALSE(ObjectTable::Alive(handle));
    EXPECT_TRUE(used->owned);
    EXPECT_TRUE(used->shared);
    const Ref<Page> shared = used->shared;
    // Takes the owned page along, but the shared one stays through the local reference.
    Resources::Destroy(used.Get());
    EXPECT_FALSE(used);
    EXPECT_TRUE(shared) << "someone still looks at it";
}

TEST(ResourcesTest, ATemplateStaysWhileSomeoneHoldsItsRoot) {
    const auto keep = [] {
        // Only the address of the root leaves the lambda, so from here on the reference to that
        // node alone keeps the template.
        return &Resources::Keep(std::make_unique<Template>(std::make_unique<Node>("Ball")))->Root();
    };
    Ref<Node> held = keep();
    Resources::DestroyUnused();
    ASSERT_TRUE(held);
    const auto handle = ObjectTable::HandleOf(*held);
    held = nullptr;
    Resources::DestroyUnused();
    EXPECT_FALSE(ObjectTable::Alive(handle));
}

namespace {

class Signpost : public Component {
public:
    FIELDS(target)
    Ref<Node> target;
};
COMPONENT(Signpost)

}  // namespace

TEST(ResourcesTest, ATemplateDoesntHoldItself) {
    auto root = std::make_unique<Node>("Dialog");
    // A reference from inside the template to its own root. If it counted as a holder, the
    // template could never be removed.
    root->Add<Signpost>().target = root.get();
    const auto handle = ObjectTable::HandleOf(*root);
    Ref<Template> held = Resources::Keep(std::make_unique<Template>(std::move(root)));
    Resources::DestroyUnused();
    EXPECT_TRUE(ObjectTable::Alive(handle));
    // With the outer reference gone, only the one inside is left.
    held = nullptr;
    Resources::DestroyUnused();
    EXPECT_FALSE(ObjectTable::Alive(handle));
}
