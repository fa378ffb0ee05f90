#pragma once

#include "game/dugout/lineup/DugoutSubSceneBase.h"

namespace game {

/// The way to a card's main ability, from panels for other developments.
struct MainAbilityButton {
    /// Grey when the ability is as high as it can be.
    static void Show(Node& button, bool shown);
    /// `from`: the player came from there to this panel.
    static void Press(const Dugout::Chara& card, bool canBeRaised, DugoutOrigin from);
    /// `canBeRaised`: other developments let it go further.
    static Answer<> TellMost(bool canBeRaised);
};

}  // namespace game
