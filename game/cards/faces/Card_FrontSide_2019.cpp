#include "game/cards/faces/Card_FrontSide_Layered.h"

namespace game {

/// The first year whose cards move. Its animations were drawn with the season mark in them, unless
/// other seasons use them, too.
class Card_FrontSide_2019 : public Card_FrontSide_Layered {
protected:
    bool IsEnableSeasonIcon(const Dugout::CharaData& charaData) const override {
        if (charaData.season < 1903) return true;
        return !animationDisable &&
               std::ranges::count(lstReuseAnimationId, charaData.animationType) > 0;
    }
    bool HasCopyright() const override { return false; }
    bool StartsBare(int) const override { return false; }

private:
    static constexpr std::array lstReuseAnimationId = {1, 2, 3, 15, 16, 17, 28, 29};
};
COMPONENT(Card_FrontSide_2019)

}  // namespace game
