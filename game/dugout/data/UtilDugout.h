#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/dugout/data/DugoutSlots.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What the dugout's screens share: slots and the sprites that show them.
class UtilDugout {
public:
    using Sprites = std::vector<Ref<toolkit::SpriteView>>;

    /// Marks of a place in the batting order, by DUGOUT_GRADE.
    static constexpr std::array ORDER_MARKS = {"", "battingorder_03", "battingorder_02",
                                               "battingorder_01"};

    /// P_NONE for what is no slot.
    static Dugout::DUGOUT_POSITION ConvertToDugoutPosition(Dugout::DUGOUT_POSLINEUP dp);

    // Sprites of the atlas "Dugout"; empty when there is none.

    static std::string GetPositionSpriteName(Dugout::DUGOUT_POSLINEUP lineup);
    /// Of where a card stands, from its `pos` and `lineup`.
    static std::string GetPositionSpriteName(int pos, int lineup);
    /// Of what a card can play. "hitter" and "runner" need the slot.
    static std::string GetPositionSpriteName(Dugout::DUGOUT_POSITION position, int lineup);
    static std::string GetProperPositionSprite(Dugout::DUGOUT_GRADE grade);

    /// What a card can play, its main position first, each with a mark for how well. Coaches have
    /// none, mascots no marks. What finds no place isn't shown.
    static void SetupPositionsSprite(const Dugout::CharaData& charaData, const Sprites& position,
                                     const Sprites& properPositionMark);
    /// How well a batter does at each place in the order; nothing for others. The label with the
    /// places' numbers may be missing.
    static void SetupBatterOrderSprite(const Dugout::CharaData& charaData,
                                       const Sprites& battingOrder,
                                       const Ref<toolkit::Label>& battingOrderNumber);

    /// Whether a row has to say where the card stands, as no mark of its positions does.
    static bool IsViewSetPosition(const Dugout::CharaData& cData);

    static int CalcCompoCost(int baseLevel, int materialCount);
};

}  // namespace game
