/*
 * Reads typed values out of a JSON tree through a stack of nodes, m_path, whose last entry is the
 * object that reads look into. Start pushes a child object and End pops it. The public reads look
 * a field up and hand it to the private Read, which converts it by the kind of the target type and
 * leaves other kinds to ReadCompound. List gives each item a stream of its own, so reading items
 * doesn't move this one.
 */
#include "game/data/JSONInStream.h"

#include <stdexcept>

#include "game/app/Debug.h"
#include "game/data/CompoundValue.h"
#include "game/data/JSONParser.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

template <class FieldValue>
auto& Expect(const JSONFieldValue& field, const char* what) {
    // A dynamic_cast of a null pointer gives null, so an absent field throws just like one of
    // another kind. The reference returned points into the tree.
    const auto* value = dynamic_cast<const FieldValue*>(field.get());
    if (!value) throw std::runtime_error(fmt::format("JSONInStream: {} was expected", what));
    return value->value;
}

double ExpectNumber(const JSONFieldValue& field) {
    return Expect<JSONNumberFieldValue>(field, "a number");
}

bool IsNull(const JSONFieldValue& field) {
    return dynamic_cast<const JSONNullFieldValue*>(field.get()) != nullptr;
}

// One shared stream whose path holds a single null node. Node throws before Start can push
// anything, and End keeps the first entry, so its path stays as it is.
JSONInStream& Nowhere() {
    static JSONInStream stream(std::shared_ptr<JSONNode>{});
    return stream;
}

}  // namespace

JSONInStream::JSONInStream(std::string input)
    : JSONInStream(JSONParser().Parse(FlashCompatibleTextReader(std::move(input)))) {}

JSONInStream::JSONInStream(std::shared_ptr<JSONNode> node) : m_path{std::move(node)} {}

const JSONNode& JSONInStream::Node() const {
    if (!*this) throw std::runtime_error("JSONInStream: there is no object to read from");
    return *m_path.back();
}

bool JSONInStream::Has(std::string_view tag) const {
    return Node().GetField(tag) != nullptr;
}

JSONInStream& JSONInStream::Walk(const JSONFieldValue& field, const Callback& callback) {
    const auto items = Expect<JSONListFieldValue>(field, "a list");
    for (size_t i = 0; i < items.size(); ++i) {
        const auto node = std::make_shared<JSONNode>();
        // The item becomes field 0 of a node made for it, which is where Content(value) looks.
        node->AddField(0, items[i]);
        JSONInStream item(node);
        if (dynamic_cast<const JSONObjectFieldValue*>(items[i].get())) item.Start(0);
        callback(static_cast<int>(i), item);
    }
    return *this;
}

JSONInStream& JSONInStream::Enter(const JSONFieldValue& field) {
    m_path.push_back(Expect<JSONObjectFieldValue>(field, "an object"));
    return *this;
}

JSONInStream& JSONInStream::End() {
    // The first entry stays, so m_path.back() is valid even after one End too many.
    if (m_path.size() > 1) m_path.pop_back();
    return *this;
}

// Has to name the same kinds as the switch in the private Read, which sends the others to
// ReadCompound.
bool JSONInStream::Reads(const ValueType& type) {
    switch (type.kind) {
        case Kind::Text:
        case Kind::Float:
        case Kind::Double:
        case Kind::Int:
        case Kind::Int64:
        case Kind::Bool:
            return true;
        default:
            return static_cast<bool>(CompoundValue::Of(type, nullptr));
    }
}

JSONInStream& JSONInStream::Read(std::string_view tag, const ValueType& type, void* value) {
    return Read(tag, Node().GetField(tag), type, value);
}

JSONInStream& JSONInStream::Read(int idx, const ValueType& type, void* value) {
    // A missing name may be read as an empty text, a place that isn't there may not: an object is
    // refused by all reads.
    const bool inside = idx >= 0 && idx < Count();
    return Read(std::to_string(idx),
                inside ? Node().GetField(idx) : std::make_shared<JSONObjectFieldValue>(nullptr),
                type, value);
}

JSONInStream& JSONInStream::Read(std::string_view place, const JSONFieldValue& field,
                                 const ValueType& type, void* value) {
    switch (type.kind) {
        case Kind::Text: {
            auto& text = *static_cast<std::string*>(value);
            // Cleared before the checks, so an absent, null or wrong value leaves an empty text
            // and not the old one.
            text.clear();
            if (const auto* found = dynamic_cast<const JSONStringFieldValue*>(field.get())) {
                text = found->value;
            } else if (field && !IsNull(field)) {
                Debug::LogError("Error JSONInStream {} it is no text, and it is not null", place);
                // Not *this: further reads in the caller's chain throw, and ContentOptional sees a
                // false stream and keeps its old value.
                return Nowhere();
            }
            break;
        }
        case Kind::Float:
            *static_cast<float*>(value) = static_cast<float>(ExpectNumber(field));
            break;
        case Kind::Double:
            *static_cast<double*>(value) = ExpectNumber(field);
            break;
        case Kind::Int:
            *static_cast<int*>(value) = NumberText::Truncate<int32_t>(ExpectNumber(field));
            break;
        case Kind::Int64:
            *static_cast<int64_t*>(value) = NumberText::Truncate<int64_t>(ExpectNumber(field));
            break;
        case Kind::Bool:
            *static_cast<bool*>(value) = Expect<JSONBooleanFieldValue>(field, "a bool");
            break;
        default:
            ReadCompound(field, type, value);
    }
    return *this;
}

void JSONInStream::ReadCompound(const JSONFieldValue& field, const ValueType& type, void* value) {
    const CompoundValue compound = CompoundValue::Of(type, value);
    if (IsNull(field)) {
        std::copy_n(compound.none.begin(), compound.count, compound.numbers);
        return;
    }
    const auto& items = Expect<JSONListFieldValue>(field, "a list of numbers");
    // Checked before the first write, so a list that is too long leaves the value as it was.
    if (items.size() > static_cast<size_t>(compound.count)) {
        throw std::runtime_error("JSONInStream: a list has too many numbers");
    }
    // A shorter list leaves zeros at the end: [1, 2] read into three numbers gives 1, 2, 0.
    std::fill_n(compound.numbers, compound.count, 0.0f);
    for (size_t i = 0; i < items.size(); ++i) {
        compound.numbers[i] = static_cast<float>(ExpectNumber(items[i]));
    }
}

}  // namespace game
