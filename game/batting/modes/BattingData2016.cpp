/*
 * Reads server replies into the records of the batting modes and answers questions about them.
 * NormalData, BossData and BonusData read their own parts first and then pass the same reply to
 * BaseData, which fills in user, items, players, stage and event. Replies go into one lasting
 * record, so a missing part often keeps its earlier value, while one-time news such as gains, a
 * raid or a key is cleared before new values are read. Reading a stage also writes the shared
 * stadium model, and the batter's turn is a static index that outlives the record.
 */
#include "game/batting/modes/BattingData2016.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/app/GameData.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game::BattingData2016 {

namespace {

using CommonData::IncentiveData;

Incentives ReadIncentives(const JSONElement& list) {
    return UtilJSON::DeserializeArray<IncentiveData>(list);
}

// Null if no mission qualifies. Of equal targets the first in the list wins, because the
// comparison is strict.
const NormalMission* SmallestTarget(const std::vector<NormalMission>& missions, bool onlyOpen) {
    const NormalMission* smallest = nullptr;
    for (const NormalMission& mission : missions) {
        if (onlyOpen && mission.isCleared) continue;
        if (!smallest || mission.targetCount < smallest->targetCount) smallest = &mission;
    }
    return smallest;
}

}  // namespace

// Stage

void StageData::ReadFields(const JSONElement& element) {
    UtilJSON::Deserialize<StageData, SpecialBall>(*this, element);
}

void StageData::Deserialize(const JSONElement& stageElem) {
    if (!stageElem) return;
    constexpr int usualSpeed = 100, usualSpread = 30, fastest = 1000;
    ReadFields(stageElem);
    if (globe == -1) globe = Random::Range(0, 2);
    if (stadiumId == -1) stadiumId = Random::Range(1, 6);
    // Reads the same fields a second time, so values in the pitcher's setting replace those of the
    // stage. It has to come before the speed defaults below, which fill in what both left open.
    if (const JSONElement setting = UtilJSON::GetRecord(stageElem, "pitcherSetting"))
        ReadFields(setting);
    // The minimum is settled first because the default maximum builds on it. With no speeds given
    // the range is 100 to 130; a minimum of 980 alone gives 1010, which is cut to 1000.
    if (ballSpeedMin < 0) ballSpeedMin = usualSpeed;
    ballSpeedMin = std::min(ballSpeedMin, fastest);
    if (ballSpeedMax < 0) ballSpeedMax = ballSpeedMin + usualSpread;
    ballSpeedMax = std::min(ballSpeedMax, fastest);
    if (const JSONElement infos = UtilJSON::GetRecord(stageElem, "stadiumInfos")) {
        GameData::StadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
    }
    StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(stadiumId);
}

ETHROW_BALL_TYPE StageData::GetRandomSpecialBallType() const {
    if (!specialball) return ETHROW_BALL_TYPE::NORMAL;
    const SpecialBall& weight = *specialball;
    // A weighted draw: the shares are taken off the drawn number until it is used up. With regular
    // 70, highSpeed 20, lowSpeed 10 and a total of 100, a draw of 85 leaves 15, then -5, and so
    // gives type 1. The order of the list must match the numbers of ETHROW_BALL_TYPE. If the total
    // exceeds the sum of the shares, the rest of the range falls through to NORMAL.
    float drawn = Random::Range(0.0f, weight.totalRate);
    int type = 0;
    for (const float share : {weight.regular, weight.highSpeed, weight.lowSpeed, weight.hide,
                              weight.flash, weight.hide_highSpeed, weight.hide_lowSpeed,
                              weight.flash_highSpeed, weight.flash_lowSpeed}) {
        drawn -= share;
        if (drawn <= 0) return static_cast<ETHROW_BALL_TYPE>(type);
        ++type;
    }
    return ETHROW_BALL_TYPE::NORMAL;
}

void EventData::Deserialize(const JSONElement& elem) {
    // Reset ahead of the null check, so that a reply without an event also ends the news of the
    // one before. The time bonus and the guild ad are kept in that case.
    doesStartGuildBattle = false;
    raid = nullptr;
    if (!elem) return;
    UtilJSON::Deserialize<EventData, CommonData::TimeBonusInfo, CommonData::InterLeagueAdBonusInfo,
                          DialogInfo>(*this, elem);
}

// Play

void NormalMission::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<NormalMission, IncentiveData>(*this, elem);
}

void PlayNotices::ResetGains() {
    addMoney = addMate = addSpirits = 0;
    mascotBonusMoney = mascotBonusMate = mascotBonusSpirits = 0;
    itemBonusMoney = itemBonusMate = itemBonusSpirits = 0;
}

void NormalPlayData::Refresh() {
    avoidComboFail = false;
    ReleaseComboBonus();
    ReleaseLevelUp();
    ReleaseMissionIncentive();
    doesUseBrixaBall = false;
    addMastery = 0;
    ResetGains();
    // Remembers the old state before the reply sets the new one, so IsStageClear reports just the
    // change. If replies say false, true, true, it answers false, true, false.
    prevIsStageCleared = std::exchange(isStageCleared, false);
}

void NormalPlayData::ReleaseComboBonus() {
    comboBonus.clear();
    comboBonusType = 0;
}

void NormalPlayData::Deserialize(const JSONElement& elem) {
    Refresh();
    UtilJSON::Deserialize<NormalPlayData, LevelupData, IncentiveData>(*this, elem);
    if (const JSONElement list = elem.getElement("missions"); list.isList()) {
        // The array has two fixed places. Further entries are ignored, and a shorter list leaves
        // the remaining missions as they were.
        const int count = std::min(list.getCount(), static_cast<int>(missions.size()));
        for (int i = 0; i < count; ++i) missions[i].Deserialize(list.get(i));
    }
    const JSONElement mascotElem = elem.getElement("mascot");
    // A reply without a mascot keeps the earlier one.
    if (!mascotElem.isObject()) return;
    UtilJSON::Deserialize(mascot, mascotElem);
    UtilJSON::GetString(mascot.appear, "appear", mascotElem.getElement("prof"));
    UtilJSON::GetInt(mascot.team, "team", mascotElem.getElement("chara"));
}

std::string NormalPlayData::GetMascotImgUrl() const {
    return mascot.imgUrl;
}

void BossPlayData::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    // Gains belong to one play; without this, a reply that leaves them out would show the last
    // ones again.
    ResetGains();
    UtilJSON::Deserialize<BossPlayData, LevelupData, IncentiveData>(*this, elem);
    const JSONElement list = elem.getElement("missions");
    // Without a list the known missions stay; with one they are all replaced, which invalidates
    // pointers from GetClearTargetMinMission.
    if (!list) return;
    missions.clear();
    for (const JSONElement mission : list) {
        missions.emplace_back().Deserialize(mission);
    }
}

int BossPlayData::GetMissionClearTargetMax() const {
    // Stays 0 when there are no missions.
    int largest = 0;
    for (const NormalMission& mission : missions) largest = std::max(largest, mission.targetCount);
    return largest;
}

int BossPlayData::GetMissionClearTargetMin() const {
    const NormalMission* mission = GetClearTargetMinMission();
    return mission ? mission->targetCount : INT_MAX;
}

// With targets 5 (cleared), 10 and 20 this gives the mission for 10; once all three are cleared,
// the one for 5. Null means that there are no missions. The pointer leads into the vector, so
// don't keep it across a reply.
const NormalMission* BossPlayData::GetClearTargetMinMission() const {
    const NormalMission* open = SmallestTarget(missions, true);
    return open ? open : SmallestTarget(missions, false);
}

bool BossPlayData::GetMissionAllCleared() const {
    // Also true for an empty list, so callers who need a goal must check for missions themselves.
    return std::ranges::all_of(missions, &NormalMission::isCleared);
}

void BossStage::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize<BossStage, CommonData::Item>(*this, elem);
    if (const JSONElement mission = UtilJSON::GetRecord(elem, "missionData")) {
        missionData = UtilJSON::Deserialize<BossMissionData, TargetListData>(mission);
    }
    continueItemCount.Limit();
    DeserializeRatios(elem);
}

void BonusStage::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    const JSONElement bonus = elem.getElement("bonus");
    // The shape of the element tells the kind of bonus: a list holds failure, success and step-up
    // rewards in that order, an object holds the two lists of a slot.
    if (bonus.isList()) bonusStepup = ReadIncentives(bonus);
    if (bonus.isObject()) bonusSlot = UtilJSON::Deserialize<BonusSlot, IncentiveData>(bonus);
}

// Whole replies

void BaseData::Deserialize(const JSONElement& elem) {
    if (const JSONElement owned = elem.getElement("items")) {
        items = {};
        UtilJSON::Deserialize(items, owned);
        items.Limit();
    }
    DeserializeUserData(elem);
    getKey = nullptr;
    if (const JSONElement key = elem.getElement("challengeWorld"); key.isObject()) {
        getKey = std::make_shared<EventWorld::GetKeyData>(key);
    }
    if (const JSONElement players = elem.getElement("players")) ReadPlayers(players);
    const bool isFirst = stage.globe < 0;  // draws all that an empty stage leaves open
    if (const JSONElement stageElem =
            isFirst ? elem.getElement("stage") : UtilJSON::GetRecord(elem, "stage")) {
        // Starts from an empty record, so nothing of the former stage survives and open values are
        // drawn anew.
        stage = {};
        stage.Deserialize(stageElem);
    }
    eventData.Deserialize(UtilJSON::GetRecord(elem, "event"));
}

void BaseData::DeserializeUserData(const JSONElement& elem) {
    if (const JSONElement userElem = elem.getElement("user")) user.Deserialize(userElem);
}

void BaseData::ReadPlayers(const JSONElement& players) {
    const std::string profile = "prof";
    if (const JSONElement pitcherElem = players.getElement("pitcher")) {
        pitcher = std::make_shared<PitcherParam>(pitcherElem, profile);
    }
    // Batters are built against the pitcher's type, so he must be read first. If neither this
    // reply nor an earlier one brought a pitcher, the type is drawn.
    const auto hand =
        pitcher ? pitcher->Type() : static_cast<PitcherParam::PitcherType>(Random::Range(1, 3));
    int order = 0;
    for (const JSONElement batter : players.getElement("batters")) {
        batters.emplace_back(batter, ++order, hand, profile);
    }
}

BatterParam BaseData::GetCurBatter() const {
    if (batters.empty()) return BatterParam(user.team, 1);
    // The index outlives scenes and may lie past the end of a shorter list; then the first batter
    // is taken. A negative index turns into a huge unsigned one and ends up there too.
    const auto index = static_cast<size_t>(CurBatterIndex);
    return index < batters.size() ? batters[index] : batters.front();
}

void BaseData::IncrementCurrentBatterIndex() {
    // Wraps around: with three batters, 2 is followed by 0. An empty list is skipped, as the
    // remainder by zero is undefined.
    if (!batters.empty()) CurBatterIndex = (CurBatterIndex + 1) % static_cast<int>(batters.size());
}

void NormalData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<BaseData>(*this, elem);
    if (const JSONElement play = elem.getElement("playData")) playData.Deserialize(play);
    BaseData::Deserialize(elem);
}

void BossData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<BaseData>(*this, elem);
    playData.Deserialize(elem.getElement("playData"));
    // The same stage record is read twice: here for the rules of the boss stage, and in BaseData
    // for the globe, stadium and speeds.
    bossStage.Deserialize(UtilJSON::GetRecord(elem, "stage"));
    BaseData::Deserialize(elem);
}

int BossData::GetAddScore(int nResult, bool bCombo) const {
    return bossStage.ScoreOf(nResult, bCombo ? playData.comboCount : 0);
}

void BonusData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<BaseData>(*this, elem);
    bonusStage.Deserialize(UtilJSON::GetRecord(elem, "stage"));
    if (const JSONElement play = elem.getElement("playData")) {
        playData = UtilJSON::Deserialize<BonusPlayData, IncentiveData>(play);
    }
    BaseData::Deserialize(elem);
}

}  // namespace game::BattingData2016
