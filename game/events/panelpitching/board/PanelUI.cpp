/*
 * Picks the sprites of a panel from its data and the present pitcher, and shows them as a stack of
 * views that share one size. PanelUI handles the common parts and the flight of a panel;
 * PanelIndicator adds a frame and a bonus hint, and keeps them in size through
 * ChangeSizeAdditional(), which each ChangeSize() calls.
 */
#include "game/events/panelpitching/board/PanelUI.h"

#include <cmath>

#include "engine/motion/Tween.h"
#include "game/events/panelpitching/StruckoutManager.h"

namespace game::Struckout {

COMPONENT(PanelUI)
COMPONENT(PanelIndicator)

// The look

bool PanelSelector::ShouldShowSpecialAttack(const PanelData& panel) {
    return StruckoutManager::I()->CurrentPitcherData().MeetsSpecialAttack(panel.SpecialKind);
}

bool PanelSelector::IsHighlighted(const PanelData& panel) {
    using enum SpecialPanelKind;
    // CENTRAL and PACIFIC count as plain here: they are highlighted only if the pitcher meets
    // them. Other special kinds are highlighted for everyone, and a pitcher with an index bonus
    // highlights all panels.
    const bool isPlain =
        panel.SpecialKind == NORMAL || panel.SpecialKind == CENTRAL || panel.SpecialKind == PACIFIC;
    return !isPlain || ShouldShowSpecialAttack(panel) ||
           StruckoutManager::I()->GetCurrentPitcherIndexBonusRate() > 0;
}

std::string PanelSelector::SelectPanelSpriteName(const PanelData& panel) {
    return "panel_" + EnumExtention::ToStringForSpriteName(panel.Kind) +
           (IsHighlighted(panel) ? "_special" : "");
}

std::string PanelSelector::SelectRibbonSpriteName(const PanelData& panel) {
    return "ribbon_" + EnumExtention::ToStringForSpriteName(panel.SpecialKind);
}

// The panel

void PanelUI::SetUp(const PanelData& data) {
    Owner().SetActive(data.IsEnabled);
    if (!data.IsEnabled) return;
    m_Panel->SetSprite(PanelSelector::SelectPanelSpriteName(data));
    m_Ribbon->Owner().SetActive(data.SpecialKind != SpecialPanelKind::NORMAL);
    m_Ribbon->SetSprite(PanelSelector::SelectRibbonSpriteName(data));
    m_SpecialAttack->Owner().SetActive(PanelSelector::ShouldShowSpecialAttack(data));
}

void PanelUI::ChangeSize(int size) {
    for (const auto& part : {m_Panel, m_Ribbon, m_SpecialAttack}) part->SetSize(size, size);
    ChangeSizeAdditional(size);
}

void PanelUI::Raise(int depth) {
    for (const auto& part : {m_Panel, m_Ribbon, m_SpecialAttack}) {
        // Taking off the last raise makes repeated calls harmless: depth 3 becomes 53 with
        // Raise(50), stays 53 with another, and is 3 again after Raise(0).
        part->SetDepth(part->Depth() + depth - m_raised);
    }
    m_raised = depth;
}

void PanelUI::FlyFrom(Vec3 place, int size, float delay) {
    constexpr int overOthers = 50;
    TweenOptions options{.seconds = FlightTime, .delay = delay, .easing = Easing::CubicOut};
    // Has to be read before ChangeSize() below overwrites the width to which the panel must grow
    // back.
    const auto full = static_cast<float>(Width());
    ChangeSize(size);
    Raise(overOthers);
    Tween::MoveFrom(*this, place, options);
    // Set only after MoveFrom() has been called, so that the panel is lowered once, by the size
    // tween that ends at the same time.
    options.onComplete = [this] { Raise(0); };
    Tween::Value(
        *this, static_cast<float>(size), full,
        [this](float now) { ChangeSize(static_cast<int>(std::lround(now))); }, options);
}

// The place

void PanelIndicator::SetUp(const PanelData& data, int size, bool whetherShowAddtive) {
    PanelUI::SetUp(data);
    ChangeSize(size);
    ShowPanelFrame(false);
    m_Additive->Owner().SetActive(whetherShowAddtive);
}

void PanelIndicator::ChangeSizeAdditional(int size) {
    constexpr int frame = 5;
    m_Additive->SetSize(size, size);
    // The frame is 5 larger than the panel: 105 for a size of 100.
    m_Frame->SetSize(size + frame, size + frame);
}

}  // namespace game::Struckout
