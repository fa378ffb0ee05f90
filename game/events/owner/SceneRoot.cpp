/*
 * Leads the club event from its first reply to the right screen and frees its data at the end.
 * GameStart stores the reply, shows the footer and picks the first sub-scene by scene type.
 * Prepare then tells a player list which kind it is to show.
 */
#include "game/events/owner/SceneRoot.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/players/CharaListScene.h"
#include "game/ui/Screens.h"

namespace game {

PRELOAD_ACTION(Management::SceneRoot)

}

namespace game::Management {

COMPONENT(Management::SceneRoot)

void SceneRoot::onLeaveScene() {
    GUIOverlayManager::I()->ReleaseCardTexture();
    ManagementData::ReleaseDataAll();
    SubSceneRootBase::onLeaveScene();
}

void SceneRoot::GameStart(const JSONElement& reply) {
    // Must come first, as the footer reads its badges from topData.
    ManagementData::DeserializeTopData(reply);
    ShowFooterUI();
    const SceneType scene = SceneManager::I()->sceneType();
    if (scene == SceneType::MANAGEMENT_CHARA_LIST) {
        StartRoutine(ShowGameResult());
    } else {
        ChangeSubScene(scene == SceneType::MANAGEMENT_MAIN ? SUBSCENE::MAIN : SUBSCENE::TOP);
    }
}

/// What the game has made of the players.
Routine SceneRoot::ShowGameResult() {
    // The result list opens only after its request has finished.
    co_await ManagementUtil::DBRequestGameResultPlayerList();
    ChangeSubScene(SUBSCENE::CHARA_LIST_RESULT);
}

void SceneRoot::ShowFooterUI() {
    // Before the first reply there is no topData; an empty menu then stands in.
    ShowFooter(ManagementData::topData ? ManagementData::topData->menuData
                                       : CommonData::MenuData());
}

/// The screens with the season change before the player's eyes; lists and the battle lie behind a
/// black screen.
bool SceneRoot::IsFade(int, int to) const {
    const auto next = static_cast<SUBSCENE>(to);
    return next != SUBSCENE::TOP && next != SUBSCENE::MAIN && next != SUBSCENE::DUGOUT;
}

void SceneRoot::Prepare(SubScene& next) {
    const auto list = dynamic_cast<CharaListScene*>(&next);
    if (!list) return;
    using enum CharaListScene::CharaListType;
    // Five sub-scenes share one list file, so only the current sub-scene tells them apart.
    // CurScene() must therefore already name the new one here.
    switch (CurScene()) {
        case SUBSCENE::CHARA_LIST_SHAPE:
            return list->Init(SHAPE);
        case SUBSCENE::CHARA_LIST_NEW_CONTRACT:
            return list->Init(NEW);
        case SUBSCENE::CHARA_LIST_RENEW_CONTRACT:
            return list->Init(RENEW);
        case SUBSCENE::CHARA_LIST_RESULT:
            return list->Init(RESULT);
        default:
            return list->Init(NORMAL);
    }
}

}  // namespace game::Management
