#pragma once

#include "game/cards/faces/Card_FrontSide_Base.h"

namespace game {

/// What all faces since 2013 have: badges for awakening and grades, and the serial number. Those of
/// the first years lack some of them.
class Card_FrontSide_Graded : public Card_FrontSide_Base {
public:
    FIELDS_OF(Card_FrontSide_Base, m_Kakusei, m_Grade, m_Award)

protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        m_Kakusei.Show(charaData);
        m_Grade.Show(charaData);
        m_Award.Setup(charaData.serial);
    }
    void OnKakuseiLevelUp() override {
        m_Kakusei.LevelUp(*targetChara, Bind(this, [this] { GradeLevelUp(); }));
    }
    void OnGradeLevelup() override {
        m_Grade.LevelUp(*befourChara, *targetChara, Bind(this, [this] { CountUpStatus(); }));
    }

    Card_Kakusei m_Kakusei;
    Card_Grade m_Grade;
    Card_Award m_Award;
};

}  // namespace game
