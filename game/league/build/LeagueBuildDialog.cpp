#include "game/league/build/LeagueBuildDialog.h"

#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Screens.h"

namespace game {

void LeagueBuildDialog::Open(LeagueMainViewBuildUI& buildUI, CloseCallback onClose) {
    m_BuildUI = &buildUI;
    LeagueDialog::Open(std::move(onClose));
}

void LeagueBuildDialog::Send(Routine change) {
    m_BuildUI->StartRoutine(UpdateAfter(std::move(change)));
}

Routine LeagueBuildDialog::UpdateAfter(Routine change) {
    co_await change;
    m_BuildUI->UpdateAfterBuild();
}

bool LeagueBuildDialog::CheckLeader(const char* title, const char* refusal) {
    const bool isLeader = League::LeagueData::Top().userInfo.IsLeader();
    if (!isLeader) Tell(title, refusal);
    return isLeader;
}

}  // namespace game
