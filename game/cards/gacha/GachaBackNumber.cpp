/*
 * Lets two digits roll through random sprites for a while, then settles them on the player's
 * number or on question marks, as the caller chose at the start.
 */
#include "game/cards/gacha/GachaBackNumber.h"

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"

namespace game {

COMPONENT(GachaBackNumber)

void GachaBackNumber::Shuffle(bool question, const std::string& uniform) {
    SetActiveNumbers(true);
    // An earlier roll must not go on beside this one and set its own result.
    Tween::Stop(*this);
    Tween::Value(
        *this, 1, 2,
        [this](float) {
            // The tween's value is not used, only its steps: each gives both places a new digit.
            for (const auto& number : m_Numbers) {
                number->SetSprite(NUMBER_SPRITE_HEADER + std::to_string(Random::Range(0, 10)));
            }
        },
        {.seconds = m_BackNumberShuffleTime,
         .easing = Easing::QuintOut,
         .onComplete = [this, question, uniform] {
             question ? SetQuestionSprite() : SetNumberSprite(uniform);
         }});
}

void GachaBackNumber::SetActiveNumbers(bool active) {
    for (const auto& number : m_Numbers) number->Owner().SetActive(active);
}

void GachaBackNumber::SetQuestionSprite() {
    for (const auto& number : m_Numbers) {
        number->SetSprite("team_number_question");
        number->SizeToSprite();
    }
}

void GachaBackNumber::SetNumberSprite(const std::string& uniform) {
    const auto name = [&uniform](size_t digit) {
        return NUMBER_SPRITE_HEADER +
               (digit < uniform.size() ? uniform.substr(digit, 1) : std::string("none"));
    };
    const bool hasTwo = uniform.size() > 1;
    // The right-hand digit comes first: "27" puts 7 there and 2 on the left. "5" leaves the left
    // one at "none", and an empty text leaves both so.
    m_Numbers[0]->SetSprite(name(hasTwo ? 1 : 0));
    m_Numbers[1]->SetSprite(hasTwo ? name(0) : NUMBER_SPRITE_HEADER + std::string("none"));
}

}  // namespace game
