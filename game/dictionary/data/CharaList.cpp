/*
 * Fills the list of players from the server's replies: a full read starts both lists afresh,
 * further pages are added behind, and changed records are put in the place of the old ones.
 * Players and what the user has to do with them lie in two lists, joined only by profileId.
 */
#include "game/dictionary/data/CharaList.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::PlayersDictionary {

namespace {

template <class Record>
void Append(std::vector<Record>& held, const JSONElement& element, std::string_view key) {
    std::ranges::move(UtilJSON::DeserializeMembers<Record>(element, key), std::back_inserter(held));
}

template <class Record>
void Replace(std::vector<Record>& held, const JSONElement& element, std::string_view key) {
    // A changed record whose profileId isn't held is dropped, so a reply can neither lengthen the
    // list nor change its order.
    for (const Record& changed : UtilJSON::DeserializeMembers<Record>(element, key)) {
        for (Record& each : held) {
            if (each.profileId == changed.profileId) each = changed;
        }
    }
}

}  // namespace

void CharaList::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    playerList.clear();
    playerInfoList.clear();
    DeserializeAppendList(element);
}

void CharaList::DeserializeAppendList(const JSONElement& element) {
    Append(playerList, element, "playerList");
    Append(playerInfoList, element, "playerInfoList");
}

void CharaList::UpdatePlayerList(const JSONElement& element) {
    Replace(playerList, element, "playerList");
    Replace(playerInfoList, element, "playerInfoList");
}

// The pointer leads into playerInfoList, so it mustn't be kept: a further page or a fresh read can
// move or remove the records.
const PlayerInfo* CharaList::GetPlayerInfo(int profileId) const {
    const auto found = std::ranges::find(playerInfoList, profileId, &PlayerInfo::profileId);
    return found == playerInfoList.end() ? nullptr : &*found;
}

}  // namespace game::PlayersDictionary
