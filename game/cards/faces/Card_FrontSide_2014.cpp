/*
 * Extends the graded face with a gauge text, an award icon for numbered serials and a name set one
 * space in. The base writes name and level before it calls OnInitialize, so the text chosen there
 * for special levels replaces the percentage.
 */
#include "game/cards/faces/Card_FrontSide_Graded.h"

namespace game {

/// Its gauge fills upwards.
class Card_FrontSide_2014 : public Card_FrontSide_Graded {
public:
    FIELDS_OF(Card_FrontSide_Graded, GaugePer, AwardIcon)

protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        Card_FrontSide_Graded::OnInitialize(charaData);
        AwardIcon->Owner().SetActive(Card_Award::IsNumbered(charaData.serial));
        if (const auto& limitBreak = charaData.limitBreak; limitBreak && limitBreak->lv > 0) {
            GaugePer->SetText(fmt::format("{}/{}", limitBreak->exp, limitBreak->maxExp));
            // Red replaces the yellow that InitSPIcon gave the raised parameters earlier in the
            // same fill.
            ColourRaisedParams(charaData, {1, 0, 0, 1});
        } else {
            GaugePer->SetText(fmt::format("{}%", charaData.exp));
        }
    }

    void SetLevel(int nLevel, int nExp) override {
        Card_FrontSide_Base::SetLevel(fmt::format("Lv.{}", nLevel));
        GaugePer->SetText(fmt::format("{}%", nExp));
    }

    void SetName(const std::string& name) override { Card_FrontSide_Base::SetName(" " + name); }

private:
    Need<Label> GaugePer;
    Need<SpriteView> AwardIcon;
};
COMPONENT(Card_FrontSide_2014)

}  // namespace game
