/*
 * Converts values to and from text, and walks through them, guided by ValueType descriptions
 * instead of their C++ types. ReadValue and WriteValue choose a helper by kind; the readers store
 * a result only once the whole text has proved valid. FieldCollector turns the names and addresses
 * from a class's field list into offsets, which VisitReferences then follows into records, lists
 * and pointers. The caller must pass a pointer to exactly the type described, since nothing here
 * can check it.
 */
#include "engine/core/Fields.h"

#include <fast_float/fast_float.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <span>

#include "engine/core/Colours.h"
#include "engine/core/Node.h"
#include "engine/core/Text.h"

namespace engine {

namespace {

// The number must fill the text to its end: "12" fits, "12px" doesn't.
template <class Number>
bool ReadNumber(std::string_view text, Number& value) {
    // from_chars accepts a minus sign but no plus.
    if (text.starts_with('+')) text.remove_prefix(1);
    const char* const end = text.data() + text.size();
    Number read{};
    if constexpr (std::is_floating_point_v<Number>) {
        const auto [stop, error] = fast_float::from_chars(text.data(), end, read);
        // A range error isn't refused here: a number too large becomes infinite and fails the next
        // test, one too small may pass as zero.
        if (error == std::errc::invalid_argument || stop != end) return false;
        if (!std::isfinite(read)) return false;  // "nan" would spread to all that it touches
    } else {
        const auto [stop, error] = std::from_chars(text.data(), end, read);
        if (error != std::errc{} || stop != end) return false;
    }
    value = read;
    return true;
}

/// Numbers with blanks or commas between. False unless there are exactly as many as wanted.
bool ReadNumbers(std::string_view text, float* values, size_t count) {
    // Four is the largest count that callers ask for. Reading into a buffer leaves the target
    // whole when a later number is bad.
    float read[4];
    size_t found = 0;
    while (true) {
        // With nothing but separators left, the search gives npos; min turns that into the full
        // length and the loop ends.
        text.remove_prefix(std::min(text.find_first_not_of(" ,\t\n"), text.size()));
        if (text.empty()) break;
        const size_t end = std::min(text.find_first_of(" ,\t\n"), text.size());
        // The count is tested first, so a surplus number is refused before it could be stored past
        // the buffer.
        if (found == count || !ReadNumber(text.substr(0, end), read[found++])) return false;
        text.remove_prefix(end);
    }
    if (found != count) return false;
    std::copy_n(read, count, values);
    return true;
}

std::string WriteNumbers(const float* values, size_t count) {
    std::string text;
    for (size_t i = 0; i < count; ++i) text += fmt::format("{}{}", i ? " " : "", values[i]);
    return text;
}

bool ReadColour(std::string_view text, Colour& colour) {
    if (!text.starts_with('#')) {
        // A name from the table goes before four plain numbers, which fill r, g, b and a as
        // consecutive floats.
        const auto named = Colours::Find(text);
        if (named) colour = *named;
        return named || ReadNumbers(text, &colour.r, 4);
    }
    text.remove_prefix(1);
    uint32_t bits = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), bits, 16);
    if (error != std::errc{} || end != text.data() + text.size()) return false;
    // Six digits get a full alpha: #FF8000 becomes FF8000FF, thus red 1, green 128/255, blue 0,
    // alpha 1. Any length but six or eight fails.
    if (text.size() == 6)
        bits = bits << 8 | 0xff;
    else if (text.size() != 8)
        return false;
    auto part = [bits](int shift) { return static_cast<float>(bits >> shift & 0xff) / 255; };
    colour = {part(24), part(16), part(8), part(0)};
    return true;
}

std::string WriteColour(const Colour& colour) {
    // Clamping keeps each part at two digits: 1.5 gives FF, and 0.5 gives 127.5, rounded to 128
    // and written as 80.
    auto part = [](float value) {
        return static_cast<int>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255));
    };
    return fmt::format("#{:02X}{:02X}{:02X}{:02X}", part(colour.r), part(colour.g), part(colour.b),
                       part(colour.a));
}

bool ReadEnum(const ValueType& type, int& value, std::string_view text) {
    if (type.members) {
        if (const auto* member = type.members->Find(text)) {
            value = member->value;
            return true;
        }
    }
    // Also takes numbers that belong to no member, as WriteValue writes them for values without a
    // name.
    return ReadNumber(text, value);
}

/// A text of digits, such as the key of a sound, stands in quotes: '51'.
Argument ReadArgument(std::string_view text) {
    if (text.size() > 1 && text.front() == '\'' && text.back() == '\'') {
        return std::string(text.substr(1, text.size() - 2));
    }
    // The order decides the type: "3" becomes an int, "3.5" a float. Whole numbers beyond the
    // range of int end up as floats too.
    if (int number; ReadNumber(text, number)) return number;
    if (float number; ReadNumber(text, number)) return number;
    return text.empty() ? Argument() : std::string(text);
}

std::string WriteArgument(const Argument& argument) {
    if (const auto* number = std::get_if<int>(&argument)) return std::to_string(*number);
    if (const auto* number = std::get_if<float>(&argument)) return fmt::format("{}", *number);
    const auto* text = std::get_if<std::string>(&argument);
    if (!text || text->empty()) return {};
    // Quotes are added only where the bare text would read back as something else: "51" would
    // return as a number, so it is written as '51'.
    return ReadArgument(*text) == argument ? *text : "'" + *text + "'";
}

}  // namespace

bool ValueType::HoldsReferences() const {
    // An Argument counts because it may hold a Ref<Object>, which only its value can tell.
    if (kind == Kind::Reference || kind == Kind::Argument) return true;
    if (item) return item->HoldsReferences();
    if (!fields) return false;
    return std::ranges::any_of(fields().fields, [this](const Field& field) {
        // A record that holds a list of its own kind: its other fields decide.
        return field.type->item != this && field.type->HoldsReferences();
    });
}

const Field* FieldTable::Find(std::string_view name) const {
    const auto found = std::ranges::find(fields, name, &Field::name);
    return found == fields.end() ? nullptr : &*found;
}

bool ReadValue(const ValueType& type, void* value, std::string_view text) {
    // Text is taken before trimming, so its outer blanks survive.
    if (type.kind == Kind::Text) {
        static_cast<std::string*>(value)->assign(text);
        return true;
    }
    text = Trim(text);
    switch (type.kind) {
        case Kind::Bool:
            if (text != "true" && text != "false") return false;
            *static_cast<bool*>(value) = text == "true";
            return true;
        case Kind::Int:
            return ReadNumber(text, *static_cast<int*>(value));
        case Kind::Int64:
            return ReadNumber(text, *static_cast<int64_t*>(value));
        case Kind::Float:
            return ReadNumber(text, *static_cast<float*>(value));
        case Kind::Double:
            return ReadNumber(text, *static_cast<double*>(value));
        case Kind::Vector2:
            return ReadNumbers(text, &static_cast<Vec2*>(value)->x, 2);
        case Kind::Vector3:
            return ReadNumbers(text, &static_cast<Vec3*>(value)->x, 3);
        case Kind::Vector4:
            return ReadNumbers(text, &static_cast<Vec4*>(value)->x, 4);
        case Kind::Rotation: {
            Vec3 degrees;
            // The angles go through a local, so the quaternion is replaced only when all three are
            // valid.
            if (!ReadNumbers(text, &degrees.x, 3)) return false;
            *static_cast<Quat*>(value) = FromEuler(degrees);
            return true;
        }
        case Kind::Colour:
            return ReadColour(text, *static_cast<Colour*>(value));
        case Kind::Enum:
            // Reading through an int is valid because Describe gives Kind::Enum only to
            // enumerations of four bytes.
            return ReadEnum(type, *static_cast<int*>(value), text);
        case Kind::Argument:
            *static_cast<Argument*>(value) = ReadArgument(text);
            return true;
        default:
            return false;
    }
}

std::string WriteValue(const ValueType& type, const void* value) {
    switch (type.kind) {
        case Kind::Text:
            return *static_cast<const std::string*>(value);
        case Kind::Bool:
            return *static_cast<const bool*>(value) ? "true" : "false";
        case Kind::Int:
            return std::to_string(*static_cast<const int*>(value));
        case Kind::Int64:
            return std::to_string(*static_cast<const int64_t*>(value));
        case Kind::Float:
            return fmt::format("{}", *static_cast<const float*>(value));
        case Kind::Double:
            return fmt::format("{}", *static_cast<const double*>(value));
        case Kind::Vector2:
            return WriteNumbers(&static_cast<const Vec2*>(value)->x, 2);
        case Kind::Vector3:
            return WriteNumbers(&static_cast<const Vec3*>(value)->x, 3);
        case Kind::Vector4:
            return WriteNumbers(&static_cast<const Vec4*>(value)->x, 4);
        case Kind::Rotation: {
            const Vec3 degrees = ToEuler(*static_cast<const Quat*>(value));
            return WriteNumbers(&degrees.x, 3);
        }
        case Kind::Colour:
            return WriteColour(*static_cast<const Colour*>(value));
        case Kind::Enum: {
            const int number = *static_cast<const int*>(value);
            const auto* member = type.members ? type.members->Find(number) : nullptr;
            return member ? member->name : std::to_string(number);
        }
        case Kind::Argument:
            return WriteArgument(*static_cast<const Argument*>(value));
        default:
            return {};
    }
}

void VisitReferences(const ValueType& type, void* value,
                     void (*visit)(const ValueType& type, void* reference)) {
    if (type.kind == Kind::Reference) {
        visit(type, value);
    } else if (type.kind == Kind::Argument) {
        auto* held = std::get_if<Ref<Object>>(static_cast<Argument*>(value));
        // Passed on with the type of the Ref inside, not that of the Argument, so that the
        // visitor's `target` and `point` functions match the pointer.
        if (held) visit(TypeOf<Ref<Object>>(), held);
    } else if (type.item) {
        // The count is taken once, so a visitor mustn't resize the list. An absent pointer counts
        // zero, which also ends the descent through records that point to their own kind.
        const size_t count = type.count(value);
        for (size_t i = 0; i < count; ++i) VisitReferences(*type.item, type.at(value, i), visit);
    } else if (type.fields) {
        for (const Field& field : type.fields().fields) {
            VisitReferences(*field.type, field.In(value), visit);
        }
    }
}

const FieldTable& MakeFieldTable(void (*fill)(FieldTable& table)) {
    // Never freed, so that references to the table stay valid even while static objects are
    // destroyed.
    auto& table = *new FieldTable;
    fill(table);
    return table;
}

void FieldCollector::AddAll(std::string_view names, const Place* places, size_t count) {
    for (const Place& place : std::span(places, count)) {
        // Names and places run in step: "m_Title, m_Comment" gives m_Title to the first place and
        // leaves " m_Comment" for the next. Without a comma, the rest is the last name.
        const size_t comma = names.find(',');
        const std::string_view name = Trim(names.substr(0, comma));
        names.remove_prefix(comma == names.npos ? names.size() : comma + 1);
        // Distance from the sample's start. Field::In adds it to another object, so that pointer
        // must denote the same part: for components and assets, the Object base.
        const auto offset = static_cast<size_t>(static_cast<const char*>(place.field) - m_object);
        m_table.fields.push_back({std::string(name), offset, place.type});
    }
}

namespace detail {

// The target itself goes before its components, and these are tried in the node's order. Null
// comes back as null, which makes `point` clear the reference.
Object* FitTarget(Object* target, bool (*fits)(Object&)) {
    if (!target || fits(*target)) return target;
    if (auto* node = dynamic_cast<Node*>(target)) {
        for (const Ref<Component>& component : node->Components()) {
            if (fits(*component)) return component.Get();
        }
    }
    return nullptr;
}

}  // namespace detail

// Defines the instances that Fields.h declares as extern templates; both use the same list, so a
// type added there needs no second entry here.
ENGINE_COMMON_TYPES(template)

}  // namespace engine
