/*
 * Reads the server's answer on the home-run derby into one shared object that the screens then
 * query. CreateDataWithJSON puts a fresh object in place of the last one and has it parse the
 * answer: first the event with its combo, mission and ball speeds, then rankings and rewards, and
 * at the end the results, which write into the event again. A home-run reward or a result without
 * its required keys ends the reading early. The area and the next reward are static, so they
 * outlive the single object.
 */
#include "game/batting/modes/HomerunDerbyData.h"

#include "engine/core/SceneFile.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/ErrorManager.h"
#include "game/app/RequiredKey.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace {

bool Has(const JSONElement& json, const char* key) {
    return json.isObject() && json.ContainsKey(key);
}

// Returns false so that a caller can log and give up in one statement.
bool Fail(const char* what) {
    Debug::LogError("json data failed: {}", what);
    return false;
}

}  // namespace

// Parts

void HomerunDerbyBallSpeedData::Parse(const JSONElement& json) {
    if (!RequiredKeys(json)("bS", BallSpeedBase)("rS", BallSpeedRange)) return;
    // Both extras are optional, so they start from 0 and not from an earlier answer.
    AddBallSpeedBase = AddBallSpeedRange = 0;
    UtilJSON::GetInt(AddBallSpeedBase, "exbS", json);
    UtilJSON::GetInt(AddBallSpeedRange, "exrS", json);
}

void HomerunDerbyDataCombo::Parse(const JSONElement& json) {
    UtilJSON::GetInt(m_currentComboCount, "comboCount", json);
    UtilJSON::GetInt(m_maxComboCount, "maxCombo", json);
    UtilJSON::GetInt(m_totaHR, "homerunCount", json);
    UtilJSON::GetInt(m_treasureCount, "treasureCount", json);
    UtilJSON::GetInt(EyeLevel, "battingEyeLevel", json);
    DetectionRate = 0;
    UtilJSON::GetFloat(DetectionRate, "detectionRate", json);
}

void HomerunDerbyDataEvent::Mission::Parse(const JSONElement& json) {
    UtilJSON::GetInt(nHRCount, "homerunCount", json);
    // Must stand before the next line, which overwrites the maximum: 10 against a held 8 is a
    // record, but against a maximum already read as 10 it would not be.
    bNewRecord = nMaxHRCount < nHRCount;
    UtilJSON::GetInt(nMaxHRCount, "maxHomerunCount", json);
    int type = static_cast<int>(nType);
    UtilJSON::GetInt(type, "type", json);
    nType = static_cast<EDAILYMISSION_TYPE>(type);
    UtilJSON::GetInt(nHomerunCountForComplete, "homerunCountForComplete", json);
}

void HomerunDerbyDataEvent::Parse(const JSONElement& json) {
    Difficulty = static_cast<HomerunDerbyDef::DifficultyType>(HRDBUtil::ParseInt(json, "id"));
    ComsumptionStamina = HRDBUtil::ParseInt(json, "reqAct");
    UtilJSON::GetString(Title, "title", json);
    if (Has(json, "my")) {
        Combo.Parse(json.getElement("my"));
    } else {
        Debug::LogWarning("Not found json key... : my");
    }
    if (Has(json, "batting")) {
        BallSpeedData.Parse(json.getElement("batting"));
    } else {
        Debug::LogWarning("Not found json key... : batting");
    }
    UtilJSON::GetInt(HrCountForSuperClass, "hrCountForSuperClass", json);
    IsDailyMission = UtilJSON::HasValue(json, "mission");
    if (IsDailyMission) mission.Parse(json.getElement("mission"));
}

void HomerunDerbyData::HRDB_LevelupData::Parse(const JSONElement& json) {
    // Both elements are needed: one holds the levels before and after, the other the new maxima
    // and the points to share out.
    IsLevelup = UtilJSON::HasValue(json, "levelup") && UtilJSON::HasValue(json, "levelupData");
    if (!IsLevelup) return;
    const JSONElement level = json.getElement("levelup");
    UtilJSON::GetInt(m_iBefourLevel, "beforeLevel", level);
    UtilJSON::GetInt(m_iAfterLevel, "afterLevel", level);
    SetDataByJSON(json.getElement("levelupData"));
}

// The whole

void HomerunDerbyData::CreateDataWithJSON(const JSONElement& json) {
    m_instance = std::make_shared<HomerunDerbyData>();
    m_instance->Parse(json);
}

// Hands out the static pointer itself, so a kept reference follows CreateDataWithJSON and turns
// null after Destroy; copy the pointer to hold on to one object. It can be null, after a warning,
// so callers have to check.
const std::shared_ptr<HomerunDerbyData>& HomerunDerbyData::GetData() {
    if (!m_instance) Debug::LogWarning("Data instance has not created...");
    return m_instance;
}

bool HomerunDerbyData::AlreadyStarted(const JSONElement& json) {
    bool started = false;
    UtilJSON::GetBool(started, "alreadyStartQuest", json);
    return started;
}

void HomerunDerbyData::Parse(const JSONElement& json) {
    UtilJSON::GetInt(EventTutorialId, "eventTutorialId", json);
    // Comes before the results, since ParseResult puts newer counts into Event.Combo and
    // Event.mission that this would overwrite.
    if (Has(json, "event")) Event.Parse(json.getElement("event"));
    UtilJSON::GetString(Hash.SeedStart, "hSeed", json);
    IsShowRanking = UtilJSON::HasValue(json, "ranking");
    const JSONElement ranking = json.getElement("ranking");
    UtilJSON::GetInt(HomerunCountRanking, "homerun", ranking);
    UtilJSON::GetInt(MaxComboRanking, "combo", ranking);
    ParseNextIncentive(json.getElement("homerunIncentive"));
    // On false, the daily reward, the flags for treasure and result, the level and the aborted
    // result aren't touched.
    if (!ParseHomerunCountIncentive(json)) return;
    ParseDailyMissionIncentive(json.getElement("dailyMissionIncentive"));

    const auto isTrue = [&json](const char* key) {
        std::string text;
        UtilJSON::GetString(text, key, json);
        // The flags come as text and only this exact spelling counts; "true" or "1" gives false.
        return text == "True";
    };
    IsShowDropTreasure = isTrue("dropTreasure");
    IsShowResult = isTrue("showResult");
    if (IsShowResult && !ParseResult(json.getElement("result"))) return;
    if (UtilJSON::HasValue(json, "levelup")) m_Levelup.Parse(json);
    if (!UtilJSON::HasValue(json, "questResult")) return;
    ShowAbortedBattingResult = true;
    // Fills the same fields as "result" does, so where both are present the values read here
    // stand.
    ParseResult(json.getElement("questResult"));
}

void HomerunDerbyData::ParseNextIncentive(const JSONElement& json) {
    const std::string area = std::to_string(AreaId + 1);
    // The reward is static, so without an entry for the area the last one stays.
    if (!Has(json, area.c_str())) return;
    std::vector<std::string> entry;
    UtilJSON::GetStringArray(entry, area, json);
    // Pads a short array with empty strings, so that the indexes 1 and 2 exist. An empty name then
    // means that no reward is left, and a fixed text takes its place without a picture.
    entry.resize(3);
    const bool isAny = !entry[1].empty();
    IncentiveName = isAny ? entry[1] : "全報酬を獲得しました";
    IncentiveURL = isAny ? entry[2] : "";
}

bool HomerunDerbyData::ParseHomerunCountIncentive(const JSONElement& json) {
    // Set again only at the end, so a reward that lacks its picture or text stays hidden.
    IsShowHomerunCountIncentive = false;
    if (!UtilJSON::HasValue(json, "homerunCountIncentive")) return true;
    const JSONElement incentive = json.getElement("homerunCountIncentive");
    UtilJSON::GetInt(HomerunCountIncentiveHomerunNum, "count", incentive);
    IsHomerunCountIncentiveEyeLevelup = UtilJSON::HasValue(incentive, "battingEyeLevelup");
    IsHomerunCountIncentiveReleaseVeryHard = UtilJSON::HasValue(incentive, "openedSuperClass");
    // A higher eye level or the opened top class needs no picture or text from the server; any
    // other reward needs both.
    if (!IsHomerunCountIncentiveEyeLevelup && !IsHomerunCountIncentiveReleaseVeryHard) {
        if (!Has(incentive, "img")) return Fail("homerunCountIncentive.img");
        HomerunCountIncentiveImagePath = incentive.getValueString("img");
        if (!Has(incentive, "str")) return Fail("homerunCountIncentive.str");
        HomerunCountIncentiveString = incentive.getValueString("str");
    }
    IsShowHomerunCountIncentive = true;
    return true;
}

void HomerunDerbyData::ParseDailyMissionIncentive(const JSONElement& json) {
    // All three keys or nothing. Unlike with the home-run reward, a missing one is logged but
    // doesn't stop the caller.
    IsShowDailyMissionIncentive = Has(json, "img") && Has(json, "count") && Has(json, "str");
    if (!IsShowDailyMissionIncentive) {
        Fail("dailyMissionIncentive");
        return;
    }
    DailyMissionIncentiveHomerunNum = json.getValueInt("count");
    DailyMissionIncentiveImagePath = json.getValueString("img");
    DailyMissionIncentiveString = json.getValueString("str");
}

bool HomerunDerbyData::ParseResult(const JSONElement& result) {
    // The one key that a result can't do without; it is checked first, so a failed result changes
    // no field.
    if (!Has(result, "treasure")) return Fail("EventHomerunData.treasure");
    TreasureList = result.getElement("treasure");
    UtilJSON::GetInt(LastMaxComboCount, "lastMaxComboCount", result);
    UtilJSON::GetInt(LastComboRanking, "lastComboRanking", result);
    UtilJSON::GetInt(LastHomerunRanking, "lastHomerunRanking", result);
    UtilJSON::GetInt(MaxComboRanking, "maxComboRanking", result);
    UtilJSON::GetInt(ResultMoney, "money", result);
    UtilJSON::GetInt(ResultExp, "exp", result);
    UtilJSON::GetInt(MaxDailyMissionRanking, "missionHomerunCountRanking", result);
    UtilJSON::GetInt(Event.mission.nHRCount, "missionHomerunCount", result);
    UtilJSON::GetInt(Event.mission.nLastHRCount, "lastMaxMissionHomerunCount", result);
    UtilJSON::GetInt(Event.Combo.m_currentComboCount, "comboCount", result);
    UtilJSON::GetInt(Event.Combo.m_totaHR, "homerunCount", result);
    UtilJSON::GetInt(Event.Combo.m_maxComboCount, "maxComboCount", result);
    // Needs both counts from above, so it comes last. An equal count is no record: 12 after 12
    // gives false, 13 after 12 true.
    NewRecordCombo = LastMaxComboCount < Event.Combo.m_maxComboCount;
    return true;
}

// For the screens

int HRDBUtil::ParseInt(const JSONElement& json, const char* keyName) {
    return HasKey(json, keyName) ? json.getValueInt(keyName) : 0;
}

void HRDBUtil::ParseInt(const JSONElement& json, const char* keyName, int& value) {
    if (Has(json, keyName)) {
        value = json.getValueInt(keyName);
    } else {
        Debug::LogWarning("json data failed: {}", keyName);
    }
}

Ref<Node> HRDBUtil::InstantiateGUIByPath(Node& parent, const std::string& path) {
    if (const Ref<Node> known = parent.Find(path)) return known;
    const Ref<Node> original = Template::Load(path);
    if (!original) {
        // The player gets the dialog and the caller a null, which it has to check for.
        ErrorManager::ShowDialog();
        return nullptr;
    }
    Node& made = World::Copy(original, &parent);
    made.SetLocalPosition(original->LocalPosition());
    made.SetLocalRotation(original->LocalRotation());
    return &made;
}

bool HRDBUtil::DidGetItemInBatting() {
    const auto& data = HomerunDerbyData::GetData();
    // False without data too. The list is tested before its count, as it is unset until a result
    // has been read.
    return data && data->TreasureList && data->TreasureList.getCount() > 0;
}

std::string HRDBUtil::GetRankName(int areaId) {
    switch (areaId) {
        case 1:
            return Common::Msg(MsgListEnum::HRDB_RANK_1);
        case 2:
            return Common::Msg(MsgListEnum::HRDB_RANK_2);
        case 3:
            return Common::Msg(MsgListEnum::HRDB_RANK_3);
        case 4:
            return "超級";
        default:
            return {};
    }
}

// A rank below 1 means that there is none: 0 gives "---", 1 gives "1".
std::string HRDBUtil::FormatRankNum(int rank) {
    return rank < 1 ? "---" : std::to_string(rank);
}

}  // namespace game
