#include "game/dugout/lineup/DugoutRarityEffect.h"

#include <cmath>

#include "engine/core/Time.h"

namespace game {

COMPONENT(DugoutRarityEffect)

namespace {

/// Which part of the shine lies over the card; outside of the card at both ends.
Vec4 ShineAt(double seconds) {
    constexpr double EACH = 2.6, CROSSING = 0.9;
    const double share = std::min(std::fmod(std::max(seconds, 0.0), EACH) / CROSSING, 1.0);
    return {1 - 2 * float(share), 0, 1, 1};
}

}  // namespace

void DugoutRarityEffect::On(const Ref<Widget>& cWidget, EffectType type) {
    const bool isGlorious = type == EffectType::GLORIOUS;
    constexpr double BETWEEN = 0.37;  // not all at once
    m_start = Time::Now() + BETWEEN * Owner().SiblingIndex();
    m_tex->SetColour(isGlorious ? Colour{1, 0.85f, 0.35f} : Colour::White);
    m_tex2->Owner().SetActive(isGlorious);
    m_tex2->SetDepth(cWidget->Depth() + 1);
    // Else the next one begins where it ends, and it is never off the card.
    for (const auto& picture : {m_tex, m_tex2}) picture->GetTexture()->wrap = Wrap::Clamp;
    DugoutFieldEffect::On(cWidget);
}

void DugoutRarityEffect::Follow(const Widget& card) {
    DugoutFieldEffect::Follow(card);
    constexpr double SECOND_ONE = 0.35;
    const double seconds = Time::Now() - m_start;
    m_tex2->SetSize(card.Width(), card.Height());
    m_tex->SetUv(ShineAt(seconds));
    m_tex2->SetUv(ShineAt(seconds - SECOND_ONE));
}

}  // namespace game
