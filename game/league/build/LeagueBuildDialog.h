#pragma once

#include "game/league/LeagueDialog.h"

namespace game {

class LeagueMainViewBuildUI;

/// Base of the dialogs in which the leader builds. Everybody may look.
class LeagueBuildDialog : public LeagueDialog {
protected:
    void Open(LeagueMainViewBuildUI& buildUI, CloseCallback onClose = {});
    /// Tells everybody else that he can't.
    static bool CheckLeader(const char* title, const char* refusal);

    Ref<LeagueMainViewBuildUI> m_BuildUI;
};

}  // namespace game
