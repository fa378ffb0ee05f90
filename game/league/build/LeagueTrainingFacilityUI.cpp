/*
 * Shows one place for a training facility and decides what a click on it opens. Show keeps a copy
 * of the facility and whether there is room, and OnClickFacility relies on both later. A built
 * place leads to the upgrade dialog, a free one to the choice of kinds, and a locked one to a
 * hint.
 */
#include "game/league/build/LeagueTrainingFacilityUI.h"

#include "game/league/build/LeagueBuildTrainingFacilitySelectDialog.h"
#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/build/LeagueUpgradeTrainingFacilityDaialog.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueTrainingFacilityUI)

using namespace League;

void LeagueTrainingFacilityUI::Show(const FacilityInfo& facilityInfo, bool isBuild) {
    m_Info = facilityInfo;
    m_IsBuild = isBuild;
    const TopData& top = LeagueData::Top();
    const bool isBuilt = m_Info.Rank() != 0;
    // An unbuilt place shows neither picture nor texts, just its base.
    for (const Ref<Widget>& part :
         {Ref<Widget>(m_Icon), Ref<Widget>(m_Title), Ref<Widget>(m_Level), Ref<Widget>(m_Effect)}) {
        part->Owner().SetActive(isBuilt);
    }
    if (isBuilt) {
        const FacilityLook& look = LookOf(m_Info.Type());
        m_Icon->SetSprite(fmt::format("icon_{}A", look.sprite));
        m_Title->SetSprite(fmt::format("txt_{}", look.sprite));
        m_Level->SetText(fmt::format("[99cc00]{}[-]/{}", m_Info.Rank(), m_Info.MaxRank()));
        const FacilityMaster* level = top.GetFacilityMaster(m_Info.Rank(), m_Info.Type());
        m_Effect->SetText(level ? "[99cc00]" + LeagueText::Percent(level->Correction()) + "[-]"
                                : "");
    }
    // The base tells the three states apart: built, free, locked. isBuild matters only while
    // nothing is built.
    m_Base->SetSprite(isBuilt ? "button_01" : isBuild ? "button_02" : "button_03");
    // The badge is for the leader alone, who is the one able to act on it. A locked place never
    // has one, even if IsUpgrade() holds.
    m_Badge->SetActive(top.userInfo.IsLeader() && (isBuilt || isBuild) && m_Info.IsUpgrade());
    Owner().SetActive(true);
}

// If the next stadium has more places than the present one, say 4 against 3, a single building
// step is promised. If it doesn't, or the present one is unknown, the hint just says to build
// further. It is empty when there is no next stadium.
std::string LeagueTrainingFacilityUI::LockHint() {
    const TopData& top = LeagueData::Top();
    const StadiumMaster* next = top.NextStadium();
    if (!next) return "";
    const StadiumMaster* now = top.GetStadiumMaster(top.guildInfo.StadiumID());
    return now && next->MaxFacilityCount() > now->MaxFacilityCount()
               ? "スタジアムをあと1回建設すると施設枠が1枠開放されます"
               : "スタジアムをさらに建設すると開放されます";
}

void LeagueTrainingFacilityUI::OnClickFacility(LeagueMainViewBuildUI& buildUI) {
    // Hidden on the click itself; the next Show decides about it anew.
    m_Badge->SetActive(false);
    if (m_Info.Rank() != 0) {
        return Dialog<LeagueUpgradeTrainingFacilityDaialog>()->Show(buildUI, m_Info);
    }
    const TopData& top = LeagueData::Top();
    const StadiumMaster* stadium = top.GetStadiumMaster(top.guildInfo.StadiumID());
    if (!m_IsBuild) {
        Tell("練習場", "[FF0000]施設枠が不足しています\n※" + LockHint() + "[-]");
    } else if (stadium && top.GetInstalledFacilityCount() < stadium->MaxFacilityCount()) {
        // m_IsBuild dates from the last Show, so the places are counted again before the choice
        // opens. If they have been filled since, the player is told and the tab is redrawn to show
        // the current state.
        Dialog<LeagueBuildTrainingFacilitySelectDialog>()->Show(buildUI);
    } else {
        Tell("練習場", "[FF0000]施設枠が不足しています[-]");
        buildUI.UpdateAfterBuild();
    }
}

}  // namespace game
