#pragma once

#include "game/cards/CardUI.h"
#include "game/dugout/data/CharaData.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Shows how the trained card has grown in a play.
class BattingCenterCardUI : public UtilUIDialogBase {
public:
    /// Of each pitch's reply; the last one with a card counts.
    void parseRAData(const JSONElement& reply);
    /// Calls back when it has been seen, or at once when there is nothing to see.
    void Compo(Action callback);

    void OnClickClose(const Ref<Node>&) override {}
    void OnClickMisc(const Ref<Node>&) override {}

private:
    Routine ShowGrowth(Dugout::Chara before, Dugout::Chara after, Action callback);

    Dugout::Chara befourChara, afterChara;
};

}  // namespace game
