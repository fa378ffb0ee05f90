/*
 * Checks XML text in both directions: what the out stream writes, what the in stream makes of its
 * own, foreign and broken text, and whether records survive the serializer. Calls are chained on
 * one stream, so each works at the node where the one before left it. Broken text shows twice, in
 * a stream that tests false and in the lines HeardLog collects.
 */
#include <gtest/gtest.h>

#include "game/data/XMLInStream.h"
#include "game/data/XMLOutStream.h"
#include "game/data/XMLSerializer.h"
#include "tests/game/data/HeardLog.h"

using namespace game;

namespace {

struct Bat {
    FIELDS(length)
    float length = 1;
};

struct Batter {
    FIELDS(count, name, place, colour, ids, bats)
    int count = 0;
    std::string name;
    Vec2 place{0};
    Colour colour;
    std::vector<int> ids;
    std::vector<Bat> bats;
};

}  // namespace

TEST(XMLStreamTest, WritesElementsAndAttributes) {
    XMLOutStream stream;
    // A second attribute of the same name replaces the first, so n ends as 2<3.
    stream.Prolog("utf-8").Start("a").Attribute("n", 1).Attribute("n", "2<3");
    // Content with a name closes its own child, while Start stays inside w until End. A Vec2
    // becomes x and y attributes under a name but [1,2] as bare content.
    stream.Content("b", "x & y").Content("v", Vec2(1, 0.5f)).Start("w").Content(Vec2(1, 2)).End();
    EXPECT_EQ(stream.End().Serialize(),
              "<?xml version=\"1.0\" encoding=\"utf-8\"?><a n=\"2&lt;3\"><b>x &amp; y</b>"
              "<v x=\"1\" y=\"0.5\"></v><w>[1,2]</w></a>");
    XMLOutStream lines;
    lines.Start("a").Content("b", 1);
    EXPECT_EQ(lines.Serialize(true), "\n<a>\n  <b>1\n  </b>\n</a>");
    int b = 0;
    XMLInStream(lines.Serialize(true)).Content("b", b);
    EXPECT_EQ(b, 1);
}

TEST(XMLStreamTest, ReadsForeignText) {
    XMLInStream stream(R"(<?xml version="1.0"?><!DOCTYPE a [<!ELEMENT a ANY>]><!-- <x> > -->
        <a id=5 name='q "&amp;lt;"'><b>  true </b><v>[1, 2]</v><empty/><b>False</b></a>)");
    int id = 0, count = 0;
    std::string name;
    bool b = false;
    Vec2 v{0};
    stream.Attribute("id", id).Attribute("name", name).Content("b", b).Content("v", v);
    EXPECT_EQ(id, 5);
    // Entities are decoded in one pass: the text &amp;lt; gives &lt; and not a bare <.
    EXPECT_EQ(name, "q \"&lt;\"");
    EXPECT_TRUE(b);
    EXPECT_EQ(v, Vec2(1, 2));
    EXPECT_EQ(stream.NumberChildren("b"), 2);
    // The second b holds False, so the flag ends false only if the list goes past the first.
    stream.List("b", [&](XMLInStream& item) { item.Content(b), ++count; });
    EXPECT_FALSE(b);
    EXPECT_EQ(count, 2);
    HeardLog lines;
    // The failed Start leaves the stream at a, whose missing parent then makes End fail too.
    EXPECT_FALSE(stream.Start("none"));
    EXPECT_FALSE(stream.End());
    EXPECT_EQ(lines.Take(), "No child node named: none in node a\nNo parent node for tag: a\n");
}

TEST(XMLStreamTest, BrokenTextGivesNothing) {
    std::string deep;
    // None of these tags is closed, so a depth limit has to stop the reader and name the nesting.
    for (int i = 0; i < 100000; ++i) deep += "<a>";
    const std::pair<std::string, std::string> cases[] = {
        {"<a></b>", "Expected close tag for 'a' but got 'b'."},
        {"</a>", "Got close tag 'a' without open tag."},
        {"<a b='1></a>", "Invalid attribute for tag 'a'."},
        {"<a 'x'></a>", "Invalid attribute for tag 'a'."},
        {"x", "Expected '<' but got '120'."},
        {"<a><b></b>", "The text ends"},
        {"<a", "The text ends"},
        {"<?xml", "The text ends"},
        {deep, "nested too deeply"},
    };
    for (const auto& [text, error] : cases) {
        HeardLog lines;
        EXPECT_FALSE(XMLInStream(text)) << text.substr(0, 20);
        EXPECT_NE(lines.Take().find(error), std::string::npos) << text.substr(0, 20);
    }
    EXPECT_FALSE(XMLInStream(std::string()));
}

TEST(XMLSerializerTest, RecordsComeBackAsTheyWere) {
    const Batter batter{3, "A", {1, 1e20f}, Colour::Yellow, {1, 2}, {{0.5f}, {2}}};
    const std::string text = XMLSerializer::Serialize(batter);
    EXPECT_TRUE(text.starts_with("<object><count>3</count><name>A</name><place x=\"1\"")) << text;
    const auto back = XMLSerializer::Deserialize<Batter>(text);
    EXPECT_EQ(XMLSerializer::Serialize(back), text);
    EXPECT_EQ(back.place.y, 1e20f);
    EXPECT_EQ(back.bats[1].length, 2);
    EXPECT_EQ(XMLSerializer::Deserialize<Batter>("<object><name>B</name></object>").name, "B");
}
