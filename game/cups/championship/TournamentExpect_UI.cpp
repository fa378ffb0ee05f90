/*
 * Lets the player vote for the winner, from a list of teams or from beside the bracket.
 * ShowUserList fetches ExpectModel the first time and UpdateUserList turns it into rows; a click
 * on a row starts Vote, which asks, sends, marks the vote locally and fetches again. Show sets up
 * the controls next to the bracket, from the controller's data. ExpectModel is empty until the
 * first fetch succeeds, so code that reads it has to come after that or test it.
 */
#include "game/cups/championship/TournamentExpect_UI.h"

#include "engine/data/Date.h"
#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/cups/championship/TournamentController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

using namespace Baseball::Tournament;

COMPONENT(UI_ExpectUser)
COMPONENT(UI_VoteDialog)
COMPONENT(UI_VoteDecisionDialog)
COMPONENT(TournamentExpect_UI)

void ExpectUserStatus::SetParam(const VoteTeam& team) const {
    App::Texture()->load(m_Thumbnail, team.LeaderCardTexUrl);
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, int(team.TeamId));
    m_TeamName->SetText(team.Name);
    m_TeamLevel->SetText(fmt::format("Lv.{}", team.TeamLevel));
    m_Class->SetText(fmt::format("ペナントClass{}", team.PennantClass));
    // The colour codes wrap just the numbers: 3 wins and 2 losses give [ff0000]3[-]勝[00adf5]2[-]敗.
    m_WinLose->SetText(fmt::format("[ff0000]{}[-]勝[00adf5]{}[-]敗", team.WinNum, team.LoseNum));
    m_VotePlayer->SetText(team.VoteNumber);
}

void UI_ExpectUser::SetUserData(const Record& record) {
    m_UserStatus.SetParam(record.team);
    m_VoteBG->SetActive(record.isVoted);
    // isVoted is tested first because the chosen team's record is fixed as well. Once a vote is
    // cast all rows are disabled, and the chosen one differs by its sprite and background.
    m_Button->SetSprite(record.isVoted   ? "select_vote"
                        : record.isFixed ? "select_selectoff_bt"
                                         : "select_select_bt");
    m_Button->Get<Button>()->SetEnabled(!record.isFixed);
}

// Dialogs

void UI_VoteDialog::Show(const VoteTeam& team, CloseCallback onClose) {
    m_UserStatus.SetParam(team);
    SetCloseCallback(std::move(onClose));
    PlayInAnimation(nullptr);
}

void UI_VoteDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "button_vote") return;
    // Set before the dialog closes, as Vote goes on only if the answer it awaits is YES.
    m_nSelectNo = YES;
    PlayOutAnimation(nullptr);
}

void UI_VoteDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NO;
    PlayOutAnimation(nullptr);
}

// The list

void TournamentExpect_UI::ShowUserList() {
    m_HisyoImage->Owner().SetActive(false);
    m_VoteButton->Owner().SetActive(false);
    UserListView->SetActive(ExpectModel.has_value());
    // Later visits show the list already held, without another request.
    if (!ExpectModel) StartRoutine(RefleshExpectScene());
}

/// A failed fetch leaves what is there.
Routine TournamentExpect_UI::RefleshExpectScene() {
    const JSONElement json = co_await Ask<DBRequestTournamentExpectBoot>();
    ExpectModel = TournamentExpectModelDeserializer::GetInstance().GetModelFromJson(
        json.getElement("tournament"));
    NotifyCount = json.ContainsKey("notificationCount") ? json.getValueInt("notificationCount") : 0;
    m_Controller->Data().ExpectType = int(ExpectType::Vote);
    UserListView->SetActive(true);
    UpdateUserList();
}

void TournamentExpect_UI::UpdateUserList() {
    m_HeaderMessage->SetText(ExpectModel->ExpectHeader);
    std::vector<UI_ExpectUser::Record> records;
    // Records follow the order of the map. OnClickMisc turns a row's place back into a team by
    // that same order, so sorting or filtering here would make a click vote for another team.
    for (const auto& [number, team] : ExpectModel->VoteTeamList.TeamList) {
        const bool isVoted = ExpectModel->IsFixedVote && team.UserId == ExpectModel->VoteUserId;
        records.push_back({team, ExpectModel->IsFixedVote, isVoted});
    }
    // With the same number of teams, as after a vote, the existing rows are updated; another
    // number has the list built anew.
    const bool isNew = m_UserList->Count() != records.size();
    if (isNew) {
        m_UserList->Show(records, &UI_ExpectUser::SetUserData);
    } else {
        m_UserList->Update(records, &UI_ExpectUser::SetUserData);
    }
}

// The team is taken by value: the routine outlives the click, and a fetch in the meantime replaces
// ExpectModel, which would leave a reference into its list dangling.
Routine TournamentExpect_UI::Vote(VoteTeam team) {
    const Answer<int> choice;
    Dialog<UI_VoteDialog>()->Show(team, choice);
    if (co_await choice != UtilUIDialogBase::YES) co_return;

    co_await Ask<DBRequestSendTournamentExpectResult>(team.UserId).IfLost([this] {
        StartRoutine(RefleshExpectScene());
    });
    // No second vote, even should the list not come again.
    ExpectModel->IsFixedVote = true;
    // UpdateUserList marks a row as voted when IsFixedVote is set and the id matches, so both must
    // be set before it runs.
    ExpectModel->VoteUserId = team.UserId;
    UpdateUserList();
    const Answer<int> closed;
    Dialog<UI_VoteDecisionDialog>()->Show(team, closed);
    co_await closed;
    // After the dialog the server's state replaces the local marks, bringing the current vote
    // counts with it.
    StartRoutine(RefleshExpectScene());
}

// Beside the bracket

void TournamentExpect_UI::Show() {
    // Read from the controller and not from ExpectModel, which may not have been fetched yet when
    // the bracket opens.
    const int type = m_Controller->Data().ExpectType;
    const bool hasVoted = type == int(ExpectType::Vote) || type == int(ExpectType::Finish);
    UserListView->SetActive(false);
    m_VoteButton->SetSprite(hasVoted ? "list2_bt" : "list_bt");
    m_HisyoImage->SetSprite(type == int(ExpectType::Finish) ? "hisyo03"
                            : type == int(ExpectType::Vote) ? "hisyo02"
                                                            : "hisyo01");
    m_HisyoImage->Owner().SetActive(true);
    m_VoteButton->Owner().SetActive(true);
}

void TournamentExpect_UI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "btn_select") {
        if (!ExpectModel || ExpectModel->IsFixedVote) return;
        const size_t place = m_UserList->RecordOf(*obj);
        const auto& teams = ExpectModel->VoteTeamList.TeamList;
        // std::next past the end of the map is undefined, so a place beyond the teams is dropped
        // first.
        if (place >= teams.size()) return;
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_OK);
        StartRoutine(Vote(std::next(teams.begin(), long(place))->second));
    } else if (name == "expect_backbtn") {
        GuiSoundHelper::PlayOKSound();
        Leave();
    } else if (name == "VoteButton") {
        GuiSoundHelper::PlayOKSound();
        // The bracket and these controls are active together in ViewExpectChart, so the chart has
        // to go before the list takes its place.
        m_Controller->HideChartUI();
        ShowUserList();
    }
}

/// Who came only to vote goes back to the web.
void TournamentExpect_UI::Leave() {
    const TournamentModel& data = m_Controller->Data();
    if (!data.IsLoserVote) {
        // ResetUI switches off the owner's node but not the list itself; left on, it would be
        // there when the owner is shown again.
        UserListView->SetActive(false);
        return m_Controller->ChangeUI(TournamentController::EState::ViewTop);
    }
    // The current time makes the address differ from one visit to the next, and v passes on the
    // version that came with the reply.
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(
        fmt::format("{}?t={}&v={}", data.BackUrl, Date::Now(), data.Ver)));
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game
