/*
 * Filters and sorts card lists by the selected preset, and keeps the presets as lines of text in
 * Settings. GetSortData runs the team, position and misc filters one after another and sorts what
 * is left. Each filter turns its list into a 32-bit mask and tests the cards against it, while the
 * sort looks up a comparison for each key in a table indexed by SortPattern. SaveSortData and
 * ReadPresets must agree on the order of the lines, since nothing but their place tells what they
 * mean.
 */
#include "game/dugout/lists/DugoutSortUtil.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <numeric>
#include <optional>

#include "engine/files/Settings.h"
#include "game/data/NumberText.h"
#include "game/net/CommonData.h"

namespace game {

using namespace Dugout;

namespace {

// Saving

/// Reads what was saved, line by line. Throws std::invalid_argument for a text that isn't sound.
class SavedLines {
public:
    explicit SavedLines(const std::string& text) {
        // The text after the last line break counts as a line too, even when it is empty: "1\n2\n"
        // gives three lines, "1", "2" and "". ReadSinglePreset relies on this when it counts.
        for (size_t start = 0, end = 0; end != text.npos; start = end + 1) {
            end = text.find('\n', start);
            m_lines.push_back(text.substr(start, end - start));
        }
    }

    size_t Count() const { return m_lines.size(); }

    int Number(int least, int most) {
        const int number = Parse(Next());
        if (number < least || number > most) throw std::invalid_argument("out of range");
        return number;
    }
    bool Flag() { return Parse(Next()) != 0; }
    // The upper limit keeps a saved key within CompareFunctions, which has TEAM as its last entry.
    SortPattern Pattern() { return SortPattern(Number(0, int(SortPattern::TEAM))); }
    template <class Item>
    std::vector<Item> List() {
        std::vector<Item> items;
        const std::string& line = Next();
        for (size_t start = 0, end = 0; end != line.npos; start = end + 1) {
            end = line.find(',', start);
            const std::string part = line.substr(start, end - start);
            // Empty parts are skipped, so an empty line is read as an empty list, which is how
            // Join writes one.
            if (!part.empty()) items.push_back(Item(Parse(part)));
        }
        return items;
    }

private:
    // Each read uses up one line, so the calls have to follow the order in which the lines were
    // saved.
    const std::string& Next() {
        if (m_next == m_lines.size()) throw std::invalid_argument("too short");
        return m_lines[m_next++];
    }
    static int Parse(const std::string& text) {
        const auto number = NumberText::ReadInteger<int32_t>(text);
        if (!number) throw std::invalid_argument("no number");
        return *number;
    }

    std::vector<std::string> m_lines;
    size_t m_next = 0;
};

/// As it was saved while there was one preset.
SortData ReadSinglePreset(SavedLines& lines) {
    // There is no version line in this form; the first line is already a flag. Only the first
    // preset is filled, the others stay as SortData makes them.
    SortData data;
    SortData::Detail& detail = data.m_Detail[0];
    detail.IsAscending1 = lines.Flag();
    detail.IsAscending2 = lines.Flag();
    detail.sort1 = lines.Pattern();
    detail.sort2 = lines.Pattern();
    detail.teamFilter = lines.List<int>();
    detail.positionFilter = lines.List<DUGOUT_POSITION>();
    constexpr size_t LINES_WITHOUT_MISC = 7;  // with the empty one at the end
    // Two flags, two keys, two lists and the empty end make 7 lines. An eighth means that a misc
    // list was saved as well; otherwise the default one stays.
    if (lines.Count() > LINES_WITHOUT_MISC) {
        detail.miscFilter = lines.List<SortMiscFilter>();
        // GetFilterMisc hides servants on the bench unless Servant is in the list, so it is added
        // to keep them visible.
        detail.miscFilter.push_back(SortMiscFilter::Servant);
    }
    return data;
}

SortData ReadPresets(SavedLines& lines) {
    SortData data;
    // The first line is the version. Number rejects anything below 200, and from 201 on the
    // position lists can hold the coaching entries.
    const bool knowsCoaching = lines.Number(DugoutSortUtil::SORTDATAVER_SORT4, INT32_MAX) >=
                               DugoutSortUtil::SORTDATAVER_COACHING_FILTER;
    // Checked against the number of presets, because it is used to select one of them.
    data.m_curSelect = lines.Number(0, SortData::DETAILCOUNT - 1);
    for (SortData::Detail& detail : data.m_Detail) {
        detail.IsAscending1 = lines.Flag();
        detail.IsAscending2 = lines.Flag();
        detail.sort1 = lines.Pattern();
        detail.sort2 = lines.Pattern();
        detail.teamFilter = lines.List<int>();
        detail.positionFilter = lines.List<DUGOUT_POSITION>();
        detail.miscFilter = lines.List<SortMiscFilter>();
        // With version 200 both coaching entries are added to every preset; without them
        // PassesPosition would drop all coaching cards that have positions.
        if (knowsCoaching) continue;
        detail.positionFilter.push_back(DUGOUT_POSITION::P_COACHING_FIELD);
        detail.positionFilter.push_back(DUGOUT_POSITION::P_COACHING_PITCH);
    }
    return data;
}

// Writes the numeric values of the items, so renumbering an enum changes the meaning of lists
// already saved.
template <class Item>
std::string Join(const std::vector<Item>& items) {
    std::vector<int> numbers;
    for (const Item item : items) numbers.push_back(int(item));
    return fmt::format("{}", fmt::join(numbers, ","));
}

// Order

using CompareCharaFunction = int (*)(const CharaData& l, const CharaData& r);

// Gives -1, 0 or 1 instead of a difference, which could overflow. SortCharaData can therefore
// negate it for descending order.
template <class Number>
int Compare(Number l, Number r) {
    return l < r ? -1 : l > r ? 1 : 0;
}

/// By the number that the member has or gives.
template <auto Member>
int CompareBy(const CharaData& l, const CharaData& r) {
    return Compare(std::invoke(Member, l), std::invoke(Member, r));
}

// The id is text and is compared as a number, so "9" comes before "10". One that can't be read
// counts as 0.
int CompareCharaGet(const CharaData& l, const CharaData& r) {
    const auto number = [](const CharaData& card) {
        return NumberText::ReadInteger<int64_t>(card.id).value_or(0);
    };
    return Compare(number(l), number(r));
}

/// Where a slot comes in the order of the starting members.
int LineupValue(int slot) {
    // Slot 24 has the value 12 and slot 18 the value 23, so 24 comes first. Slot 0 and numbers
    // outside the table get 10000, which puts them last in ascending order.
    static constexpr std::array Values = {10000, 0,   1,   2,   3,   4,   5,   6,   7,  8,
                                          9,     10,  111, 114, 115, 118, 119, 122, 23, 24,
                                          116,   117, 120, 121, 12,  13,  14,  15};
    return slot >= 0 && slot < int(Values.size()) ? Values[size_t(slot)] : Values[0];
}

int CompareSlots(const CharaData& l, int slotL, const CharaData& r, int slotR) {
    const int slots = Compare(LineupValue(slotL), LineupValue(slotR));
    // In the same slot servants come first when ascending, as their negated flag is false and
    // false is less than true.
    return slots != 0 ? slots : Compare(!l.isServant, !r.isServant);
}

int CompareCharaStamem(const CharaData& l, const CharaData& r) {
    const auto slot = [](const CharaData& card) {
        // Up to L_9 the card's pos stands in for its lineup number; above that the lineup number
        // itself is looked up. CompareCharaOrder uses the lineup number throughout.
        return card.lineup > int(DUGOUT_LINEUP::L_9) ? card.lineup : card.pos;
    };
    return CompareSlots(l, slot(l), r, slot(r));
}

int CompareCharaOrder(const CharaData& l, const CharaData& r) {
    return CompareSlots(l, l.lineup, r, r.lineup);
}

/// Clubs come in the order of the standings, all other teams before them.
int CompareCharaTeam(const CharaData& l, const CharaData& r) {
    constexpr int CLUBS = 12;
    // The arguments are swapped, so the higher number comes first: team 13 against team 5 compares
    // 5 with 13 and gives -1. Only two teams up to 12 get as far as the standings.
    if (l.team > CLUBS || r.team > CLUBS) return Compare(r.team, l.team);
    return Compare(CommonData::TeamRanking::GetRanking(l.team),
                   CommonData::TeamRanking::GetRanking(r.team));
}

/// By SortPattern.
constexpr std::array<CompareCharaFunction, 13> CompareFunctions = {
    nullptr,
    CompareCharaGet,
    CompareBy<&CharaData::rarityRank>,
    CompareBy<&CharaData::lv>,
    CompareBy<&CharaData::cost>,
    CompareBy<&CharaData::ParamTotal>,
    CompareBy<&CharaData::season>,
    CompareCharaStamem,
    CompareCharaOrder,
    CompareBy<&CharaData::Param1>,
    CompareBy<&CharaData::Param2>,
    CompareBy<&CharaData::Param3>,
    CompareCharaTeam};

// Filters

template <class Passes>
CharaList Filter(const CharaList& cards, Passes passes) {
    CharaList passed;
    // Null cards are dropped here, before the test looks into them. Sorting after a filter can
    // therefore dereference every card.
    std::ranges::copy_if(cards, std::back_inserter(passed),
                         [&passes](const Chara& card) { return card && passes(*card); });
    return passed;
}

uint32_t Bit(int number) {
    // Only the lowest five bits of the number count, which keeps the shift within 32 bits, where
    // it is defined. Numbers that differ by 32 share a bit.
    return 1u << (unsigned(number) & 31u);
}

template <class Item>
uint32_t MaskOf(const std::vector<Item>& items) {
    // An empty list gives 0, so that no bit passes.
    uint32_t mask = 0;
    for (const Item item : items) mask |= Bit(int(item));
    return mask;
}

bool PassesPosition(const CharaData& card, uint32_t mask) {
    const auto has = [mask](DUGOUT_POSITION position) { return (mask & Bit(int(position))) != 0; };
    using enum DUGOUT_POSITION;
    if (!card.Positions.empty()) {
        // A coaching card is judged by the two coaching bits alone; the positions it lists don't
        // let it through.
        if (card.isCoaching) {
            return (has(P_COACHING_FIELD) && card.IsBatter()) ||
                   (has(P_COACHING_PITCH) && card.IsPitcher());
        }
        // One matching position is enough for a card that has several.
        return std::ranges::any_of(card.Positions,
                                   [&has](const auto& entry) { return has(entry.first); });
    }
    // Cards without positions pass by their role. The last case doesn't look at the mask, so such
    // a card is shown whatever the filter says.
    return (has(P_HEADCOACH) && card.isHeadCoach) || (has(P_COACH) && card.isCoach) ||
           (has(P_MASCOT1) && card.IsMascotGame()) || (has(P_MASCOT2) && card.IsMascotBatting()) ||
           (card.isServantOnly && card.isRarevove);
}

/// The one that comes and goes with it; itself when there is none.
DUGOUT_POSITION Partner(DUGOUT_POSITION pos, bool mascots, bool coaching) {
    using enum DUGOUT_POSITION;
    if (mascots && pos == P_MASCOT1) return P_MASCOT2;
    if (mascots && pos == P_MASCOT2) return P_MASCOT1;
    if (coaching && pos == P_COACHING_FIELD) return P_COACHING_PITCH;
    if (coaching && pos == P_COACHING_PITCH) return P_COACHING_FIELD;
    return pos;
}

}  // namespace

SortData DugoutSortUtil::LoadSortData() {
    const std::string text = Settings::GetText(STR_SORTDATA_KEY);
    if (text.empty()) return {};
    try {
        SavedLines lines(text);
        // A second reader takes the first number, so that `lines` still starts at the first line
        // for the function chosen. In the old form that line is a flag, normally 0 or 1 and so
        // below 200.
        const bool isOld = SavedLines(text).Number(INT32_MIN, INT32_MAX) < SORTDATAVER_SORT4;
        return isOld ? ReadSinglePreset(lines) : ReadPresets(lines);
    } catch (const std::invalid_argument&) {
        return {};
    }
}

void DugoutSortUtil::SaveSortData(const SortData& data) {
    // The version goes first, as LoadSortData decides by it how to read the rest.
    std::string text = fmt::format("{}\n{}\n", SORTDATAVER, data.m_curSelect);
    for (const SortData::Detail& detail : data.m_Detail) {
        // Seven lines for each preset, in the order in which ReadPresets takes them. Flags are
        // written as 0 or 1 because Flag reads a number.
        text += fmt::format("{:d}\n{:d}\n{}\n{}\n{}\n{}\n{}\n", detail.IsAscending1,
                            detail.IsAscending2, int(detail.sort1), int(detail.sort2),
                            Join(detail.teamFilter), Join(detail.positionFilter),
                            Join(detail.miscFilter));
    }
    Settings::SetText(STR_SORTDATA_KEY, text);
    Settings::Flush();
}

CharaList DugoutSortUtil::GetSortData(const CharaList& cards, const SortData& data) {
    const SortData::Detail& by = data.Selected();
    const CharaList shown = GetFilterMisc(
        GetFilterPosition(GetFilterTeam(cards, by.teamFilter), by.positionFilter), by.miscFilter);
    return SortCharaData(shown, by.IsAscending1, by.sort1, by.IsAscending2, by.sort2);
}

// Cards are dereferenced by the comparisons, so a list with null entries must go through a filter
// first.
CharaList DugoutSortUtil::SortCharaData(const CharaList& cards, bool ascending1, SortPattern sort1,
                                        bool ascending2, SortPattern sort2) {
    const auto first = CompareFunctions.at(size_t(sort1));
    const auto second = CompareFunctions.at(size_t(sort2));
    const auto compare = [](CompareCharaFunction by, bool ascending, const Chara& l,
                            const Chara& r) {
        // A missing key treats all cards as equal. If that is the first key, the second alone
        // decides; if both are missing, the order stays.
        if (!by) return 0;
        // Negating the result reverses the key but leaves ties at 0, so they still go on to the
        // second key.
        return ascending ? by(*l, *r) : -by(*l, *r);
    };
    CharaList sorted = cards;
    std::ranges::stable_sort(sorted, [&](const Chara& l, const Chara& r) {
        const int order = compare(first, ascending1, l, r);
        return (order != 0 ? order : compare(second, ascending2, l, r)) < 0;
    });
    return sorted;
}

CharaList DugoutSortUtil::GetFilterTeam(const CharaList& cards, const std::vector<int>& teams) {
    return GetFilterTeamFlag(cards, MaskOf(teams));
}

CharaList DugoutSortUtil::GetFilterTeam(const CharaList& cards, int teamId) {
    return GetFilterTeamFlag(cards, Bit(teamId));
}

CharaList DugoutSortUtil::GetFilterTeamFlag(const CharaList& cards, uint32_t mask) {
    return Filter(cards, [mask](const CharaData& card) {
        // Teams outside 1 to 12 always pass. For teams 1 and 3 the mask is 2 + 8 = 10: team 2 has
        // bit 4 and is dropped, team 13 is kept.
        const bool isClub = card.team >= 1 && card.team <= 12;
        return !isClub || (mask & Bit(card.team)) != 0;
    });
}

CharaList DugoutSortUtil::GetFilterPosition(const CharaList& cards, const Positions& positions) {
    return GetFilterPositionFlag(cards, MaskOf(positions));
}

CharaList DugoutSortUtil::GetFilterPosition(const CharaList& cards, Position position) {
    return GetFilterPositionFlag(cards, Bit(int(position)));
}

CharaList DugoutSortUtil::GetFilterPositionFlag(const CharaList& cards, uint32_t mask) {
    return Filter(cards, [mask](const CharaData& card) { return PassesPosition(card, mask); });
}

CharaList DugoutSortUtil::GetFilterMisc(const CharaList& cards,
                                        const std::vector<SortMiscFilter>& filters) {
    const auto has = [mask = MaskOf(filters)](SortMiscFilter filter) {
        return (mask & Bit(int(filter))) != 0;
    };
    using enum SortMiscFilter;
    return Filter(cards, [&has](const CharaData& card) {
        // A card needs a match in both groups: its place, and whether it can be traded. Starting
        // members are tested first, so a servant among them counts as Stamem. An empty list, or
        // one without an entry of either group, hides everything.
        return has(card.IsStartMember() ? Stamem
                   : card.isServant     ? Servant
                                        : Bench) &&
               has(card.ngTradePresent ? TradeImpossible : TradePossible);
    });
}

DugoutSortUtil::Positions DugoutSortUtil::GetFiledFilter() {
    using enum DUGOUT_POSITION;
    return {P_1B, P_2B, P_3B, P_C,       P_SS,      P_LF,
            P_CF, P_RF, P_DH, P_MASCOT1, P_MASCOT2, P_COACHING_FIELD};
}

DugoutSortUtil::Positions DugoutSortUtil::GetBullpenFilter() {
    using enum DUGOUT_POSITION;
    return {P_P1, P_P2, P_P3, P_COACHING_PITCH};
}

void DugoutSortUtil::AddPositionFilter(Positions& filter, Position pos, bool bMascotSameFlag,
                                       bool bCoachingSameFlag) {
    // Without a partner the second round has the same position again, which the search then finds,
    // so nothing is added twice.
    for (const Position one : {pos, Partner(pos, bMascotSameFlag, bCoachingSameFlag)}) {
        if (std::ranges::find(filter, one) == filter.end()) filter.push_back(one);
    }
}

void DugoutSortUtil::RemovePositionFilter(Positions& filter, Position pos, bool bMascotSameFlag,
                                          bool bCoachingSameFlag) {
    std::erase(filter, pos);
    // Without a partner this looks for the same position once more and finds nothing left to
    // erase.
    std::erase(filter, Partner(pos, bMascotSameFlag, bCoachingSameFlag));
}

}  // namespace game
