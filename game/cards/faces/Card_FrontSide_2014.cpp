#include "game/cards/faces/Card_FrontSide_Base.h"

namespace game {

/// Its gauge fills upwards.
class Card_FrontSide_2014 : public Card_FrontSide_Base {
public:
    FIELDS_OF(Card_FrontSide_Base, GaugePer, AwardIcon, m_Kakusei, m_Award)

protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        m_Kakusei.Show(charaData);
        m_Award.Setup(charaData.serial);
        AwardIcon->Owner().SetActive(Card_Award::IsNumbered(charaData.serial));
        if (const auto& limitBreak = charaData.limitBreak) {
            GaugePer->SetText(fmt::format("{}/{}", limitBreak->exp, limitBreak->maxExp));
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

    void OnKakuseiLevelUp() override {
        m_Kakusei.LevelUp(*targetChara, Bind(this, [this] { GradeLevelUp(); }));
    }

private:
    Need<Label> GaugePer;
    Need<SpriteView> AwardIcon;
    Card_Kakusei m_Kakusei;
    Card_Award m_Award;
};
COMPONENT(Card_FrontSide_2014)

}  // namespace game
