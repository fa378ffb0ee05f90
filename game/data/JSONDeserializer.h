#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

#include "game/data/JSONElement.h"

namespace game {

/// Base of the records that a JSONDeserializer builds. Their defaults stand where the members are
/// declared.
struct DataModelBase {};

/// Getters for one key each. A missing or unreadable value is an error when it is essential, else
/// the default.
class JSONDeserializerBase {
protected:
    static int GetIntFromJson(const JSONElement& jsonElem, std::string_view key, bool isEssential,
                              int defaultValue = 0);
    static bool GetBoolFromJson(const JSONElement& jsonElem, std::string_view key, bool isEssential,
                                bool defaultValue = false);
    static std::string GetStringFromJson(const JSONElement& jsonElem, std::string_view key,
                                         bool isEssential, std::string defaultValue = {});
    /// The list or object below the key; an empty element by default.
    static JSONElement GetJsonFromJson(const JSONElement& jsonElem, std::string_view key,
                                       bool isEssential);
    static float GetFloatFromJson(const JSONElement& jsonElem, std::string_view key,
                                  bool isEssential, float defaultValue = 0);
    static int64_t GetLongFromJson(const JSONElement& jsonElem, std::string_view key,
                                   bool isEssential, int64_t defaultValue = 0);
    template <NamedEnum TEnum>
    static TEnum GetEnumFromJson(const JSONElement& jsonElem, std::string_view key,
                                 bool isEssential, TEnum defaultValue) {
        return static_cast<TEnum>(GetEnum(jsonElem, key, isEssential,
                                          static_cast<int>(defaultValue), EnumTableOf(TEnum{})));
    }

private:
    static int GetEnum(const JSONElement& jsonElem, std::string_view key, bool isEssential,
                       int defaultValue, const EnumTable& members);
};

/// Base of the readers that build one kind of model, key by key:
///
///     class EventDataDeserializer : public JSONDeserializer<EventData, EventDataDeserializer> {
///         EventData Deserialize(const JSONElement& jsonElem) override {
///             return {.Title = GetStringFromJson(jsonElem, "title", true)};
///         }
///     };
///     const EventData event = EventDataDeserializer::GetInstance().GetModelFromJson(element);
template <class ModelType, class Type>
class JSONDeserializer : protected JSONDeserializerBase {
public:
    static Type& GetInstance() {
        static Type instance;
        return instance;
    }

    /// Whatever goes wrong reaches the caller.
    ModelType GetModelFromJson(const JSONElement& jsonElem) {
        if (!jsonElem) throw std::invalid_argument("jsonElem is null");
        return Deserialize(jsonElem);
    }

protected:
    virtual ModelType Deserialize(const JSONElement& jsonElem) = 0;
    ~JSONDeserializer() = default;
};

}  // namespace game
