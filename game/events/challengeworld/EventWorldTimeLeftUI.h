#pragma once

#include <optional>

#include "game/net/EventInfo.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// How long the challenge world is still open, for screens inside it. It can be left for a while.
class EventWorldTimeLeftUI : public UtilUIBase {
public:
    /// None: the world of the last time. `endCallback` runs when its time is over.
    void Show(const std::optional<EventWorld::EventInfo>& eventInfo, Action endCallback,
              Action pauseCallback, bool showPauseButton);
    void Hide();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TimeLeftLabel, m_PauseButton)

private:
    Routine UpdateTime();

    Need<Label> m_TimeLeftLabel;
    Need<Node> m_PauseButton;
    std::optional<EventWorld::EventInfo> m_CachedEventInfo;
    RoutineHandle m_countdown;
    Action m_endEventOpenCallback, m_pauseEventCallback;
};

}  // namespace game
