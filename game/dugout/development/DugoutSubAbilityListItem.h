#pragma once

#include "game/dugout/data/SubAbility.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A sub ability in words. A text that the server leaves out leaves its line empty.
class DugoutSubAbilityForgetListItem : public Component {
public:
    void Show(const Dugout::SubAbility& subAbility);

    FIELDS(m_SubAbilityName, m_Efficacy, m_Conditions)

private:
    Need<Label> m_SubAbilityName, m_Efficacy, m_Conditions;
};

/// One that a card can learn.
class DugoutSubAbilityListItem : public DugoutSubAbilityForgetListItem {
public:
    void SetSelected(bool selected);

    FIELDS_OF(DugoutSubAbilityForgetListItem, m_CheckMark)

private:
    Need<SpriteView> m_CheckMark;
};

}  // namespace game
