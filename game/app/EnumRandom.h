#pragma once

#include "engine/data/Random.h"
#include "game/Game.h"

namespace game {

class EnumRandom {
public:
    /// One of the members, each as likely.
    template <NamedEnum T>
    static T RandomEnumValue() {
        const auto& members = EnumTableOf(T{}).Members();
        return static_cast<T>(members[Random::Range(0, static_cast<int>(members.size()))].value);
    }
};

}  // namespace game
