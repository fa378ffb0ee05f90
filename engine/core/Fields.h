#pragma once

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Enum.h"
#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/core/Resources.h"

// One list of fields per class serves scene files, copies of templates, JSON and XML records, clips
// and the debug view. All of them work on ValueType, so that a class costs one small table and no
// code of its own.

namespace engine {

class Node;
struct FieldTable;

enum class Kind {
    Bool,
    Int,
    Int64,
    Float,
    Double,
    Text,
    Vector2,
    Vector3,
    Vector4,
    Rotation,  // written as degrees about x, y, z
    Colour,    // written as #RRGGBB or #RRGGBBAA
    Enum,
    Argument,   // of a call by name: a file holds a number or a text
    Reference,  // a Ref to a node, component or asset
    Record,     // a struct with FIELDS
    List,       // std::vector or std::array
    Pointer,    // std::shared_ptr or std::optional to a value that may be absent
    Other,      // nothing that a file could hold: copied, else skipped
};

/// How to handle a value whose type is known only at run time. Pointers that don't fit a kind are
/// null.
struct ValueType {
    Kind kind = Kind::Other;
    std::string_view name;
    void (*copy)(void* to, const void* from) = nullptr;

    const EnumTable* members = nullptr;  // Enum; null when it isn't named

    // Reference
    bool needed = false;
    Object* (*target)(const void* reference) = nullptr;
    /// Points at the object or, for a node, at its component of the wanted type. False: no fit.
    bool (*point)(void* reference, Object* target) = nullptr;
    Asset* (*load)(std::string_view path) = nullptr;  // only for assets

    const FieldTable& (*fields)() = nullptr;  // Record

    // List and Pointer: an absent value counts as an empty list of at most one item.
    const ValueType* item = nullptr;
    bool fixedSize = false;  // std::array
    size_t (*count)(const void* list) = nullptr;
    void* (*at)(void* list, size_t index) = nullptr;
    void (*resize)(void* list, size_t count) = nullptr;

    bool HoldsReferences() const;
};

struct Field {
    std::string name;
    size_t offset;
    const ValueType* type;

    void* In(void* object) const { return static_cast<char*>(object) + offset; }
    const void* In(const void* object) const { return static_cast<const char*>(object) + offset; }
};

struct FieldTable {
    std::vector<Field> fields;

    const Field* Find(std::string_view name) const;
};

/// The text form of a simple value (all kinds up to Argument). False, and the value unchanged, when
/// the text doesn't fit.
bool ReadValue(const ValueType& type, void* value, std::string_view text);
std::string WriteValue(const ValueType& type, const void* value);

/// Runs through the references in a value, in the items of its lists and in nested records.
void VisitReferences(const ValueType& type, void* value,
                     void (*visit)(const ValueType& type, void* reference));

template <class T>
const ValueType& TypeOf();

/// Collects a class's fields from one sample object.
class FieldCollector {
public:
    FieldCollector(const void* object, FieldTable& table)
        : m_object(static_cast<const char*>(object)), m_table(table) {}

    template <class... Fields>
    void Add(std::string_view names, Fields&... fields) {
        if constexpr (sizeof...(fields) > 0) {
            const Place places[] = {{&fields, &TypeOf<Fields>()}...};
            AddAll(names, places, sizeof...(fields));
        }
    }

private:
    struct Place {
        const void* field;
        const ValueType* type;
    };
    void AddAll(std::string_view names, const Place* places, size_t count);

    const char* m_object;
    FieldTable& m_table;
};

template <class T>
concept HasFields = requires(T& object, FieldCollector& collector) {
    object.ListFields(collector);
};

/// Lives until the program ends.
const FieldTable& MakeFieldTable(void (*fill)(FieldTable& table));

template <class T>
const FieldTable& FieldsOf() {
    static const FieldTable& table = MakeFieldTable([]([[maybe_unused]] FieldTable& result) {
        if constexpr (HasFields<T>) {
            const auto sample = std::make_unique<T>();
            const void* start = sample.get();
            // Whoever holds a component or asset has its Object part in hand.
            if constexpr (std::is_base_of_v<Object, T>) start = static_cast<Object*>(sample.get());
            FieldCollector collector(start, result);
            sample->ListFields(collector);
        }
    });
    return table;
}

namespace detail {

template <class T>
constexpr Kind SimpleKind() {
    if constexpr (std::is_same_v<T, bool>)
        return Kind::Bool;
    else if constexpr (std::is_enum_v<T>)
        return Kind::Enum;
    else if constexpr (std::is_integral_v<T>)
        return sizeof(T) == 8 ? Kind::Int64 : Kind::Int;
    else if constexpr (std::is_same_v<T, float>)
        return Kind::Float;
    else if constexpr (std::is_same_v<T, double>)
        return Kind::Double;
    else if constexpr (std::is_same_v<T, std::string>)
        return Kind::Text;
    else if constexpr (std::is_same_v<T, Vec2>)
        return Kind::Vector2;
    else if constexpr (std::is_same_v<T, Vec3>)
        return Kind::Vector3;
    else if constexpr (std::is_same_v<T, Vec4>)
        return Kind::Vector4;
    else if constexpr (std::is_same_v<T, Quat>)
        return Kind::Rotation;
    else if constexpr (std::is_same_v<T, Colour>)
        return Kind::Colour;
    else if constexpr (std::is_same_v<T, Argument>)
        return Kind::Argument;
    else if constexpr (HasFields<T>)
        return Kind::Record;
    else
        return Kind::Other;
}

template <class T>
struct Describe {
    static void Fill(ValueType& type) {
        // 32-bit wide and signed is the one form of Kind::Int; others are carried, not read.
        type.kind = SimpleKind<T>();
        if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>) {
            if (sizeof(T) < 4) type.kind = Kind::Other;
        }
        if constexpr (std::is_enum_v<T>) {
            if (sizeof(T) != 4) type.kind = Kind::Other;
        }
        if constexpr (NamedEnum<T>) type.members = &EnumTableOf(T{});
        if constexpr (HasFields<T>) type.fields = &FieldsOf<T>;
    }
};

/// The target itself when it fits or, for a node, its first component that does; else null.
Object* FitTarget(Object* target, bool (*fits)(Object&));

template <class T>
struct Describe<Ref<T>> {
    static void Fill(ValueType& type) {
        type.kind = Kind::Reference;
        type.target = [](const void* reference) -> Object* {
            return static_cast<const Ref<T>*>(reference)->Get();
        };
        type.point = [](void* reference, Object* target) {
            // A node stands for its component of the wanted type.
            target = FitTarget(target, [](Object& o) {
                if constexpr (std::is_same_v<T, Object>)
                    return true;
                else
                    return dynamic_cast<T*>(&o) != nullptr;
            });
            *static_cast<Ref<T>*>(reference) = target ? dynamic_cast<T*>(target) : nullptr;
            return target != nullptr;
        };
        if constexpr (std::is_base_of_v<Asset, T>) {
            type.load = [](std::string_view path) -> Asset* {
                // What no file provides may have a stand-in.
                if constexpr (requires { T::LoadOrPlate(path); })
                    return T::LoadOrPlate(path).Get();
                else
                    return Resources::Load<T>(path).Get();
            };
        }
    }
};

template <class T>
struct Describe<Need<T>> {
    static void Fill(ValueType& type) {
        Describe<Ref<T>>::Fill(type);
        type.needed = true;
    }
};

template <class T>
struct Describe<std::vector<T>> {
    using List = std::vector<T>;
    static void Fill(ValueType& type) {
        type.kind = Kind::List;
        type.item = &TypeOf<T>();
        type.count = [](const void* list) { return static_cast<const List*>(list)->size(); };
        type.at = [](void* list, size_t i) -> void* { return &(*static_cast<List*>(list))[i]; };
        type.resize = [](void* list, size_t n) { static_cast<List*>(list)->resize(n); };
    }
};
template <>
struct Describe<std::vector<bool>> {
    static void Fill(ValueType&) {}  // has no addressable items
};

template <class T, size_t N>
struct Describe<std::array<T, N>> {
    using List = std::array<T, N>;
    static void Fill(ValueType& type) {
        type.kind = Kind::List;
        type.item = &TypeOf<T>();
        type.fixedSize = true;
        type.count = [](const void*) { return N; };
        type.at = [](void* list, size_t i) -> void* { return &(*static_cast<List*>(list))[i]; };
        type.resize = [](void*, size_t) {};
    }
};

template <class T>
struct Describe<std::optional<T>> {
    using Value = std::optional<T>;
    static void Fill(ValueType& type) {
        type.kind = Kind::Pointer;
        type.item = &TypeOf<T>();
        type.count = [](const void* value) -> size_t {
            return static_cast<const Value*>(value)->has_value();
        };
        type.at = [](void* value, size_t) -> void* { return &**static_cast<Value*>(value); };
        type.resize = [](void* value, size_t n) {
            auto& optional = *static_cast<Value*>(value);
            if (n == 0)
                optional.reset();
            else if (!optional)
                optional = T();  // emplace() refuses a record that is declared in its holder
        };
    }
};

template <class T>
struct Describe<std::shared_ptr<T>> {
    using Value = std::shared_ptr<T>;
    static void Fill(ValueType& type) {
        type.kind = Kind::Pointer;
        type.item = &TypeOf<T>();
        type.count = [](const void* value) -> size_t {
            return *static_cast<const Value*>(value) != nullptr;
        };
        type.at = [](void* value, size_t) -> void* { return static_cast<Value*>(value)->get(); };
        type.copy = [](void* to, const void* from) {  // a copy of its own, not a share
            const Value& source = *static_cast<const Value*>(from);
            *static_cast<Value*>(to) = source ? std::make_shared<T>(*source) : nullptr;
        };
        type.resize = [](void* value, size_t n) {
            auto& pointer = *static_cast<Value*>(value);
            if (n == 0)
                pointer.reset();
            else if (!pointer)
                pointer = std::make_shared<T>();
        };
    }
};

}  // namespace detail

template <class T>
const ValueType& TypeOf() {
    static const ValueType type = [] {
        ValueType result;
        result.name = TypeName<T>();
        if constexpr (std::is_copy_assignable_v<T>) {
            result.copy = [](void* to, const void* from) {
                *static_cast<T*>(to) = *static_cast<const T*>(from);
            };
        }
        detail::Describe<T>::Fill(result);
        return result;
    }();
    return type;
}

// What many classes have fields of is compiled once, in Fields.cpp.
#define ENGINE_COMMON_TYPES(instantiate)                             \
    instantiate const ValueType& TypeOf<bool>();                     \
    instantiate const ValueType& TypeOf<int>();                      \
    instantiate const ValueType& TypeOf<float>();                    \
    instantiate const ValueType& TypeOf<std::string>();              \
    instantiate const ValueType& TypeOf<Vec2>();                     \
    instantiate const ValueType& TypeOf<Vec3>();                     \
    instantiate const ValueType& TypeOf<Colour>();                   \
    instantiate const ValueType& TypeOf<Ref<Node>>();                \
    instantiate const ValueType& TypeOf<Need<Node>>();               \
    instantiate const ValueType& TypeOf<std::vector<int>>();         \
    instantiate const ValueType& TypeOf<std::vector<std::string>>(); \
    instantiate const ValueType& TypeOf<std::vector<Ref<Node>>>();

ENGINE_COMMON_TYPES(extern template)

}  // namespace engine

/// In a record or component: the fields that files hold and copies take over.
///     FIELDS(m_Title, m_Comment)
#define FIELDS(...)                                             \
    template <class Collector>                                  \
    void ListFields(Collector& collector) {                     \
        collector.Add(#__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
    }
/// The same for a class whose base has FIELDS too; the base's come first.
#define FIELDS_OF(Base, ...)                                    \
    template <class Collector>                                  \
    void ListFields(Collector& collector) {                     \
        Base::ListFields(collector);                            \
        collector.Add(#__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
    }
