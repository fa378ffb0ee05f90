#pragma once

#include <vector>

#include "game/Game.h"

namespace game::UI::UtilScrollView {

/// A row of any height.
class BaseScrollViewElement : public Component {
public:
    virtual float GetHeightUpper() = 0;  // above its node
    virtual float GetHeightBelow() = 0;
    virtual float GetWidth() = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

/// Stacks rows of different heights downwards, with a gap above each.
class ScrollViewElementsAdjuster : public Component {
public:
    void SetElements(const std::vector<Ref<BaseScrollViewElement>>& elements);
    void AddElement(BaseScrollViewElement& element);
    void Reset();

    FIELDS(m_Height)

private:
    float m_Height = 0;  // the gap
    Ref<BaseScrollViewElement> m_PrevElement;
    float m_CurrentHeight = 0;
    bool m_IsFirst = true;
};

}  // namespace game::UI::UtilScrollView
