/*
 * Covers how UtilJSON fills records from a JSONElement, and the JSONDeserializer base for
 * hand-written readers. Fields are matched to keys by name, and a key that is missing or null
 * leaves its field untouched, so a reply can be read over an existing record. Nested records are
 * read only if their types are given as template arguments, one level deep by default and deeper
 * with DeserializeHierarchy. A JSONDeserializer subclass instead decides value by value whether a
 * missing or bad one is an error or gets a default.
 */
#include "game/data/UtilJSON.h"

#include <gtest/gtest.h>

#include <memory>

#include "game/data/JSONDeserializer.h"
#include "tests/game/data/HeardLog.h"

using namespace game;

namespace {

// The gap between 1 and 4 is used below: 2 is a number without a name.
ENUM(Colours, Red = 1, Blue = 4)

struct Skill {
    FIELDS(id, name)
    int id = -1;
    std::string name = "none";
};

// Has one field of each kind that is read differently: plain values, lists of them, an
// enumeration, and records held directly, in a list and by pointer.
struct Card {
    FIELDS(id, name, rates, tags, flags, big, colour, skill, skills, spare)
    int id = 0;
    std::string name = "?";
    std::vector<float> rates;
    std::vector<std::string> tags;
    std::vector<bool> flags;
    uint32_t big = 0;
    Colours colour = Colours::Red;
    Skill skill;
    std::vector<std::shared_ptr<Skill>> skills;
    std::shared_ptr<Skill> spare;
};

struct Deck {
    FIELDS(owner, cards, pair)
    std::string owner;
    std::vector<Card> cards;
    std::array<Card, 2> pair;
};

struct BigDeck : Deck {
    // Adds the field to those of Deck, so owner, cards and pair are read for a BigDeck as well.
    FIELDS_OF(Deck, extra)
    int extra = 0;
};

struct Fan {
    FIELDS(name, team)
    PlayerName name, team;
};

}  // namespace

TEST(UtilJSONTest, NamesOfPlayersLoseTheirTags) {
    // Removal goes on until no tag is left: taking [ff0000] out of the last part leaves [00],
    // which goes too. Brackets around other text aren't tags and stay.
    const JSONElement element(R"({"name": "[00]Ta[-]ro[[ff0000]00]", "team": "[東京] <3"})");
    const auto fan = UtilJSON::Deserialize<Fan>(element);
    EXPECT_EQ(fan.name, "Taro");
    EXPECT_EQ(fan.team, "[東京] <3");
    PlayerName name;
    UtilJSON::GetString(name, "name", element);
    EXPECT_EQ(name, "Taro");
}

TEST(UtilJSONTest, FieldsComeFromKeysOfTheirNames) {
    // Values are converted to the type of the field: the text "7" to a number, the number 12 to a
    // text, and -1 to the largest unsigned value.
    const JSONElement element(
        R"({"id":"7","name":12,"rates":[1.5,"2"],"tags":["a",3],"flags":[1,false,"true"],
            "big":-1,"colour":4,"skill":{"id":3},"skills":[{"id":4}],"unknown":1})");
    auto card = UtilJSON::Deserialize<Card>(element);
    EXPECT_EQ(card.id, 7);
    EXPECT_EQ(card.name, "12");
    EXPECT_EQ(card.rates, (std::vector{1.5f, 2.0f}));
    EXPECT_EQ(card.tags, (std::vector<std::string>{"a", "3"}));
    EXPECT_EQ(card.flags, (std::vector{true, false, true}));
    EXPECT_EQ(card.big, 4294967295u);
    EXPECT_EQ(card.colour, Colours::Red) << "enumerations aren't read";
    EXPECT_EQ(card.skill.id, -1) << "records are read only when their type is named";
    EXPECT_TRUE(card.skills.empty());

    // The second read goes over the same card, so whatever stays unchanged was left alone on
    // purpose.
    UtilJSON::Deserialize(card, JSONElement(R"({"id":8,"name":null,"rates":5,"tags":[]})"));
    EXPECT_EQ(card.id, 8);
    EXPECT_EQ(card.name, "12") << "null counts as missing";
    EXPECT_EQ(card.rates.size(), 2u) << "a number is no list";
    EXPECT_TRUE(card.tags.empty());
    // An empty element has no keys and therefore changes nothing.
    UtilJSON::Deserialize(card, JSONElement());
    EXPECT_EQ(card.id, 8);
}

TEST(UtilJSONTest, NamedTypesAreReadInsideTheRecord) {
    const JSONElement element(
        R"({"id":1,"skill":{"name":"bunt"},"skills":[{"id":4},{"id":5}],"spare":{}})");
    Card card;
    card.skill.id = 99;
    // Skill names the type whose members are read; false leaves out the plain fields of the card
    // itself.
    UtilJSON::Deserialize<Card, Skill>(card, element, false);
    EXPECT_EQ(card.id, 0) << "its own fields weren't asked for";
    EXPECT_EQ(card.skill.name, "bunt");
    // The 99 set before is gone, because the skill was replaced by a new record and not read into
    // the old one.
    EXPECT_EQ(card.skill.id, -1) << "each record is new";
    ASSERT_EQ(card.skills.size(), 2u);
    EXPECT_EQ(card.skills[1]->id, 5);
    ASSERT_TRUE(card.spare) << "all its members are left out";
    EXPECT_EQ(card.spare->id, -1);

    // The pair has three entries for an array of two; the third is ignored.
    const JSONElement deck(R"({"owner":"me","extra":3,"pair":[{"id":1},{"id":2},{"id":3}],
                               "cards":[{"id":6,"skill":{"id":7}},{"skill":{"id":8}}]})");
    const auto flat = UtilJSON::Deserialize<Deck, Skill, Card>(deck);
    ASSERT_EQ(flat.cards.size(), 2u);
    EXPECT_EQ(flat.cards[0].id, 6);
    // Skill is named, but it lies below the cards, and this form reads only the records directly
    // inside the deck.
    EXPECT_EQ(flat.cards[0].skill.id, -1);
    HeardLog log;
    // Only the log matters here: the cards are read without Skill among the named types.
    UtilJSON::Deserialize<Deck, Card>(deck);
    EXPECT_NE(log.Take().find("skill: "), std::string::npos) << "it says what it leaves out";
    EXPECT_EQ(flat.pair[1].id, 2) << "an array keeps its size";
    // Here the types are followed down level by level, from the deck to its cards and on to their
    // skills.
    const auto deep = UtilJSON::DeserializeHierarchy<BigDeck, Card, Skill>(deck);
    EXPECT_EQ(deep.owner, "me");
    EXPECT_EQ(deep.extra, 3);
    EXPECT_EQ(deep.cards[1].skill.id, 8);
}

TEST(UtilJSONTest, NoneIsWrittenInManyWays) {
    for (const char* none : {"null", "[]", "{}", "false", R"("")"}) {
        // Doubled braces are how fmt writes a single one; the inner pair takes the value.
        const JSONElement reply(fmt::format(R"({{"spare":{}}})", none));
        EXPECT_FALSE(UtilJSON::HasValue(reply, "spare")) << none;
        EXPECT_FALSE(UtilJSON::GetRecord(reply, "spare")) << none;
        // An empty object counts as no value for HasValue and GetRecord, but Deserialize still
        // makes a record with default members from it.
        const bool hasRecord = none == std::string_view("{}");
        EXPECT_EQ((UtilJSON::Deserialize<Card, Skill>(reply).spare != nullptr), hasRecord) << none;
    }
    // Zero and the text "no" are values, while false, above, is not.
    for (const char* value : {"0", "true", R"("no")", "[0]", R"({"id":1})"}) {
        const JSONElement reply(fmt::format(R"({{"spare":{}}})", value));
        EXPECT_TRUE(UtilJSON::HasValue(reply, "spare")) << value;
    }
    EXPECT_EQ(UtilJSON::GetRecord(JSONElement(R"({"spare":{"id":1}})"), "spare").getValueInt("id"),
              1);
    EXPECT_FALSE(UtilJSON::HasValue(JSONElement(), "spare"));
}

TEST(UtilJSONTest, ListsReadIntoTheRecordsThatAreThere) {
    const JSONElement reply(R"({"skills":[{"id":1},{"id":2},{"id":3}]})");
    const auto first = std::make_shared<Skill>();
    // The list starts with one record and one empty slot, fewer than the reply has.
    std::vector<std::shared_ptr<Skill>> skills{first, nullptr};
    UtilJSON::DeserializeArray(skills, reply.get("skills"));
    ASSERT_EQ(skills.size(), 3u);
    // The pointer is still the same: the record was filled in place, so others who hold it see the
    // new values. The list grew to take the third item.
    EXPECT_EQ(skills[0], first);
    EXPECT_EQ(first->id, 1);
    EXPECT_EQ(skills[2]->id, 3);
    EXPECT_EQ(UtilJSON::Deserialize<std::shared_ptr<Skill>>(reply.get("skills").get(2))->id, 3);
    // An array of fixed size takes the first two of the three items.
    std::array<Skill, 2> two;
    UtilJSON::DeserializeArray(two, reply.get("skills"));
    EXPECT_EQ(two[1].id, 2);
    EXPECT_TRUE(UtilJSON::DeserializeArray<Skill>(JSONElement()).empty());
}

TEST(UtilJSONTest, GettersTouchOnlyWhatIsThere) {
    const JSONElement element(R"({"n":"12","list":[1,2,3]})");
    int n = 5, other = 5;
    std::vector<int> list, kept{9};
    UtilJSON::GetInt(n, "n", element);
    UtilJSON::GetInt(other, "m", element);
    UtilJSON::GetIntArray(list, "list", element);
    // "n" is a text and not a list, so the old content is kept.
    UtilJSON::GetIntArray(kept, "n", element);
    EXPECT_EQ(n, 12);
    EXPECT_EQ(other, 5);
    EXPECT_EQ(list, (std::vector{1, 2, 3}));
    EXPECT_EQ(kept, std::vector{9});
}

namespace {

struct Stadium : DataModelBase {
    float rate = 0;
    int64_t seats = 0;
    Colours colour = Colours::Red;
};

// The base hands out one shared reader, and GetModelFromJson reaches the private Deserialize
// through it.
class StadiumReader : public JSONDeserializer<Stadium, StadiumReader> {
public:
    // Switches all three values between required and optional. The reader is shared, so the
    // setting stays until it is changed.
    bool essential = false;

private:
    Stadium Deserialize(const JSONElement& json) override {
        Stadium stadium;
        // An essential value that is missing or unreadable throws; otherwise the last argument is
        // used.
        stadium.rate = GetFloatFromJson(json, "rate", essential, 0.5f);
        stadium.seats = GetLongFromJson(json, "seats", essential, 100);
        stadium.colour = GetEnumFromJson(json, "colour", essential, Colours::Blue);
        return stadium;
    }
};

}  // namespace

TEST(JSONDeserializerTest, OnlyEssentialValuesAreErrors) {
    StadiumReader& reader = StadiumReader::GetInstance();
    struct Case {
        std::string text, error;
    };
    // Each text spoils one value, except the first, which lacks all three and fails at the rate
    // because that is read first. "12.0" is no whole number to the reader.
    for (const Case& c : std::vector<Case>{
             {"{}", "KeyName = rate"},
             {R"({"rate":"x","seats":1,"colour":1})", "Cannot parse to float."},
             {R"({"rate":1,"seats":"12.0","colour":1})", "seats 12.0"},
             {R"({"rate":1,"seats":1,"colour":2})", "Not defined in enum."},
         }) {
        reader.essential = false;
        const Stadium stadium = reader.GetModelFromJson(JSONElement(c.text));
        // The spoiled value differs from case to case, so it is enough that one of the defaults
        // appears.
        EXPECT_TRUE(stadium.rate == 0.5f || stadium.seats == 100 || stadium.colour == Colours::Blue)
            << c.text;
        reader.essential = true;
        try {
            reader.GetModelFromJson(JSONElement(c.text));
            // Unlike FAIL, this doesn't leave the test, so the remaining cases still run.
            ADD_FAILURE() << c.text;
        } catch (const std::exception& error) {
            EXPECT_NE(std::string(error.what()).find(c.error), std::string::npos) << error.what();
        }
    }
    EXPECT_THROW(reader.GetModelFromJson(JSONElement()), std::invalid_argument);
}

TEST(UtilJSONTest, WhatAReplyLacksLeavesValuesAloneAndGivesEmptyLists) {
    const JSONElement reply(R"({"skills":[{"id":4}],"none":null,"plain":3})");
    int cost = 5;
    // The missing shop gives an empty element, which can be passed on without a check; the cost
    // keeps its value.
    UtilJSON::GetInt(cost, "cost", reply.getElement("shop"));
    EXPECT_EQ(cost, 5);
    EXPECT_EQ(UtilJSON::DeserializeMembers<Skill>(reply, "skills").at(0).id, 4);
    // A missing key, a null and a plain number all give an empty list, so callers can loop over
    // the result in each case.
    for (const char* key : {"missing", "none", "plain"}) {
        EXPECT_TRUE(UtilJSON::DeserializeMembers<Skill>(reply, key).empty()) << key;
    }
}
