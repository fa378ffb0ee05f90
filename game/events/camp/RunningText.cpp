/*
 * Shows a text centred if it fits its window, or else moves it along in an endless tween.
 */
#include "game/events/camp/RunningText.h"

#include <algorithm>

#include "engine/motion/Tween.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::RunningText)

namespace {

constexpr const char* RunName = "RunningText";

}  // namespace

void RunningText::OnDisable() {
    Tween::Stop(*this, RunName);
}

void RunningText::Show(const std::string& text, float delay, float seconds) {
    // A loop from an earlier text would go on moving the new one.
    Tween::Stop(*this, RunName);
    m_Label->SetText(text);
    const bool isTooLong = m_Label->Width() > m_Width;
    Place(isTooLong ? 0 : 0.5f);
    if (!isTooLong) return;
    // The value runs to 2 but is capped at 1: with 8 seconds, the text moves for 4 and rests for
    // 4.
    Tween::Value(*this, 0, 2, [this](float share) { Place(std::min(share, 1.0f)); },
                 {.seconds = seconds,
                  .delay = delay,
                  .easing = Easing::Linear,
                  .loop = Loop::Repeat,
                  .name = RunName});
}

void RunningText::Place(float share) {
    const auto window = static_cast<float>(m_Width), text = static_cast<float>(m_Label->Width());
    // Window 629 and text 829 give x = 100 at share 0 and -100 at share 1.
    m_Label->Owner().SetLocalPosition({(window - text) * (share - 0.5f), 0, 0});
}

}  // namespace game::QuizBatting
