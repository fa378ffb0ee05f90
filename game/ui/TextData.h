/*
 * Declares one shared, read-only table of texts and the ids that index it.
 */
#pragma once

#include <string>

#include "engine/core/Enum.h"

namespace game {

/// Fixed texts by id.
class TextData {
public:
    // The id repeats the entry's index in m_strTable.
    struct StringInfo {
        int id;
        std::string str;
    };
    // clang-format off
    INNER_ENUM(StringID, NULL_, FRIEND_HELP_TITLE, FRIEND_HELP_ACTION, PITCHER, CATCHER, FIRST,
               SECOND, THIRD, SHORT, LEFT, CENTER, RIGHT, TOVRIN, SENPATSU, NAKATSUGI, OSAE,
               SHIAIOUEN, DAGEKIOUEN, MAX)
    // clang-format on

    static const TextData& getInstance();
    // The reference stays good for later use, as the table doesn't change once it is built.
    const std::string& getTextFromID(StringID id) const;
    std::string convertTextTag(const std::string& str) const { return str; }

private:
    TextData();

    std::vector<StringInfo> m_strTable;
};

}  // namespace game
