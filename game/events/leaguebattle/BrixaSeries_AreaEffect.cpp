/*
 * Plays a timed announcement: the sprite for the areas appears, then the one for the word, and
 * after a rest both vanish and the callback runs. Enable holds back touches and buttons for as
 * long as it lasts.
 */
#include "game/events/leaguebattle/BrixaSeries_AreaEffect.h"

#include "engine/motion/Tween.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(BrixaSeries_AreaEffect)

void BrixaSeries_AreaEffect::Show(int area, Action callback) {
    constexpr const char* names[] = {"area_1st", "area_2nd", "area_3rd", "area_last"};
    // Areas 2 to 4 pick entries 1 to 3; any other number falls back to entry 0, so the index stays
    // in range.
    m_Area->SetSprite(names[area >= 2 && area <= 4 ? area - 1 : 0]);
    m_Text->SetSprite("open");
    Hide();
    Enable(true);
    StartRoutine(Play(std::move(callback)));
}

void BrixaSeries_AreaEffect::Hide() {
    for (const auto& sprite : {m_Area, m_Text}) {
        sprite->SetColour(Colour::White.WithAlpha(0));
        sprite->Owner().SetLocalScale({2, 2, 1});
    }
}

Routine BrixaSeries_AreaEffect::Play(Action callback) {
    Appear(m_Area);
    co_await Seconds(1);
    Appear(m_Text);
    // Counted from the start of a one-second tween, which leaves 0.7 seconds at rest.
    co_await Seconds(1.7f);
    Hide();
    // Last: this ends with the node.
    const Action then = std::move(callback);
    Enable(false);
    if (then) then();
}

void BrixaSeries_AreaEffect::Appear(const Ref<SpriteView>& sprite) {
    const auto show = [sprite](float value) {
        sprite->SetAlpha(value);
        sprite->Owner().SetLocalScale({2 - value, 2 - value, 1});
    };
    Tween::Value(sprite, 0, 1, show, {.seconds = 1, .easing = Easing::BackInOut});
}

void BrixaSeries_AreaEffect::Enable(bool on) {
    SetActiveBlockTouch(on);
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetActive(on);
    SetButtonEnable(!on);
    SetBackScreen(on);
}

}  // namespace game
