#pragma once

#include <functional>
#include <string_view>

#include "game/dictionary/SelectTabUI.h"
#include "toolkit/Label.h"

namespace game::PlayersDictionary {

/// Where the player is: a button back to the top, and behind it what he chooses or has chosen.
class CategoryDepthUI : public UtilUIBase {
public:
    using View = SelectTabUI::View;

    void Init(SelectTabUI& selectTabUI) { m_SelectTabUI = &selectTabUI; }
    void Show();
    void Hide();
    /// The second part slides in behind the first, and comes out again with the text for `view`.
    void ChangeCategoryDepth(View view);
    /// At rest, with that text.
    void changeText(std::string_view text);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TopButton, m_CurrentDepth, m_CurrentText, m_PosX)

private:
    void Slide(float x, float delay, Action onEnd);

    Need<SpriteView> m_TopButton, m_CurrentDepth;
    Need<Label> m_CurrentText;
    float m_PosX = 140;  // where the second part rests
    Ref<SelectTabUI> m_SelectTabUI;
};

}  // namespace game::PlayersDictionary
