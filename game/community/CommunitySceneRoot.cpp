/*
 * Starts the community scene from the server's reply and clears up when it is left. GameStart
 * reads the reply once and hands its parts to the header, the trade boards and the top screen.
 * Then it opens the menu that the scene type asks for, so one root serves several entry points.
 */
#include "game/community/CommunitySceneRoot.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/community/CommunityBBSDialog.h"
#include "game/community/CommunityMenus.h"
#include "game/community/CommunityTradeBBSDialog.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(CommunitySceneRoot)
PRELOAD_ACTION(CommunitySceneRoot)

void CommunitySceneRoot::onEnterScene() {
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    PreloadedScene::onEnterScene();
}

void CommunitySceneRoot::GameStart(const JSONElement& reply) {
    CommunityTopData data;
    data.Deserialize(reply);
    GUIOverlayManager::SaveEnablePPVData(data.enablePPV);
    const auto& overlay = GUIOverlayManager::I();
    // While a scene change is still running, it is told that this scene is prepared; otherwise the
    // screen is uncovered directly.
    if (SceneManager::I()->IsSceneChanging()) {
        notifyEndPrepareScene();
    } else {
        UncoverScreen();
    }
    overlay->GetHeaderUI()->Setup(data.user, data.menuData);
    overlay->GetHeaderUI()->Show();
    overlay->GetFooterUI()->Show(FooterUI::BUTTON::COMMUNITY, nullptr);
    ScreenCalls::SetChallengeUserLevel(data.user.lv);
    // Has to come before OpenMenuOf, which may show these boards at once and needs the season year
    // set by then.
    Dialog<CommunityTradeBBSDialog>()->Setup(data.nowSeasonYear);
    m_CommunityTopUi->Setup(data);
    OpenMenuOf(SceneManager::I()->sceneType());
    SoundCalls::PlayBGMById("community", 1);
    overlay->GetFooterUI()->CheckDailyChallenge();
}

void CommunitySceneRoot::OpenMenuOf(SceneType type) {
    switch (type) {
        case SceneType::COMMUNITY_TOP_TRADE:
            return Dialog<CommunityTradeDialog>()->Show(false);
        case SceneType::COMMUNITY_TOP_TRADE_BBS: {
            const auto boards = Dialog<CommunityTradeBBSDialog>();
            // Entered directly, the boards have no menu to return to, so a callback from an
            // earlier use must not run when they close.
            boards->SetCloseCallback(nullptr);
            return boards->Show(false);
        }
        case SceneType::COMMUNITY_TOP_FRIEND:
            return Dialog<CommunityFriendDialog>()->Show(false);
        case SceneType::COMMUNITY_TOP_BBS:
            return Dialog<CommunityBBSDialog>()->Show(false);
        case SceneType::COMMUNITY_TOP_RECRUIT:
            return Dialog<CommunityRecruitDialog>()->Show(false);
        // Other scene types open no menu, and the player sees just the top screen.
        default:
            return;
    }
}

// Header and footer belong to the shared overlay, not to this scene, so they are hidden here by
// hand.
void CommunitySceneRoot::onLeaveScene() {
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    m_Atlases.UnloadAtlas();
}

}  // namespace game
