/*
 * Reads a mascot's bonus card from nested JSON, checking each key before its value is read and
 * giving up at the first gap.
 */
#include "game/app/MascotBonusData.h"

#include "game/app/RequiredKey.h"

namespace game {

bool MascotBonusData::SetDataByJSON(const JSONElement& json) {
    if (!json.isObject() || !HasKey(json, "prof")) return false;
    const JSONElement prof = json.getElement("prof");
    if (!HasKey(prof, "appear")) return false;
    Appear = prof.getValueString("appear");
    if (!HasKey(json, "chara")) return false;
    const JSONElement chara = json.getElement("chara");
    if (!HasKey(chara, "id")) return false;
    Id = chara.getValueLong("id");
    if (!HasKey(chara, "season") || !HasKey(chara, "team")) return false;
    Team = chara.getValueInt("team");
    // Built last from the values above: season "2002", team 5 and id 12 give "2002/05/12.jpg".
    ImageUrl = fmt::format("{}/{:02}/{}.jpg", chara.getValueString("season"), Team, Id);
    return true;
}

}  // namespace game
