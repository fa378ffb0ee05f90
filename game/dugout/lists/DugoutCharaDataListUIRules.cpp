/*
 * Decides which slots of the team a card may fill, whether it can play there, and which text
 * covers a row that can't be chosen. IsEnableSet and IsProper answer different questions and can
 * disagree, so a swap has to ask both. Their answers rest on the card's data and the slot passed
 * in, not on the slot where the row stands now.
 */
#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

using namespace Dugout;

namespace {

/// Mascots and guests from elsewhere play only in their own slots.
bool IsGuest(const CharaData& card) {
    return card.IsMascot() || card.isRarevove;
}

// Get falls back to NONE for a position that the card lacks, and WEAK is not enough either: one of
// the listed positions must be graded above WEAK.
bool PlaysAny(const CharaData& card, std::initializer_list<DUGOUT_POSITION> positions) {
    return !IsGuest(card) && std::ranges::any_of(positions, [&card](DUGOUT_POSITION position) {
        return card.Positions.Get(position, DUGOUT_GRADE::NONE) > DUGOUT_GRADE::WEAK;
    });
}

/// The commands of the two selections: of the players' list, and of a farm room's.
enum Bench { SELL = 1, FARM, TRADE };
// These values overlap with those of Bench, so a mode means something only together with
// `fromFarm`: 2 is FARM there and has no name here.
enum Farm { FARM_SELL = 1, FARM_SELL_HIGH_RARITY = 6 };

constexpr const char* NOT_IN_BULK = "一括選手売却では売却できません";
constexpr const char* NO_GLORIOUS_HEAD_COACH = "煌レア監督を売却することはできません";

/// The first two reasons.
std::string GetUnselectableCharaText(const CharaData& card, int mode) {
    std::vector<const char*> reasons;
    const auto add = [&reasons](bool applies, const char* reason) {
        if (applies) reasons.push_back(reason);
    };
    add(card.IsStartMember(), "スタメン起用中");
    add(card.isServant, "サポートセット中");
    add(card.subdugout, "SOCスタメン起用中");
    add(card.subdugoutservant, "SOCサポートセット中");
    add(card.RA && mode != FARM, "RA選手");
    // Only the five reasons above are ever joined. A starting member that is also RA gives
    // "スタメン起用中、RA選手" for SELL, but just the first text for FARM.
    if (reasons.size() > 1) return std::string(reasons[0]) + "、" + reasons[1];
    // These count only when nothing above applied. Just the first that fits is returned, so their
    // order is their priority.
    if (reasons.empty()) {
        add(mode == TRADE && card.untradableRarity(), "このレアリティはトレード要員にできません");
        add(mode == SELL && card.highRarity(), NOT_IN_BULK);
        add(mode == SELL && card.isGloriousHeadCoach(), NO_GLORIOUS_HEAD_COACH);
        add(mode == TRADE && card.ngTradePresent, "トレード不可");
        add(card.IsSetServant(), "サポートがセットされています");
    }
    return reasons.empty() ? "" : reasons.front();
}

std::string GetUnselectableCharaText_Farm(const CharaData& card, int mode) {
    if (card.RA && (mode == FARM_SELL || mode == FARM_SELL_HIGH_RARITY)) return "RA選手";
    // Mode 6 ends here, after the RA check: a card of high rarity gets a text for mode 1 but none
    // for 6.
    if (mode != FARM_SELL) return {};
    if (card.highRarity()) return NOT_IN_BULK;
    return card.isGloriousHeadCoach() ? NO_GLORIOUS_HEAD_COACH : "";
}

}  // namespace

bool DugoutCharaDataListUI::IsAvailableInfieldDeffence(const CharaData& card) {
    using enum DUGOUT_POSITION;
    return PlaysAny(card, {P_C, P_1B, P_2B, P_3B, P_SS});
}

bool DugoutCharaDataListUI::IsAvailableOutfieldDeffence(const CharaData& card) {
    using enum DUGOUT_POSITION;
    return PlaysAny(card, {P_LF, P_CF, P_RF});
}

bool DugoutCharaDataListUI::IsAvailableSubCatcher(const CharaData& card) {
    // Having P_C at any grade is enough here, while PlaysAny would refuse WEAK.
    return !IsGuest(card) && card.Positions.Has(DUGOUT_POSITION::P_C);
}

bool DugoutCharaDataListUI::IsEnableSet(Slot dp) const {
    if (dp == Slot::L_NONE) return true;
    if (!m_CacheData) return false;
    const CharaData& card = *m_CacheData;
    using enum Slot;
    switch (dp) {
        case L_P1_1:
        case L_P1_2:
        case L_P1_3:
        case L_P1_4:
        case L_P1_5:
        case L_P2_1:
        case L_P2_2:
        case L_P2_3:
        case L_P2_4:
        case L_P3:
            return card.IsPitcher();
        case L_MASCOT1:
            return card.mainPos == int(DUGOUT_POSITION::P_MASCOT1);
        case L_MASCOT2:
            return card.mainPos == int(DUGOUT_POSITION::P_MASCOT2);
        case L_DI:
            return IsAvailableInfieldDeffence(card);
        case L_DO:
            return IsAvailableOutfieldDeffence(card);
        case L_SC1:
        case L_SC2:
            return IsAvailableSubCatcher(card);
        default:
            return card.IsBatter();
    }
}

bool DugoutCharaDataListUI::IsProper(const CharaData& card, Slot dp) {
    using enum Slot;
    switch (dp) {
        case L_DH:
        case L_PH:
        case L_PR:
        case L_DI:
        case L_DO:
            // Looser than IsEnableSet for L_DI and L_DO: a batter whose only infield position is
            // graded WEAK is proper for L_DI, yet can't be set there.
            return card.IsBatter();
        case L_SC1:
        case L_SC2:
            return card.Positions.Has(DUGOUT_POSITION::P_C);
        default:
            if (card.IsMascotGame()) return dp == L_MASCOT1;
            if (card.IsMascotBatting()) return dp == L_MASCOT2;
            return card.GetProperPosition(dp) != DUGOUT_GRADE::NONE;
    }
}

void DugoutCharaDataListUI::SetUnselectable(bool status, int mode, bool fromFarm) {
    ShowPart("Unselectable", status);
    if (!status || !m_CacheData) return;
    const auto text = fromFarm ? GetUnselectableCharaText_Farm : GetUnselectableCharaText;
    SetText("Unselectable/Reason", text(*m_CacheData, mode));
}

}  // namespace game
