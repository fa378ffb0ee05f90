/*
 * Reckons a team's strength as the sum of each lined-up card's capa, raised by team-wide
 * percentages, plus an extra for the team itself. CalcTotalCapa gathers the bonuses that are the
 * same for the whole team once, then visits the slots and changes just the captaincy rate from
 * card to card. The getters take a plain card list, so Debug_BonusCapa can call them again to
 * itemise the total. Captaincy and the extra also read DugoutData's shared state, so the same
 * line-up can give another result once other top data or the cup mode is set.
 */
#include "game/dugout/data/DugoutCapacityUtil.h"

#include <algorithm>
#include <array>
#include <numeric>

#include "game/app/Debug.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutData.h"

namespace game {

using namespace Dugout;

namespace {

using enum MemberParam::RarityRank;

/// The first so many values; a later one takes the place of the first that is smaller.
template <size_t Count>
class BestValues {
public:
    // The value replaced is the first smaller one in array order, not the smallest, so the order
    // of the cards counts. With two places holding 4 and 3, adding 5 leaves 5 and 3.
    void Add(int value) {
        if (m_count < Count) {
            m_values[m_count++] = value;
            return;
        }
        // Searching the whole array is right because it is full by now. An equal value replaces
        // nothing.
        const auto smaller = std::ranges::find_if(m_values, [value](int v) { return v < value; });
        if (smaller != m_values.end()) *smaller = value;
    }
    // Places not filled yet hold 0 and add nothing.
    int Sum() const { return std::accumulate(m_values.begin(), m_values.end(), 0); }
    std::array<int, Count> Values() const { return m_values; }

private:
    std::array<int, Count> m_values{};
    size_t m_count = 0;
};

// Rank 0 is kept out because 0 also marks an unused place in the values. Other ranks take a place
// here even if GetTotalSamuraiBonus gives them nothing.
BestValues<8> SamuraibonusList(const CharaList& cards) {
    BestValues<8> ranks;
    for (const Chara& card : cards) {
        if (card && card->hasSamuraiBonus && card->rarityRank > 0) ranks.Add(card->rarityRank);
    }
    return ranks;
}

/// For cards with the flag, of rank XTR and GLR.
template <size_t Count>
int BestOf(const CharaList& cards, bool CharaData::*flag, int xtr, int glr) {
    // Cards of other ranks take no place. With Count 4, xtr 2 and glr 5, three GLR cards followed
    // by two XTR cards give 5 + 5 + 5 + 2 = 17.
    BestValues<Count> bonuses;
    for (const Chara& card : cards) {
        if (!card || !((*card).*flag)) continue;
        if (card->rarityRank == RARITY_RANK_XTR) bonuses.Add(xtr);
        if (card->rarityRank == RARITY_RANK_GLR) bonuses.Add(glr);
    }
    return bonuses.Sum();
}

// The kind is a pointer to a member function, so one loop serves both fielders and pitchers. Rates
// don't add up: one captain of the own club and one of another give 2, not 3.
int CaptaincyRate(const CharaList& cards, bool (CharaData::*isKind)() const) {
    const int club = DugoutData::topData ? DugoutData::topData->myData.team : 0;
    int rate = 0;
    for (const Chara& card : cards) {
        if (!card || !card->isCaptaincy || !((*card).*isKind)()) continue;
        rate = std::max(rate, card->team == club ? DugoutCapacityUtil::CAPTAINCY_RATE_SAME
                                                 : DugoutCapacityUtil::CAPTAINCY_RATE_OTHER);
    }
    return rate;
}

int CalcTeamBonus(const CharaList& cards, const DugoutTeamBonusData& group) {
    std::vector<int> bonuses;
    for (const Chara& card : cards) {
        if (card && std::ranges::find(card->teamBonusList, group.key) != card->teamBonusList.end())
            bonuses.push_back(group.CalcCharaTeamBonus(*card));
    }
    // Largest first, so that the cut to maxCount below keeps the best bonuses.
    std::ranges::sort(bonuses, std::greater());
    // Keeps begin() + count inside the list when maxCount is negative or exceeds the number of
    // cards. Bonuses 1, 3 and 2 with maxCount 2 and maxRate 4 add up to 3 + 2 = 5, which is then
    // capped at 4.
    const auto count = std::clamp<long>(group.maxCount, 0, std::ssize(bonuses));
    return std::min(group.maxRate, std::accumulate(bonuses.begin(), bonuses.begin() + count, 0));
}

/// What the team has beside its cards' strength.
int64_t TeamExtra(const CharaList& cards) {
    if (DugoutData::bSOC) return DugoutCalls::GetCupCapa(cards);
    int cost = 0;
    for (const Chara& card : cards) cost += card->cost;
    const int limit = DugoutData::topData ? DugoutData::topData->myData.maxAtk : 0;
    // Each point of cost left under the limit counts twice: limit 100 and cost 90 give 20. A team
    // over its limit loses strength, so cost 105 gives -10.
    return 2 * (limit - cost);
}

template <class CapaOf>
int64_t SumCapa(const LineupMap& order, const PositionMap& positions, CapaOf capaOf) {
    int64_t total = 0;
    for (const auto& [slot, card] : order) {
        // The position is looked up by card, since the line-up map knows just the slot.
        if (card) total += capaOf(*card, positions.Find(*card), slot);
    }
    return total;
}

}  // namespace

int DugoutTeamBonusData::CalcCharaTeamBonus(const CharaData& card) const {
    // A rank missing from the table earns 0, so the card still takes part in the group's count
    // without adding to it.
    const auto rate = std::ranges::find(rates, card.rarityRank, &RarityRankAndBonus::rarityRank);
    return rate == rates.end() ? 0 : rate->bonus;
}

int64_t DugoutCapacityUtil::CalcTotalCapa(const LineupMap& curLineupOrder,
                                          const PositionMap& curPositionOrder,
                                          const BonusDatas& bonusDatas) {
    const CharaList cards = curLineupOrder.Cards();
    CapaBonus bonus{.SPMaxBonus = GetMaxMemorialBonus(cards),
                    .nSamuraiBonus = GetTotalSamuraiBonus(cards),
                    .TimeSwapBonus = GetTotalTimeSlipBonus(cards),
                    .crownBonus = GetCrownBonus(cards),
                    .otherTeamBonus = CalcAllTeamBonus(cards, bonusDatas)};
    const int fieldRate = GetCaptaincyFieldRate(cards);
    const int pitcherRate = GetCaptaincyPitcherRate(cards);
    const auto capaOf = [&](const CharaData& card, DUGOUT_POSLINEUP position, DUGOUT_LINEUP slot) {
        // The lambda shares one bonus object by reference, so this must be set anew before each
        // GetCapa. A card of neither kind gets 0, or it would inherit the rate of the card before
        // it.
        bonus.captaincyBonus = card.IsFielder() ? fieldRate : card.IsPitcher() ? pitcherRate : 0;
        return card.GetCapa(position, slot, bonus, card.servantsBonusBuff);
    };
    return SumCapa(curLineupOrder, curPositionOrder, capaOf) + TeamExtra(cards);
}

int DugoutCapacityUtil::CalcAllTeamBonus(const CharaList& cards, const BonusDatas& bonusDatas) {
    int sum = 0;
    // Each group is capped by its own maxRate before it is added; the sum has no cap of its own.
    for (const DugoutTeamBonusData& group : bonusDatas) sum += CalcTeamBonus(cards, group);
    return sum;
}

int DugoutCapacityUtil::GetMaxMemorialBonus(const CharaList& cards) {
    int bonus = 0;
    for (const Chara& card : cards) {
        if (!card || !card->is2015Memorial) continue;
        // The best single card counts, not the sum. Taking the maximum keeps a ULT card from
        // lowering the 10 that an earlier DIA card gave.
        if (card->rarityRank == RARITY_RANK_ULT) bonus = std::max(bonus, 5);
        if (card->rarityRank == RARITY_RANK_DIA) bonus = 10;
    }
    return bonus;
}

int DugoutCapacityUtil::GetTotalSamuraiBonus(const CharaList& cards) {
    int sum = 0;
    for (const int rank : SamuraibonusList(cards).Values()) {
        // A rank is worth its distance from ULT, so one two steps above it adds 2. This relies on
        // the enum's order, and the range check also drops the zeros of unused places.
        if (rank >= RARITY_RANK_DIA && rank <= RARITY_RANK_GLR) sum += rank - RARITY_RANK_ULT;
    }
    return sum;
}

int DugoutCapacityUtil::GetTotalTimeSlipBonus(const CharaList& cards) {
    // Four cards count at the utmost, so the bonus can't exceed 4 * 5 = 20.
    return BestOf<4>(cards, &CharaData::hasTimeSlipBonus, 2, 5);
}

int DugoutCapacityUtil::GetCrownBonus(const CharaList& cards) {
    // Six cards count at the utmost, so the bonus can't exceed 6 * 3 = 18.
    return BestOf<6>(cards, &CharaData::hasCrownBonus, 2, 3);
}

int DugoutCapacityUtil::GetCaptaincyFieldRate(const CharaList& cards) {
    return CaptaincyRate(cards, &CharaData::IsFielder);
}

int DugoutCapacityUtil::GetCaptaincyPitcherRate(const CharaList& cards) {
    return CaptaincyRate(cards, &CharaData::IsPitcher);
}

void DugoutCapacityUtil::Debug_BonusCapa(int64_t totalChapa) {
    if (!Debug::IsEnable() || !DugoutData::topData) return;
    const LineupMap* order = DugoutCalls::GetLineup();
    const PositionMap* positions = DugoutCalls::GetPosLineup();
    if (!order || !positions) return;

    const CharaList cards = order->Cards();
    // No bonus is passed here, so Base can be compared with the total that contains them.
    const auto bareCapa = [](const CharaData& card, DUGOUT_POSLINEUP position, DUGOUT_LINEUP slot) {
        return card.GetCapa(position, slot);
    };
    const int64_t base = SumCapa(*order, *positions, bareCapa) + TeamExtra(cards);
    // Zero means that no changed total is known; the text then shows the caller's totalChapa.
    // DugoutData::DeserializeChangeAfterTotalCapa fills it.
    const int64_t changed = DugoutData::topData->changeAfterTotalCapa;
    // The counts below are of these eight places at the utmost, not of all flagged cards in the
    // team.
    const auto ranks = SamuraibonusList(cards).Values();
    const int samurai = GetTotalSamuraiBonus(cards);
    stgSamuraiBonus = fmt::format("SamuraiBonus: {}%\n\nGLR: {}枚\nXTR: {}枚\nDIA: {}枚", samurai,
                                  std::ranges::count(ranks, int(RARITY_RANK_GLR)),
                                  std::ranges::count(ranks, int(RARITY_RANK_XTR)),
                                  std::ranges::count(ranks, int(RARITY_RANK_DIA)));
    stgTotalChapa = fmt::format(
        "Total: {}\n\nBase: {}\nSpecial: {}%\nSamurai: {}%\nTimeSlip: {}%\nCrownBonus: {}%\n"
        "OtherBonus: {}%",
        changed ? changed : totalChapa, base, GetMaxMemorialBonus(cards), samurai,
        GetTotalTimeSlipBonus(cards), GetCrownBonus(cards),
        CalcAllTeamBonus(cards, DugoutData::topData->teamBonusList));
}

}  // namespace game
