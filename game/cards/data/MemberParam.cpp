/*
 * Translates the numbers of cards into names, icons, filter patterns and costs, and decides who
 * may stand where. Tables start at 1 and are read through Entry, with a fallback for numbers
 * outside them. The move checks rest on Member's Positions: AvailableMovePosition picks the check
 * for a place, and AvailableChangePosition uses it for a swap and words the refusal.
 */
#include "game/cards/data/MemberParam.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "game/cards/data/DugoutFilter.h"
#include "game/cards/data/Member.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

using Names = std::initializer_list<const char*>;

/// Tables start at 1.
std::string Entry(Names names, int number) {
    // 0, as outside the line-up, and numbers beyond the table give an empty text instead of a read
    // out of bounds.
    const bool known = number > 0 && number <= static_cast<int>(names.size());
    return known ? names.begin()[number - 1] : "";
}

int Entry(std::initializer_list<int> values, int number, int otherwise) {
    const bool known = number > 0 && number <= static_cast<int>(values.size());
    return known ? values.begin()[number - 1] : otherwise;
}

/// 12 for a button "select12" when the prefix is "select"; 0 for another name, or beyond `last`.
int NumberOf(const Ref<Node>& button, std::string_view prefix, int last) {
    for (int number = 1; number <= last; ++number) {
        // Compares whole names, so "select12" isn't taken for 1. The button must exist; callers
        // test for null first.
        if (button->Name() == fmt::format("{}{}", prefix, number)) return number;
    }
    return 0;
}

MemberChangeCondition AllowIf(bool allowed) {
    return allowed ? MemberChangeCondition::Success()
                   : MemberChangeCondition::Cannot(MemberChangeCondition::CannotBecause::DEFAULT);
}

}  // namespace

bool MemberParam::Fielder(int lineup) {
    return lineup != 0 && !Pitcher(lineup);
}

bool MemberParam::Pitcher(int lineup) {
    // The fourth and fifth starters and the later relievers are numbered behind the cheer places,
    // hence a second range.
    return (lineup >= LINEUP_P1_1 && lineup <= LINEUP_P3) ||
           (lineup >= LINEUP_P1_4 && lineup <= LINEUP_P2_4);
}

bool MemberParam::Fielder(const Member& member) {
    const int pos = member.Params.Pos, lineup = member.Params.Lineup;
    // The bench positions count only with a line-up place that belongs to them; a pinch position
    // with lineup 0 doesn't.
    return (pos >= POSITION_1B && pos <= POSITION_DH) ||
           (pos == POSITION_PH && (lineup == LINEUP_PH1 || lineup == LINEUP_PH2)) ||
           (pos == POSITION_SC && (lineup == LINEUP_SC1 || lineup == LINEUP_SC2));
}

bool MemberParam::Pitcher(const Member& member) {
    const Member::Parameter& card = member.Params;
    // In the line-up the place decides, even against the card's own positions. Outside it the
    // first entry of Positions does, and a card without entries is no pitcher.
    if (card.Pos != POSITION_NONE) return PitcherPos(card.Pos);
    return !card.Positions.empty() && PitcherPos(Member::PositionOf(card.Positions.front()));
}

MemberParam::MemberType MemberParam::GetMemberType(int rarity) {
    // PLAYER is what remains, so an unknown rarity makes a player too.
    if (DugoutFilter::IsCoach(rarity)) return COACH;
    return DugoutFilter::IsHeadCoach(rarity) ? HEADCOACH : PLAYER;
}

std::string MemberParam::GetPositionLongString(int pos, int lineup) {
    static constexpr const char* Reserve = "控え";
    if (pos == POSITION_PH) {
        return lineup == LINEUP_PH2 ? "代走" : lineup == LINEUP_PH1 ? "代打" : Reserve;
    }
    if (pos == POSITION_SC) {
        return lineup == LINEUP_SC2 ? "控え捕手2" : lineup == LINEUP_SC1 ? "控え捕手1" : Reserve;
    }
    const std::string name =
        Entry({"ファースト", "セカンド", "サード", "キャッチャー", "ショート", "レフト", "センター",
               "ライト", "DH", "", "先発", "中継ぎ", "抑え", "試合応援", "打撃応援",
               "守備固め(内野)", "守備固め(外野)"},
              pos);
    return name.empty() ? Reserve : name;
}

// Positions from 14 on have no short name and give an empty text.
std::string MemberParam::GetPositionShortString(int pos) {
    return Entry({"一", "二", "三", "捕", "遊", "左", "中", "右", "DH", "", "先", "中", "抑"}, pos);
}

int MemberParam::AbilityCategoryId(int ability) {
    // Works without the sign and keeps the two leading digits: -2301 becomes 23. A single digit
    // has no category and gives 0.
    int category = std::abs(ability);
    while (category > 99) category /= 10;
    return category < 10 ? 0 : category;
}

std::string MemberParam::AbilityCategoryName(int ability) {
    if (ability == 0) return "なし";
    switch (AbilityCategoryId(ability)) {
        case ABILITY_RUNNER:
            return ABILITY_NAME_RUNNER;
        case ABILITY_BATTER:
            return ABILITY_NAME_BATTER;
        case ABILITY_DEFENSE:
            return ABILITY_NAME_DEFENSE;
        case ABILITY_CATCHER:
            return ABILITY_NAME_CATCHER;
        case ABILITY_PITCHER:
            return ABILITY_NAME_PITCHER;
        case ABILITY_MASCOT:
            return ABILITY_NAME_MASCOT;
        case ABILITY_ALL:
            return ABILITY_NAME_ALL;
        default:
            return {};
    }
}

std::string MemberParam::SkillText(int ability, std::string_view name, int level) {
    std::string text = AbilityCategoryName(ability).append(name);
    if (level != 0) text += fmt::format(" + {}", level);
    return text;
}

std::string MemberParam::NameOnCard(const std::string& name, bool isRA, int season) {
    // Both ends count: a trained card of 1301 or 1499 gets the mark, one of 1501 doesn't.
    return isRA && season >= 1301 && season <= 1499 ? name + "(進)" : name;
}

std::string MemberParam::GetPositionIconName(int position) {
    return Entry(
        {"07", "06", "04", "11", "05", "01", "02", "03", "12", "17", "08", "09", "10", "13", "14"},
        position);
}

std::string MemberParam::GetPositionIconNameString(int position, int lineup) {
    // Hitter and runner share a position and the table holds the hitter, so the runner is caught
    // before it.
    if (position == POSITION_PH && lineup == LINEUP_PH2) return STR_PINCHRUNNER;
    return Entry({STR_FIRST, STR_SECOND, STR_THIRD, STR_CATCHER, STR_SHORT, STR_LEFT, STR_CENTER,
                  STR_RIGHT, STR_DH, STR_PINCHHITTER, STR_PITCHER, STR_RELIEVER, STR_CLOSER,
                  STR_GAME, STR_BATTING, STR_INFIELD, STR_OUTFIELD},
                 position);
}

std::string MemberParam::GetPositionIconNameString(const Member& member) {
    const Member::Parameter& card = member.Params;
    if (card.Type == COACH) return "coach";
    if (card.Type == HEADCOACH) return "manager";
    if (card.MainPos == POSITION_MASCOT1) return "gamecheer";
    if (card.MainPos == POSITION_MASCOT2) return "battingcheer";
    return GetPositionIconNameString(card.MainPos, 0);
}

std::string MemberParam::GetLinupNameString(int lineup) {
    return Entry({"１番", "２番",     "３番",     "４番",   "５番",   "６番",   "７番",   "８番",
                  "９番", "代打",     "代走",     "先発１", "先発２", "先発３", "中継１", "中継２",
                  "抑え", "試合応援", "打撃応援", "先発４", "先発5",  "中継３", "中継4"},
                 lineup);
}

// Gives a number to sort by that puts late places beside their kind: starters 20 and 21 become 15
// and 16, right after the third at 14, and reliever 22 becomes 19, after 18. Numbers outside the
// table get 99.
int MemberParam::GetAlignLineup(int lineup) {
    return Entry({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 17, 18, 20, 21, 22, 15, 16, 19},
                 lineup, 99);
}

MemberParam::RefinePattern MemberParam::GetPositionPattern(int position) {
    return RefinePattern(
        Entry({16, 17, 18, 19, 20, 21, 22, 23, 15, 15, 24, 25, 26, 27, 28}, position, 15));
}

MemberParam::RefinePattern MemberParam::GetPositionPatternForPositionIndex(int position) {
    // The index has an order of its own. Read against the table above, 1 is the catcher (19), 2
    // and 3 are first and second base, 4 is shortstop and 5 third base.
    return RefinePattern(
        Entry({19, 16, 17, 20, 18, 23, 22, 21, 32, 31, 24, 25, 26, 27}, position, 15));
}

MemberParam::RefinePattern MemberParam::GetTeamPattern(int team) {
    constexpr int NationalTeam = 20;
    if (team == NationalTeam) return RefinePattern::TEAM_SAMURAI_JAPAN;
    // Clubs are shifted by one: 1 becomes 2 and 12 becomes 13.
    return team >= 1 && team <= 12 ? RefinePattern(team + 1) : RefinePattern::NONE;
}

MemberParam::RefinePattern MemberParam::GetPositionPattern(const Ref<Node>& button) {
    if (!button) return RefinePattern::POSITION_ALL;
    const int number = NumberOf(button, "Position_", 12);
    // Buttons count without a gap: "Position_9" gives 24, the pattern of position 11.
    return number ? RefinePattern(number + 15) : RefinePattern::NONE;
}

MemberParam::RefinePattern MemberParam::GetTeamPattern(const Ref<Node>& button) {
    if (!button) return RefinePattern::TEAM_ALL;
    // Buttons stand in another order than club numbers: "select1" gives 13, which is club 12.
    // Another name gives number 0 and so pattern 0.
    return RefinePattern(
        Entry({13, 10, 2, 5, 4, 3, 6, 11, 12, 9, 8, 7}, NumberOf(button, "select", 12), 0));
}

MemberParam::SortPattern MemberParam::GetSortPattern(const Ref<Node>& button) {
    const int number = button ? NumberOf(button, "select", 12) : 0;
    return number ? SortPattern(number) : SortPattern::ACQUISITION;
}

MemberParam::OrderPattern MemberParam::GetOrderPattern(const Ref<Node>& button) {
    return button && button->Name() == "desc" ? OrderPattern::DESC : OrderPattern::ASC;
}

std::map<int, MemberParam::RefinePattern> MemberParam::GetAvailableMovePosition(
    const Member& member) {
    std::map<int, RefinePattern> patterns;
    for (const std::string& entry : member.Params.Positions) {
        // The size is read before the entry goes in, so keys run 0, 1, 2 in the order of
        // Positions, doubles included.
        patterns[static_cast<int>(patterns.size())] = GetPositionPattern(Member::PositionOf(entry));
    }
    return patterns;
}

MemberChangeCondition MemberParam::AvailableMovePosition(const Member& mb, int position) {
    switch (position) {
        case POSITION_P1:
        case POSITION_P2:
        case POSITION_P3:
            return AvailablePitcher(mb);
        case POSITION_MASCOT1:
        case POSITION_MASCOT2:
            // Cheering goes by the first entry alone and has to match exactly: one kind of cheer
            // can't stand in for the other.
            return AllowIf(!mb.Params.Positions.empty() &&
                           Member::PositionOf(mb.Params.Positions.front()) == position);
        case POSITION_DI:
            return AvailableInfieldDeffence(mb);
        case POSITION_DO:
            return AvailableOutfieldDeffence(mb);
        default:
            return AvailableFielder(mb);
    }
}

MemberChangeCondition MemberParam::AvailablePitcher(const Member& mb) {
    // Rest comes before position so that a resting pitcher gets his own reason. A card without
    // positions skips this and is refused below.
    if (!mb.Params.Positions.empty() && mb.Params.GetRemainingTime() > 0) {
        return MemberChangeCondition::Cannot(
            MemberChangeCondition::CannotBecause::PITCHER_IS_IN_RECOVER);
    }
    return AllowIf(mb.Params.Plays(POSITION_P1, POSITION_P3));
}

MemberChangeCondition MemberParam::AvailableFielder(const Member& mb) {
    return AllowIf(mb.Params.Plays(POSITION_1B, POSITION_RF));
}

MemberChangeCondition MemberParam::AvailableInfieldDeffence(const Member& mb) {
    return AllowIf(mb.Params.Plays(POSITION_1B, POSITION_SS));
}

MemberChangeCondition MemberParam::AvailableOutfieldDeffence(const Member& mb) {
    return AllowIf(mb.Params.Plays(POSITION_LF, POSITION_RF));
}

MemberChangeCondition MemberParam::AvailableChangePosition(const Member* mb1, const Member* mb2) {
    using enum MemberChangeCondition::CannotBecause;
    // Two cards outside the line-up have no place to swap, so it fails without a text. Past this
    // test at least one Pos isn't 0.
    if (!mb1 || !mb2 || (mb1->Params.Pos == 0 && mb2->Params.Pos == 0)) {
        return MemberChangeCondition::Cannot(NO_DIALOG);
    }
    for (const Member* member : {mb1, mb2}) {
        if (member->Params.Pos != POSITION_P1) continue;
        MemberChangeCondition condition = AvailablePitcher(*member);
        if (!condition.CanChange) return condition;
    }
    // The first card's place is the goal if it has one, and the second card moves there; otherwise
    // the roles turn round.
    const bool toFirst = mb1->Params.Pos != 0;
    const Member::Parameter& target = (toFirst ? mb1 : mb2)->Params;
    const Member& mover = toFirst ? *mb2 : *mb1;
    MemberChangeCondition condition = AvailableMovePosition(mover, target.Pos);
    // A rest already has its text. DEFAULT carries the unfilled pattern, so it is replaced by one
    // with name and place.
    if (condition.CanChange || condition.Reason != DEFAULT) return condition;
    return MemberChangeCondition::Cannot(mover.Params.Name,
                                         GetPositionLongString(target.Pos, target.Lineup));
}

int MemberParam::calcCompoCost(int baseLevel, int materialCount) {
    if (materialCount <= 0) return 0;
    // The logarithm to base 100: 1 material gives 0, 10 give 0.5 and 100 give 1.
    const double share = std::log(materialCount) / std::log(100);
    // For base level 20 and 10 materials, 0.5 * 20 * 10 + 20 is 120, times 10 is 1200, and times
    // 10 again is 12000. Flooring before the last factor makes the cost a multiple of 10.
    return static_cast<int>(std::floor((share * baseLevel * materialCount + baseLevel) * 10)) * 10;
}

int MemberParam::calcEvolutionCost(int baseRarity) {
    switch (baseRarity) {
        case RARITY_B:
            return 5000;
        case RARITY_A:
            return 10000;
        case RARITY_S:
            return 30000;
        case RARITY_SS:
            return 100000;
        case RARITY_HKR:
            return 500000;
        default:
            return 0;
    }
}

int MemberParam::RarityToRarityRankForRA(int rarity) {
    // The order is the rule: a kind's index is added to RARITY_RANK_RA, so RARITY_A_TRAINING at
    // index 1 gives the rank after RA. A new kind must stand where its rank does.
    static constexpr std::array Kinds = {
        RARITY_RA_TRAINING,  RARITY_A_TRAINING,   RARITY_S_TRAINING,   RARITY_SS_TRAINING,
        RARITY_HKR_TRAINING, RARITY_KWM_TRAINING, RARITY_ULT_TRAINING, RARITY_DIA_TRAINING,
        RARITY_XTR_TRAINING, RARITY_GLR_TRAINING, RARITY_VNG_TRAINING, RARITY_SKW_TRAINING,
        RARITY_PRM_TRAINING, RARITY_MJS_TRAINING, RARITY_HRC_TRAINING, RARITY_FAL_TRAINING,
        RARITY_TRI_TRAINING};
    const auto kind = std::ranges::find(Kinds, rarity);
    return kind == Kinds.end() ? -1 : RARITY_RANK_RA + static_cast<int>(kind - Kinds.begin());
}

int MemberParam::RarityRankToMaxGradeLevel(int rarityRank, int season) {
    constexpr int FirstSeasonOfTRI = 2502;
    switch (rarityRank) {
        case RARITY_RANK_XTR:
            return 4;
        case RARITY_RANK_VNG:
        case RARITY_RANK_SKW:
            return 6;
        case RARITY_RANK_PRM:
            return 7;
        case RARITY_RANK_MJS:
            return 8;
        case RARITY_RANK_HRC:
        case RARITY_RANK_FAL:
        case RARITY_RANK_TRI:
            // Season 2501 still gets 8, 2502 gets 9; the limit holds for all three ranks.
            return season >= FirstSeasonOfTRI ? 9 : 8;
        default:
            return 5;
    }
}

}  // namespace game
