/*
 * Reads a support slot from JSON and looks up its added parameters by number. The slot's kind is
 * read before the check for a card, because an empty slot has a kind too; the card's own fields
 * follow only if "ucId" has a value.
 */
#include "game/cards/data/Servant.h"

#include "game/data/UtilJSON.h"

namespace game {

int Servant::Parameter::AddParameter(int number) const {
    return number == 1   ? AddParameter1
           : number == 2 ? AddParameter2
           : number == 3 ? AddParameter3
                         : 0;
}

Servant::Servant(const JSONElement& json) {
    if (!json.isObject()) return;  // an empty object may come as []
    if (json.ContainsKey("type")) Params.SlotType = ServantType(json.getValueInt("type"));
    Params.IsSetup = UtilJSON::HasValue(json, "ucId");
    if (!Params.IsSetup) return;
    Params.UCID = json.getValueString("ucId");
    Params.CID = json.getValueString("cId");
    Params.Season = json.getValueInt("season");
    Params.Team = json.getValueInt("team");
    Params.AddParameter1 = json.getValueInt("addP1");
    Params.AddParameter2 = json.getValueInt("addP2");
    Params.AddParameter3 = json.getValueInt("addP3");
    UtilJSON::GetInt(Params.PhotoVersion, "pv", json);
    Params.Cost = json.getValueInt("cost");
    // Keeps only whether there is an ability, not which: id 0 gives false, 2203 gives true.
    Params.Ability = json.getValueInt("abId") != 0;
    UtilJSON::GetInt(Params.MainPos, "mainPos", json);
    Params.Level = json.getValueInt("lv");
}

}  // namespace game
