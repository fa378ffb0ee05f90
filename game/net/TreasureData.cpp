/*
 * Fills one treasure piece from a JSON record, key by key. It stops at the first missing key, so
 * fields read before that keep their new values even when false is returned.
 */
#include "game/net/TreasureData.h"

#include "game/app/RequiredKey.h"

namespace game {

bool TreasureData::SetDataByJSON(const JSONElement& json) {
    if (!json || !HasKey(json, "pieceName")) return false;
    PieceName = json.getValueString("pieceName");
    if (!HasKey(json, "piece")) return false;
    PieceId = json.getValueInt("piece");
    if (!HasKey(json, "group")) return false;
    const JSONElement group = json.getElement("group");
    if (!HasKey(group, "name")) return false;
    Name = group.getValueString("name");
    if (!HasKey(group, "id")) return false;
    GroupId = group.getValueInt("id");
    // Built last because it needs both ids: group 3 and piece 7 give treasure/group/3/7.png.
    ImageUrl = fmt::format("treasure/group/{}/{}.png", GroupId, PieceId);
    return true;
}

}  // namespace game
