/*
 * Extends the graded face by setting the special icons and the kakusei icon to one height, eight
 * units higher for XTR cards.
 */
#include "game/cards/faces/Card_FrontSide_Graded.h"

namespace game {

class Card_FrontSide_2016 : public Card_FrontSide_Graded {
protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        Card_FrontSide_Graded::OnInitialize(charaData);
        const bool isXtr = charaData.rarityRank == MemberParam::RARITY_RANK_XTR;
        const float height = isXtr ? fIconPos_Xtr : fIconPos;
        for (const auto& icon : SP_icon) Lift(icon, height);
        Lift(m_Kakusei.m_KakuseiIcon, height);
    }

private:
    static constexpr float fIconPos = -310, fIconPos_Xtr = -302;

    // Sets the height outright and keeps x and z, so a second fill gives the same place.
    static void Lift(const Ref<SpriteView>& icon, float height) {
        const Vec3 place = icon->Owner().LocalPosition();
        icon->Owner().SetLocalPosition({place.x, height, place.z});
    }
};
COMPONENT(Card_FrontSide_2016)

}  // namespace game
