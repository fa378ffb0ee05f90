/*
 * Reads the bosses that the player has fought and finds one of them by its id. The list hands each
 * row to RecordDetail, which hands the nested part on to its boss; a detail's ranking comes
 * through a call of its own.
 */
#include "game/events/raid/RecordTopData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::Raid {

void RecordDetailBoss::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    ReadDetail(elem);
    mvp = PlayerData::Read(elem, "mvp");
    finish = PlayerData::Read(elem, "finish");
}

void RecordDetail::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    boss.Deserialize(elem.getElement("boss"));
}

void RecordDetail::DeserializeRanking(const JSONElement& elem) {
    const JSONElement rows = elem.getElement("list");
    if (!rows.isList()) return;
    list = UtilJSON::DeserializeHierarchyArray<RecordRanking, PlayerData, LeaderChara>(rows);
}

void RecordTopData::Deserialize(const JSONElement& elem) {
    const JSONElement bosses = elem.getElement("list");
    if (!bosses.isList()) return;
    // Cleared after the check, so a reply without a list keeps the old rows.
    list.clear();
    for (const JSONElement boss : bosses) list.emplace_back().Deserialize(boss);
}

RecordDetail* RecordTopData::GetDetail(int nBossId) {
    const auto found =
        std::ranges::find(list, nBossId, [](const auto& row) { return row.boss.id; });
    // Points into the vector, so it is invalid once Deserialize fills the list again.
    return found == list.end() ? nullptr : &*found;
}

}  // namespace game::Raid
