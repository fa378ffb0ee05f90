/*
 * Opens the trade storage, lets DugoutTradeMemberListUI show it, and sends cards back to the
 * bench. Show starts OpenStorage, which waits for the server before it fills the list. Hide takes
 * the stored cards out of DugoutListManager and undoes the setting that Show made in the card
 * dialogs.
 */
#include "game/dugout/development/DugoutTradeScene.h"

#include "game/app/SceneType.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/development/DugoutTradeMemberListUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::DugoutData;
using SUBSCENE = Dugout2016SceneRoot::SUBSCENE;

COMPONENT(DugoutTradeScene)

namespace {

/// A card that somebody may get stays as it is.
void LetForget(bool enabled) {
    Dialog<DugoutCardUI>()->SetEnableForgotSubAbility(enabled);
    Dialog<DugoutCharaDataDetailUI>()->SetEnableForgotSubAbility(enabled);
}

void GoToMemberList(std::function<void()> callback) {
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(DugoutSubMenuScene::Scene::MemberList, nullptr, {},
                                                 std::move(callback));
}

}  // namespace

void DugoutTradeScene::OnWake() {
    m_TradeMemberList->Setup(this);
}

void DugoutTradeScene::Show() {
    DugoutSubSceneBase::Show();
    using Background = DugoutBackgroundChanger::BackgroundID;
    Dugout2016SceneRoot::ChangeBackground(Background::Farm);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    // The card dialogs don't belong to this scene, so the setting would outlast it if Hide didn't
    // turn it back.
    LetForget(false);
    StartRoutine(OpenStorage());
}

Routine DugoutTradeScene::OpenStorage() {
    // EndTradeScene is static, so it can be given here as a plain function.
    co_await UtilDugout::DBRequestTradeStorageUserCharas().OrElse(&EndTradeScene);
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_TRADE);
    // Only now, because the list reads lstTradeMember and tradeStatus as they stand at this call.
    m_TradeMemberList->Show();
}

void DugoutTradeScene::Hide() {
    m_TradeMemberList->Hide();
    for (const auto& card : DugoutData::lstTradeMember) {
        DugoutListManager::I()->RemoveCharaList(card);
    }
    LetForget(true);
    DugoutSubSceneBase::Hide();
}

void DugoutTradeScene::EndTradeScene() {
    const auto& root = Dugout2016SceneRoot::I();
    // Two origins lead back inside the dugout; any other one opens the trade page of the
    // community.
    switch (root->GetPrevScene()) {
        case SUBSCENE::SUBMENU:
            return GoToMemberList(nullptr);
        case SUBSCENE::FARM:
            return root->ChangeSubScene(SUBSCENE::FARM);
        default:
            OpenScene(SceneType::COMMUNITY_TOP_TRADE);
    }
}

void DugoutTradeScene::BackToMainDugout() {
    Dugout2016SceneRoot::I()->BackToMainDugout(DugoutPanelOwner::Scene::Field);
}

Routine DugoutTradeScene::DBRequestTradeToBench(Dugout::CharaList cards) {
    co_await UtilDugout::DBRequestTradeToBench(cards);
    // Erased before the scene changes, so that the loop in Hide leaves the moved cards alone. With
    // A, B and C stored and B sent, A and C remain.
    std::erase_if(DugoutData::lstTradeMember, [&cards](const Dugout::Chara& card) {
        return std::ranges::find(cards, card) != cards.end();
    });
    // The count is captured by value, because the callback may run when this routine and its cards
    // are gone.
    GoToMemberList([count = cards.size()] {
        Tell("選手管理へ移動", fmt::format("{}選手を選手管理に移動しました", count));
    });
}

}  // namespace game
