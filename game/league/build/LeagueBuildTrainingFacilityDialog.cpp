/*
 * Offers the first rank of a chosen kind of training facility, with its cost, its effect and what
 * still prevents building. Show remembers the kind, fills the labels and opens the dialog. It can
 * close in two ways: BACK tells the caller's callback to return to the choice of kinds, while NONE
 * comes before the request to build.
 */
#include "game/league/build/LeagueBuildTrainingFacilityDialog.h"

#include "game/league/LeagueWidgets.h"
#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueBuildTrainingFacilityDialog)

using namespace League;

void LeagueBuildTrainingFacilityDialog::Show(LeagueMainViewBuildUI& buildUI,
                                             TrainingFacilityType type,
                                             CloseCallback closeCallback) {
    m_Type = type;
    const TopData& top = LeagueData::Top();
    const FacilityMaster* found = top.GetFacilityMaster(1, type);
    const FacilityMaster first = found ? *found : FacilityMaster();
    const FacilityLook& look = LookOf(type);
    const bool hasMoney = top.guildInfo.Money() >= first.Price();
    const bool hasLevel = top.guildInfo.Level() >= first.NextLevel();
    const bool isLeader = top.userInfo.IsLeader();

    m_Icon->SetSprite(fmt::format("icon_{}A", look.sprite));
    m_TitleSprite->SetSprite(fmt::format("txt_{}", look.sprite));
    m_Title->SetText(fmt::format("{}練習場", look.name));
    m_Money->SetText(LeagueText::Money(top.guildInfo.Money()));
    m_Money->SetColour(LeagueWidgets::HasEnough(hasMoney));
    m_Cost->SetText(LeagueText::Money(first.Price()));
    m_Level->SetText(fmt::format("[44D300FF]{}[-]", first.Rank()));
    m_Effect->SetText("[44D300FF]" + LeagueText::Percent(first.Correction()) + "[-]");
    m_BuildButton->SetActive(found && hasLevel && isLeader && hasMoney);
    // The level line names the level needed: if NextLevel() is 5, it says "リーグLv.5以上が必要です".
    m_Notice->SetText(
        std::string(hasMoney ? "" : "リーグ資金が足りません\n") +
        (hasLevel ? "" : fmt::format("リーグLv.{}以上が必要です\n", first.NextLevel())) +
        (isLeader ? "" : "代表以外は建設できません\n"));
    Open(buildUI, std::move(closeCallback));
}

void LeagueBuildTrainingFacilityDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(BACK);
}

// Closing with NONE keeps the choice of kinds from coming back. The request needs only the kind
// kept by Show and runs on the build tab, as this dialog is already closed.
void LeagueBuildTrainingFacilityDialog::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Close(NONE);
    if (CheckLeader("練習施設建設", "代表のみ建設可能です")) {
        m_BuildUI->Change(LeagueUtil::DBRequsetLeagueBuildFacility(m_Type));
    }
}

}  // namespace game
