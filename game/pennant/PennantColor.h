/*
 * Holds the palette of the season's screens and the widget code that shows how a match changed the
 * race points. The sign of the change picks the arrow, the word and the gradient together, so the
 * three can't disagree.
 */
#pragma once

#include <cstdlib>
#include <string>

#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Baseball::Pennant {

// Takes channels from 0 to 255 and scales them to 0 to 1, fully opaque: (255, 204, 0) becomes 1,
// 0.8, 0.
constexpr engine::Colour Rgb(int red, int green, int blue) {
    return {red / 255.0f, green / 255.0f, blue / 255.0f, 1};
}

/// The colours of the season's screens, which are dark.
struct PennantColor {
    struct Gradient {
        engine::Colour top, bottom;
    };

    static constexpr engine::Colour White = Rgb(255, 255, 255);
    static constexpr engine::Colour Black = Rgb(42, 37, 3);
    static constexpr engine::Colour Yellow = Rgb(208, 184, 74);
    static constexpr engine::Colour Gray = Rgb(96, 99, 110);
    static constexpr Gradient GradientRP_Red{Rgb(255, 0, 0), Rgb(255, 204, 0)};
    static constexpr Gradient GradientRP_Blue{Rgb(16, 125, 210), Rgb(7, 255, 205)};
    static constexpr Gradient GradientRP_Green{Rgb(153, 204, 210), Rgb(204, 255, 205)};

    /// Race points that were won are red, lost ones blue.
    static void Paint(toolkit::Label& label, bool isWon) {
        const Gradient& gradient = isWon ? GradientRP_Red : GradientRP_Blue;
        label.SetGradient(true, gradient.top, gradient.bottom);
    }
};

/// What a match has brought, as "▲ 12 UP!"; nothing for 0.
inline void ShowRacePointChange(toolkit::SpriteView& arrow, toolkit::Label& points,
                                toolkit::Label& word, int change) {
    // A change of -12 gives the down icon, "12" and " DOWN..." in blue; the sign is shown by arrow
    // and word alone.
    const bool isUp = change > 0;
    arrow.SetSprite(isUp ? "up_icon" : "down_icon");
    points.SetText(std::to_string(std::abs(change)));
    word.SetText(isUp ? " UP!" : " DOWN...");
    for (toolkit::Label* label : {&points, &word}) PennantColor::Paint(*label, isUp);
    // Switched both ways on each call, so parts hidden by a 0 come back with the next real change.
    for (engine::Node* part : {&arrow.Owner(), &points.Owner(), &word.Owner()}) {
        part->SetActive(change != 0);
    }
}

}  // namespace game::Baseball::Pennant
