/*
 * Leads through a visit to the camps: Show sets the parts up and starts Begin, which tells the
 * news one by one, waiting until each is read. MainUI holds the scene and calls it for views,
 * tutorials and the flight back. A card that leaves goes through Depart: list closed, request
 * sent, main view shown, flight and notification started.
 */
#include "game/events/camp/top/MainScene.h"

#include "game/app/BrokenOffPlays.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/SceneType.h"
#include "game/events/camp/SceneRoot.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/top/CampAnimationDialog.h"
#include "game/events/camp/top/ForceBattingDialog.h"
#include "game/events/camp/top/HeaderUI.h"
#include "game/events/camp/top/MainUI.h"
#include "game/events/camp/top/MapController.h"
#include "game/events/camp/top/QuizFooterUI.h"
#include "game/events/camp/training/CharaListUI.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::MainScene)

// The visit

void MainScene::Show() {
    SubScene::Show();
    Init();
    StartRoutine(Begin());
}

void MainScene::Init() {
    // ChangeMainView ignores the view that is already open, so without this a second visit would
    // show nothing.
    m_CurrentMainView = MainView::NONE;
    m_MapController->Setup(0);
    m_MainUI->SetScene(*this);
    Dialog<CharaListUI>()->Init(*this);
}

Routine MainScene::Begin() {
    TopData& top = QuizBattingData::Top();
    if (top.storyStageId != 0) {
        Debug::Log("ShowOPED");
        // Taken out of the data before the story starts, so that it is not left there to be played
        // again.
        co_await PlayStory(std::exchange(top.storyStageId, 0));
        SceneRoot::PlayMusic();  // the story had its own
    }
    // Comes before ShowWonMiles: this lays the counters out without the last quiz's miles, which
    // ShowWonMiles then takes out of the data and counts up.
    ChangeMainView(MainView::MAIN);
    co_await m_MainUI->ShowWonMiles();
    if (!top.returnDialogList.empty()) co_await TellOfRetiredCamps();
    if (!top.isBatting && !top.isForceBatting()) co_return;
    if (!World::Get<BrokenOffPlays>().TryToResume(SceneType::QUIZ_BATTING, !top.IsOpen())) {
        top.isBattingTutorial = false;  // or no other button would answer
        co_return;
    }
    if (top.isBatting) {
        co_await Tell("バッティング", "バッティングが途中終了したため\nバッティングへ戻ります");
        OpenScene(SceneType::QUIZ_BATTING);
    } else {
        co_await ShowTutorial(TutorialIds::BRIXA_CAMP_1);
        Dialog<ForceBattingDialog>()->Show();
    }
}

Routine MainScene::TellOfRetiredCamps() {
    // A copy, since the loop waits at each notice and the event data may change meanwhile.
    const auto retired = QuizBattingData::Top().returnDialogList;
    for (const MisMatchChara& camp : retired) {
        co_await Tell("キャンプリタイア", WithLines(camp.text));
        QuizBattingUtil::CancelNotification(camp.regionId);
    }
}

Answer<> MainScene::ShowTutorial(TutorialIds tutorialId) {
    if (QuizBattingData::Top().IsOpen()) return Explain(tutorialId);
    // An answer already given: whoever waits for it goes on at once.
    const Answer<> none;
    none();
    return none;
}

// Its views

void MainScene::ChangeMainView(MainView view) {
    if (view == m_CurrentMainView) return;
    m_PreviousMainView = std::exchange(m_CurrentMainView, view);
    HideMainView(m_PreviousMainView);
    ShowMainView(view);
}

void MainScene::HideMainView(MainView view) {
    if (view == MainView::LIST) Dialog<CharaListUI>()->Hide();
}

void MainScene::ShowMainView(MainView view) {
    if (view == MainView::LIST) Dialog<CharaListUI>()->Show();
    if (view != MainView::MAIN) return;
    m_MainUI->Show();
    m_HeaderUI->Show();
    m_QuizFooterUI->Show();
}

void MainScene::BackToMain() {
    // Not through ChangeMainView, which would lay out the main view anew and play its opening
    // clip.
    m_CurrentMainView = MainView::MAIN;
    Dialog<CharaListUI>()->Hide();
}

// A camp begins

int MainScene::NotificationDelay(int minutes, int bonusRegionRate) {
    constexpr int later = 300;
    // 90 minutes with a rate of 15: 90 * 85 / 100 = 76, the fraction cut off, then 76 * 60 + 300 =
    // 4860 seconds.
    return minutes * (100 - bonusRegionRate) / 100 * 60 + later;
}

// The arguments are copies because the routine outlives the call that starts it. Touches stay held
// until it ends.
Routine MainScene::Depart(Chara chara, Camp camp, std::string slots) {
    const Dugout::CharaData& card = *chara->userChara;
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await Dialog<CharaListUI>()->Hide();
    co_await QuizBattingUtil::DBRequestCampStart(camp->region, card.id, slots);
    ChangeMainView(MainView::MAIN);
    // Not waited for, so the notification is set without waiting for the flight.
    StartRoutine(ShowCampStartAnimation(card.GetBigThumbnailUrl(), camp->region));
    Native::SetLocalNotification(QuizBattingUtil::NotificationOf(camp->region),
                                 NotificationDelay(camp->time, chara->bonusRegionRate),
                                 "キャンプ完了", card.name + "のキャンプが完了したよ！",
                                 Native::getImageBaseUrl() + card.GetThumbnailUrl(), "eventCamp",
                                 Native::getBaseUrl() + "quest2016?scene=eventcamp");
}

// The map

void MainScene::ChangeMapView(int regionId) {
    m_MapController->MoveAnimation(regionId);
}

Routine MainScene::ShowCampStartAnimation(std::string thumbUrl, int regionId) {
    m_MainUI->HideMainView();
    // The map moves while the card flies; only the flight is waited for.
    ChangeMapView(regionId);
    co_await Dialog<CampStartAnimationDialog>()->Show(thumbUrl);
    m_MainUI->ShowMainView();
    ShowTutorial(TutorialIds::BRIXA_CAMP_7);
}

Routine MainScene::ShowCampFinishAnimation(std::string thumbUrl, int regionId,
                                           bool isShowThumbnail) {
    m_MainUI->HideMainView();
    ChangeMapView(regionId);
    co_await Dialog<CampFinishAnimationDialog>()->Show(thumbUrl, isShowThumbnail);
    m_MainUI->ShowMainView();
}

}  // namespace game::QuizBatting
