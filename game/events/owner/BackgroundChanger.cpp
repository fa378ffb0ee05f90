/*
 * Chooses the event's background and fades between a plain picture and its blurred twin.
 * ChangeBackground records the new type, loads its texture and derives the start and end alpha for
 * Fade, which drives the upper picture.
 */
#include "game/events/owner/BackgroundChanger.h"

#include <array>
#include <utility>

#include "engine/motion/Tween.h"
#include "game/resources/AssetBundleManager.h"

namespace game::Management {

COMPONENT(Management::BackgroundChanger)

namespace {

using enum BackgroundChanger::BackgroundType;

/// By BackgroundType
constexpr std::array BackgroundNames = {"Bg_Event_01", "Bg_Event_02", "Bg_Event_03",
                                        "Bg_Event_01blur", "Bg_Event_02blur"};

bool IsBlurred(BackgroundChanger::BackgroundType type) {
    return type == NORMAL_BLUR || type == DUGOUT_BLUR;
}

BackgroundChanger::BackgroundType TwinOf(BackgroundChanger::BackgroundType type) {
    switch (type) {
        case NORMAL:
            return NORMAL_BLUR;
        case NORMAL_BLUR:
            return NORMAL;
        case DUGOUT:
            return DUGOUT_BLUR;
        case DUGOUT_BLUR:
            return DUGOUT;
        default:
            return NONE;
    }
}

}  // namespace

void BackgroundChanger::ChangeBackground(BackgroundType type) {
    // The same type again would restart the fade, and NONE has no entry in BackgroundNames.
    if (type == m_CurrentBackgroundType || type == NONE) return;
    const BackgroundType before = std::exchange(m_CurrentBackgroundType, type);
    AssetBundleManager::order()->LoadTexture(m_BlurBG, AssetBundleId::MANAGEMENT,
                                             BackgroundNames.at(size_t(type)), {});
    const float alpha = IsBlurred(type) ? 1 : 0;
    // Only twins fade: NORMAL to NORMAL_BLUR runs from 0 to 1. DUGOUT to NORMAL_BLUR gives 1 and
    // 1, which Fade shows at once.
    Fade(before == TwinOf(type) ? 1 - alpha : alpha, alpha);
}

void BackgroundChanger::Fade(float from, float to) {
    constexpr float FADE_SECONDS = 0.3f;
    // An older fade still running would go on writing its own alpha over the new one.
    Tween::Stop(*this);
    const auto show = [this](float alpha) {
        m_BlurBG->SetAlpha(alpha);
        m_BlurBG->Owner().SetActive(alpha > 0);
    };
    show(from);
    if (from == to) return;
    Tween::Value(*this, from, to, show, {.seconds = FADE_SECONDS, .easing = Easing::Linear});
}

}  // namespace game::Management
