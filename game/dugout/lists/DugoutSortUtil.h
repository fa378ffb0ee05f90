#pragma once

#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/SortData.h"

namespace game {

/// Puts cards into the order that the player wants, without those that he filters out. Lists that
/// are handed over stay as they are.
class DugoutSortUtil {
public:
    using CharaList = Dugout::CharaList;
    using SortData = Dugout::SortData;
    using SortPattern = Dugout::SortPattern;
    using Position = Dugout::DUGOUT_POSITION;
    using Positions = std::vector<Position>;

    static constexpr int SORTDATAVER = 201;
    static constexpr int SORTDATAVER_SORT4 = 200;            // since then there are four presets
    static constexpr int SORTDATAVER_COACHING_FILTER = 201;  // … and filters for coaching cards
    static constexpr const char* STR_SORTDATA_KEY = "SortData";

    /// How the player left it; as new when he never did, or when what is saved can't be read.
    static SortData LoadSortData();
    static void SaveSortData(const SortData& data);

    /// By filters and order of the selected preset.
    static CharaList GetSortData(const CharaList& cards, const SortData& data);
    /// Cards that are equal stay in their order. Without a first key, so do all.
    static CharaList SortCharaData(const CharaList& cards, bool ascending1, SortPattern sort1,
                                   bool ascending2, SortPattern sort2);

    // Filters. In a mask, bit n stands for the club or position n.

    static CharaList GetFilterTeam(const CharaList& cards, const std::vector<int>& teams);
    static CharaList GetFilterTeam(const CharaList& cards, int teamId);
    static CharaList GetFilterTeamFlag(const CharaList& cards, uint32_t mask);
    static CharaList GetFilterPosition(const CharaList& cards, const Positions& positions);
    static CharaList GetFilterPosition(const CharaList& cards, Position position);
    static CharaList GetFilterPositionFlag(const CharaList& cards, uint32_t mask);
    static CharaList GetFilterMisc(const CharaList& cards,
                                   const std::vector<Dugout::SortMiscFilter>& filters);

    static Positions GetFiledFilter();    // who plays in the field
    static Positions GetBullpenFilter();  // who pitches

    /// The flags: both kinds of mascots, and of coaching cards, come and go together.
    static void AddPositionFilter(Positions& filter, Position pos, bool bMascotSameFlag,
                                  bool bCoachingSameFlag);
    static void RemovePositionFilter(Positions& filter, Position pos, bool bMascotSameFlag,
                                     bool bCoachingSameFlag);
};

}  // namespace game
