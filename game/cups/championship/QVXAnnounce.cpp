/*
 * Shows the championship's announcements and its banner. A screen call passes a popup's data and a
 * callback to one of two dialogs, which fills its widgets before the shared Open sets the callback
 * and starts the animation. The banner is filled by InitQVXUI, which also stores the path and the
 * callback that a later click needs. Dialogs and banner both leave for the web through ForceToWeb.
 */
#include "game/cups/championship/QVXAnnounce.h"

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

using namespace MatchupData;

COMPONENT(QVXVoteAnnounceDialog)
COMPONENT(QVXResultAnnounceDialog)
COMPONENT(Qvx_TopUI)

namespace {

// Fits a callback without arguments to the dialogs, which pass a number; the number is dropped,
// and an empty callback is allowed.
UtilUIDialogBase::CloseCallback WhenClosed(ScreenCalls::Callback onClose) {
    return [onClose = std::move(onClose)](int) {
        if (onClose) onClose();
    };
}

FILL_CALLS(
    ScreenCalls::ShowFinalVote =
        [](const PopupQVXFinalVote& vote, ScreenCalls::Callback onClose) {
            Dialog<QVXVoteAnnounceDialog>()->Show(vote, WhenClosed(std::move(onClose)));
        },
    ScreenCalls::ShowFinalResult =
        [](const PopupQVXFinalFinish& result, ScreenCalls::Callback onClose) {
            Dialog<QVXResultAnnounceDialog>()->Show(result, WhenClosed(std::move(onClose)));
        })

void ForceToWeb(const std::string& url) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(url));
}

}  // namespace

void QVXAnnounceDialog::Open(CloseCallback closeCallback) {
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void QVXAnnounceDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Other buttons make the sound and do nothing more.
    if (obj->Name() == "GoQVXButton") ForceToWeb("/tournament/top");
}

void QVXAnnounceDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Closing counts as choosing nothing, and this is noted before the closing animation starts.
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

void QVXVoteAnnounceDialog::Show(const PopupQVXFinalVote& data, CloseCallback closeCallback) {
    // Without a reward, picture and name are hidden and not filled, since front() needs an entry.
    // Of several rewards the first is shown.
    const bool hasReward = !data.voteIncentives.empty();
    m_ItemTexture->Owner().SetActive(hasReward);
    m_ItemName->Owner().SetActive(hasReward);
    if (hasReward) {
        const VoteIncentive& reward = data.voteIncentives.front();
        App::Texture()->load(m_ItemTexture, reward.GetImgPath());
        // A text "Ticket" with the count 3 reads "Ticketx3".
        m_ItemName->SetText(fmt::format("{}x{}", reward.text, reward.count));
    }
    m_LimitDate->SetText(data.finalFinishDate + "以降に\n結果を確かめよう！");
    Open(std::move(closeCallback));
}

void QVXResultAnnounceDialog::Show(const PopupQVXFinalFinish& data, CloseCallback closeCallback) {
    // Counts the places on the screen, not the records: with one finalist the second place is
    // hidden, and a third record would be passed over.
    for (size_t i = 0; i < m_Finalists.size(); ++i) {
        const bool isThere = i < data.finalMatch.size();
        m_Finalists[i]->SetActive(isThere);
        if (!isThere) continue;
        const PopupQVXFinalMatchUserData& user = data.finalMatch[i];
        // The lists of widgets run in parallel to m_Finalists, and at() throws if one of them is
        // shorter.
        App::Texture()->load(m_CharaTexture.at(i), user.GetPlayerImg());
        UtilSystem::SetTeamMascotIcom(m_TeamIcon.at(i), user.teamId);
        m_UserName.at(i)->SetText(user.name);
        App::Texture()->load(m_AchievementTexture.at(i),
                             user.selectedAchievement.AchievementImgPath());
    }
    Open(std::move(closeCallback));
}

// The banner

void Qvx_TopUI::InitQVXUI(const PennantData& data, Action changeSceneCallback) {
    const auto& season = data.pennant;
    m_ChangeSceneCallback = std::move(changeSceneCallback);
    m_WebTopPath = season.tournament->header.jumpTo;
    App::Texture()->load(m_HeaderTexture, season.tournament->header.imageUrl);
    // While the season is closed none of the three texts shows. While it is open, IsText chooses
    // between the single text and the pair at left and right.
    m_QVXText->SetActive(season.isOpen && season.IsText);
    m_LeftText->SetActive(season.isOpen && !season.IsText);
    m_RightText->SetActive(season.isOpen && !season.IsText);
    const auto& border = season.tournament->border;
    // An empty time hides the whole block, so the labels may be filled below regardless. A time of
    // "12:00" reads "<12:00 時点>".
    m_RPInfo->SetActive(!border.time.empty());
    m_RPLabel->SetText(std::to_string(border.rp));
    m_DayTimeLabel->SetText(fmt::format("<{} 時点>", border.time));
    // Undoes an earlier Hide, once the new content has been set.
    Owner().SetActive(true);
}

void Qvx_TopUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "QvxButton") return;
    // Runs before the change of scene is requested; it may be empty.
    if (m_ChangeSceneCallback) m_ChangeSceneCallback();
    GuiSoundHelper::PlayOKSound();
    ForceToWeb(m_WebTopPath);
}

}  // namespace game
