/*
 * Gives the build dialogs what they share: the build tab on which their requests run, and the
 * leader check made before one.
 */
#include "game/league/build/LeagueBuildDialog.h"

#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Screens.h"

namespace game {

void LeagueBuildDialog::Open(LeagueMainViewBuildUI& buildUI, CloseCallback onClose) {
    m_BuildUI = &buildUI;
    LeagueDialog::Open(std::move(onClose));
}

// The refusal isn't waited for; the caller just gets false.
bool LeagueBuildDialog::CheckLeader(const char* title, const char* refusal) {
    const bool isLeader = League::LeagueData::Top().userInfo.IsLeader();
    if (!isLeader) Tell(title, refusal);
    return isLeader;
}

}  // namespace game
