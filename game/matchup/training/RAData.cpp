/*
 * Reads the training data out of the server's JSON and looks cards up in it. RAData::Deserialize
 * merges each card of a reply into lstRA by its CID, while the selection goes by UCID. The tables
 * of a single card, its levels and its reinforcements, come through separate calls on RAPlayer and
 * survive a later merge.
 */
#include "game/matchup/training/RAData.h"

#include <algorithm>

#include "game/app/MatchupPlayData.h"
#include "game/data/UtilJSON.h"

namespace game::MatchupData {

void Traininglist::Deserialize(const JSONElement& element) {
    if (!element) return;
    const std::pair<const char*, std::optional<TrainigType>*> entries[] = {
        {"limitBreak", &limitBreak},
        {"grade", &grade},
        {"awakening", &awakening},
        {"ability", &ability},
        {"servant", &servant}};
    for (const auto& [key, entry] : entries) {
        if (const JSONElement found = UtilJSON::GetRecord(element, key)) {
            *entry = UtilJSON::Deserialize<TrainigType>(found);
        }
    }
}

void RAPlayer::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    playerInfo = std::make_shared<PlayerInfo>(std::make_shared<Member>(element));
}

void RAPlayer::DeserializeLvelUp(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    const JSONElement table = element.getElement("statusMap");
    if (!table || !table.isList()) return;
    // Reached only with a list in hand, so a reply without one leaves the old table standing.
    statusMap.clear();
    for (const JSONElement row : table) {
        RALevelup& level = statusMap.emplace_back(UtilJSON::Deserialize<RALevelup>(row));
        if (const JSONElement params = row.getElement("params")) {
            UtilJSON::GetInt(level.param1, "1", params);
            UtilJSON::GetInt(level.param2, "2", params);
            UtilJSON::GetInt(level.param3, "3", params);
        }
    }
}

void RAPlayer::DeserializeTraininglist(const JSONElement& element) {
    // Emptied first, because Traininglist::Deserialize leaves an entry alone when its key is
    // absent, and an old step would stay.
    traininglist = {};
    traininglist.Deserialize(element.getElement("trainingList"));
}

const RALevelup* RAPlayer::LevelAfter(int levels) const {
    const auto index = static_cast<size_t>(levels);
    // Row 0 is the present level: with three rows, 2 gives the last one, while 3 and -1 give null.
    return levels >= 0 && index < statusMap.size() ? &statusMap[index] : nullptr;
}

void RAData::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    if (!element) return;
    if (const JSONElement found = UtilJSON::GetRecord(element, "user")) {
        user = UtilJSON::Deserialize<UserData>(found);
    }
    // This runs before the check for cards, and a reply without limits empties the known ones.
    rarityRankToMaxLevel.Deserialize(element.getElement("rarityMaxLevelList"));
    const JSONElement list = element.getElement("ralist");
    if (!list) return;
    for (const JSONElement each : list) {
        const auto card = std::make_shared<RAPlayer>();
        card->Deserialize(each);
        // Only playerInfo is replaced, so pointers to the known card stay good. Cards that the
        // reply lacks are kept, and a CID that comes twice in one reply ends as one card.
        if (RAPlayer* known = GetRADataById(card->playerInfo->CID())) {
            known->playerInfo = card->playerInfo;
        } else {
            lstRA.push_back(card);
        }
    }
}

RAPlayer* RAData::GetRASelected() {
    if (lstRA.empty()) return nullptr;
    const auto selected = std::ranges::find_if(
        lstRA, [this](const auto& card) { return card->playerInfo->UCID() == user.selectedUCId; });
    if (selected != lstRA.end()) return selected->get();
    // The fallback is written back, so user.selectedUCId names a card that exists from here on.
    user.selectedUCId = lstRA.front()->playerInfo->UCID();
    return lstRA.front().get();
}

RAPlayer* RAData::GetRADataById(const std::string& cid) {
    const auto found = std::ranges::find_if(
        lstRA, [&](const auto& card) { return card->playerInfo->CID() == cid; });
    return found == lstRA.end() ? nullptr : found->get();
}

const char* RAData::roadToSpriteName() const {
    return raSeason < MatchupPlayData::TRIRaSeason ? "roadFearless" : "roadTriumph";
}

}  // namespace game::MatchupData
