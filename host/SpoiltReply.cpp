/*
 * Damages one member of a JSON reply and writes the result as JSON again. Make parses the reply,
 * follows the member's way down the tree, changes the value in place and hands the root to a
 * JsonWriter. MembersOf produces ways in the form that Make takes, so its answers can be passed
 * back one by one. Changed values may point at text outside the document, so that text has to live
 * until the writer is done.
 */
#include "host/SpoiltReply.h"

#include <algorithm>
#include <limits>

#include "engine/core/Text.h"
#include "engine/data/Json.h"

using namespace engine;

namespace host {

namespace {

using Kind = JsonValue::Kind;

// Reports a member before what is inside it; the top value itself isn't reported. For {"a": [{"b":
// 1}, {"b": 2}]} the ways are "a", "a/0" and "a/0/b".
template <class Use>
void ForMembers(const JsonValue& value, const std::string& way, const Use& use) {
    const auto visit = [&](const std::string& name, const JsonValue& member) {
        const std::string whole = way.empty() ? name : way + "/" + name;
        use(whole);
        ForMembers(member, whole, use);
    };
    if (value.kind == Kind::List && value.size > 0) visit("0", value.items[0]);
    if (value.kind != Kind::Object) return;
    for (uint32_t i = 0; i < value.size; ++i) {
        visit(std::string(value.members[i].key.Text()), value.members[i].value);
    }
}

/// The place of the item or member with that name; the size when there is none.
uint32_t PlaceOf(std::string_view name, const JsonValue& parent) {
    // List places are compared as text, so "01" or "-1" match none. Of members with the same key
    // the first is taken.
    uint32_t place = 0;
    if (parent.kind == Kind::List) {
        while (place < parent.size && std::to_string(place) != name) ++place;
    } else if (parent.kind == Kind::Object) {
        while (place < parent.size && parent.members[place].key.Text() != name) ++place;
    } else {
        return parent.size;  // a text's length, too
    }
    return place;
}

// Moves the later items down by one: removing place 1 of [a, b, c] leaves [a, c] and a size of 2.
// The place must be below the size. The size is a reference, so the parent itself shrinks.
template <class Item>
void Remove(Item* items, uint32_t place, uint32_t& size) {
    std::move(items + place + 1, items + size, items + place);
    --size;
}

// Only points at the text, which must outlive the value. The callers here pass literals.
JsonValue TextValue(std::string_view text) {
    JsonValue value;
    value.kind = Kind::Text;
    value.text = text.data();
    value.size = static_cast<uint32_t>(text.size());
    return value;
}

// Keeps the kind and takes away the content: numbers become 0, a Bool false, and a text, list or
// object gets the size 0.
JsonValue Emptied(JsonValue value) {
    if (value.kind == Kind::Real)
        value.real = 0;
    else if (value.kind == Kind::Integer || value.kind == Kind::Bool)
        value.integer = 0;
    else
        value.size = 0;
    return value;
}

/// A text in place of a list or an object, an object in place of anything else.
JsonValue Mistyped(const JsonValue& value) {
    if (value.kind == Kind::List || value.kind == Kind::Object) return TextValue("?");
    JsonValue other;
    other.kind = Kind::Object;
    return other;
}

// Digits only, so an empty text, "-5" and "1.5" are no numbers.
bool IsNumber(std::string_view text) {
    return !text.empty() && text.find_first_not_of("0123456789") == text.npos;
}

/// Ids travel as texts, too.
void SetNumbers(JsonValue& value, int number, std::string_view text) {
    // Reals stay as they are. With -1, {"id": "17", "n": 3, "name": "A1"} becomes {"id": "-1",
    // "n": -1, "name": "A1"}.
    if (value.kind == Kind::Integer) value.integer = number;
    if (value.kind == Kind::Text && IsNumber(value.Text())) value = TextValue(text);
    if (value.kind == Kind::List) {
        for (uint32_t i = 0; i < value.size; ++i) SetNumbers(value.items[i], number, text);
    } else if (value.kind == Kind::Object) {
        for (uint32_t i = 0; i < value.size; ++i) SetNumbers(value.members[i].value, number, text);
    }
}

/// {} becomes [], and {"0": 5, "1": 7} becomes [5, 7].
void WriteAsLists(JsonValue& value) {
    if (value.kind == Kind::List) std::for_each_n(value.items, value.size, &WriteAsLists);
    if (value.kind != Kind::Object) return;
    bool isList = true;
    for (uint32_t i = 0; i < value.size; ++i) {
        // Inner values are converted even when this object turns out to be no list.
        WriteAsLists(value.members[i].value);
        // The keys must count up from 0 in their order: {"1": 7, "0": 5} stays an object. An empty
        // one has no key that fails, and becomes [].
        isList &= value.members[i].key.Text() == std::to_string(i);
    }
    if (!isList) return;
    // The items are laid over the members' own memory. Going forward is needed: a member is a key
    // and a value, so item i ends before member i + 1 begins and overwrites nothing still to be
    // read.
    auto* const items = reinterpret_cast<JsonValue*>(value.members);
    for (uint32_t i = 0; i < value.size; ++i) items[i] = value.members[i].value;
    value.kind = Kind::List;
    value.items = items;
}

// Missing has no branch here, as a value can't take itself out of its parent; Make does that.
void Spoil(JsonValue& value, SpoiltReply::How how) {
    using How = SpoiltReply::How;
    if (how == How::Emptied) value = Emptied(value);
    if (how == How::Mistyped) value = Mistyped(value);
    if (how == How::Negative) SetNumbers(value, -1, "-1");
    if (how == How::Largest) SetNumbers(value, std::numeric_limits<int>::max(), "2147483647");
    if (how == How::Listed) WriteAsLists(value);
}

}  // namespace

std::string SpoiltReply::Make(std::string_view reply, std::string_view member, How how) {
    const auto document = JsonDocument::Parse(reply);
    const auto names = Split(member, '/');
    if (!document) return std::string(reply);
    if (member.empty()) {
        Spoil(document->Root(), how);
        return JsonWriter().Value(document->Root()).Take();
    }
    // Goes down one name per round. For "players/batters/0/prof" rounds 0 to 2 only move parent,
    // and round 3 changes the value. A name that isn't there, or a parent that holds nothing,
    // returns the reply untouched.
    JsonValue* parent = &document->Root();
    for (size_t i = 0;; ++i) {
        const uint32_t place = PlaceOf(names[i], *parent);
        const bool isList = parent->kind == Kind::List;
        if (!isList && parent->kind != Kind::Object) return std::string(reply);
        if (place >= parent->size) return std::string(reply);
        JsonValue& value = isList ? parent->items[place] : parent->members[place].value;
        if (i + 1 < names.size()) {
            parent = &value;
            continue;
        }
        if (how != How::Missing)
            Spoil(value, how);
        else if (isList)
            Remove(parent->items, place, parent->size);
        else
            Remove(parent->members, place, parent->size);
        return JsonWriter().Value(document->Root()).Take();
    }
}

std::vector<std::string> SpoiltReply::MembersOf(std::string_view reply) {
    std::vector<std::string> members;
    const auto document = JsonDocument::Parse(reply);
    if (document) {
        ForMembers(document->Root(), "", [&](const std::string& way) { members.push_back(way); });
    }
    return members;
}

}  // namespace host
