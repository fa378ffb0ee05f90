#include "game/data/JSONDeserializer.h"

#include <fmt/format.h>

#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace {

/// True when the key is there. A missing one throws when it is essential.
bool Has(const JSONElement& jsonElem, std::string_view key, bool isEssential) {
    if (jsonElem.ContainsKey(key)) return true;
    if (isEssential) throw JSONKeyNotFoundException(key);
    return false;
}

template <class T>
T Refuse(std::string_view reason, std::string_view key, std::string_view text, bool isEssential,
         T defaultValue) {
    if (!isEssential) return defaultValue;
    throw std::invalid_argument(fmt::format("{} Parameter name: {} {}", reason, key, text));
}

}  // namespace

int JSONDeserializerBase::GetIntFromJson(const JSONElement& jsonElem, std::string_view key,
                                         bool isEssential, int defaultValue) {
    return Has(jsonElem, key, isEssential) ? jsonElem.getValueInt(key) : defaultValue;
}

bool JSONDeserializerBase::GetBoolFromJson(const JSONElement& jsonElem, std::string_view key,
                                           bool isEssential, bool defaultValue) {
    return Has(jsonElem, key, isEssential) ? jsonElem.getValueBool(key) : defaultValue;
}

std::string JSONDeserializerBase::GetStringFromJson(const JSONElement& jsonElem,
                                                    std::string_view key, bool isEssential,
                                                    std::string defaultValue) {
    return Has(jsonElem, key, isEssential) ? jsonElem.getValueString(key) : defaultValue;
}

JSONElement JSONDeserializerBase::GetJsonFromJson(const JSONElement& jsonElem, std::string_view key,
                                                  bool isEssential) {
    return isEssential ? jsonElem.get(key) : UtilJSON::GetRecord(jsonElem, key);
}

float JSONDeserializerBase::GetFloatFromJson(const JSONElement& jsonElem, std::string_view key,
                                             bool isEssential, float defaultValue) {
    if (!Has(jsonElem, key, isEssential)) return defaultValue;
    const std::string text = jsonElem.getValueString(key);
    if (const auto number = NumberText::ReadReal(text)) return static_cast<float>(*number);
    return Refuse("Cannot parse to float.", key, text, isEssential, defaultValue);
}

int64_t JSONDeserializerBase::GetLongFromJson(const JSONElement& jsonElem, std::string_view key,
                                              bool isEssential, int64_t defaultValue) {
    if (!Has(jsonElem, key, isEssential)) return defaultValue;
    const std::string text = jsonElem.getValueString(key);
    if (const auto number = NumberText::ReadInteger<int64_t>(text)) return *number;
    return Refuse("Cannot parse to long.", key, text, isEssential, defaultValue);
}

int JSONDeserializerBase::GetEnum(const JSONElement& jsonElem, std::string_view key,
                                  bool isEssential, int defaultValue, const EnumTable& members) {
    if (!Has(jsonElem, key, isEssential)) return defaultValue;
    const int value = jsonElem.getValueInt(key);
    if (members.Find(value)) return value;
    return Refuse("Not defined in enum.", key, std::to_string(value), isEssential, defaultValue);
}

}  // namespace game
