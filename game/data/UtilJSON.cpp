/*
 * Fills records from parsed JSON by their field tables. Read and ReadArray enter Reader, where
 * ReadItem prepares a target, ReadRecord matches its fields with the object's members, and
 * ReadList goes through items; they call one another for nested records. A nested record is filled
 * only when its type is among the wanted ones, while plain values go to ReadPlain, which converts
 * them with JSONConvert. In a record, missing and null members leave their fields as they are.
 */
#include "game/data/UtilJSON.h"

#include <bitset>
#include <set>
#include <span>

#include "engine/data/Json.h"
#include "game/app/Debug.h"
#include "game/data/JSONConvert.h"
#include "game/data/PlayerName.h"

namespace game {

using Json = JsonValue::Kind;

namespace {

void ReportNull() {
    Debug::LogError("UtilJSON.Deserialize() ERROR : cElement is null!!!");
}

void ReportNoList(std::string_view name) {
    Debug::Log("{}: a JSON list was expected; the field stays as it was", name);
}

template <class T>
void ReadItems(void* list, const ValueType& type, const JsonValue& value,
               T (*convert)(const JsonValue&)) {
    // The list may not take the size asked for, so count is the smaller of both. Items are then
    // reached by index from the first one's address, so T must be exactly the list's item type.
    type.resize(list, value.size);
    const size_t count = std::min<size_t>(type.count(list), value.size);
    if (count == 0) return;
    T* items = static_cast<T*>(type.at(list, 0));
    for (size_t i = 0; i < count; ++i) items[i] = convert(value.items[i]);
}

// Looks through lists and pointers to what they finally hold: true for a list of pointers to
// records, false for a list of numbers.
bool HoldsRecords(const ValueType& type) {
    const bool holds = type.kind == Kind::List || type.kind == Kind::Pointer;
    return type.kind == Kind::Record || (holds && HoldsRecords(*type.item));
}

void ReportLeftOut(std::string_view name) {
    // Remembers names for the whole run, so each is logged once. A field of the same name in
    // another record isn't logged again.
    static std::set<std::string, std::less<>> reported;
    if (!reported.emplace(name).second) return;
    Debug::Log("{}: the reply has it, but its type isn't named in Deserialize<Reply, Type>", name);
}

/// Leaves what isn't plain, or a list of plain values, as it is.
void ReadPlain(const ValueType& type, void* target, const JsonValue& value, std::string_view name) {
    // Signed and unsigned integers share a Kind, so they are told apart by the address of their
    // type. These references are fetched once, as this runs for every plain field.
    static const ValueType& unsignedInt = TypeOf<uint32_t>();
    static const ValueType& unsignedLong = TypeOf<uint64_t>();
    static const ValueType& bools = TypeOf<std::vector<bool>>();
    static const ValueType& playerName = TypeOf<PlayerName>();
    switch (type.kind) {
        case Kind::Int:
            if (&type == &unsignedInt) {
                *static_cast<uint32_t*>(target) = JSONConvert::ToUInt(value);
            } else {
                *static_cast<int*>(target) = JSONConvert::ToInt(value);
            }
            return;
        case Kind::Int64:
            if (&type == &unsignedLong) {
                *static_cast<uint64_t*>(target) = JSONConvert::ToULong(value);
            } else {
                *static_cast<int64_t*>(target) = JSONConvert::ToLong(value);
            }
            return;
        case Kind::Text:
            if (value.kind == Json::Text) {
                static_cast<std::string*>(target)->assign(value.Text());
            } else {
                *static_cast<std::string*>(target) = JSONConvert::ToString(value);
            }
            return;
        case Kind::Bool:
            *static_cast<bool*>(target) = JSONConvert::ToBool(value);
            return;
        case Kind::Float:
            *static_cast<float*>(target) = JSONConvert::ToFloat(value);
            return;
        // The item type is checked before anything is resized, so a list whose items have no
        // branch here keeps its content.
        case Kind::List:
            if (value.kind != Json::List) {
                ReportNoList(name);
            } else if (type.item == &TypeOf<int>()) {
                ReadItems(target, type, value, &JSONConvert::ToInt);
            } else if (type.item->kind == Kind::Text) {
                ReadItems(target, type, value, &JSONConvert::ToString);
            } else if (type.item->kind == Kind::Bool) {
                ReadItems(target, type, value, &JSONConvert::ToBool);
            } else if (type.item->kind == Kind::Float) {
                ReadItems(target, type, value, &JSONConvert::ToFloat);
            }
            return;
        default:
            // The assignment goes through PlayerName's constructor, which strips tags. Filling it
            // as a plain string would let them in.
            if (&type == &playerName) {
                *static_cast<PlayerName*>(target) = JSONConvert::ToString(value);
                return;
            }
            if (&type != &bools) return;  // its items have no addresses, so it is no Kind::List
            if (value.kind != Json::List) return ReportNoList(name);
            auto& list = *static_cast<std::vector<bool>*>(target);
            list.resize(value.size);
            for (uint32_t i = 0; i < value.size; ++i) list[i] = JSONConvert::ToBool(value.items[i]);
    }
}

/// Knows most keys that a big object lacks. A search for one of them would compare them all.
class KeySketch {
public:
    // Marks the place of each key. With eight members or fewer all places are marked, so MayHave
    // is true for any key and the search itself decides.
    explicit KeySketch(const JsonValue& object) {
        constexpr uint32_t FewMembers = 8;
        if (object.size <= FewMembers) m_seen.set();
        for (uint32_t i = 0; i < object.size; ++i) m_seen.set(Place(object.members[i].key.Text()));
    }
    // False is certain, true is not: different keys can share a place, so the caller must still
    // search.
    bool MayHave(std::string_view key) const { return m_seen.test(Place(key)); }

private:
    static constexpr size_t Places = 512;

    // Takes the length and three letters, so a long key costs no more than a short one. For "id"
    // that is 2 * 61 + 105 * 7 + 100 * 31 + 100 * 127 = 16657, which gives place 273. An empty key
    // has no letters to look at and returns early.
    static size_t Place(std::string_view key) {
        if (key.empty()) return 0;
        const auto letter = [key](size_t i) { return static_cast<unsigned char>(key[i]); };
        return (key.size() * 61 + letter(0) * 7 + letter(key.size() / 2) * 31 +
                letter(key.size() - 1) * 127) %
               Places;
    }

    std::bitset<Places> m_seen;
};

}  // namespace

struct UtilJSON::Reader {
    using Types = std::span<const NestedType>;

    // With plain false, only fields of the wanted types are filled and the others stay untouched.
    // The types are either all wanted in this record or, when chained, a path that leads one
    // record deeper with each type.
    static void ReadRecord(const FieldTable& fields, void* record, const JsonValue* object,
                           bool plain, Types types, bool chained) {
        if (object && object->kind == Json::List) return;  // servers write {} as []
        if (!object || object->kind != Json::Object) return ReportNull();
        // In a chain only the first type stands in this record, and the others inside it.
        const Types here = chained ? types.first(std::min<size_t>(types.size(), 1)) : types;
        // With the chain A, B, fields of type A are filled here and those of type B inside each A.
        // Without a chain nothing is passed on, so records within a nested one are left out.
        const Types inside = chained && !types.empty() ? types.subspan(1) : Types();
        const KeySketch keys(*object);
        uint32_t next = 0;  // records mostly list their fields in the order of the text
        for (const Field& field : fields.fields) {
            // Comes first because it is the cheapest test, and spares absent fields the look
            // through the types as well as the search.
            if (!keys.MayHave(field.name)) continue;
            const ValueType& type = *field.type;
            // A list is judged by its items, and Holds sees through a pointer: wanting A also
            // takes a pointer to A, a list of A and a list of pointers to A.
            const auto nested = std::ranges::find_if(here, [&](const NestedType& wanted) {
                return Holds(type.kind == Kind::List ? *type.item : type, wanted);
            });
            const bool isLeftOut = nested == here.end() && HoldsRecords(type);
            // Skips what won't be filled before the costlier search. While debugging, a record
            // that nobody asked for goes on, only to be logged if the reply really has it.
            if (nested == here.end() && (!plain || (isLeftOut && !Debug::IsEnable()))) continue;
            const JsonValue* value = object->Find(field.name, next);
            if (!value || value->kind == Json::Null) continue;
            if (isLeftOut) {
                ReportLeftOut(field.name);
                continue;
            }
            if (nested == here.end()) {
                ReadPlain(type, field.In(record), *value, field.name);
            } else if (type.kind == Kind::Pointer && value->kind != Json::Object) {
                // Must come before ReadItem, which would drop the old record first. With [] or a
                // text in the reply, the pointer stays as it is.
                continue;
            } else if (type.kind != Kind::List) {
                // Passing the wanted type makes ReadItem renew the record, so nothing from an
                // earlier reply remains in it. Its plain fields are read in any case.
                ReadItem(type, field.In(record), value, &*nested, true, inside, true);
            } else if (value->kind == Json::List || value->kind == Json::Object) {
                // ReadList never shrinks a list, so old items must go first: three items read over
                // five would leave two old ones at the end.
                type.resize(field.In(record), 0);
                ReadList(type, field.In(record), *value, &*nested, inside, true);
            } else {
                ReportNoList(field.name);
            }
        }
    }

    static bool Holds(const ValueType& type, const NestedType& nested) {
        return &type == nested.type || (type.kind == Kind::Pointer && type.item == nested.type);
    }

    /// Into the items that the list has, and as many more as the value has.
    static void ReadList(const ValueType& type, void* list, const JsonValue& value,
                         const NestedType* renew, Types types, bool chained) {
        if (type.count(list) < value.size) type.resize(list, value.size);
        // The list may be longer than the value, or may not have grown; only items that both have
        // are read.
        const size_t count = std::min<size_t>(type.count(list), value.size);
        for (size_t i = 0; i < count; ++i) {
            // A list can also come as an object with the keys "0", "1" and so on. An index that it
            // lacks gives no value, which ReadRecord reports.
            const JsonValue* item =
                value.kind == Json::List ? &value.items[i] : value.Find(std::to_string(i));
            ReadItem(*type.item, type.at(list, i), item, renew, true, types, chained);
        }
    }

    /// A record, or a pointer to one that is made when there is none.
    static void ReadItem(const ValueType& type, void* target, const JsonValue* value,
                         const NestedType* renew, bool plain, Types types, bool chained) {
        const ValueType* record = &type;
        if (type.kind == Kind::Pointer) {
            // Dropping the old record makes the next line create a new one. Without renew, a
            // record that is already there is filled further.
            if (renew) type.resize(target, 0);
            type.resize(target, 1);
            // From here on the target is the record itself. It exists before the value is looked
            // at, so the pointer is set even when the value turns out to be null.
            target = type.at(target, 0);
            record = type.item;
        } else if (renew) {
            renew->renew(target);
        }
        ReadRecord(record->fields(), target, value, plain, types, chained);
    }
};

void UtilJSON::Read(const ValueType& type, void* record, const JSONElement& cElement, bool plain,
                    const Nesting& nesting) {
    // No renewal here: the caller's record keeps what the JSON doesn't mention. A null value needs
    // no test, since ReadRecord reports it.
    Reader::ReadItem(type, record, cElement.m_value, nullptr, plain, nesting.types,
                     nesting.chained);
}

void UtilJSON::ReadArray(const ValueType& type, void* list, const JSONElement& cElement,
                         const Nesting& nesting) {
    // Must be tested here, because the next line dereferences the value, while Read hands on the
    // pointer.
    if (!cElement) return ReportNull();
    // Unlike a list inside a record, this one isn't emptied first: its items are filled further,
    // and those beyond the value's size stay.
    Reader::ReadList(type, list, *cElement.m_value, nullptr, nesting.types, nesting.chained);
}

bool UtilJSON::HasValue(const JSONElement& cElement, std::string_view strKey) {
    const JsonValue* value = cElement ? cElement.Find(strKey) : nullptr;
    return value && !value->IsNone();
}

void UtilJSON::Get(const ValueType& type, void* variable, std::string_view strKey,
                   const JSONElement& cElement) {
    const JsonValue* value = cElement ? cElement.Find(strKey) : nullptr;
    // Only plain values and lists of them arrive this way; a record variable stays as it is, and
    // so does any variable whose key is missing. There is no test for a JSON null, as ReadRecord
    // has.
    if (value) ReadPlain(type, variable, *value, strKey);
}

}  // namespace game
