#pragma once

#include <functional>

#include "game/dugout/data/DugoutSlots.h"

namespace game {

class DugoutCharaDragThumbnail;
class Lineup;

/// A main screen as its panels see it: that of the dugout, or of the cup's.
class DugoutPanelOwner {
public:
    using Callback = std::function<void()>;
    INNER_ENUM(Scene, NONE = -1, Field = 0, Bullpen, BattingOrder, TeamAbility, ActiveSubAbility,
               Rule, Reinforce)  // the last two only in the cup's

    /// `cData`: the card that the bench begins with, while cards are being changed. `bHide`: the
    /// panel that shows goes first.
    virtual void ChangeScene(Scene eType, const Dugout::Chara& cData, bool bHide) = 0;
    virtual Scene GetFieldOrBullpen() const = 0;  // which of them showed last

    // Changing cards

    virtual bool IsChangeMode() const = 0;
    virtual Lineup& Team() = 0;  // as it stands on the screen
    /// Asks the server what that team could do.
    virtual void DBRequestChangeChara(Callback Success, Callback Failure) = 0;
    /// Saves the team as it stands.
    virtual void FinishChange(Callback Success, Callback Failure) = 0;
    /// Two cards have changed their places, and the rows have, too.
    virtual void OnCharaChanged() = 0;

    virtual DugoutCharaDragThumbnail& DragThumbnail() = 0;
    virtual bool IsCatching() const = 0;  // a card is being dragged: taps don't count

protected:
    ~DugoutPanelOwner() = default;
};

}  // namespace game
