/*
 * Tests how XML scenes and templates turn into nodes and components, and how mistakes in them are
 * reported. A test writes its files into the fixture's folder and then takes one of two ways: Open
 * loads them as a scene through World and runs a frame, while SceneFile::Check reads a single file
 * and returns its problems as text. The component types declared first are there to be filled,
 * with fields of different kinds: references, lists, an enum, a colour. Templates and name tables
 * have to be written before the scene that uses them is opened. What goes wrong during a load is
 * collected with TakeErrors.
 */
#include "engine/core/SceneFile.h"

#include "tests/TestWorld.h"

using namespace engine;

namespace {

// Left is given 4 so that its value differs from its place in the list. A reader that counted
// places would store 1 for "Left", and the comparison with Hand::Left would fail.
ENUM(Hand, Right, Left = 4, Both)

struct Row {
    FIELDS(name, score)
    std::string name;
    int score = 0;
};

// The target for most files here. m_Title is a Need, so a file that leaves it empty has a mistake
// ("Screen needs m_Title"), while the plain Ref and the lists may stay empty. The values set below
// are what a field keeps when the file doesn't mention it.
class Screen : public Component {
public:
    FIELDS(m_Title, m_lstTab, m_eHand, m_lstRow, m_fSpeed, m_Colour, m_Template)

    Need<Node> m_Title;
    std::vector<Ref<Node>> m_lstTab;
    Hand m_eHand = Hand::Right;
    // Filled from a child element of the same name with one item element per entry, since a Row
    // has fields of its own and doesn't fit into one attribute.
    std::vector<Row> m_lstRow;
    float m_fSpeed = 1;
    Colour m_Colour;
    Ref<Node> m_Template;
};
COMPONENT(Screen)

class WideScreen : public Screen {
public:
    // Takes the fields of Screen along with its own. The test that replaces a Screen by a
    // WideScreen needs this, because m_fSpeed and m_Title have to arrive in the derived component.
    FIELDS_OF(Screen, m_nWidth)
    int m_nWidth = 0;
};
COMPONENT(WideScreen)

struct Caption : Component {
    FIELDS(text, screen)
    std::string text;
    // Declared with the base class on purpose: it must be able to point to a WideScreen that has
    // taken the place of a Screen.
    Ref<Screen> screen;
};
COMPONENT(Caption)

class SceneFileTest : public WorldTest {
protected:
    // The old resource folder is read in the initialiser list, before the body redirects it. The
    // other way round the destructor would "restore" the test's own folder, and later tests would
    // look for their resources there.
    SceneFileTest() : m_content(Resources::Folder()) {
        Resources::SetFolder(Folder());
        WriteFile("layers.xml", "<layers><layer number='5' name='UI'/></layers>");
    }
    ~SceneFileTest() override { Resources::SetFolder(m_content); }

    // Wraps the text in a scene element, stores it under the fixed name "Test" and loads it. The
    // frame has to run before the nodes are looked up. Gives back only the first top node, or null
    // if the scene brought none, so a test that expects a node should assert it first. The file
    // stays on disk, and a test can load "Test" again.
    Ref<Node> Open(const std::string& scene) {
        WriteFile("scenes/Test.xml", "<scene>" + scene + "</scene>");
        World::Load("Test");
        Frames(1);
        const auto top = World::TopNodes();
        return top.empty() ? nullptr : top[0];
    }

private:
    std::filesystem::path m_content;
};

}  // namespace

TEST_F(SceneFileTest, ReadsNodesFieldsAndReferences) {
    WriteFile("resources/ui/Row.xml", "<node name='Row'><node name='Label'/></node>");
    // Paths start at the node that holds the component, "." is that node itself and ";" separates
    // the entries of a list. "Frame/Title" names a node that comes later in the file and is
    // inactive, so references can't be resolved while the component is being read, nor with a
    // search that skips inactive nodes.
    const auto top = Open(R"(
        <node name="Top" tag="SceneRoot" position="1 2 3">
            <Screen m_Title="Frame/Title" m_lstTab="Frame;." m_eHand="Left" m_Colour="#FF000080"
                    m_Template="template:ui/Row">
                <m_lstRow><item name="選手" score="3"/><item name="二番"/></m_lstRow>
            </Screen>
            <node name="Frame"><node name="Title" active="false"/></node>
        </node>)");
    ASSERT_TRUE(top);
    const auto screen = top->Get<Screen>();
    EXPECT_EQ(screen->m_Title, top->Find("Frame/Title"));
    ASSERT_EQ(screen->m_lstTab.size(), 2u);
    EXPECT_EQ(screen->m_lstTab[1], top);
    EXPECT_EQ(screen->m_eHand, Hand::Left);
    EXPECT_EQ(screen->m_lstRow[0].name, "選手");
    EXPECT_EQ(screen->m_lstRow[0].score, 3);
    // The last two hex digits are alpha: 80 is 128, and 128 / 255 = 0.502, which is why the
    // comparison needs a tolerance.
    EXPECT_NEAR(screen->m_Colour.a, 0.5f, 0.01f);
    EXPECT_EQ(World::FindTag("SceneRoot"), top);
    // The reference leads to a template outside the scene, so the test proves it by copying it and
    // looking for its child.
    EXPECT_TRUE(World::Copy(screen->m_Template).Find("Label"));
}

TEST_F(SceneFileTest, CopiedTemplateCanBeChanged) {
    WriteFile("resources/ui/Box.xml", R"(
        <node name="Box">
            <Screen m_fSpeed="2" m_Title="Title"/>
            <node name="Title"/>
        </node>)");
    // Inside a copy, a component element of a type that the template already has changes that
    // component and adds no second one. A child with "path" likewise addresses a node that exists,
    // while a child with "name" adds a new one.
    const auto top = Open(R"(
        <node copy="ui/Box" name="Mine">
            <Screen m_eHand="Both"/>
            <node path="Title" tag="changed"><node name="New"/></node>
        </node>)");
    const auto screen = top->Get<Screen>();
    EXPECT_EQ(top->Name(), "Mine");
    EXPECT_EQ(top->GetAll<Screen>().size(), 1u);
    // Speed 2 comes from the template and the hand from the scene: what the scene doesn't mention
    // is left as the template had it.
    EXPECT_EQ(screen->m_fSpeed, 2);
    EXPECT_EQ(screen->m_eHand, Hand::Both);
    // The template's own reference must lead to the Title of this copy, not to that of the
    // template.
    EXPECT_EQ(screen->m_Title, top->Find("Title"));
    EXPECT_EQ(top->Find("Title")->Tag(), "changed");
    EXPECT_TRUE(top->Find("Title/New"));
}

TEST_F(SceneFileTest, CopiesSayFieldsAndTextsInALine) {
    WriteFile("resources/ui/Button.xml", R"(
        <node name="Button">
            <Screen m_Title="."/>
            <node name="Deep"><node name="Title"><Caption text="1"/></node></node>
            <node name="Label"><Caption text="2"/></node>
        </node>)");
    // Field names written on the copying node itself go to the component that has them. The outer
    // text must reach Label although the Caption below Deep comes first in the template: a search
    // that took the first one in file order would leave Label at "2".
    const auto top = Open(R"(
        <node copy="ui/Button" m_fSpeed="3" m_lstTab="Deep;Label" text="はい">
            <node path="Deep" text="いいえ"/>
        </node>)");
    EXPECT_EQ(top->Get<Screen>()->m_fSpeed, 3);
    EXPECT_EQ(top->Get<Screen>()->m_lstTab[1], top->Find("Label"));
    EXPECT_EQ(top->Find("Label")->Get<Caption>()->text, "はい");
    EXPECT_EQ(top->Find("Deep/Title")->Get<Caption>()->text, "いいえ");
}

// The replacing component has to inherit three things: the values already set (speed 2), the
// references it holds (m_Title), and the references others hold to the replaced one (the Caption's
// screen). A count of 1 shows that the old Screen is gone and not merely joined by a new one.
TEST_F(SceneFileTest, DerivedClassTakesItsBasesPlace) {
    WriteFile("resources/Card.xml", R"(
        <node name="Card">
            <Caption screen="Side"/>
            <node name="Side"><Screen m_fSpeed="2" m_Title="../Title"/></node>
            <node name="Title"/>
        </node>)");
    const auto top = Open(R"(
        <node copy="Card">
            <node path="Side"><WideScreen replaces="Screen" m_nWidth="5"/></node>
        </node>)");
    const auto side = top->Find("Side");
    ASSERT_EQ(side->Components().size(), 1u);
    const auto screen = side->Get<WideScreen>();
    ASSERT_TRUE(screen);
    EXPECT_EQ(screen->m_fSpeed, 2);
    EXPECT_EQ(screen->m_nWidth, 5);
    EXPECT_EQ(screen->m_Title, top->Find("Title"));
    EXPECT_EQ(top->Get<Caption>()->screen, screen);
}

TEST_F(SceneFileTest, NodesRepeatAndListsNameThemTogether) {
    // The number at the end of the name counts on and keeps its width, so three copies from Row08
    // end with Row10. In a list, "*" stands for a number: of T, T1 and Tail only T1 fits "T*".
    // That makes 1 Title + 3 rows with 1 match each = 4 entries, in the order of the path and the
    // rows.
    const auto top = Open(R"(
        <node name="Top">
            <Screen m_Title="." m_lstTab="Title;Rows/Row*/T*"/>
            <node name="Title"/>
            <node name="Rows">
                <node name="Row08" position="1 0 0" repeat="3" step="0 -20 0">
                    <Caption enabled="false"/><node name="T"/><node name="T1"/><node name="Tail"/>
                </node>
            </node>
        </node>)");
    const auto& tabs = top->Get<Screen>()->m_lstTab;
    ASSERT_EQ(tabs.size(), 4u);
    EXPECT_EQ(tabs[0], top->Find("Title"));
    EXPECT_EQ(tabs[3], top->Find("Rows/Row10/T1"));
    const auto last = top->Find("Rows/Row10");
    // The third copy is two steps from the first: (1, 0, 0) + 2 * (0, -20, 0) = (1, -40, 0).
    EXPECT_EQ(last->LocalPosition(), Vec3(1, -40, 0));
    EXPECT_FALSE(last->Get<Caption>()->Enabled());
}

// A layer passes down to children and into copied templates until a node names its own. The name
// "UI" is looked up in the layers.xml that the fixture's constructor writes, where it has number
// 5; a plain number such as 8 works without an entry.
TEST_F(SceneFileTest, LayersReachDownAndColoursHaveNames) {
    WriteFile("colours.xml", "<colours><colour name='ink' value='#0000FF'/></colours>");
    WriteFile("resources/ui/Pane.xml", "<node name='Pane'><node name='Over' layer='8'/></node>");
    const auto top = Open(R"(
        <node layer="UI">
            <node name="Inner"><Screen m_Title="." m_Colour="ink"/></node>
            <node copy="ui/Pane"/>
        </node>)");
    EXPECT_EQ(top->Find("Inner")->Layer(), 5);
    EXPECT_EQ(top->Find("Pane")->Layer(), 5);
    EXPECT_EQ(top->Find("Pane/Over")->Layer(), 8) << "its own";
    // A named colour of six hex digits has no alpha part and comes out opaque.
    EXPECT_EQ(top->Find("Inner")->Get<Screen>()->m_Colour, (Colour{0, 0, 1, 1}));
}

TEST_F(SceneFileTest, NamesThePlaceOfEachMistake) {
    WriteFile("resources/Pane.xml", "<node name='Pane'><Screen m_Title='.'/></node>");
    // Each text must hold exactly one mistake, since the loop expects exactly one problem. That's
    // why the cases about other fields still set m_Title: without it "needs m_Title" would come as
    // a second problem. The case with repeat='5' also shows that a mistake in a repeated node is
    // reported once, not five times. 1e99 is refused because it is beyond the range of a float.
    const std::pair<const char*, const char*> cases[] = {
        {"<node name='A'><Screan/></node>", "A: no component \"Screan\"; did you mean Screen?"},
        {"<node name='A'><Screen m_Title='.' m_Titel='.'/></node>",
         "A: no field \"m_Titel\"; did you mean m_Title?"},
        {"<node name='A'><node name='B'><Screen m_Title='.' m_Template='C/D'/></node></node>",
         "A/B: m_Template: nothing at \"C/D\""},
        {"<node name='A'><Screen m_Title='.' m_fSpeed='fast'/></node>",
         "A: m_fSpeed=\"fast\" isn't a float"},
        {"<node name='A' position='nan 0 0'/>", "position=\"nan 0 0\" isn't a"},
        {"<node name='A' position='1e99 0 0'/>", "position=\"1e99 0 0\" isn't a"},
        {"<node name='A'><Screen m_Title='.' m_eHand='left'/></node>", "did you mean Left?"},
        {"<node name='A'><Screen/></node>", "A: Screen needs m_Title"},
        {"<node copy='ui/None'/>", "no template \"ui/None\""},
        {"<node name='A' colour='red'/>", "no attribute \"colour\""},
        {"<node name='A' layer='Nowhere'/>", "no layer \"Nowhere\""},
        {"<node copy='Pane' colour='red'/>", "no attribute \"colour\""},
        {"<node copy='Pane' m_fSpeet='1'/>", "did you mean m_fSpeed?"},
        {"<node copy='Pane' m_fSpeed='fast'/>", "m_fSpeed=\"fast\" isn't a float"},
        {"<node copy='Pane'><WideScreen replaces='Scren' m_Title='.'/></node>",
         "did you mean Screen?"},
        {"<node copy='Pane'><Caption replaces='Screen'/></node>",
         "Caption isn't derived from Screen"},
        {"<node name='A'><Caption replaces='Screen'/></node>",
         "A: only a component that a template brought can be replaced"},
        {"<node name='A'><node name='T' repeat='no'/></node>", "A/T: repeat=\"no\" is no count"},
        {"<node name='T' repeat='5'><Caption screen='X'/></node>", "T: screen: nothing at \"X\""},
        {"<node name='A'><Screen m_Title='.' m_lstTab='T*'/></node>",
         "A: m_lstTab: nothing at \"T*\""},
        {"<node name='A'>", "Start-end tags mismatch"},
    };
    for (const auto& [text, expected] : cases) {
        const auto file = WriteFile("scenes/Bad.xml", "<scene>\n" + std::string(text) + "</scene>");
        const auto problems = SceneFile::Check(file);
        ASSERT_EQ(problems.size(), 1u) << text;
        EXPECT_NE(problems[0].find(expected), std::string::npos) << problems[0];
        // A message has to begin with the file's path, so position 0 is checked and not just that
        // the path occurs.
        EXPECT_EQ(problems[0].find(file.string()), 0u) << problems[0];
    }
}

TEST_F(SceneFileTest, CheckKnowsWhatSurroundsAFile) {
    const auto file = WriteFile("resources/Pane.xml", "<node name='Pane'><Screen/></node>");
    // A template may leave a needed field empty, because the scene that copies it can still fill
    // it. The same empty Screen directly in a scene is a mistake, as the cases above show.
    EXPECT_EQ(SceneFile::Check(file, {.isCopied = true}), std::vector<std::string>());
    // The judge is asked about a component, and the text it returns becomes a problem with file,
    // node and component put in front.
    const auto judge = [](const Component&) -> std::string { return "is too wide"; };
    EXPECT_EQ(SceneFile::Check(file, {.isCopied = true, .judge = judge}),
              std::vector{file.string() + ", Pane: Screen is too wide"});
}

TEST_F(SceneFileTest, HostileFilesEndInAnError) {
    std::string deep;
    // Deep enough that a reader which calls itself for each level without a limit would exhaust
    // the stack.
    for (int i = 0; i < 100000; ++i) deep += "<node>";
    for (int i = 0; i < 100000; ++i) deep += "</node>";
    Open(deep);
    EXPECT_NE(TakeErrors().find("nested too deeply"), std::string::npos);
    WriteFile("resources/Self.xml", "<node name='S'><node copy='Self'/></node>");
    Open("<node copy='Self'/>");
    EXPECT_NE(TakeErrors().find("the template copies itself"), std::string::npos);
    WriteFile("resources/Many0.xml", "<node/>");
    // Each file copies the one before it ten times, so a few small files stand for 1 + 10 + ... +
    // 10^9 = 1,111,111,111 nodes. The limit has to stop the building on the way, as memory would
    // run out long before the end.
    for (int i = 1; i <= 9; ++i) {
        std::string copies;
        for (int n = 0; n < 10; ++n) copies += fmt::format("<node copy='Many{}'/>", i - 1);
        WriteFile(fmt::format("resources/Many{}.xml", i), "<node>" + copies + "</node>");
    }
    Open("<node copy='Many9'/>");
    EXPECT_NE(TakeErrors().find("too many nodes"), std::string::npos);
    // Both counts fit into an int, but their product, 4 * 10^18, doesn't fit into 32 bits. The
    // total must not wrap round to a small number that passes the limit.
    Open("<node repeat='2000000000'><node repeat='2000000000'/></node>");
    EXPECT_NE(TakeErrors().find("too many nodes"), std::string::npos);
    // A path that leads out of the resource folder is answered like a template that doesn't exist.
    Open("<node copy='../../etc/passwd'/>");
    EXPECT_NE(TakeErrors().find("no template"), std::string::npos);
}

TEST_F(SceneFileTest, KeptNodesSurviveTheNextScene) {
    WriteFile("scenes/Second.xml", "<scene><node name='Second'/></scene>");
    const Ref<Node> first = Open("<node name='First'/>");
    const Ref<Node> kept = &World::Create("Kept");
    World::KeepAcrossLoads(*kept);
    // An ordinary load replaces the scene: the node from the first one goes, the kept one stays.
    World::Load("Second");
    Frames(1);
    EXPECT_FALSE(first);
    EXPECT_TRUE(kept);
    EXPECT_TRUE(World::Find("/Second"));
    EXPECT_EQ(World::ActiveScene(), "Second");
    // Loads the file that Open wrote. An additive load leaves the nodes that are there alone and
    // doesn't change which scene counts as active.
    World::LoadAdditive("Test");
    Frames(1);
    EXPECT_TRUE(World::Find("/Second"));
    EXPECT_EQ(World::ActiveScene(), "Second");
}
