#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Text.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Numbers made of sprites, one for each place, units first.
class DigitSprites {
public:
    static constexpr size_t MostPlaces = 10;  // of an int
    using Sprites = std::vector<engine::Ref<toolkit::SpriteView>>;

    /// Shows a number without zeros in front, or nines when it has more places. `name` is that of
    /// the sprites, "{0}" being the digit. Returns how many places it takes; the others are
    /// switched off.
    static size_t Show(const Sprites& digits, int number, const std::string& name) {
        int64_t end = 1;
        for (size_t i = 0; i < std::min(digits.size(), MostPlaces); ++i) end *= 10;
        number = static_cast<int>(std::clamp<int64_t>(number, 0, end - 1));
        size_t used = 0;
        for (size_t i = 0; i < digits.size(); ++i, number /= 10) {
            const bool isShown = i == 0 || number > 0;
            digits[i]->SetEnabled(isShown);
            if (!isShown) continue;
            digits[i]->SetSprite(engine::Replace(name, "{0}", std::to_string(number % 10)));
            digits[i]->SizeToSprite();
            used = i + 1;
        }
        return used;
    }

    /// Of the places from `first` on.
    static float Width(const Sprites& digits, size_t first, size_t used) {
        float width = 0;
        for (size_t i = first; i < used; ++i) width += static_cast<float>(digits[i]->Width());
        return width;
    }

    /// Side by side, the highest place at `start`.
    static void PlaceFrom(const Sprites& digits, size_t used, engine::Vec3 start) {
        for (size_t i = used; i-- > 0;) {
            digits[i]->Owner().SetLocalPosition(start);
            start.x += static_cast<float>(digits[i]->Width());
        }
    }

    /// From the units on to the left; they stay where they are.
    static void PlaceLeftOfUnits(const Sprites& digits, size_t used, float scale = 1) {
        if (digits.empty()) return;
        engine::Vec3 place = digits[0]->Owner().LocalPosition();
        for (size_t i = 1; i < used; ++i) {
            place.x -= static_cast<float>(digits[i]->Width()) * scale;
            digits[i]->Owner().SetLocalPosition(place);
        }
    }
};

}  // namespace game
