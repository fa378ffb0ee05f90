#pragma once

#include "game/ui/UtilUIBase.h"

namespace game {

/// Celebrates the team that has won. It stays until somebody hides it; its clip calls
/// ShowEndCallback.
class RegularTournament_ReplayWinUI : public UtilUIBase {
public:
    void Show(Action callback);
    void ShowEndCallback();
    void Hide();

    METHODS(RegularTournament_ReplayWinUI, ShowEndCallback)

private:
    Action m_ShowEndCallback;
};

}  // namespace game
