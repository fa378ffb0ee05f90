#pragma once

#include <string>

#include "game/app/Debug.h"
#include "game/data/JSONElement.h"

namespace game {

/// False, with an error line that names the key, when the element hasn't got it.
inline bool HasKey(const JSONElement& json, const char* key) {
    if (json.isObject() && json.ContainsKey(key)) return true;
    Debug::LogError("json data failed: {}", key);
    return false;
}

/// Reads required keys in order, up to the first that is missing; that one gives an error line:
///
///     return bool(RequiredKeys(json)("id", m_Id)("name", m_Name));
class RequiredKeys {
public:
    explicit RequiredKeys(const JSONElement& json) : m_json(json), m_good(bool(json)) {}

    RequiredKeys& operator()(const char* key, int& value) {
        if (Has(key)) value = m_json.getValueInt(key);
        return *this;
    }
    RequiredKeys& operator()(const char* key, std::string& value) {
        if (Has(key)) value = m_json.getValueString(key);
        return *this;
    }
    RequiredKeys& operator()(const char* key, JSONElement& value) {
        if (Has(key)) value = m_json.getElement(key);
        return *this;
    }

    explicit operator bool() const { return m_good; }

private:
    bool Has(const char* key) { return m_good = m_good && HasKey(m_json, key); }

    const JSONElement& m_json;
    bool m_good;
};

}  // namespace game
