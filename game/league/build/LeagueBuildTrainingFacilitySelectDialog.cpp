/*
 * Lists the kinds of training facility with level and effect, and covers those that the league
 * already has. Picking a free kind closes this list and opens the build dialog for it, which can
 * lead back here through a callback. Coming back runs Show again, so the list is filled from the
 * current data.
 */
#include "game/league/build/LeagueBuildTrainingFacilitySelectDialog.h"

#include "game/league/build/LeagueBuildTrainingFacilityDialog.h"
#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueBuildTrainingFacilitySelectDialog)

using namespace League;

void LeagueBuildTrainingFacilitySelectDialog::Show(LeagueMainViewBuildUI& buildUI) {
    const TopData& top = LeagueData::Top();
    for (size_t i = 0; i < m_Kinds.size(); ++i) {
        // The index is the kind itself, so m_Kinds has to be in the order of TrainingFacilityType.
        const auto type = static_cast<TrainingFacilityType>(i);
        const FacilityInfo* facility = top.GetFacilityInfo(type);
        const bool isBuilt = facility && facility->Rank() != 0;
        // A kind that isn't built has no rank to look up; it is shown with level "1" and the
        // fallback effect below.
        const FacilityMaster* level =
            isBuilt ? top.GetFacilityMaster(facility->Rank(), type) : nullptr;
        m_Kinds[i].level->SetText(
            isBuilt ? fmt::format("{}/{}", facility->Rank(), facility->MaxRank()) : "1");
        m_Kinds[i].effect->SetText(LeagueText::Percent(level ? level->Correction() : 0.5f));
        m_Kinds[i].mask->SetActive(isBuilt);
    }
    Open(buildUI);
}

/// Opening a dialog locks all its buttons, and frees them when it has come.
void LeagueBuildTrainingFacilitySelectDialog::DoOpenCallback() {
    // The base has to run first: it frees the buttons, and the loop then disables the covered ones
    // again.
    LeagueBuildDialog::DoOpenCallback();
    for (const Kind& kind : m_Kinds) kind.button->Get<Button>()->SetEnabled(!kind.mask->Active());
}

void LeagueBuildTrainingFacilitySelectDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    Close(NONE);
    const auto back = [this](int answer) {
        if (answer == LeagueBuildTrainingFacilityDialog::BACK && m_BuildUI) Show(*m_BuildUI);
    };
    // nNum counts from 1, the kinds from 0: button 3 opens kind 2.
    Dialog<LeagueBuildTrainingFacilityDialog>()->Show(
        *m_BuildUI, static_cast<TrainingFacilityType>(nNum - 1), Bind(this, back));
}

}  // namespace game
