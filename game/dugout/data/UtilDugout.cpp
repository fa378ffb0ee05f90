/*
 * Maps a card's slot to a position and a position to a sprite name, and fills the sprites of a
 * card's row from these. The name overloads end in the one that takes a position and a slot
 * number, which alone reads PositionSprites. A row is filled by first hiding or resetting its
 * sprites and then showing what applies, so a row used again keeps nothing of its former card. No
 * state is held here.
 */
#include "game/dugout/data/UtilDugout.h"

#include "game/cards/data/MemberParam.h"
#include "game/dugout/data/CharaData.h"

namespace game {

using namespace Dugout;

namespace {

/// By DUGOUT_POSITION, from P_1B to P_SC.
constexpr std::array PositionSprites = {"fast",    "second",   "third",     "catcher", "short",
                                        "left",    "center",   "right",     "dh",      "hitter",
                                        "starter", "setupman", "closer",    "match",   "blow",
                                        "infield", "outfield", "subcatcher"};

}  // namespace

DUGOUT_POSITION UtilDugout::ConvertToDugoutPosition(DUGOUT_POSLINEUP dp) {
    using enum DUGOUT_POSLINEUP;
    switch (dp) {
        case L_PH:
        case L_PR:
            return DUGOUT_POSITION::P_PH;
        case L_P1_1:
        case L_P1_2:
        case L_P1_3:
        case L_P1_4:
        case L_P1_5:
            return DUGOUT_POSITION::P_P1;
        case L_P2_1:
        case L_P2_2:
        case L_P2_3:
        case L_P2_4:
            return DUGOUT_POSITION::P_P2;
        case L_P3:
            return DUGOUT_POSITION::P_P3;
        case L_MASCOT1:
            return DUGOUT_POSITION::P_MASCOT1;
        case L_MASCOT2:
            return DUGOUT_POSITION::P_MASCOT2;
        case L_DI:
            return DUGOUT_POSITION::P_DI;
        case L_DO:
            return DUGOUT_POSITION::P_DO;
        case L_SC1:
        case L_SC2:
            return DUGOUT_POSITION::P_SC;
        default:
            // These slots are cast as they are, so both enums must number 1B to DH alike.
            return dp >= L_1B && dp <= L_DH ? DUGOUT_POSITION(dp) : DUGOUT_POSITION::P_NONE;
    }
}

std::string UtilDugout::GetPositionSpriteName(DUGOUT_POSLINEUP lineup) {
    // The slot's number goes along because L_PH and L_PR both become P_PH, and only the number
    // still tells them apart.
    return GetPositionSpriteName(ConvertToDugoutPosition(lineup), int(lineup));
}

std::string UtilDugout::GetPositionSpriteName(int pos, int lineup) {
    // Up to L_DH the position is itself the slot; above it one position can cover several slots,
    // so `lineup` decides.
    return GetPositionSpriteName(
        DUGOUT_POSLINEUP(pos <= int(DUGOUT_POSLINEUP::L_DH) ? pos : lineup));
}

std::string UtilDugout::GetPositionSpriteName(DUGOUT_POSITION position, int lineup) {
    if (position == DUGOUT_POSITION::P_PH && lineup != int(DUGOUT_LINEUP::L_PH1)) return "runner";
    const bool known = position >= DUGOUT_POSITION::P_1B && position <= DUGOUT_POSITION::P_SC;
    // P_1B is 1, so position 4 reads entry 3, "catcher". The array must keep the enum's order,
    // with P_SC last.
    return known ? PositionSprites[size_t(position) - 1] : "";
}

std::string UtilDugout::GetProperPositionSprite(DUGOUT_GRADE grade) {
    switch (grade) {
        case DUGOUT_GRADE::WEAK:
            return "positionmark_03";
        case DUGOUT_GRADE::NORMAL:
            return "positionmark_02";
        case DUGOUT_GRADE::STRONG:
            return "positionmark_01";
        default:
            return {};
    }
}

void UtilDugout::SetupPositionsSprite(const CharaData& charaData, const Sprites& position,
                                      const Sprites& properPositionMark) {
    for (const auto& sprite : position) sprite->SetEnabled(false);
    for (const auto& mark : properPositionMark) mark->SetEnabled(false);
    if (!position.empty()) position.front()->Owner().SetActive(true);
    if (charaData.isHeadCoach || charaData.isCoach || charaData.mainPos == 0) return;

    size_t count = 0;
    const auto show = [&](DUGOUT_POSITION what) {
        // With three sprites and five positions, the main one and the first two others are shown
        // and the rest dropped.
        if (count == position.size()) return;
        position[count]->SetEnabled(true);
        position[count]->SetSprite(GetPositionSpriteName(what, charaData.lineup));
        if (count < properPositionMark.size() && !charaData.IsMascot()) {
            // A main position that isn't in Positions counts as NONE, which gives its mark an
            // empty name.
            const DUGOUT_GRADE grade = charaData.Positions.Get(what, DUGOUT_GRADE::NONE);
            properPositionMark[count]->SetEnabled(true);
            properPositionMark[count]->SetSprite(GetProperPositionSprite(grade));
        }
        ++count;
    };
    const DUGOUT_POSITION main{charaData.mainPos};
    show(main);
    if (charaData.IsMascot()) return;
    for (const auto& entry : charaData.Positions) {
        // The main position is already shown; without this test it would take a second sprite.
        if (entry.first != main) show(entry.first);
    }
}

void UtilDugout::SetupBatterOrderSprite(const CharaData& charaData, const Sprites& battingOrder,
                                        const Ref<toolkit::Label>& battingOrderNumber) {
    const bool bats = charaData.IsBatter();
    if (battingOrderNumber) battingOrderNumber->SetEnabled(bats);
    int place = 0;
    for (const auto& mark : battingOrder) {
        mark->SetEnabled(bats);
        // Raised before use, as places count from 1: the first mark asks for place 1. The grade
        // then serves as an index into ORDER_MARKS, and one beyond its end gives an empty name.
        const auto grade =
            size_t(charaData.Lineups.Get(DUGOUT_LINEUP(++place), DUGOUT_GRADE::NONE));
        mark->SetSprite(grade < ORDER_MARKS.size() ? ORDER_MARKS[grade] : "");
        // Comes after SetSprite, as the size has to follow the new image.
        mark->SizeToSprite();
    }
}

bool UtilDugout::IsViewSetPosition(const CharaData& cData) {
    switch (DUGOUT_POSITION(cData.pos)) {
        case DUGOUT_POSITION::P_DH:
        case DUGOUT_POSITION::P_PH:
        case DUGOUT_POSITION::P_DI:
        case DUGOUT_POSITION::P_DO:
        case DUGOUT_POSITION::P_SC:
            return true;
        default:
            // In a slot for which the card has no grade no mark fits, so the row must name the
            // slot. With L_NONE there is no slot to name.
            const DUGOUT_POSLINEUP slot = cData.GetPosLineup();
            return slot != DUGOUT_POSLINEUP::L_NONE &&
                   cData.GetProperPosition(slot) == DUGOUT_GRADE::NONE;
    }
}

int UtilDugout::CalcCompoCost(int baseLevel, int materialCount) {
    return MemberParam::calcCompoCost(baseLevel, materialCount);
}

}  // namespace game
