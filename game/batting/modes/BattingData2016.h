#pragma once

#include <array>
#include <climits>
#include <memory>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/batting/Batting_ThrowBallUI.h"
#include "game/batting/modes/HitScore.h"
#include "game/net/CommonData.h"
#include "game/net/GetKeyData.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"

namespace game {
enum class GlobeId : int;
}

/// What the server tells a batting scene: once when it gets ready, and again after each result. The
/// scene keeps one record and reads every reply into it. Notices wait there until they were shown.
namespace game::BattingData2016 {

using Incentives = std::vector<CommonData::IncentiveData>;

/// How often each kind of special pitch comes, out of `totalRate`.
struct SpecialBall {
    FIELDS(regular, highSpeed, lowSpeed, hide, flash, hide_highSpeed, hide_lowSpeed,
           flash_highSpeed, flash_lowSpeed, totalRate)

    float regular = 1;
    float highSpeed = 0, lowSpeed = 0, hide = 0, flash = 0;
    float hide_highSpeed = 0, hide_lowSpeed = 0, flash_highSpeed = 0, flash_lowSpeed = 0;
    float totalRate = 0;
};

struct StageData {
    FIELDS(globe, stadiumId, ballSpeedMin, ballSpeedMax, specialball)

    /// What the reply leaves open is drawn. Also sets the stadium that all scenes share.
    void Deserialize(const JSONElement& stageElem);

    game::GlobeId GetGlobeId() const { return static_cast<game::GlobeId>(globe); }
    bool IsNight() const { return globe >= 3 && globe <= 5; }
    ETHROW_BALL_TYPE GetRandomSpecialBallType() const;

    int globe = -1;
    int stadiumId = -1;
    int ballSpeedMin = -1, ballSpeedMax = -1;  // km/h
    std::shared_ptr<SpecialBall> specialball;

private:
    void ReadFields(const JSONElement& element);
};

struct EventData {
    struct DialogInfo {
        FIELDS(title, message, url)
        std::string title, message, url;
    };
    FIELDS(doesStartGuildBattle, timebonus, guildAd, raid)

    void Deserialize(const JSONElement& elem);

    bool doesStartGuildBattle = false;
    CommonData::TimeBonusInfo timebonus;
    CommonData::InterLeagueAdBonusInfo guildAd;
    std::shared_ptr<DialogInfo> raid;  // a raid boss was met
};

struct NormalMission {
    FIELDS(title, targetCount, currentCount, isCleared, incentives)

    void Deserialize(const JSONElement& elem);

    std::string title;
    int targetCount = 0;
    int currentCount = 0;
    bool isCleared = false;
    Incentives incentives;
};

struct Mascot {
    FIELDS(appear, imgUrl, team)

    std::string appear;  // what he says
    std::string imgUrl;  // a path on the image server
    int team = 0;
};

struct LevelupData {
    FIELDS(diff, maxAtk, maxAct, grow)

    int diff = 0;  // points gained
    int maxAtk = 0, maxAct = 0;
    int grow = 0;  // points that the player may give out
};

ENUM(ComboBonusType, NONE = 0, POTION_LIGHT, POTION_ACE, SPRITES, CUREALL, MANAGERCARD_S, BB_TICKET,
     TYPECOUNT = 6)

/// What both kinds of play records have: rewards and a level that wait to be shown.
struct PlayNotices {
    bool IsMissionIncentive() const { return !missionIncentives.empty(); }
    void ReleaseMissionIncentive() { ReleaseFirst(missionIncentives); }
    void ReleaseMissionIncentiveAll() { missionIncentives.clear(); }
    bool IsAchievedIncentives() const { return !achievedIncentives.empty(); }
    void ReleaseAchievedIncentives() { ReleaseFirst(achievedIncentives); }
    void ReleaseAchievedIncentivesAll() { achievedIncentives.clear(); }
    bool IsAreaClearIncentives() const { return !areaClearIncentives.empty(); }
    void ReleaseAreaClearIncentives() { ReleaseFirst(areaClearIncentives); }
    void ReleaseAreaClearIncentivesAll() { areaClearIncentives.clear(); }
    bool IsLevelUp() const { return levelup != nullptr; }
    void ReleaseLevelUp() { levelup = nullptr; }

    bool HasGains() const { return addMoney != 0 || addMate != 0 || addSpirits != 0; }
    int addBonusMoney() const { return mascotBonusMoney + itemBonusMoney; }
    int addBonusMate() const { return mascotBonusMate + itemBonusMate; }
    int addBonusSpirits() const { return mascotBonusSpirits + itemBonusSpirits; }

    FIELDS(comboCount, levelup, missionIncentives, achievedIncentives, areaClearIncentives,
           addMoney, addMate, addSpirits, mascotBonusMoney, mascotBonusMate, mascotBonusSpirits,
           itemBonusMoney, itemBonusMate, itemBonusSpirits)

    int comboCount = 0;
    std::shared_ptr<LevelupData> levelup;
    Incentives missionIncentives, achievedIncentives, areaClearIncentives;
    int addMoney = 0, addMate = 0, addSpirits = 0;  // gained by the last play
    int mascotBonusMoney = 0, mascotBonusMate = 0, mascotBonusSpirits = 0;
    int itemBonusMoney = 0, itemBonusMate = 0, itemBonusSpirits = 0;

protected:
    void ResetGains();

private:
    static void ReleaseFirst(Incentives& incentives) {
        if (!incentives.empty()) incentives.erase(incentives.begin());
    }
};

struct NormalPlayData : PlayNotices {
    FIELDS_OF(PlayNotices, currentMastery, requiredAction, comboBonus, comboBonusType,
              avoidComboFail, isStageCleared, doesUseBrixaBall, addMastery)

    void Deserialize(const JSONElement& elem);
    void Refresh();

    bool IsMascotBonus() const { return avoidComboFail; }
    void ReleaseMascotBonus() { avoidComboFail = false; }
    bool IsComboBonus() const { return comboBonusType != 0; }
    ComboBonusType GetComboBonusType() const {
        return static_cast<BattingData2016::ComboBonusType>(comboBonusType);
    }
    void ReleaseComboBonus();
    bool IsStageClear() const { return isStageCleared && !prevIsStageCleared; }
    void ReleaseStageClear() { prevIsStageCleared = true; }
    std::string GetMascotImgUrl() const;

    int currentMastery = 0;  // progress of the stage
    std::array<NormalMission, 2> missions;
    BattingData2016::Mascot mascot;
    int requiredAction = 0;  // stamina for an at-bat
    bool prevIsStageCleared = false;
    Incentives comboBonus;
    int comboBonusType = 0;
    bool avoidComboFail = false;  // the mascot saved the combo
    bool isStageCleared = false;
    bool doesUseBrixaBall = false;
    int addMastery = 0;
};

struct BossPlayData : PlayNotices {
    FIELDS_OF(PlayNotices, currentScore, isContinued)

    void Deserialize(const JSONElement& elem);

    int GetMissionClearTargetMax() const;
    /// Of those not cleared; once all are, of all. INT_MAX without missions.
    int GetMissionClearTargetMin() const;
    const NormalMission* GetClearTargetMinMission() const;
    bool GetMissionAllCleared() const;

    int currentScore = 0;
    bool isContinued = false;
    std::vector<NormalMission> missions;
};

ENUM(MissionType, Unknown = 0, HR, HippariHR, CenterHR, NagashiHR, Hit1B, Hit2B, Hit3B, Foul)

struct TargetListData {
    FIELDS(dir)
    std::vector<int> dir;  // numbers of targets, from 1
};

struct BossMissionData {
    FIELDS(type, targetData)

    MissionType GetMissionType() const { return static_cast<MissionType>(type); }

    int type = 0;
    std::vector<TargetListData> targetData;  // for each pitch
};

struct BossStage : HitScore {
    FIELDS(ballCount, missionType, missionData, continueItemCount, baseScore)

    void Deserialize(const JSONElement& elem);

    int ballCount = 10;
    int missionType = 0;
    BossMissionData missionData;
    CommonData::Item continueItemCount;  // what a retry costs
};

struct BonusSlot {
    FIELDS(success, fault)
    Incentives success, fault;
};

struct BonusStage {
    FIELDS(bonusType)

    void Deserialize(const JSONElement& elem);

    // Null when the reply had none.
    const CommonData::IncentiveData* GetFailureIncentive() const { return Stepup(0); }
    const CommonData::IncentiveData* GetSuccessIncentive() const { return Stepup(1); }
    const CommonData::IncentiveData* GetStepupIncentive() const { return Stepup(2); }

    BonusSlot bonusSlot;
    Incentives bonusStepup;
    int bonusType = 0;

private:
    const CommonData::IncentiveData* Stepup(size_t place) const {
        return place < bonusStepup.size() ? &bonusStepup[place] : nullptr;
    }
};

struct BonusPlayData {
    FIELDS(incentives)
    Incentives incentives;
};

struct BaseData {
    static inline int CurBatterIndex = 0;  // outlives scenes

    virtual ~BaseData() = default;
    virtual void Deserialize(const JSONElement& elem);
    void DeserializeUserData(const JSONElement& elem);

    /// Somebody of the player's club when the server sent no batters.
    BatterParam GetCurBatter() const;
    void IncrementCurrentBatterIndex();

    bool IsGetEventWorldKey() const { return getKey != nullptr; }
    void ReleaseEventWorldKey() { getKey = nullptr; }

    FIELDS(hSeed, questVersion)

    std::string hSeed;
    CommonData::User user;
    CommonData::Item items;
    std::vector<BatterParam> batters;
    std::shared_ptr<PitcherParam> pitcher;
    StageData stage;
    EventData eventData;
    std::shared_ptr<EventWorld::GetKeyData> getKey;  // won by the last play
    int questVersion = 0;

protected:
    virtual void ReadPlayers(const JSONElement& players);
};

struct NormalData : BaseData {
    void Deserialize(const JSONElement& elem) override;

    NormalPlayData playData;
};

struct BossData : BaseData {
    void Deserialize(const JSONElement& elem) override;
    int GetAddScore(int nResult, bool bCombo) const;

    BossStage bossStage;
    BossPlayData playData;
};

struct BonusData : BaseData {
    void Deserialize(const JSONElement& elem) override;

    BonusStage bonusStage;
    BonusPlayData playData;
};

/// Tells when an item that brought more experience has run out.
class ExpItemInfo {
public:
    void SetExpItemInfo(bool bEnable) {
        bBefourExpItemBonus = bExpItemBonus;
        bExpItemBonus = bEnable;
    }
    bool IsExpItemDialog() const { return !bExpItemBonus && bBefourExpItemBonus; }

private:
    bool bExpItemBonus = false;
    bool bBefourExpItemBonus = false;
};

}  // namespace game::BattingData2016
