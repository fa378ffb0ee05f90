#pragma once

#include "game/dugout/lineup/Dugout2016SceneRoot.h"

namespace game {

/// The dugout of the cup's team. The player's cards are developed here as in the other one: only
/// the main screen differs, and where requests go.
class DugoutSOCSceneRoot : public Dugout2016SceneRoot {
public:
    static void PreloadAction();

protected:
    std::string_view FileOf(int subScene) const override;
    const char* Music() const override { return "soc_dugout2"; }
};

}  // namespace game
