#pragma once

#include <concepts>

#include "game/Game.h"
#include "game/app/FloatChangeChecker.h"

namespace game {

/// A value that knows whether it changed since it was last applied.
template <class T>
concept IValueChangeChecker = requires(const T& read, T& written) {
    { read.WhetherValueChanged() } -> std::same_as<bool>;
    written.Reflect();
};

struct ColorChangeChecker {
    bool WhetherValueChanged() const { return !(Value == m_PrevValue); }
    void Reflect() { m_PrevValue = Value; }

    Colour Value;

private:
    Colour m_PrevValue;
};

static_assert(IValueChangeChecker<ColorChangeChecker> && IValueChangeChecker<FloatChangeChecker>);

}  // namespace game
