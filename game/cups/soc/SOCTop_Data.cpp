/*
 * Turns the server's reply into a SOCTop_Data. Read takes the plain fields in one go and then adds
 * by hand the nested parts, which FIELDS doesn't list. Battles are read from the outside in:
 * GetBattlesJson goes through the list, GetBattleJson reads one battle with its sides, and
 * ReadResult reads each match. Parts that the reply lacks stay empty or at their defaults, so
 * users must test the optional ones.
 */
#include "game/cups/soc/SOCTop_Data.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace {

constexpr size_t YearLength = 5;  // with its slash

// An empty object or list counts as missing. Without this, an optional part would hold a record of
// mere defaults and look as if the server had something to tell.
bool HasMembers(const JSONElement& element) {
    return element && element.getCount() > 0;
}

template <class Record>
void ReadPart(std::optional<Record>& part, const JSONElement& reply, const char* key) {
    const JSONElement element = reply.getElement(key);
    if (HasMembers(element)) part = UtilJSON::Deserialize<Record>(element);
}

SOCTop_Data::BattleResult ReadResult(const JSONElement& element) {
    SOCTop_Data::BattleResult result;
    if (const JSONElement score = element.getElement("score")) {
        // The type is named so that only the base's fields are read from "score". The rest stands
        // beside it in the element, even the battle points, which BattleResult inherits.
        UtilJSON::Deserialize<Baseball::Pennant::ScoreResult>(result, score);
    }
    UtilJSON::GetLong(result.playerBattlePoint, "playerBattlePoint", element);
    UtilJSON::GetLong(result.opponentBattlePoint, "opponentBattlePoint", element);
    UtilJSON::GetLong(result.playerAbiPoint, "playerAbiPoint", element);
    UtilJSON::GetLong(result.opponentAbiPoint, "opponentAbiPoint", element);
    UtilJSON::GetLong(result.playerDebuffedPoint, "playerDebuffedPoint", element);
    UtilJSON::GetLong(result.opponentDebuffedPoint, "opponentDebuffedPoint", element);
    // The record type is taken from the list that is passed, so the same lambda serves batters and
    // pitchers.
    const auto read = [&element](auto& list, const char* key) {
        using Record = typename std::decay_t<decltype(list)>::value_type;
        list = UtilJSON::DeserializeMembers<Record>(element, key);
    };
    read(result.m_PlayerBatterResult, "playerBatterResult");
    read(result.m_OpponentBatterResult, "opponentBatterResult");
    read(result.m_PlayerPitcherResult, "playerPitcherResult");
    read(result.m_OpponentPitcherResult, "opponentPitcherResult");
    return result;
}

}  // namespace

SOCTop_Data SOCTop_Data::Read(const JSONElement& reply) {
    auto data = UtilJSON::Deserialize<SOCTop_Data>(reply);
    if (const JSONElement user = reply.getElement("user")) {
        UtilJSON::Deserialize(data.m_UserData, user);
    }
    ReadPart(data.m_Reinforce, reply, "reinforce");
    ReadPart(data.m_PickUp, reply, "pickup");
    ReadPart(data.m_OffHour, reply, "tomorrowData");
    ReadPart(data.m_RankingResult, reply, "rankingResult");
    ReadPart(data.m_MessageInfo, reply, "messageInfo");
    const JSONElement next = reply.getElement("nextBattle");
    // ReadPart wouldn't do here: it reads just the listed fields, while the sides and results of a
    // battle need GetBattleJson.
    if (HasMembers(next)) data.m_NextBattle = GetBattleJson(next);
    UtilJSON::GetIntArray(data.battleIds, "battleIds", reply);
    data.m_Battles = GetBattlesJson(reply);
    // Brings the battles into the order of play: 3, 2, 1 becomes 1, 2, 3. GetBattlesJson itself
    // keeps the order of the reply, so its other callers get it unturned.
    std::ranges::reverse(data.m_Battles);
    data.rules = UtilJSON::DeserializeMembers<Rule>(reply, "rules");
    // Set only if the record is there, as HaveEDData takes its presence for the sign that there is
    // an ending to show.
    if (const JSONElement ending = UtilJSON::GetRecord(reply, "endingInfo")) {
        data.endingInfo = EndingInfo::Deserialize(ending);
    }
    return data;
}

SOCTop_Data::Battle SOCTop_Data::GetBattleJson(const JSONElement& element) {
    auto battle = UtilJSON::Deserialize<Battle>(element);
    if (const JSONElement side = element.getElement("player")) {
        UtilJSON::Deserialize(battle.player, side);
    }
    if (const JSONElement side = element.getElement("opponent")) {
        UtilJSON::Deserialize(battle.opponent, side);
    }
    const JSONElement results = element.getElement("result");
    // A battle still to be played has no results; its empty list is what hides the scores on the
    // board.
    if (!results) return battle;
    for (const JSONElement result : results) {
        if (result) battle.battleResults.push_back(ReadResult(result));
    }
    return battle;
}

std::vector<SOCTop_Data::Battle> SOCTop_Data::GetBattlesJson(const JSONElement& reply) {
    std::vector<Battle> battles;
    const JSONElement element = reply.getElement("battle");
    if (!element) return battles;
    // A single battle may come as a bare object instead of a list. Within a list, null and empty
    // entries are skipped.
    if (element.isObject()) return {GetBattleJson(element)};
    for (const JSONElement battle : element) {
        if (HasMembers(battle)) battles.push_back(GetBattleJson(battle));
    }
    return battles;
}

SOCTop_Data::EndingInfo SOCTop_Data::EndingInfo::Deserialize(const JSONElement& element) {
    auto info = UtilJSON::Deserialize<EndingInfo>(element);
    // The names lie one level deeper, under "topRankerList", and are therefore read apart from the
    // listed fields.
    const JSONElement rankers = element.getElement("topRankerList");
    UtilJSON::GetStringArray(info.worldRankers, "world", rankers);
    UtilJSON::GetStringArray(info.majorRankers, "major", rankers);
    UtilJSON::GetStringArray(info.proRankers, "pro", rankers);
    return info;
}

std::string SOCTop_Data::GetToday() {
    // Indexed by weekday, which makes Sunday 0; the order must not change.
    constexpr std::array days{"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
    const Date today = Date::Local(Date::Now());
    return fmt::format("{}/{} {}", today.month, today.day, days[today.weekday]);
}

std::string SOCTop_Data::DayOf(const std::string& startDate) {
    // The length is tested first because substr throws when it starts behind the end, as it would
    // for an empty date.
    return startDate.size() > YearLength ? startDate.substr(YearLength) : "";
}

// The id is that of a match, not battleId, so each battle's results are searched and the first
// battle that holds it is returned. The pointer leads into m_Battles and is good only as long as
// that list is neither changed nor destroyed.
const SOCTop_Data::Battle* SOCTop_Data::GetBattleData_fromId(int id) const {
    const auto hasMatch = [id](const Battle& battle) {
        return std::ranges::count(battle.battleResults, id, &BattleResult::id) > 0;
    };
    const auto found = std::ranges::find_if(m_Battles, hasMatch);
    return found == m_Battles.end() ? nullptr : &*found;
}

}  // namespace game
