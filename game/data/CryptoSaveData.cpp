#include "game/data/CryptoSaveData.h"

#include "engine/files/Settings.h"
#include "game/data/CryptoPrefs.h"

namespace game {

bool CryptoSaveData::HasKey(Key key) {
    const std::string name = ToText(key);
    return m_SaveDataString.contains(name) || CryptoPrefs::HasKey(name) || Settings::Has(name);
}

void CryptoSaveData::DeleteKey(Key key) {
    const std::string name = ToText(key);
    m_SaveDataString.erase(name);
    CryptoPrefs::DeleteKey(name);
    Settings::Delete(name);
}

void CryptoSaveData::DeleteAll() {
    m_SaveDataString.clear();
    CryptoPrefs::DeleteAll();
}

void CryptoSaveData::Save() {
    for (const auto& [name, text] : m_SaveDataString) CryptoPrefs::SetString(name, text);
    CryptoPrefs::Save();
}

const std::string& CryptoSaveData::GetString(Key key) {
    const std::string name = ToText(key);
    const auto known = m_SaveDataString.find(name);
    if (known != m_SaveDataString.end()) return known->second;
    return m_SaveDataString[name] = CryptoPrefs::GetString(name, "");
}

}  // namespace game
