/*
 * Builds a fixed table of Japanese texts on first use and looks them up by StringID, whose value
 * is the place in the table.
 */
#include "game/ui/TextData.h"

namespace game {

TextData::TextData() {
    const char* const texts[] = {"",         "友人を助ける", "友達を助太刀しますか？",
                                 "投手",     "捕手",         "一塁手",
                                 "二塁手",   "三塁手",       "遊撃手",
                                 "左翼手",   "中堅手",       "右翼手",
                                 "トヴリン", "先発",         "中継",
                                 "抑え",     "試合応援",     "打撃応援"};
    // This catches a missing or extra text, not two swapped ones: the order must follow StringID
    // by hand.
    static_assert(std::size(texts) == static_cast<size_t>(StringID::MAX));
    for (const char* text : texts)
        m_strTable.push_back({static_cast<int>(m_strTable.size()), text});
}

const TextData& TextData::getInstance() {
    static const TextData instance;
    return instance;
}

// PITCHER is 3 and gives "投手". MAX is one past the end, so at() throws std::out_of_range.
const std::string& TextData::getTextFromID(StringID id) const {
    return m_strTable.at(static_cast<size_t>(id)).str;
}

}  // namespace game
