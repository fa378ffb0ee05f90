#pragma once

#include "game/Game.h"

namespace game {

class PennantRoot;

ENUM(PennantViewType, NONE = 0, TOP, VS, REPLAY, RESULT, RECORD, RANKING)

/// Base of the season's views: the component at the top of a scene file of its own, on a copy of
/// the template ui/SubScene. PennantRoot adds the file on the first visit and then keeps it.
class PennantView : public Component {
public:
    /// Asks the server for what it shows, and comes up.
    virtual Routine Initialize() { co_return; }
    virtual void Hide() {}

    Ref<PennantRoot> m_cPennantRoot;  // from the start
};

}  // namespace game
