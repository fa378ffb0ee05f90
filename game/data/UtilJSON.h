#pragma once

#include <array>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Fields.h"
#include "game/Game.h"
#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"

namespace game {

/// Fills records from JSON by the names of their FIELDS. A key that is missing, null or of a kind
/// that doesn't fit leaves its field as it was.
///
///     struct Reward {
///         FIELDS(id, name, rates)
///         int id = 0;
///         std::string name;
///         std::vector<float> rates;
///     };
///     const auto reward = UtilJSON::Deserialize<Reward>(element);
///
/// Numbers, texts, bools and lists of them are read always, records inside records only when their
/// types are named: Deserialize<Ranking, Row, Reward>(element). Such a field may be a record, a
/// list or an array of them. Enumerations aren't read. Wherever a record can stand, a
/// std::shared_ptr or a std::optional to one can stand too; it stays as it was when the value is no
/// object, since servers also write "there is none" as [], false or "".
class UtilJSON {
public:
    /// A new record. So that its own plain fields are left out, call the next form with `false`.
    template <class TYPE, class... Nested>
    static TYPE Deserialize(const JSONElement& cElement) {
        TYPE data{};
        Deserialize<TYPE, Nested...>(data, cElement);
        return data;
    }
    template <class TYPE, class... Nested>
    static void Deserialize(TYPE& cData, const JSONElement& cElement,
                            bool bPanretDeserialize = true) {
        Read(TypeOf<TYPE>(), Start(cData), cElement, bPanretDeserialize, {{Nest<Nested>()...}});
    }

    /// One record for each item of a list.
    template <class TYPE, class... Nested>
    static std::vector<TYPE> DeserializeArray(const JSONElement& cElement) {
        std::vector<TYPE> data;
        DeserializeArray<TYPE, Nested...>(data, cElement);
        return data;
    }
    /// Reads into the records that are there, and adds what is missing; a std::array takes as many
    /// as it has.
    template <class TYPE, class... Nested>
    static void DeserializeArray(std::vector<TYPE>& cData, const JSONElement& cElement) {
        ReadArray(TypeOf<std::vector<TYPE>>(), &cData, cElement, {{Nest<Nested>()...}});
    }
    template <class TYPE, class... Nested, size_t Size>
    static void DeserializeArray(std::array<TYPE, Size>& cData, const JSONElement& cElement) {
        ReadArray(TypeOf<std::array<TYPE, Size>>(), &cData, cElement, {{Nest<Nested>()...}});
    }

    /// The records of a list that the reply may lack: none then.
    template <class TYPE, class... Nested>
    static std::vector<TYPE> DeserializeMembers(const JSONElement& reply, std::string_view key) {
        const JSONElement list = reply.getElement(key);
        return list ? DeserializeArray<TYPE, Nested...>(list) : std::vector<TYPE>();
    }

    /// Each type is read inside the one before: TYPE holds CHILD records, and these hold others.
    template <class TYPE, class... CHILD>
    static TYPE DeserializeHierarchy(const JSONElement& cElement) {
        TYPE data{};
        DeserializeHierarchy<TYPE, CHILD...>(data, cElement);
        return data;
    }
    template <class TYPE, class... CHILD>
    static void DeserializeHierarchy(TYPE& cData, const JSONElement& cElement,
                                     bool bPanretDeserialize = true) {
        Read(TypeOf<TYPE>(), Start(cData), cElement, bPanretDeserialize,
             {{Nest<CHILD>()...}, true});
    }
    template <class TYPE, class... CHILD>
    static std::vector<TYPE> DeserializeHierarchyArray(const JSONElement& cElement) {
        std::vector<TYPE> data;
        ReadArray(TypeOf<std::vector<TYPE>>(), &data, cElement, {{Nest<CHILD>()...}, true});
        return data;
    }

    // For members that mean something by being there. Servers also write "there is none" as [], {},
    // false or "": all the same here. An empty element has none.

    /// Where a record without members says something, such as that no item is left, JSONElement's
    /// getElement gives that, too.
    static JSONElement GetRecord(const JSONElement& cElement, std::string_view strKey) {
        return HasValue(cElement, strKey) ? cElement.getElement(strKey) : JSONElement();
    }
    static bool HasValue(const JSONElement& cElement, std::string_view strKey);

    // These set the variable when the element has the key. An empty element has none.

    static void GetInt(int& nValue, std::string_view strKey, const JSONElement& cElement) {
        Get(TypeOf<int>(), &nValue, strKey, cElement);
    }
    static void GetLong(int64_t& nValue, std::string_view strKey, const JSONElement& cElement) {
        Get(TypeOf<int64_t>(), &nValue, strKey, cElement);
    }
    static void GetFloat(float& fValue, std::string_view strKey, const JSONElement& cElement) {
        Get(TypeOf<float>(), &fValue, strKey, cElement);
    }
    static void GetBool(bool& bValue, std::string_view strKey, const JSONElement& cElement) {
        Get(TypeOf<bool>(), &bValue, strKey, cElement);
    }
    static void GetString(std::string& strValue, std::string_view strKey,
                          const JSONElement& cElement) {
        Get(TypeOf<std::string>(), &strValue, strKey, cElement);
    }
    static void GetString(PlayerName& strValue, std::string_view strKey,
                          const JSONElement& cElement) {
        Get(TypeOf<PlayerName>(), &strValue, strKey, cElement);
    }
    static void GetIntArray(std::vector<int>& arrValue, std::string_view strKey,
                            const JSONElement& cElement) {
        Get(TypeOf<std::vector<int>>(), &arrValue, strKey, cElement);
    }
    static void GetFloatArray(std::vector<float>& arrValue, std::string_view strKey,
                              const JSONElement& cElement) {
        Get(TypeOf<std::vector<float>>(), &arrValue, strKey, cElement);
    }
    static void GetBoolArray(std::vector<bool>& arrValue, std::string_view strKey,
                             const JSONElement& cElement) {
        Get(TypeOf<std::vector<bool>>(), &arrValue, strKey, cElement);
    }
    static void GetStringArray(std::vector<std::string>& arrValue, std::string_view strKey,
                               const JSONElement& cElement) {
        Get(TypeOf<std::vector<std::string>>(), &arrValue, strKey, cElement);
    }

private:
    struct NestedType {
        const ValueType* type;
        void (*renew)(void* record);
    };
    /// The types of records to read inside a record.
    struct Nesting {
        std::initializer_list<NestedType> types;
        bool chained = false;  // each stands inside the one before, not beside it
    };
    struct Reader;

    template <class T>
    static NestedType Nest() {
        static_assert(HasFields<T>, "this type of record needs a FIELDS line");
        return {&TypeOf<T>(), [](void* record) { *static_cast<T*>(record) = T(); }};
    }
    template <class T>
    static void* Start(T& record) {
        static_assert(HasFields<T>, "this type of record needs a FIELDS line");
        if constexpr (std::is_base_of_v<Object, T>) return static_cast<Object*>(&record);
        return &record;
    }
    template <class T>
    static void* Start(std::shared_ptr<T>& record) {
        return &record;
    }

    static void Read(const ValueType& type, void* record, const JSONElement& cElement, bool plain,
                     const Nesting& nesting);
    static void ReadArray(const ValueType& type, void* list, const JSONElement& cElement,
                          const Nesting& nesting);
    static void Get(const ValueType& type, void* variable, std::string_view strKey,
                    const JSONElement& cElement);
};

}  // namespace game
