#pragma once

#include <map>
#include <string>
#include <string_view>

#include "game/Game.h"
#include "game/cards/data/MemberChangeCondition.h"

namespace game {

struct Member;

/// The codes of player cards as the server sends them, their names, and the rules of the line-up.
/// Records hold codes as numbers, so most of these enumerations compare with numbers:
///     if (card.rarityRank >= MemberParam::RARITY_RANK_GLR) ...
class MemberParam {
public:
    enum MemberType : int { PLAYER = 0, COACH, HEADCOACH };

    enum Position : int {
        POSITION_NONE = 0,
        POSITION_1B,
        POSITION_2B,
        POSITION_3B,
        POSITION_C,
        POSITION_SS,
        POSITION_LF,
        POSITION_CF,
        POSITION_RF,
        POSITION_DH,
        POSITION_PH,       // bats or runs for another
        POSITION_P1,       // starts
        POSITION_P2,       // relieves
        POSITION_P3,       // closes
        POSITION_MASCOT1,  // cheers the game
        POSITION_MASCOT2,  // cheers the batter
        POSITION_DI,       // comes in to defend the infield
        POSITION_DO,       // … the outfield
        POSITION_SC        // second catcher
    };

    /// A slot of the line-up; 0 is none.
    enum Lineup : int {
        LINEUP_1 = 1,
        LINEUP_2,
        LINEUP_3,
        LINEUP_4,
        LINEUP_5,
        LINEUP_6,
        LINEUP_7,
        LINEUP_8,
        LINEUP_9,
        LINEUP_PH1,
        LINEUP_PH2,
        LINEUP_P1_1,
        LINEUP_P1_2,
        LINEUP_P1_3,
        LINEUP_P2_1,
        LINEUP_P2_2,
        LINEUP_P3,
        LINEUP_MASCOT1,
        LINEUP_MASCOT2,
        LINEUP_P1_4,
        LINEUP_P1_5,
        LINEUP_P2_3,
        LINEUP_P2_4,
        LINEUP_DI,
        LINEUP_DO,
        LINEUP_SC1,
        LINEUP_SC2
    };

    /// The kind of card. Those of trainable cards end in _TRAINING.
    enum Rarity : int {
        NONE = 0,
        RARITY_C = 1,
        RARITY_CPLUS = 2,
        RARITY_B = 3,
        RARITY_A = 4,
        RARITY_S = 5,
        RARITY_SS = 6,
        RARITY_HKR = 7,
        RARITY_KWM = 8,
        RARITY_A_MIP = 12,
        RARITY_A_EVENT = 13,
        RARITY_S_EVENT = 14,
        RARITY_S_EVENT2 = 15,
        RARITY_SS_EVENT = 16,
        RARITY_SS_EVENT2 = 17,
        RARITY_HKR_AWD = 18,
        RARITY_KWM_EVENT = 19,
        RARITY_C_HEADCOACH = 20,
        RARITY_CPLUS_HEADCOACH = 21,
        RARITY_B_HEADCOACH = 22,
        RARITY_A_HEADCOACH = 23,
        RARITY_S_HEADCOACH = 24,
        RARITY_SS_HEADCOACH = 25,
        RARITY_CPLUS_COACH = 26,
        RARITY_B_COACH = 27,
        RARITY_A_COACH = 28,
        RARITY_S_COACH = 29,
        RARITY_SS_COACH = 30,
        RARITY_RA_EVOLUTION = 31,
        RARITY_A_EVOLUTION = 32,
        RARITY_S_EVOLUTION = 33,
        RARITY_SS_EVOLUTION = 34,
        RARITY_HKR_EVOLUTION = 35,
        RARITY_HKR_HEADCOACH = 36,
        RARITY_HKR_COACH = 37,
        RARITY_KWM_EVOLUTION = 38,
        RARITY_KWM_HEADCOACH = 39,
        RARITY_KWM_COACH = 40,
        RARITY_HKR_SERIAL = 41,
        RARITY_KWM_SERIAL = 42,
        RARITY_HKR_WORLD = 43,
        RARITY_KWM_WORLD = 44,
        RARITY_ULT_EVOLUTION = 45,
        RARITY_KWM_ADVANTAGE = 46,
        RARITY_ULT_ADVANTAGE = 47,
        RARITY_ULT_WORLD = 48,
        RARITY_KWM_OBHERO = 49,
        RARITY_ULT_OBHERO = 50,
        RARITY_RA = 51,
        RARITY_RA_TRAINING = 51,
        RARITY_A_TRAINING = 52,
        RARITY_S_TRAINING = 53,
        RARITY_SS_TRAINING = 54,
        RARITY_HKR_TRAINING = 55,
        RARITY_KWM_TRAINING = 56,
        RARITY_ULT_TRAINING = 57,
        RARITY_ULT_EVENT = 58,
        RARITY_ULT_SERIAL = 59,
        RARITY_APLUS_HEADCOACH = 60,
        RARITY_ULT_HEADCOACH = 61,
        RARITY_DIA = 62,
        RARITY_DIA_TRAINING = 83,
        RARITY_DIA_HEADCOACH = 84,
        RARITY_XTR = 92,
        RARITY_XTR_TRAINING = 114,
        RARITY_GLR = 126,
        RARITY_GLR_TRAINING = 133,
        RARITY_VNG = 151,
        RARITY_VNG_TRAINING = 161,
        RARITY_SKW = 172,
        RARITY_SKW_TRAINING = 182,
        RARITY_PRM = 203,
        RARITY_PRM_TRAINING = 213,
        RARITY_MJS = 234,
        RARITY_MJS_TRAINING = 246,
        RARITY_HRC = 274,
        RARITY_HRC_TRAINING = 291,
        RARITY_FAL = 315,
        RARITY_FAL_TRAINING = 333,
        RARITY_TRI = 365,
        RARITY_TRI_TRAINING = 382
    };

    /// Orders the kinds of card by how rare they are: this is what rules compare.
    enum RarityRank : int {
        RARITY_RANK_C = 0,
        RARITY_RANK_CPLUS,
        RARITY_RANK_B,
        RARITY_RANK_RA,
        RARITY_RANK_A,
        RARITY_RANK_S,
        RARITY_RANK_SS,
        RARITY_RANK_HKR,
        RARITY_RANK_KWM,
        RARITY_RANK_ULT,
        RARITY_RANK_DIA,
        RARITY_RANK_XTR,
        RARITY_RANK_GLR,
        RARITY_RANK_VNG,
        RARITY_RANK_SKW,
        RARITY_RANK_PRM,
        RARITY_RANK_MJS,
        RARITY_RANK_HRC,
        RARITY_RANK_FAL,
        RARITY_RANK_TRI
    };

    /// How well a card does on a position, or at a place in the batting order.
    enum Grade : int { GRADE_WEAK = 1, GRADE_NORMAL, GRADE_STRONG };

    /// The first two digits of an ability's id.
    enum AbilityCategory : int {
        ABILITY_NONE = 0,
        ABILITY_TEAM = 10,
        ABILITY_RUNNER = 21,
        ABILITY_BATTER,
        ABILITY_DEFENSE,
        ABILITY_CATCHER,
        ABILITY_PITCHER,
        ABILITY_MASCOT,
        ABILITY_ALL = 99
    };

    INNER_ENUM(MaxGradeLevel, RARITY_RANK_XTR = 4, RARITY_RANK_GLR = 5, RARITY_RANK_SKW = 6)
    INNER_ENUM(SortPattern, NONE = 0, ACQUISITION, RARITY, LEVEL, COST, FIELDER_P1, FIELDER_P2,
               FIELDER_P3, FIELDER_TOTAL, PITCHER_P1, PITCHER_P2, PITCHER_P3, PITCHER_TOTAL,
               BATTING_LINEUP)
    INNER_ENUM(RefinePattern, NONE = 0, TEAM_ALL, TEAM_FIGHTERS, TEAM_EAGLES, TEAM_LIONS,
               TEAM_MARINES, TEAM_GIANTS, TEAM_SWALLOWS, TEAM_BAYSTARS, TEAM_DRAGONS,
               TEAM_BUFFALOES, TEAM_TIGERS, TEAM_CARP, TEAM_HAWKS, TEAM_SAMURAI_JAPAN, POSITION_ALL,
               POSITION_1B, POSITION_2B, POSITION_3B, POSITION_C, POSITION_SS, POSITION_LF,
               POSITION_CF, POSITION_RF, POSITION_P1, POSITION_P2, POSITION_P3, POSITION_MASCOT1,
               POSITION_MASCOT2, POSITION_SC1, POSITION_SC2, POSITION_HEAD_COACH, POSITION_COACH,
               BATTER)
    INNER_ENUM(OrderPattern, ASC = 0, DESC)

    static constexpr int ServantMax = 2;  // support slots of a card

    static constexpr const char *STR_FIRST = "first", *STR_SECOND = "second", *STR_THIRD = "third",
                                *STR_CATCHER = "catcher", *STR_SHORT = "short", *STR_LEFT = "left",
                                *STR_CENTER = "center", *STR_RIGHT = "right", *STR_DH = "dh",
                                *STR_PINCHHITTER = "pinchhitter", *STR_PINCHRUNNER = "pinchrunner",
                                *STR_PITCHER = "pitcher", *STR_RELIEVER = "reliever",
                                *STR_CLOSER = "closer", *STR_GAME = "game",
                                *STR_BATTING = "batting", *STR_INFIELD = "infield",
                                *STR_OUTFIELD = "outfield";
    static constexpr const char *ABILITY_NAME_RUNNER = "【走】", *ABILITY_NAME_BATTER = "【打】",
                                *ABILITY_NAME_DEFENSE = "【守】", *ABILITY_NAME_CATCHER = "【捕】",
                                *ABILITY_NAME_PITCHER = "【投】", *ABILITY_NAME_MASCOT = "【マ】",
                                *ABILITY_NAME_ALL = "【全】";

    // Who is what

    static bool StartMember(int lineup) { return lineup != 0; }
    static bool Fielder(int lineup);  // all who start and don't pitch, mascots too
    static bool Pitcher(int lineup);
    static bool Fielder(const Member& member);
    static bool Pitcher(const Member& member);
    static bool PitcherPos(int nMainPos) {
        return nMainPos >= POSITION_P1 && nMainPos <= POSITION_P3;
    }
    static bool IsMascot(int mainPos) { return IsGameMascot(mainPos) || IsBattingMascot(mainPos); }
    static bool IsGameMascot(int mainPos) { return mainPos == POSITION_MASCOT1; }
    static bool IsBattingMascot(int mainPos) { return mainPos == POSITION_MASCOT2; }
    static MemberType GetMemberType(int rarity);

    // Names. What has none gives an empty text, unless a comment says otherwise.

    /// "代打" and "控え捕手2" need the slot; "控え" for who has no place.
    static std::string GetPositionLongString(int pos, int lineup);
    static std::string GetPositionShortString(int pos);
    /// "【打】" for 2203; "なし" for 0.
    static std::string AbilityCategoryName(int ability);
    /// 22 for 2203; 0 for an id of one digit.
    static int AbilityCategoryId(int ability);
    /// "【打】強打 + 2", without the level when it is 0.
    static std::string SkillText(int ability, std::string_view name, int level);
    /// Marks trainable cards of the years 2013 and 2014.
    static std::string NameOnCard(const std::string& name, bool isRA, int season);
    static std::string GetPositionIconName(int position);  // a number: "07"
    static std::string GetPositionIconNameString(int position, int lineup);
    static std::string GetPositionIconNameString(const Member& member);
    static std::string GetLinupNameString(int lineup);
    static int GetAlignLineup(int lineup);  // the order in which slots are shown; 99 for the others

    // Filters and orders of card lists

    static RefinePattern GetPositionPattern(int position);
    static RefinePattern GetPositionPatternForPositionIndex(int position);
    static RefinePattern GetTeamPattern(int team);
    /// By the name of the pressed button, which may be none.
    static RefinePattern GetPositionPattern(const Ref<Node>& button);
    static RefinePattern GetTeamPattern(const Ref<Node>& button);
    static SortPattern GetSortPattern(const Ref<Node>& button);
    static OrderPattern GetOrderPattern(const Ref<Node>& button);
    /// Always empty.
    static std::map<int, RefinePattern> GetPositionPattern(const std::map<int, bool>&) {
        return {};
    }
    /// One for each of the card's Positions, by its number in that list.
    static std::map<int, RefinePattern> GetAvailableMovePosition(const Member& member);

    // Who may move where

    static MemberChangeCondition AvailableMovePosition(const Member& mb, int position);
    static MemberChangeCondition AvailablePitcher(const Member& mb);  // not while he rests
    static MemberChangeCondition AvailableFielder(const Member& mb);
    static MemberChangeCondition AvailableInfieldDeffence(const Member& mb);
    static MemberChangeCondition AvailableOutfieldDeffence(const Member& mb);
    /// May they swap places? Either may be null.
    static MemberChangeCondition AvailableChangePosition(const Member* mb1, const Member* mb2);

    // What things cost, how far cards grow

    static int calcCompoCost(int baseLevel, int materialCount);
    static int calcEvolutionCost(int baseRarity);
    static int RarityToRarityRankForRA(int rarity);  // -1 for cards that can't be trained
    static int RarityRankToMaxGradeLevel(int rarityRank, int season);
};

}  // namespace game
