#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/play/players/BatterParam.h"

namespace game {

namespace YakyuBan {

/// The range of timings with which a batter swings.
ENUM(BattingType, NONE = 0, MEET, STRONG, SPHOMERUN, POP)
ENUM(PanelType, OUT = 0, SingleHit, TwoBaseHit, ThreeBaseHit, Special)
ENUM(SKillType, NONE = 0, Chance, Steal, Lucky)

/// What a pitch has come to: which panel was struck, and its size.
struct PitchResult {
    int batter = -1;
    int panel = -1;  // or what DBRequestYakyuBan_BattingPlay has for others
    float panelScale = -1;
};

}  // namespace YakyuBan

/// The battle that is played: its stage, how it stands, and what the last result brought. Strikes
/// are counted here; all else is the server's.
struct YakyuBanData {
    using PanelType = YakyuBan::PanelType;
    INNER_ENUM(DebugModeEnum, None = 0, PanelCollision, DirectionVisualization)

    /// A panel of the field, as seen from home plate: x to the right, z towards centre field.
    struct BattingPanel {
        FIELDS(id, special, x, z, scale)

        static std::vector<BattingPanel> ReadList(const JSONElement& reply);

        int id = 0;
        PanelType type = PanelType::OUT;
        bool special = false;
        float x = 0, z = 0;
        float scale = 1;
    };

    struct BattingPitcher : PitcherParam {
        BattingPitcher() = default;
        explicit BattingPitcher(const JSONElement& json);

        int charaParam = 0;  // his strength
    };

    struct BattingBatter : BatterParam {
        BattingBatter() = default;
        BattingBatter(const JSONElement& json, PitcherParam::PitcherType pitcher);

        FIELDS(charaParam, lineup, skill, applyTeamRule)

        int charaParam = 0;  // his strength
        int lineup = 0;
        int skill = 0;          // a SKillType, as the server names it
        int applyTeamRule = 0;  // 1: he gets the team's bonus
        std::string abName;
        std::string id;
        int season = 0, team = 0, pv = 0;
        int mainPos = 0;
        std::string ImagePath, LeaderPath, ThumbnailPath;  // on the image server

    private:
        void ReadCharacter(const JSONElement& chara);
    };

    struct Stage {
        FIELDS(worldId, teamId, hitNum, doubleNum, tripleNum, hrNum, pitcherRate, rushRate,
               isSpecial, bs, rs, minPanelScale, maxPanelScale)

        int worldId = 0, teamId = 0;
        std::vector<BattingPanel> panels;
        std::shared_ptr<BattingPitcher> pitcher;  // none: a machine pitches
        std::vector<std::shared_ptr<BattingBatter>> batters;
        int hitNum = 0, doubleNum = 0, tripleNum = 0, hrNum = 0;
        float pitcherRate = 0;
        float rushRate = 0;  // above 0 during a rush
        bool isSpecial = false;
        int bs = 0, rs = 0;  // km/h: the slowest pitch, and how much faster others may be
        float minPanelScale = 0, maxPanelScale = 0;
    };

    static constexpr int DEFAULT_SPECIAL_POINT = -1000;  // the reply had none

    struct Status {
        FIELDS(batter, base1, base2, base3, panels, chance, steal, lucky, luckyPanel, popFly, score,
               runs, runsRate, outs, hits, doubles, triples, hrs, hitScore, doubleScore,
               tripleScore, hrScore, perfectBonus, total, specialPoint, totalSpecialPoint)

        std::array<int, 4> ResultCounts() const { return {hits, doubles, triples, hrs}; }
        std::array<int, 4> ResultScores() const {
            return {hitScore, doubleScore, tripleScore, hrScore};
        }

        int batter = 0;                                     // his number in the order, from 1
        int base1 = 0, base2 = 0, base3 = 0;                // who stands there, 0: nobody
        std::vector<int> panels;                            // hit panels that still stand
        bool chance = false, steal = false, lucky = false;  // skills before the next pitch
        int luckyPanel = 0;
        bool popFly = false;
        int score = 0;
        int runs = 0;
        float runsRate = 0;
        int outs = 0;
        int hits = 0, doubles = 0, triples = 0, hrs = 0;
        int hitScore = 0, doubleScore = 0, tripleScore = 0, hrScore = 0;
        int perfectBonus = 0;
        int total = 0;
        int specialPoint = DEFAULT_SPECIAL_POINT, totalSpecialPoint = DEFAULT_SPECIAL_POINT;
    };

    // Reading

    /// Reads what the server begins a battle with into the shared record. Throws when stage or
    /// status are missing, or nobody stands at the plate.
    static std::shared_ptr<YakyuBanData> Create(const JSONElement& json);
    static void Deserialize(YakyuBanData& instance, const JSONElement& json);
    static void Destroy() { instance = nullptr; }
    /// What a result has changed. What the reply leaves out stays.
    void UpdateParam(const JSONElement& json);

    // The battle

    bool Finish() const { return finish; }
    int GetGlobeId() const { return globe; }
    int m_nCurrentOutCount() const { return m_Status.outs; }
    /// Who has that number in the order, or none.
    std::shared_ptr<BattingBatter> BatterOf(int lineup) const;
    std::shared_ptr<BattingBatter> Batter() const { return BatterOf(m_Status.batter); }
    int PitcherPower() const { return m_Stage.pitcher ? m_Stage.pitcher->charaParam : 0; }

    std::vector<bool> GetRunners() const;  // first, second, third base
    std::vector<std::shared_ptr<BattingBatter>> GetRunnerParam() const;
    /// Those that stand, then all out panels. An out panel may come twice.
    std::vector<BattingPanel> GetEnablePanels() const;
    const BattingPanel* GetPanel(int id) const;

    /// Takes a saved count. True when it was a strike-out: then it starts anew.
    bool UpdateStrike(int count);
    /// True when the batter is out. A foul is never the last strike.
    bool AddStrike(EBATTING_RESULT result);
    /// One runner goes on to the next base, if that is free: whoever is further on goes first.
    std::shared_ptr<BattingBatter> AdvancedRunner();

    // Saved on the device. The at-bat's are there so that one who ends the program can't take a
    // pitch back.

    static constexpr const char* DebugModeKey = "YakyuBan_DebugMode";
    static constexpr const char* AssistModeKey = "YakyuBan_AssistMode";

    static int StrikeCount();  // with the pitch under way
    static int OutChecker();   // 1: a swing waits for its result
    static int BatterLineup();
    static int PanelID();
    static float PanelScale();
    static void SetStrikeCount(int n);
    static void SetOutChecker(int n);
    /// The pitch is over, and the server still has to hear of it.
    static void SetSaveData(const YakyuBan::PitchResult& result);
    static void ClearSaveData() { SetSaveData({}); }

    static bool SkipMode();  // results run faster
    static void SetSkipMode(bool on);
    static DebugModeEnum DebugMode();  // None unless this is a debug build
    static bool AssistMode();
    static void SetAssistMode(bool on);

    static inline std::shared_ptr<YakyuBanData> instance;
    /// Sprites by SKillType.
    static constexpr std::array<const char*, 4> lstSkillName{"", "skill_goda", "skill_shunsoku",
                                                             "skill_kyoun"};
    static const char* SkillSprite(int skill);
    static inline std::string stgPanelMessage;  // which panels overlap, for developers

    FIELDS(finish, isHighScore, lightMode, stadiumId, globe, m_nMaxStrikeCount, m_nMaxOutCount)

    Stage m_Stage;
    Status m_Status;
    bool finish = false;
    bool isHighScore = false;
    bool lightMode = false;
    std::shared_ptr<CommonData::RankingSummaryData> daily, total, world;  // none before a result
    int m_nMaxStrikeCount = 3, m_nCurrentStrikeCount = 0;
    int m_nMaxOutCount = 3;
    int stadiumId = -1;
    int globe = -1;
    std::vector<CommonData::IncentiveData> incentives;
};

}  // namespace game
