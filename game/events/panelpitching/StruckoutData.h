#pragma once

#include <map>
#include <optional>

#include "game/batting/modes/BattingData2016.h"

/// The event in which nine pitchers throw at a wall of panels.
namespace game::Struckout {

ENUM(PanelKind, NORMAL = 0, SPEED, CHANGE, ITEM, BOMB)
ENUM(ParameterKind, SPEED = 0, CONTROL, CHANGE)
ENUM(PitchingMode, STRAIGHT = 0, CHANGE, RANDOM)
ENUM(ControlGrade, GOOD = 0, GREAT, PERFECT, CANCELED)  // CANCELED: none yet
ENUM(StageRank, None = 0, Easy, Normal, Hard, Extreme, Brixa)

/// What is printed on a panel.
ENUM(SpecialPanelKind, NORMAL = 0, CENTRAL, PACIFIC, OB, SAMURAI, SAMURAI_CENTRAL, SAMURAI_PACIFIC,
     TIMESLIP, TIMESLIP_CENTRAL, TIMESLIP_PACIFIC, ITEM, GR, WH, CP, NINTH, MEIKYUKAI, GC, TENTH,
     INTERLEAGUE, BOMB_SINGLE_UP, BOMB_DOUBLE_UP, BOMB_SINGLE_DOWN, BOMB_DOUBLE_DOWN,
     BOMB_SINGLE_RIGHT, BOMB_DOUBLE_RIGHT, BOMB_SINGLE_LEFT, BOMB_DOUBLE_LEFT, BOMB_MULTI_CROSS,
     BOMB_MULTI_DIAGONAL, BOMB_MULTI_VERTICAL, BOMB_MULTI_HORIZONTAL, GT)
constexpr int SpecialPanelKindCount = 32;

struct EnumExtention {
    static ParameterKind ToParameterKind(PanelKind kind);  // on which its size depends
    static std::string ToStringForSpriteName(PanelKind kind);
    static std::string ToStringForSpriteName(SpecialPanelKind kind);
};

/// The values of a pitcher, or what a stage asks for.
struct StruckoutParam {
    /// Throws when one is missing.
    static StruckoutParam Read(const JSONElement& elem);

    int GetPitcherParam(ParameterKind kind) const;
    StruckoutParam operator+(const StruckoutParam& other) const;

    int param1 = 0, param2 = 0, param3 = 0;  // speed, control, breaking
};

struct StruckoutPitcher {
    StruckoutPitcher() = default;
    explicit StruckoutPitcher(const JSONElement& elem);

    bool IsBoost() const;
    bool IsSpecialAttack() const;
    bool MeetsSpecialAttack(SpecialPanelKind kind) const {
        return IsSpecialAttack() && *specialAttack == kind;
    }
    /// How many times he qualifies for it.
    int GetAttributeCount(SpecialPanelKind kind) const;
    bool WhetherHaveAttribute(SpecialPanelKind kind) const { return GetAttributeCount(kind) > 0; }
    PitchType SelectPitchType(PitchingMode mode) const;

    PitcherParam pitcherParam;
    bool IsSpecialBonusTarget = false;
    int64_t charaId = 0;
    std::string thumbPath, thumbPath_Large;  // on the image server
    StruckoutParam baseParam;                // of his card
    StruckoutParam socAddedParam;            // with what the team adds
    StruckoutParam boostParam;               // and what the event adds
    StruckoutParam finalParam;               // all in all
    std::optional<SpecialPanelKind> specialAttack;

private:
    void ReadPictures(const JSONElement& chara);
};

struct StruckoutLevel {
    int level = 0;
    StruckoutParam param;
};

struct StruckoutStage {
    void Deserialize(const JSONElement& elem);

    /// 1, or higher the more of the stage's levels the value reaches.
    int CalculateParamterStage(int value, ParameterKind kind) const;
    int GetRandomScalingSpeed() const;

    FIELDS(id, playable, unlock, rank, maxScalingSpeed, minScalingSpeed, bestPoint, bestRanking)

    int id = 0;
    bool playable = false;
    bool unlock = false;                           // it has just become so
    int rank = 0;                                  // see StageRank
    int maxScalingSpeed = 0, minScalingSpeed = 0;  // how fast the circle closes
    int bestPoint = 0, bestRanking = 0;
    std::vector<StruckoutLevel> levels;
};

struct PanelData {
    int PanelId = 0;
    PanelKind Kind = PanelKind::NORMAL;
    SpecialPanelKind SpecialKind = SpecialPanelKind::NORMAL;
    bool IsEnabled = false;  // false: an empty place

    static bool IsBombPanel(SpecialPanelKind kind);
    /// It may bring points to those who qualify.
    static bool IsSpecialPanel(SpecialPanelKind kind);
};

/// A throw. It is also saved until the server has it.
struct PitchingResult {
    FIELDS(OrderIndex, DestroyedPanelIds)

    int OrderIndex = 0;
    std::vector<int> DestroyedPanelIds;
};

struct PanelIncentiveData {
    FIELDS(text, imgPath, title, id, panelId)

    std::string text, imgPath, title;
    int id = 0;
    int panelId = 0;
};

struct StruckoutIncentive {
    FIELDS(text, imgUrl, count, title, addText)

    std::string text, imgUrl, title, addText;
    int count = 0;
};

/// What panels are worth.
class ScoreSetting {
public:
    void Deserialize(const JSONElement& elem);

    int GetPanelBreakingScore(int count) const;  // broken by one throw
    int CalcOverPanelBonusScore(int count) const;
    int GetSpecialPanelScore(SpecialPanelKind kind) const { return Score(m_special, kind); }
    int GetSpecialAttackScore(SpecialPanelKind kind) const { return Score(m_specialAttack, kind); }
    int GetPitcherIndexBonusScore(int orderIndex) const;  // for each panel

    int BasePanelPoint = 0;
    int StrengthBonus = 0;
    int DoubleBonusRate = 0, TripleBonusRate = 0, QuadraBonusRate = 0;
    bool IsSpecialAttackValid = false;

private:
    using Rates = std::map<SpecialPanelKind, float>;
    static Rates ReadRates(const JSONElement& list);
    int Score(const Rates& rates, SpecialPanelKind kind) const;

    Rates m_special, m_specialAttack;
    std::map<int, int> m_order;  // by order index
};

/// One game, as the server begins it.
struct StruckoutData {
    static constexpr int NORMAL_PANEL_COUNT = 45;  // with more it is a burst game

    /// Throws when something is missing without which it can't be played.
    void Deserialize(const JSONElement& elem);

    int MaxPanelId() const { return static_cast<int>(m_IdToPanelData.size()); }
    bool IsBurst() const { return MaxPanelId() > NORMAL_PANEL_COUNT; }
    PanelData GetPanelData(std::optional<int> id) const;  // none, or an unknown one: disabled
    template <class Ids>
    std::vector<PanelData> GetPanelDatas(const Ids& ids) const {
        std::vector<PanelData> found;
        for (const auto& id : ids) found.push_back(GetPanelData(id));
        return found;
    }
    const std::map<int, PanelData>& GetAllPanelDatas() const { return m_IdToPanelData; }
    int CalcPitcherParameterStage(int orderIndex, ParameterKind kind) const;
    const StruckoutPitcher& Pitcher(int orderIndex) const;  // the last one for those after him

    std::string TodayTitle;
    BattingData2016::StageData stage;     // the ballpark
    std::vector<PitchingResult> Restore;  // throws that the server has already
    Struckout::ScoreSetting ScoreSetting;
    std::vector<StruckoutPitcher> Pitchers;
    StruckoutStage Stage;
    std::vector<PanelIncentiveData> ItemPanelIncentives;

private:
    std::map<int, PanelData> m_IdToPanelData;
};

/// What the server says to a throw.
struct StruckoutResultData {
    void Deserialize(const JSONElement& elem);

    std::string GetIncentiveName(size_t index) const;
    static std::string UrlOf(const StruckoutIncentive& incentive);

    FIELDS(finish, isHighScore, dailyBestPoint, dailyTotalPoint, nextIncentivePoint)

    bool finish = false;
    bool isHighScore = false;
    int dailyBestPoint = 0, dailyTotalPoint = 0;
    int nextIncentivePoint = 0;
    std::vector<StruckoutIncentive> lstGetIncentives, lstNextIncentives;
};

}  // namespace game::Struckout
