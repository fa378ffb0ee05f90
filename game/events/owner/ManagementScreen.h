#pragma once

#include "game/events/owner/SceneRoot.h"
#include "game/ui/UtilUIBase.h"

namespace game::Management {

/// Base of the event's screens. They come and go by clips that end in "In" and "Out".
class ManagementScreen : public UtilUIBase {
protected:
    /// Shows that sub-scene when this screen has gone. Nothing can be touched until then.
    void LeaveFor(SceneRoot::SUBSCENE subScene);

private:
    Routine Leave(SceneRoot::SUBSCENE subScene);
};

}  // namespace game::Management
