#pragma once

#include <functional>
#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Shows a rarity's badge while the clip whose name ends in "Evolution" plays. An event of that
/// clip ends it.
class CardEvolution : public Component {
public:
    void Show(const std::string& rarityName, std::function<void()> callback);
    void FinishAnimation();

    FIELDS(Rarity)
    METHODS(CardEvolution, FinishAnimation)

private:
    static constexpr const char* strEndAnimName = "Evolution";

    Need<SpriteView> Rarity;
    std::function<void()> m_EvolutionCallback;
};

}  // namespace game
