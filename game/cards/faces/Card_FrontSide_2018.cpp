/*
 * Extends the graded face with a CardImage, which gets the same record on each fill, after the
 * graded part has been set up.
 */
#include "game/cards/faces/CardImage.h"
#include "game/cards/faces/Card_FrontSide_Graded.h"

namespace game {

class Card_FrontSide_2018 : public Card_FrontSide_Graded {
public:
    FIELDS_OF(Card_FrontSide_Graded, m_Status, m_CardImage)

protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        Card_FrontSide_Graded::OnInitialize(charaData);
        m_CardImage->SetParam(charaData);
    }

private:
    Ref<Node> m_Status;
    Need<CardImage> m_CardImage;
};
COMPONENT(Card_FrontSide_2018)

}  // namespace game
