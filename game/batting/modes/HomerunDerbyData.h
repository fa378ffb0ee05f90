#pragma once

#include <memory>
#include <optional>
#include <string>

#include "game/batting/modes/LevelUpData.h"

namespace game {

struct HomerunDerbyDef {
    INNER_ENUM(DifficultyType, EASY = 1, NORMAL, HARD, VERYHARD, MAX)
};

/// How fast the derby's pitches are, in km/h.
struct HomerunDerbyBallSpeedData {
    void Parse(const JSONElement& json);

    int BallSpeedBase = 90, BallSpeedRange = 5;
    int AddBallSpeedBase = 0, AddBallSpeedRange = 0;
};

/// What the player has reached.
struct HomerunDerbyDataCombo {
    void Parse(const JSONElement& json);

    int m_currentComboCount = 0, m_maxComboCount = 0;
    int m_totaHR = 0;
    int m_treasureCount = 0;
    int EyeLevel = 0;
    float DetectionRate = 0;
};

struct HomerunDerbyDataHash {
    std::string SeedStart, SeedPerSwing, HTimePerSwing;
};

struct HomerunDerbyDataEvent {
    INNER_ENUM(EDAILYMISSION_TYPE, HIPPARI = 1, CENTER, NAGASHI)
    struct Mission {
        void Parse(const JSONElement& json);

        EDAILYMISSION_TYPE nType{};
        int nHomerunCountForComplete = 0;
        int nHRCount = 0, nMaxHRCount = 0, nLastHRCount = 0;
        bool bNewRecord = false;
    };

    void Parse(const JSONElement& json);

    HomerunDerbyDef::DifficultyType Difficulty = HomerunDerbyDef::DifficultyType::EASY;
    std::string Title;
    int ComsumptionStamina = 0;
    HomerunDerbyBallSpeedData BallSpeedData;
    HomerunDerbyDataCombo Combo;
    int HrCountForSuperClass = 0;
    Mission mission;
    bool IsDailyMission = false;
};

/// The state of the home-run derby, as its server tells it.
class HomerunDerbyData {
public:
    INNER_ENUM(EUSE_TYPE, STAMINA = 1, COST, TICKET)
    struct HRDB_LevelupData : LevelUpData {
        void Parse(const JSONElement& json);

        bool IsLevelup = false;
        int m_iBefourLevel = 0, m_iAfterLevel = 0;
    };

    static void CreateDataWithJSON(const JSONElement& json);  // in place of the last one
    static const std::shared_ptr<HomerunDerbyData>& GetData();
    static bool HasData() { return m_instance != nullptr; }
    static void Destroy() { m_instance = nullptr; }
    static bool AlreadyStarted(const JSONElement& json);

    static inline int AreaId = 0;  // 1 to 4
    static inline EUSE_TYPE useType = EUSE_TYPE::STAMINA;
    static inline std::string IncentiveName, IncentiveURL;  // the area's next reward

    void Parse(const JSONElement& json);

    HomerunDerbyDataEvent Event;
    HomerunDerbyDataHash Hash;
    int EventTutorialId = 0;
    bool IsShowRanking = false;
    int HomerunCountRanking = 0, MaxComboRanking = 0;
    // For home runs
    bool IsShowHomerunCountIncentive = false;
    int HomerunCountIncentiveHomerunNum = 0;
    bool IsHomerunCountIncentiveEyeLevelup = false;
    bool IsHomerunCountIncentiveReleaseVeryHard = false;
    std::string HomerunCountIncentiveImagePath, HomerunCountIncentiveString;
    // For the day's mission
    bool IsShowDailyMissionIncentive = false;
    int DailyMissionIncentiveHomerunNum = 0;
    std::string DailyMissionIncentiveImagePath, DailyMissionIncentiveString;
    // The result
    bool IsShowDropTreasure = false, IsShowResult = false;
    JSONElement TreasureList;
    int LastMaxComboCount = 0, LastComboRanking = 0, LastHomerunRanking = 0;
    bool NewRecordCombo = false;
    int ResultMoney = 0, ResultExp = 0;
    int MaxDailyMissionRanking = 0;
    bool IsLevelUp = false;
    HRDB_LevelupData m_Levelup;
    bool ShowAbortedBattingResult = false;

private:
    void ParseNextIncentive(const JSONElement& json);
    // False: the rest isn't read.
    bool ParseHomerunCountIncentive(const JSONElement& json);
    bool ParseResult(const JSONElement& result);
    void ParseDailyMissionIncentive(const JSONElement& json);

    static inline std::shared_ptr<HomerunDerbyData> m_instance;
};

/// What the derby's screens share.
class HRDBUtil {
public:
    /// 0, with an error line, for a missing key.
    static int ParseInt(const JSONElement& json, const char* keyName);
    /// The variable stays as it is, with a warning, for a missing key.
    static void ParseInt(const JSONElement& json, const char* keyName, int& value);
    /// The parent's child at that path, else a copy of the template there.
    static Ref<Node> InstantiateGUIByPath(Node& parent, const std::string& path);
    static bool DidGetItemInBatting();
    static std::string GetRankName(int areaId);
    static std::string FormatRankNum(int rank);
};

}  // namespace game
