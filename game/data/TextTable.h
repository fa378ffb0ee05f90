#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "game/data/DataClassBase.h"
#include "game/data/TextUtil.h"

namespace game {

/// A table of texts by the members of an enumeration. Line breaks are written as tags, like "\n".
template <class Key>
class TextTable : public DataClassBase {
public:
    FIELDS(DATA_VERSION, m_list)

    struct TalkDataset {
        FIELDS(id, desc)
        Key id{};
        std::string desc;
    };
    std::vector<TalkDataset> m_list;

protected:
    /// The first text of that id. A missing one is an error line and empty, unless the whole table
    /// is empty.
    std::string Find(Key id) const {
        if (m_map.empty()) {
            for (const TalkDataset& row : m_list) m_map.try_emplace(row.id, &row);
        }
        if (m_map.empty()) return {};
        const auto row = m_map.find(id);
        if (row != m_map.end()) return TextUtil::convTag(row->second->desc);
        Log::Error("{}: no text for {}", Name(), ToText(id));
        return {};
    }

private:
    mutable std::unordered_map<Key, const TalkDataset*> m_map;  // made at the first use
};

}  // namespace game
