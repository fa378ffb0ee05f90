/*
 * Lists the player's earlier matches under tabs and opens a match's replay or result.
 * SetPennantData fills all three lists at once, so a change of tab only shows one and hides the
 * others. Clicks inside a row act on that match, and clicks elsewhere choose a tab. Replay and
 * result run as routines of the root, which is reached through the scene given to SetPennantData.
 */
#include "game/pennant/record/Pennant_RecordUI.h"

#include "game/app/UtilSystem.h"
#include "game/pennant/PennantColor.h"
#include "game/pennant/PennantRoot.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/UIExtension.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PennantRecordItem)
COMPONENT(Pennant_RecordUI)

void PennantRecordItem::InitInfo(const PennantRecord::RecordParts& parts) {
    const bool isWon = parts.result != 0;
    m_BattleStatusId = parts.battleStatusId;
    ShowRowPicture(m_CharaImage, parts.targetLeaderThumbPath);
    UtilSystem::SetMiniTeamIcom(m_TeamImage, parts.targetUserSummary.team);
    m_NameLevelLabel->SetText(
        fmt::format("{} Lv.{}", parts.targetUserSummary.name, parts.targetUserSummary.lv));
    m_ResultMark->SetSprite(isWon ? "victory" : "defeat");
    // Only the player's own score is coloured, as [-] ends the colour: a 5 to 3 win gives
    // "[ff0000]5[-]-3".
    m_ResultPointLabel->SetText(
        fmt::format("{}{}[-]-{}", isWon ? "[ff0000]" : "[00c3ff]", parts.score, parts.targetScore));
    Baseball::Pennant::ShowRacePointChange(*m_PointAddMark, *m_RacePoint, *m_PointRP, parts.point);
}

void Pennant_RecordUI::SetPennantData(PennantView& scene, const PennantRecord& data) {
    // Kept for the clicks, which find the root through it.
    m_RecordScene = &scene;
    Owner().SetActive(true);
    m_Home->Show(data.home, &PennantRecordItem::InitInfo);
    m_Vistor->Show(data.visitor, &PennantRecordItem::InitInfo);
    m_Free->Show(data.free, &PennantRecordItem::InitInfo);
    ShowTab("PennantRaceBattleButton");
}

/// The race opens with the matches at home.
void Pennant_RecordUI::ShowTab(std::string_view button) {
    // Any name but these two means the home matches, so the race's own button and the home button
    // lead to the same list. At most one flag is true, so exactly one list shows.
    const bool isFree = button == "FreeBattleButton", isVisitor = button == "VisitorBattleButton";
    UIExtension::ToggleButtonImage(*m_PennantRaceBattleButton, "tab_prbA", "tab_prb", !isFree);
    UIExtension::ToggleButtonImage(*m_FreeBattleButton, "tab_freeA", "tab_free", isFree);
    UIExtension::ToggleButtonImage(*m_HomeBattleButton, "shikakeA", "shikake", !isVisitor);
    UIExtension::ToggleButtonImage(*m_VisitorBattleButton, "shikakerareA", "shikakerare",
                                   isVisitor);
    m_PennantButton->SetActive(!isFree);
    m_Home->Owner().SetActive(!isFree && !isVisitor);
    m_Vistor->Owner().SetActive(isVisitor);
    m_Free->Owner().SetActive(isFree);
}

void Pennant_RecordUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    // A button within a row has the row's item above it; a tab has none.
    const auto match = obj->GetAbove<PennantRecordItem>();
    if (!match) return ShowTab(name);
    if (name == "ReplayButton") return OnClickReplay(match->BattleStatusId());
    // Any other button of the row opens the result. The root runs the routine, because the routine
    // switches this scene off while the result shows.
    m_RecordScene->m_cPennantRoot->StartRoutine(ShowResult(match->BattleStatusId()));
}

void Pennant_RecordUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_RecordScene->m_cPennantRoot->ChangeView(PennantViewType::TOP);
}

void Pennant_RecordUI::OnClickReplay(int battleId) {
    PennantRoot& root = *m_RecordScene->m_cPennantRoot;
    // Goes without hiding the scene here, unlike ShowResult; the root gets RECORD along with the
    // match.
    root.StartRoutine(root.ShowReplayView(battleId, PennantViewType::RECORD));
}

Routine Pennant_RecordUI::ShowResult(int battleId) {
    // The scene is only switched off and on again, not filled anew, so the chosen tab is still
    // there afterwards.
    m_RecordScene->Owner().SetActive(false);
    co_await m_RecordScene->m_cPennantRoot->ShowResultView(battleId, false);
    m_RecordScene->Owner().SetActive(true);
}

}  // namespace game
