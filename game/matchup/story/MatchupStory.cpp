/*
 * Reads a story from JSON: the plain fields first, then the pages, which are left alone without a
 * "story" key.
 */
#include "game/matchup/story/MatchupStory.h"

#include "game/data/UtilJSON.h"

namespace game::MatchupData {

void Story::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    if (!element || !element.ContainsKey("story")) return;
    page = UtilJSON::DeserializeMembers<StoryPage, StoryPage::CharaInfo>(element, "story");
}

}  // namespace game::MatchupData
