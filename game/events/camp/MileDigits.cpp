/*
 * Draws miles through DigitSprites, which gets the sprite names as the pattern "num_{0}".
 */
#include "game/events/camp/MileDigits.h"

#include "game/batting/modes/DigitSprites.h"

namespace game::QuizBatting {

void ShowMiles(const std::vector<Ref<SpriteView>>& digits, int miles) {
    DigitSprites::Show(digits, miles, "num_{0}");
}

}  // namespace game::QuizBatting
