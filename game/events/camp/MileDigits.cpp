#include "game/events/camp/MileDigits.h"

#include <algorithm>

#include "game/batting/modes/DigitSprites.h"

namespace game::QuizBatting {

void ShowMiles(const std::vector<Ref<SpriteView>>& digits, int miles) {
    int limit = 1;
    for (size_t i = 0; i < std::min<size_t>(digits.size(), 9); ++i) limit *= 10;
    DigitSprites::Show(digits, std::clamp(miles, 0, limit - 1), "num_{0}");
}

}  // namespace game::QuizBatting
