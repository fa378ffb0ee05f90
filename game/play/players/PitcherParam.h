/*
 * Holds what is known of a pitcher: his looks, club, level, ratings and pitches. The JSON
 * constructor fills it through the two private readers, and the other constructors leave the
 * defaults below in place. The setters each change one stored value; level text and picture paths
 * are put together anew at each call, so they follow such changes.
 */
#pragma once

#include <string>
#include <vector>

#include "game/play/ball/PitchType.h"

namespace game {

class JSONElement;

/// A pitcher as the server sends him within cards and players.
struct PitcherParam {
public:
    using PitchType = game::PitchType;
    // ReadProfile casts the numbers in the data straight to these enums, so the values must keep
    // matching them: "phand" 2 is LEFT_HAND.
    INNER_ENUM(PitcherType, RIGHT_HAND = 1, LEFT_HAND)
    INNER_ENUM(ModelType, PITCHER_TYPE_A = 0, PITCHER_TYPE_BONDA)
    INNER_ENUM(MotionType, MOTION_TYPE_OVER = 1, MOTION_TYPE_SIDE, MOTION_TYPE_UNDER)
    INNER_ENUM(RaceType, YELLOW = 1, WHITE, BLACK, BROWN)
    INNER_ENUM(BodyType, SMALL = 1, MIDDLE, LARGE)

    PitcherParam() = default;
    /// The key of his profile is "prof", or "profile" in line-ups of matches.
    PitcherParam(const JSONElement& json, const std::string& keyProf);
    /// Somebody of that club: right-handed, throws straights.
    explicit PitcherParam(int teamId);

    PitcherType Type() const { return m_Type; }
    ModelType Model() const { return m_ModelType; }
    MotionType Motion() const { return m_MotionType; }
    RaceType Race() const { return m_RaceType; }
    BodyType Body() const { return m_BodyType; }
    const std::string& Id() const { return id; }
    const std::string& Season() const { return m_Season; }
    int Team() const { return m_Team; }
    int PhotoVersion() const { return m_PhotoVersion; }
    const std::string& Name() const { return m_Name; }
    const std::string& NameEng() const { return m_NameEng; }
    const std::string& UniformNumber() const { return m_UniformNumber; }
    int Level() const { return m_CurrentLevel; }
    std::string strLevel() const;  // "Lv.37" or "Lv.MAX"
    // In the order of the data, palm balls included. Unlike BallTypes it can be empty, when the
    // data's list has no known pitch.
    const std::vector<PitchType>& PitchTypeList() const { return m_PitchTypeList; }
    const std::vector<PitchType>& BallTypes() const {
        return m_BallTypes;
    }  // without palm balls; never empty
    int Fast() const { return m_Fast; }
    int Control() const { return m_Control; }
    int Breaking() const { return m_Breaking; }
    std::string ThumbnailUrl() const;
    std::string SmallThumbnailUrl() const;

    // Also moves the pictures, as the season is part of both paths and decides between "leader"
    // and "card".
    void SetSeason(std::string season) { m_Season = std::move(season); }
    void SetTeam(int team) { m_Team = team; }
    void SetName(std::string name) { m_Name = std::move(name); }
    void SetUniformNumber(std::string number) { m_UniformNumber = std::move(number); }
    // Leaves the highest level alone; strLevel says "Lv.MAX" once the two are equal.
    void SetLevel(int level) { m_CurrentLevel = level; }

private:
    void ReadProfile(const JSONElement& profile);
    void ReadCharacter(const JSONElement& chara);

    // Kept as text for the picture paths; "0" when the data has none.
    std::string id;
    PitcherType m_Type = PitcherType::RIGHT_HAND;
    ModelType m_ModelType = ModelType::PITCHER_TYPE_A;
    MotionType m_MotionType = MotionType::MOTION_TYPE_OVER;
    RaceType m_RaceType = RaceType::YELLOW;
    // Zero, which is none of the named sizes, until a profile is read; one without "body" gives
    // MIDDLE.
    BodyType m_BodyType{};
    int m_Team = 0;
    std::string m_Name;
    std::string m_NameEng;
    std::string m_UniformNumber;
    // ReadCharacter sets 100 when the data names no highest level.
    int m_MaxLevel = 0;
    int m_CurrentLevel = 0;
    // Text, as it goes into the paths unchanged; ThumbnailUrl turns it into a number to compare
    // it.
    std::string m_Season;
    int m_PhotoVersion = 0;
    std::vector<PitchType> m_PitchTypeList{PitchType::STRAIGHT};
    int m_Fast = 0, m_Control = 0, m_Breaking = 0;  // ratings
    // Starts with a straight, and ReadProfile puts one back if its list leaves nothing, so users
    // may count on a first element.
    std::vector<PitchType> m_BallTypes{PitchType::STRAIGHT};
};

}  // namespace game
