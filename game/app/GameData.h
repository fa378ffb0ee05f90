#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/app/PitchCourse.h"

namespace game {

class JSONElement;
struct BatterParam;
struct CardData;
struct ConditionData;
struct EventData;
struct EventRaidBoss;
struct EventSpecialBattingStage;
struct LevelUpData;
struct MascotBonusData;
struct MissionData;
struct MyData;
struct PitcherParam;
struct QuestBattingIncentiveItem;
struct QuestData;
struct StadiumDataModel;
struct TreasureData;

/// What the boot parameters, the play scenes, the season and the quest map share, for the whole
/// life of the program. Records are none until somebody sets them.
class GameData {
public:
    static constexpr int ITEM_POTION_ID = 1;
    static constexpr int ITEM_POTION_LIGHT_ID = 3;

    static void SetYearByJson(const JSONElement& json);  // of its key "year", if it has one
    static void SetPennantYearByJson(const JSONElement& json);
    static void SetYear(int year) { Year = year; }
    /// A new player's first play: a batter and a quest of the club "teamId".
    static bool InitForTutorial(const JSONElement& json);

    /// Batting plays, counted up to 100 and kept on the device.
    static int BattingCount();
    static void AddBattingCount();
    /// Until the player has some practice.
    static bool IsNeedShowAdvice();

    // None while there is no quest.

    static std::shared_ptr<BatterParam> NowBatterParam();
    static std::shared_ptr<BatterParam> ChangeNextBatter();
    static std::shared_ptr<BatterParam> HRDBNowBatterParam();  // the fourth: he hits home runs
    static std::shared_ptr<PitcherParam> NowPitcherParam();
    static std::shared_ptr<PitcherParam> ChangeNextPitcher() { return NowPitcherParam(); }
    /// Where the computer pitches next: one of the quest's courses, or the middle.
    static PitchCourse GetPitchCource();

    // The season

    static inline int Year = 0;  // decides how some screens look
    static inline int PennantYear = 0;

    // The quest map

    static inline bool IsDailychallenge = false;   // it was opened for the daily challenge
    static inline int BackAreaID_UseExpItem = -1;  // to be opened after the page of items; or none

    // The play

    static inline std::shared_ptr<game::StadiumDataModel> StadiumDataModel;
    static inline std::shared_ptr<QuestData> Quest;
    static inline std::vector<std::shared_ptr<BatterParam>> m_BatterParamArray;
    static inline int m_NowBatterOrder = -1;  // below 0: the first
    static inline std::shared_ptr<MissionData> Mission;
    static inline std::shared_ptr<LevelUpData> LevelUp;
    static inline std::shared_ptr<game::EventSpecialBattingStage> EventSpecialBattingStage;
    static inline std::shared_ptr<game::EventRaidBoss> EventRaidBoss;
    static inline std::shared_ptr<game::QuestBattingIncentiveItem> QuestBattingIncentiveItem;
    static inline int ComboCount = 0;
    static inline bool IsSpecialSupport = false;
    static inline bool IsStageClear = false;
    static inline bool IsStartGuildBattle = false;
    static inline float TimeBonusRate = 0;
    static inline std::string BackUrl, ClearUrl;
    static inline std::string Seed, HToken, HSeed, HTime;

    // The player

    static inline std::shared_ptr<MyData> My;
    static inline std::shared_ptr<ConditionData> Condition, LastCondition;
    static inline std::shared_ptr<MascotBonusData> MascotBonus;
    static inline std::shared_ptr<CardData> GetChara;
    static inline std::shared_ptr<TreasureData> Treasure;
    static inline std::shared_ptr<game::EventData> EventData;
    static inline std::vector<int> OpenStars;
    static inline int CurrentCardNum = 0, MaxCardNum = 0;
    static inline int PotionCount = 0, PotionLightCount = 0;
    static inline int AddMoney = 0, AddMate = 0, MascotBonusMoney = 0, MascotBonusMate = 0;

    // Dialogs that are still to show

    static inline bool IsShowConditionDialog = false;
    static inline bool IsShowComboBonusDialog = false;
    static inline bool IsShowMascotBonusDialog = false;
    static inline bool IsShowQuestTutorial = false;
    static inline bool IsShowQuestMissionTutorial = false;
    static inline bool IsShowBattleTutorial = false;
    static inline bool IsShowSpecialBattingTutorial = false;
    static inline bool IsShowHomerunDerbyTutorial = false;
};

}  // namespace game
