/*
 * Turns a rule's text into a ReplyRule, tests it against numbers and carries it out on a RapidJSON
 * document. Parse cuts words off the front of the line in a fixed order: conditions, action, path,
 * change, and then the value, which stays text until Apply works it out anew for each use. Apply
 * doesn't test the conditions itself, so Holds has to be asked first. A line that can't be read or
 * a target that isn't there ends in std::runtime_error, whereas a value missing from a condition
 * counts as 0.
 */
#include "host/ReplyRule.h"

#include <fmt/format.h>
#include <rapidjson/document.h>

#include <algorithm>
#include <array>
#include <cctype>
#include <charconv>
#include <stdexcept>

#include "engine/core/Text.h"

using engine::Split;
using engine::Trim;
using rapidjson::Document;
using rapidjson::Value;

namespace host {

namespace {

// Leaves the rest trimmed, so several spaces count as one: "user.act -= 5" gives "user.act" and
// leaves "-= 5". Without a space the whole text is the word; an empty text gives an empty word, by
// which the parser notices what is missing.
std::string_view TakeWord(std::string_view& text) {
    const size_t end = std::min(text.find(' '), text.size());
    const std::string_view word = text.substr(0, end);
    text = Trim(text.substr(end));
    return word;
}

int ReadInt(std::string_view text) {
    int number = 0;
    const auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    // from_chars stops at the first character that doesn't fit, so "12x" and "2.5" are refused,
    // not cut to 12 and 2.
    if (text.empty() || read.ptr != text.data() + text.size()) {
        throw std::runtime_error(fmt::format("\"{}\" is no whole number", text));
    }
    return number;
}

/// The value at a path; null when there is none.
Value* Find(Value& top, std::string_view path) {
    Value* value = &top;
    for (const std::string_view name : Split(path, '.')) {
        if (value->IsObject()) {
            const auto member = value->FindMember(Value(name.data(), name.size()));
            if (member == value->MemberEnd()) return nullptr;
            value = &member->value;
        } else if (value->IsArray()) {
            // -1 becomes a huge unsigned index, which the check against the size turns away. A
            // name that is no number throws here instead of giving null.
            const auto index = static_cast<rapidjson::SizeType>(ReadInt(name));
            if (index >= value->Size()) return nullptr;
            value = &(*value)[index];
        } else {
            return nullptr;
        }
    }
    return value;
}

/// The member at a path, made if only the last name is missing.
Value* FindOrMake(Document& reply, std::string_view path) {
    if (Value* value = Find(reply, path)) return value;
    // For "user.hp" the parent is what stands at "user"; without a dot it is the reply itself. A
    // list is no parent, so an index past its end makes nothing.
    const size_t dot = path.rfind('.');
    Value* parent = dot == path.npos ? &reply : Find(reply, path.substr(0, dot));
    if (!parent || !parent->IsObject()) return nullptr;
    const std::string_view name = path.substr(dot == path.npos ? 0 : dot + 1);
    auto& memory = reply.GetAllocator();
    parent->AddMember(Value(name.data(), name.size(), memory), Value(), memory);
    // AddMember appends and may move the members to do so, hence the pointer is taken afterwards.
    return &(parent->MemberEnd() - 1)->value;
}

std::string ToText(const Value& value) {
    if (value.IsString()) return {value.GetString(), value.GetStringLength()};
    // Integers go first so that long ids keep all their digits, which a double could lose. Null,
    // objects and lists end as an empty text.
    if (value.IsInt64()) return std::to_string(value.GetInt64());
    if (value.IsBool()) return value.GetBool() ? "true" : "false";
    return value.IsNumber() ? fmt::format("{}", value.GetDouble()) : std::string();
}

double ToNumber(const Value& value) {
    if (value.IsBool()) return value.GetBool() ? 1 : 0;
    if (value.IsNumber()) return value.GetDouble();
    return value.IsString() ? std::strtod(value.GetString(), nullptr) : 0;
}

void SetNumber(Value& value, double number) {
    // Whole results stay integers in the JSON: 5 - 2 is stored as 3, not 3.0. 2.5 is cut to 2, no
    // longer matches and stays a double.
    const auto whole = static_cast<int64_t>(number);
    if (static_cast<double>(whole) == number)
        value.SetInt64(whole);
    else
        value.SetDouble(number);
}

/// Requests name several items in a list, or in a text with commas.
bool Holds(const Value& wanted, const std::string& text) {
    // Compared as text, so the number 7 in a list matches "7", and so does the text "3, 7".
    if (wanted.IsArray()) {
        return std::ranges::any_of(wanted.GetArray(),
                                   [&](const Value& one) { return ToText(one) == text; });
    }
    const std::string all = ToText(wanted);
    return std::ranges::any_of(Split(all, ','),
                               [&](std::string_view one) { return Trim(one) == text; });
}

void RemoveItems(Value& list, const std::string& member, const Value& wanted) {
    if (!list.IsArray()) throw std::runtime_error("only a list has items to remove");
    // Erase moves the later items down and returns the place of the next one, so stepping on after
    // it would skip an item. The end moves too and is asked for each time.
    for (auto item = list.Begin(); item != list.End();) {
        const bool gone = item->IsObject() && item->HasMember(member.c_str()) &&
                          Holds(wanted, ToText((*item)[member.c_str()]));
        item = gone ? list.Erase(item) : item + 1;
    }
}

// The result is a copy made with the allocator of the reply that will take it. RapidJSON moves on
// assignment, so handing out the original from `own` or the arguments would empty it there.
Value Evaluate(std::string_view text, Value& own, const Value& arguments, std::mt19937& chance,
               Document::AllocatorType& memory) {
    if (text.starts_with('@')) {
        const Value* value = Find(own, text.substr(1));
        if (!value) throw std::runtime_error(fmt::format("the reply has no {}", text.substr(1)));
        return Value(*value, memory);
    }
    if (text.starts_with('$')) {
        const std::string name(text.substr(1));
        if (!arguments.IsObject() || !arguments.HasMember(name.c_str())) {
            throw std::runtime_error(fmt::format("the request has no argument \"{}\"", name));
        }
        return Value(arguments[name.c_str()], memory);
    }
    if (text.starts_with("random ")) {
        text.remove_prefix(7);
        const int from = ReadInt(TakeWord(text));
        // The distribution needs its lower end first, so "random 5 2" gives 5.
        return Value(std::uniform_int_distribution(from, std::max(from, ReadInt(text)))(chance));
    }
    Document json(&memory);
    json.Parse(text.data(), text.size());
    if (json.HasParseError()) throw std::runtime_error(fmt::format("\"{}\" is no JSON", text));
    return Value(json.Move(), memory);
}

// One side of a condition. A path stands here without the "@" that Evaluate expects, and means the
// reply to the request even if the rule changes another one.
double NumberOf(std::string_view text, Value& own, const Value& arguments) {
    if (!text.empty() && (std::isdigit(text[0]) || text[0] == '-')) return ReadInt(text);
    if (!text.starts_with('$')) {
        const Value* value = Find(own, text);
        return value ? ToNumber(*value) : 0;
    }
    const std::string name(text.substr(1));
    const bool isThere = arguments.IsObject() && arguments.HasMember(name.c_str());
    return isThere ? ToNumber(arguments[name.c_str()]) : 0;
}

bool Compare(double left, std::string_view comparison, double right) {
    if (comparison == "==") return left == right;
    if (comparison == "!=") return left != right;
    if (comparison == "<") return left < right;
    if (comparison == "<=") return left <= right;
    // TakeConditions lets only six comparisons through, so ">=" is what remains.
    return comparison == ">" ? left > right : left >= right;
}

/// Takes "if A >= B and C == D:" from the front of a line.
std::vector<ReplyRule::Condition> TakeConditions(std::string_view& line) {
    std::vector<ReplyRule::Condition> conditions;
    if (!line.starts_with("if ")) return conditions;
    const size_t colon = line.find(": ");
    if (colon == line.npos) throw std::runtime_error("an \"if\" ends in a colon");
    std::string_view text = line.substr(3, colon - 3);
    line = Trim(line.substr(colon + 1));
    do {
        const auto left = TakeWord(text), comparison = TakeWord(text), right = TakeWord(text);
        constexpr std::array known = {"==", "!=", "<", "<=", ">", ">="};
        // Missing words come out empty, so looking at the last of the three is enough to find a
        // condition cut short.
        if (right.empty() || std::ranges::find(known, comparison) == known.end()) {
            throw std::runtime_error("a condition is a value, one of == != < <= > >=, a value");
        }
        conditions.push_back({std::string(left), std::string(comparison), std::string(right)});
        if (!text.empty() && TakeWord(text) != "and") {
            throw std::runtime_error("between two conditions stands \"and\"");
        }
    } while (!text.empty());
    return conditions;
}

}  // namespace

ReplyRule ReplyRule::Parse(std::string_view line) {
    ReplyRule rule;
    rule.conditions = TakeConditions(line);
    // A space before the colon means that it belongs to the value, as in members add {"id": 7},
    // whereas "eventraid/top: energy = 5" names an action. The colon of an "if" is already gone by
    // now.
    if (const size_t colon = line.find(": ");
        colon != line.npos && line.substr(0, colon).find(' ') == line.npos) {
        rule.action = line.substr(0, colon);
        line = Trim(line.substr(colon + 1));
    }
    rule.path = TakeWord(line);
    const std::string_view change = TakeWord(line);
    if (change == "=")
        rule.change = Change::Set;
    else if (change == "+=")
        rule.change = Change::Increase;
    else if (change == "-=")
        rule.change = Change::Decrease;
    else if (change == "add")
        rule.change = Change::Add;
    else if (change == "remove")
        rule.change = Change::Remove;
    else
        throw std::runtime_error(fmt::format("\"{}\" is none of = += -= add remove", change));
    // Only a removal has a word between change and value: "remove id $id" gives the member "id"
    // and the value "$id".
    if (rule.change == Change::Remove) rule.member = TakeWord(line);
    rule.value = line;
    if (rule.value.empty()) throw std::runtime_error("the value is missing");
    return rule;
}

// Without conditions all_of is true, so a plain rule holds for each request.
bool ReplyRule::Holds(Value& own, const Value& arguments) const {
    return std::ranges::all_of(conditions, [&](const Condition& condition) {
        return Compare(NumberOf(condition.left, own, arguments), condition.comparison,
                       NumberOf(condition.right, own, arguments));
    });
}

void ReplyRule::Apply(Document& reply, Value& own, const Value& arguments,
                      std::mt19937& chance) const {
    auto& memory = reply.GetAllocator();
    // Only Set can make a missing member; the other changes need something to work on.
    Value* target = change == Change::Set ? FindOrMake(reply, path) : Find(reply, path);
    if (!target) throw std::runtime_error(fmt::format("the reply has nothing at {}", path));
    Value operand = Evaluate(value, own, arguments, chance, memory);
    switch (change) {
        case Change::Set:
            *target = operand;
            break;
        case Change::Increase:
            SetNumber(*target, ToNumber(*target) + ToNumber(operand));
            break;
        case Change::Decrease:
            // With 3 there and 5 to take, 0 is left, not -2.
            SetNumber(*target, std::max(0.0, ToNumber(*target) - ToNumber(operand)));
            break;
        case Change::Add:
            if (!target->IsArray()) throw std::runtime_error("only a list takes items");
            target->PushBack(operand, memory);
            break;
        case Change::Remove:
            RemoveItems(*target, member, operand);
            break;
    }
}

}  // namespace host
