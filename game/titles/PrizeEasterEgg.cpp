/*
 * Counts idle seconds frame by frame and, past the limit, sends two lights on a flight, then hides
 * them. CountReset starts the count anew when the player acts. It leaves m_IsShowEffect set, so
 * one component flies its lights once.
 */
#include "game/titles/PrizeEasterEgg.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(PrizeEasterEgg)

void PrizeEasterEgg::OnFrame() {
    if (m_IsShowEffect) return;
    m_Count += Time::Delta();
    if (m_Count > m_TimerCount) ShowEffect();
}

void PrizeEasterEgg::CountReset() {
    m_Effect01->Owner().SetActive(false);
    m_Effect02->Owner().SetActive(false);
    m_Count = 0;
}

void PrizeEasterEgg::ShowEffect() {
    constexpr Axes Left{.x = -300}, Up{.y = 500};
    const auto fly = [](const Ref<ParticleSystem>& light, Axes first, Axes then,
                        std::function<void()> onEnd) {
        const auto move = [light](Axes to, std::function<void()> onComplete) {
            Tween::Move(light, to,
                        {.seconds = 5,
                         .easing = Easing::Linear,
                         .local = true,
                         .onComplete = std::move(onComplete)});
        };
        light->Owner().SetActive(true);
        // The second leg starts when the first one ends, so a flight takes 5 + 5 = 10 seconds.
        move(first, [move, then, onEnd = std::move(onEnd)] { move(then, onEnd); });
    };
    m_IsShowEffect = true;
    // Both flights last equally long, so the end of one serves for hiding both.
    fly(m_Effect01, Left, Up, [this] { StartRoutine(HideEffect()); });
    fly(m_Effect02, Up, Left, nullptr);
}

Routine PrizeEasterEgg::HideEffect() {
    m_Effect01->Stop();
    m_Effect02->Stop();
    co_await Seconds(2);
    m_Effect01->Owner().SetActive(false);
    m_Effect02->Owner().SetActive(false);
}

}  // namespace game
