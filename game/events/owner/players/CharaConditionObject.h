#pragma once

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

using namespace toolkit;

/// How a player feels: a badge that moves, with a word. Its clips are "ConditionAnimation1" to 5.
class CharaConditionObject : public Component {
public:
    void OnEnable() override;

    /// Hides it.
    void Init(int condition, bool isOnlyIcon);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_Icon, m_Text)

private:
    Need<SpriteView> m_Icon;
    Need<Label> m_Text;
    int m_Condition = 1;
};

}  // namespace game::Management
