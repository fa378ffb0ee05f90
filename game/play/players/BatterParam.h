#pragma once

#include <cstdint>
#include <string>

#include "game/play/players/PitcherParam.h"

namespace game {

/// A batter as the server sends him within line-ups.
struct BatterParam {
public:
    INNER_ENUM(BatterType, NONE = 0, RIGHT_HAND, LEFT_HAND, SWITCH_HITTER)
    INNER_ENUM(ModelType, BATTER_TYPE_NON = 0, BATTER_TYPE_A)
    INNER_ENUM(MotionType, MOTION_TYPE_A = 0)
    INNER_ENUM(RaceType, YELLOW = 1, WHITE, BLACK, BROWN)
    INNER_ENUM(BodyType, SMALL = 1, MIDDLE, LARGE)

    BatterParam() = default;
    /// Somebody of that club: right-handed, number 56.
    BatterParam(int teamId, int order);
    /// A switch hitter stands on the side that suits him against the pitcher's hand. An error in
    /// the data ends the reading with a warning; what came before it stays.
    BatterParam(const JSONElement& json, int order, PitcherParam::PitcherType pitcher,
                const std::string& keyProf);
    /// One who looks and moves like him, with nothing else of him.

    BatterType Type() const { return m_Type; }
    ModelType Model() const { return m_ModelType; }
    MotionType Motion() const { return m_MotionType; }
    RaceType Race() const { return m_RaceType; }
    BodyType Body() const { return m_BodyType; }
    const std::string& ThumbnailUrl() const { return m_ThumbnailUrl; }
    int64_t TeamId() const { return m_TeamId; }  // 1 to 12 are the clubs
    int Season() const { return m_season; }
    const std::string& Name() const { return m_Name; }
    const std::string& NameEng() const { return m_NameEng; }
    int Order() const { return m_Order; }
    const std::string& UniformNumber() const { return m_UniformNumber; }
    int PositionNumber() const { return m_PositionNumber; }  // 1 to 9, or 0
    std::string PositionName() const;
    int LastSeasonYear() const { return m_LastSeasonYear; }
    int64_t LastSeasonGames() const { return m_LastSeasonGames; }
    int64_t LastSeasonHomeRun() const { return m_LastSeasonHomeRun; }
    const std::string& LastSeasonAverage() const { return m_LastSeasonAverage; }  // ".300"
    int Rarity() const { return m_Rarity; }
    int Batting() const { return m_Batting; }  // strength in the pitching duel

    // The timing circle of the pitching duel, in percent. Pattern: 1 to 3, else any.
    int SizeMin() const { return m_SizeMin; }
    int SizeMax() const { return m_SizeMax; }
    int Frame() const { return m_Frame; }
    int Pattern() const { return m_Pattern; }

    void SetType(BatterType type) { m_Type = type; }
    void SetPositionNumber(int position) { m_PositionNumber = position; }
    void SetBatting(int batting) { m_Batting = batting; }

    /// "0.3" becomes ".300".
    static std::string FormatBattingAvg(std::string average);

private:
    void Read(const JSONElement& json, PitcherParam::PitcherType pitcher,
              const std::string& keyProf);
    void ReadProfile(const JSONElement& profile, PitcherParam::PitcherType pitcher);
    void ReadCharacter(const JSONElement& chara);
    void ReadRecord(const JSONElement& record);
    void ReadGauge(const JSONElement& param);

    BatterType m_Type = BatterType::NONE;
    ModelType m_ModelType = ModelType::BATTER_TYPE_NON;
    MotionType m_MotionType = MotionType::MOTION_TYPE_A;
    RaceType m_RaceType{};
    BodyType m_BodyType{};
    std::string m_ThumbnailUrl;
    int64_t m_TeamId = 0;
    int m_season = 0;
    std::string m_Name;
    std::string m_NameEng;
    int m_Order = 0;
    std::string m_UniformNumber;
    int m_PositionNumber = 0;
    int m_LastSeasonYear = 0;
    int64_t m_LastSeasonGames = 0;
    int64_t m_LastSeasonHomeRun = 0;
    std::string m_LastSeasonAverage;
    int m_Rarity = 0;
    int m_Batting = 0;
    int m_SizeMin = 0, m_SizeMax = 0, m_Frame = 0, m_Pattern = 0;
};

}  // namespace game
