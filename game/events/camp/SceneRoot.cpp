/*
 * Sets up the camp event from the first reply and clears it away on leaving. GameStart fills
 * QuizBattingData before anything else, since the notices, the footer and the main screen opened
 * last depend on it.
 */
#include "game/events/camp/SceneRoot.h"

#include "game/app/SoundCalls.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/events/camp/data/QuizBattingData.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/ui/GUIOverlayManager.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::SceneRoot)
PRELOAD_ACTION(QuizBatting::SceneRoot)

void SceneRoot::GameStart(const JSONElement& reply) {
    QuizBattingData::DeserializeTopData(reply);
    // One that was given up may still have its notice, when the answer to that got lost.
    for (const Camp& camp : QuizBattingData::Top().campDatas) {
        // Camps still in progress keep their notice; the others have nothing left to announce.
        if (camp->Status() != CampStatus::PROCESSING)
            QuizBattingUtil::CancelNotification(camp->region);
    }
    QuizBattingData::sortData = DugoutSortUtil::LoadSortData();
    ShowFooter(QuizBattingData::Top().menuData);
    m_BGLine->Owner().SetActive(true);
    m_BGLine->SetSprite("line");
    PlayMusic();
    ChangeSubScene(SUBSCENE::MAIN);
}

void SceneRoot::PlayMusic() {
    SoundCalls::PlayBGMById("QuizBattingTop", 1);
}

void SceneRoot::onLeaveScene() {
    GUIOverlayManager::I()->ReleaseCardTexture();
    SubSceneRootBase::onLeaveScene();
    // Comes after the base's own leaving, so that code running there can still read the data.
    QuizBattingData::ReleaseDataAll();
}

}  // namespace game::QuizBatting
