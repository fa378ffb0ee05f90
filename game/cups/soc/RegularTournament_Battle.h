#pragma once

#include <array>

#include "game/ui/UtilUIBase.h"

namespace game {

/// Four panels that slide in from all sides, stay for a moment, and leave.
class RegularTournament_Battle : public UtilUIBase {
public:
    /// Once, while the panels stand in their places.
    void Initialize();
    void OnShow(Action callback);
    void OnHide(Action callback);
    void OnClickMisc(const Ref<Node>&) override {}

    // Called by clips
    void Finish_OnShow();
    void Finish_OnHide();

    FIELDS(m_GameLayer, m_GuiLeft, m_GuiRight, m_GuiTop, m_GuiBottom)
    METHODS_OF(RegularTournament_Battle, UtilUIBase, Finish_OnShow, Finish_OnHide)

private:
    struct Panel {
        Ref<Node> node;
        Vec3 inside, outside;
    };

    Routine Present();
    void SlideOut();

    Need<Node> m_GameLayer;  // shows meanwhile
    Need<Node> m_GuiLeft, m_GuiRight, m_GuiTop, m_GuiBottom;
    std::array<Panel, 4> m_panels;
    Action m_ShowCallback, m_HideCallback;
};

}  // namespace game
