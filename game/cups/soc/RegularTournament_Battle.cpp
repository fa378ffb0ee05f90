/*
 * Slides four panels in from the sides, holds them for a moment and slides them out again.
 * Initialize records where each panel stands and where it waits outside, so it has to run before
 * OnShow or OnHide. Both of these only store their callback; Finish_OnShow and Finish_OnHide run
 * it later.
 */
#include "game/cups/soc/RegularTournament_Battle.h"

namespace game {

COMPONENT(RegularTournament_Battle)

void RegularTournament_Battle::Initialize() {
    constexpr float WIDE = 426, HIGH = 568;
    const auto panel = [](const Need<Node>& node, Vec3 way) {
        const Vec3 inside = node->LocalPosition();
        return Panel{node, inside, inside + way};
    };
    m_panels = {panel(m_GuiLeft, {-WIDE, 0, 0}), panel(m_GuiRight, {WIDE, 0, 0}),
                panel(m_GuiTop, {0, HIGH, 0}), panel(m_GuiBottom, {0, -HIGH, 0})};
}

void RegularTournament_Battle::OnShow(Action callback) {
    m_ShowCallback = std::move(callback);
    m_GameLayer->SetActive(true);
    StartRoutine(Present());
}

/// The lower panel comes last.
Routine RegularTournament_Battle::Present() {
    constexpr float BOTTOM_DELAY = 0.5f;
    for (const Panel& panel : m_panels) {
        panel.node->SetLocalPosition(panel.outside);
        const float delay = &panel == &m_panels.back() ? BOTTOM_DELAY : 0;
        Tween::Move(panel.node, panel.inside, {.seconds = 1, .delay = delay, .local = true});
    }
    // The slide takes 1 second and the lower panel starts 0.5 later, so all four stand after 1.5
    // seconds. The wait of 2.5 leaves one more second to look at them.
    co_await Seconds(1 + BOTTOM_DELAY + 1);
    SlideOut();
}

void RegularTournament_Battle::OnHide(Action callback) {
    m_HideCallback = std::move(callback);
    // Ends a Present that is still waiting, or it would call SlideOut a second time.
    StopRoutines();
    SlideOut();
}

void RegularTournament_Battle::SlideOut() {
    for (const Panel& panel : m_panels) {
        Tween::Move(panel.node, panel.outside, {.seconds = 1, .delay = 1, .local = true});
    }
}

void RegularTournament_Battle::Finish_OnShow() {
    if (m_ShowCallback) m_ShowCallback();
}

void RegularTournament_Battle::Finish_OnHide() {
    m_GameLayer->SetActive(false);
    if (m_HideCallback) m_HideCallback();
}

}  // namespace game
