/*
 * Fills the entry screen of the owner event from ManagementData::topData and turns taps on its
 * buttons into scene changes, requests or web pages. Show activates the node, fills it through
 * Setup and then plays the entrance, so topData must be loaded before that. OnClickMisc is the one
 * handler for the buttons, and whatever has to wait for a dialog, a reply or an animation runs as
 * a routine.
 */
#include "game/events/owner/season/TopUI.h"

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"

namespace game::Management {

COMPONENT(Management::TopUI)

void TopUI::Show() {
    Owner().SetActive(true);
    Setup();
    PlayInAnimation(nullptr);
}

void TopUI::Setup() {
    const TopData& top = *ManagementData::topData;
    const UserEventData& user = top.userEventData;
    m_Date->SetText(top.eventData.closedAt + "まで");
    ManagementUtil::ShowMoney(user.totalFund, *m_MoneyBillion, *m_BillionLabel, *m_Money);
    m_TeamIcon->SetSprite(ManagementUtil::ClubSprite("TeamLogo", user.teamId));
    m_ContinueButton->Owner().SetActive(user.canContinue);
    m_StartButton->Owner().SetActive(user.canInitialStart);
    m_OpinionButton->Owner().SetActive(top.eventData.Is(EventStatus::AFTER_RESULT));
    m_CommonGrid->Layout();
}

void TopUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Buttons are told apart by the names of their nodes, so renaming a node in the scene cuts it
    // off from its action: an unlisted name only plays the sound.
    const std::string& name = obj->Name();
    if (name == "ContinueButton") {
        LeaveFor(SceneRoot::SUBSCENE::MAIN);
    } else if (name == "StartButton") {
        StartRoutine(OnClickStartButton());
    } else if (name == "RankingButton") {
        StartRoutine(ShowRanking());
    } else if (name == "HelpButton") {
        StartRoutine(LeaveForWeb("/eventmanagement/help"));
    } else if (name == "CommunityButton") {
        StartRoutine(
            LeaveForWeb(fmt::format("/community/board?boardId=36&from=eventmanagement&t={}&v={}",
                                    Date::Now(), ManagementData::topData->eventData.ver)));
    } else if (name == "OpinionButton") {
        StartRoutine(OnClickOpinionButton());
    }
}

Routine TopUI::OnClickStartButton() {
    // Copied before the request, so that the message after it still goes by the state in which he
    // tapped.
    const bool startsOver = ManagementData::topData->userEventData.canContinue;
    // Stays true when there is nothing to lose, so a first start asks no questions.
    bool isSure = true;
    if (startsOver) co_await RenewDialog(isSure);
    if (!isSure) co_return;
    co_await ManagementUtil::DBRequestStartEvent();
    if (startsOver) {
        co_await Tell("リセット完了", "\n\nはじめからゲームを\nやり直しました\n\n");
    }
    LeaveFor(SceneRoot::SUBSCENE::MAIN);
}

// The answer goes into a local of the awaiting routine, which stays alive until this one has
// ended.
Routine TopUI::RenewDialog(bool& isSure) {
    co_await Explain(TutorialIds::MANAGEMENT_RENEW);
    const std::pair<const char*, const char*> questions[] = {
        {"はじめから", "1年目から\nプレイをやり直します\nよろしいですか？"},
        {"再確認", "やり直した場合\n元に戻すことは出来ません\n本当によろしいですか？"}};
    // Both questions need a yes; the first no ends the loop and is what the caller sees.
    for (const auto& [title, question] : questions) {
        isSure = co_await AskYesNo(title, question);
        if (!isSure) co_return;
    }
}

Routine TopUI::ShowRanking() {
    co_await ManagementUtil::DBRequestUserRanking(
        DBRequestUserRanking::RequestType::PLAYER_AROUND_30);
    LeaveFor(SceneRoot::SUBSCENE::USER_RANKING);
}

Routine TopUI::OnClickOpinionButton() {
    const Answer<int> choice;
    Dialog<OpinionBoxConfirmDialog>()->Show(choice);
    if (co_await choice != UtilUIDialogBase::YES) co_return;
    OpenPage(
        fmt::format("/help/opinionbox?et={}", ManagementData::topData->eventData.boardEventType));
}

// The address is taken by value because the routine can outlive the string that the caller has
// formatted.
Routine TopUI::LeaveForWeb(std::string url) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await PlayAnimationByEndName("out");
    OpenPage(url);
}

}  // namespace game::Management
