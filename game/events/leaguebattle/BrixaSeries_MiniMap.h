#pragma once

#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A small map of all areas, read from the children of a node: the badges "Our" and "Other" (of
/// Central and Pacific), the counts "OurNum" and "OtherNum", and "area 1" to "area 13" in order.
/// Each of these has a "cover" and a "pos" with "gaugeOur", "gaugeOther", "gaugePlate" and
/// "gaugeRing".
class BrixaSeries_MiniMap {
public:
    struct Area {
        Ref<SpriteView> piece, cover;
        Ref<Node> pos;
        Ref<SpriteView> ourAreaGauge, otherAreaGauge, ring;
    };

    explicit BrixaSeries_MiniMap(const Node& parent);

    void ShowBadges(const BrixaSeries::SelectData& data) const;
    void ShowCounts(const BrixaSeries::SelectData& data) const;
    /// The two small bars of each area, in their leagues' colours.
    void ShowGauges(const BrixaSeries::SelectData& data, const std::vector<Colour>& colours) const;
    /// Makes one area stand out.
    void Mark(int areaId) const;

    /// Of a league, by LEAGUE; the first one for an area that isn't in play.
    static Colour ColourOf(const std::vector<Colour>& colours, int league);
    static const char* BadgeOf(int league);

    std::vector<Area> areas;  // the first is area 1
    Ref<SpriteView> ourLeague, otherLeague;
    Ref<Label> ourAreaCount, otherAreaCount;
};

}  // namespace game
