/*
 * Fills the small map of all areas. The constructor collects the views from a node's children
 * once, and the Show methods then write badges, counts and gauges from the event data into them.
 * Mark is independent of that data and can be called whenever another area comes into view.
 */
#include "game/events/leaguebattle/BrixaSeries_MiniMap.h"

#include <algorithm>

namespace game {

using BrixaSeries::LEAGUE;

BrixaSeries_MiniMap::BrixaSeries_MiniMap(const Node& parent) {
    for (const auto& child : parent.Children()) {
        const std::string& name = child->Name();
        if (name == "Our") ourLeague = child->Get<SpriteView>();
        if (name == "Other") otherLeague = child->Get<SpriteView>();
        if (name == "OurNum") ourAreaCount = child->Get<Label>();
        if (name == "OtherNum") otherAreaCount = child->Get<Label>();
        // The number in the name isn't read: the order of the children decides which area a piece
        // stands for. A child named "area 3" that comes first would be treated as area 1.
        if (name.find("area ") == std::string::npos) continue;
        const Ref<Node> pos = child->Find("pos");
        areas.push_back({.piece = child->Get<SpriteView>(),
                         .cover = child->Find("cover")->Get<SpriteView>(),
                         .pos = pos,
                         .ourAreaGauge = pos->Find("gaugeOur")->Get<SpriteView>(),
                         .otherAreaGauge = pos->Find("gaugeOther")->Get<SpriteView>(),
                         .ring = pos->Find("gaugeRing")->Get<SpriteView>()});
    }
}

Colour BrixaSeries_MiniMap::ColourOf(const std::vector<Colour>& colours, int league) {
    if (colours.empty()) return Colour::White;
    // League 2 takes the second colour and league 3 the third. Clamping gives 0 the first colour,
    // and 9 the last one.
    return colours[std::clamp(league - 1, 0, static_cast<int>(colours.size()) - 1)];
}

const char* BrixaSeries_MiniMap::BadgeOf(int league) {
    if (league == LEAGUE::CENTRAL) return "ZOK_Map_Rankings_C";
    return league == LEAGUE::PACIPIC ? "ZOK_Map_Rankings_P" : "";
}

void BrixaSeries_MiniMap::ShowBadges(const BrixaSeries::SelectData& data) const {
    ourLeague->SetSprite(BadgeOf(data.CentralLeagueData().league));
    otherLeague->SetSprite(BadgeOf(data.PacificLeagueData().league));
}

void BrixaSeries_MiniMap::ShowCounts(const BrixaSeries::SelectData& data) const {
    ourAreaCount->SetText(std::to_string(data.OurAreaCount()));
    otherAreaCount->SetText(std::to_string(data.OtherAreaCount()));
}

void BrixaSeries_MiniMap::ShowGauges(const BrixaSeries::SelectData& data,
                                     const std::vector<Colour>& colours) const {
    constexpr float least = 0.08f, most = 0.92f;
    for (size_t i = 0; i < areas.size(); ++i) {
        // Index 0 is area 1. An area the data doesn't have keeps its bars as they were.
        const auto* area = data.GetAreaData(static_cast<int>(i) + 1);
        if (!area) continue;
        const auto show = [&](const Ref<SpriteView>& gauge, int side, int league) {
            // The side is fixed per gauge, while the rate is asked for from the view of the
            // player's own league.
            const float rate = area->RateOf(side, data.myData.league);
            gauge->SetFill(BrixaSeries::FillOf(rate, least, most));
            gauge->SetColour(ColourOf(colours, league));
        };
        show(areas[i].ourAreaGauge, LEAGUE::CENTRAL, data.CentralLeagueData().league);
        show(areas[i].otherAreaGauge, LEAGUE::PACIPIC, data.PacificLeagueData().league);
    }
}

// Goes through all areas, so the earlier mark is undone in the same pass; an id that fits none,
// such as 0, clears them all.
void BrixaSeries_MiniMap::Mark(int areaId) const {
    for (size_t i = 0; i < areas.size(); ++i) {
        const bool isShown = static_cast<int>(i) + 1 == areaId;
        areas[i].pos->SetLocalScale(Vec3(isShown ? 1.2f : 1));
        areas[i].ring->SetEnabled(isShown);
    }
}

}  // namespace game
