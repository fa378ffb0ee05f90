#pragma once

#include "game/ui/UIExtension.h"

namespace game {

/// How a line across a graph looks, with its title and its point. Those left out stay as they are.
class RuleParameter : public Asset {
public:
    FIELDS(m_Title, m_RulePoint, m_RuleLine)

    Ref<UILabelParameter> m_Title;
    Ref<UISpriteParameter> m_RulePoint, m_RuleLine;
};

}  // namespace game
