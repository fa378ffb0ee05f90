/*
 * Takes a story from the request for its text to its end. Quest stories come in through Show and
 * event stories through ShowEventStory; both meet in Play, which hands the reply to m_StoryUI, and
 * leave through End, which cleans up and calls the caller back. Between the two, EndRead marks a
 * new quest story as read and collects its rewards. Whether m_SceneRoot is set decides if the
 * scene belongs to a quest or may be removed afterwards.
 */
#include "game/matchup/story/MatchupStoryScene.h"

#include "game/app/Common.h"
#include "game/app/QuestCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/DBRequestMatchup_2016.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupStoryScene)

namespace {

/// The one that was asked for last.
struct EventStory : Service {
    int stageId = 0;
    RoutineHandle show;
};

Routine ShowEventStory(int stageId, std::function<void()> onEnd) {
    Ref<MatchupStoryScene> scene = World::FindType<MatchupStoryScene>();
    if (!scene) scene = co_await World::AddScene<MatchupStoryScene>("MatchupStory");
    const Answer<> ended;
    // The scene runs the story while this routine only waits for its answer, so the wait outlives
    // a scene that End destroys.
    scene->StartRoutine(scene->PlayEvent(stageId, ended));
    co_await ended;
    if (onEnd) onEnd();
}

FILL_CALLS(
    UtilSystem::ShowEventStory =
        [](int stageId, std::function<void()> onEnd) {
            auto& story = World::Get<EventStory>();
            // Asking again for the story that is already running doesn't start it over. Another
            // stageId, or the same one after its end, begins a new routine.
            if (story.stageId == stageId && story.show.Running()) return;
            story.stageId = stageId;
            // The overlay stays when the scene is left.
            story.show =
                GUIOverlayManager::I()->StartRoutine(ShowEventStory(stageId, std::move(onEnd)));
        },
    QuestCalls::IsEventStoryPlaying = [] { return World::Get<EventStory>().show.Running(); })

}  // namespace

// Opened by the host

void MatchupStoryScene::onEnterScene() {
    const JSONElement& param = SceneManager::I()->BootJsonParam();
    const bool hasStage = param && param.ContainsKey("stageId");
    // Keeps End from destroying a scene that the host opened itself.
    m_isHostScene = true;
    HideBars();
    m_AudioListener->Owner().SetActive(true);  // with the camera: no other scene has one here
    m_AudioListener->SetEnabled(getBootFrom() == BootFrom::WEB);
    UtilSystem::ShowEventStory(hasStage ? param.getValueInt("stageId") : 0, &QvxOPEndCallBack);
    notifyEndPrepareScene();
}

void MatchupStoryScene::QvxOPEndCallBack() {
    const JSONElement& param = SceneManager::I()->BootJsonParam();
    const std::string back =
        param && param.ContainsKey("backUrl") ? param.getValueString("backUrl") : "";
    // Without a "backUrl" there is nowhere to return to, so the news page opens.
    if (back.empty()) {
        OpenPage(Common::Url(UrlListEnum::NEWS_TOP));
    } else {
        SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(back));
    }
}

void MatchupStoryScene::onLeaveScene() {
    HideBars();
}

void MatchupStoryScene::HideBars() {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

// Playing

void MatchupStoryScene::Show(const MatchupData::Stage& stage, const Ref<MatchupSceneRoot>& root,
                             Action onEnd) {
    m_Stage = stage;
    m_SceneRoot = root;
    m_EndCallback = std::move(onEnd);
    Owner().SetActive(true);
    StartRoutine(DBRequestStory(stage.normal->id));
}

Routine MatchupStoryScene::DBRequestStory(int nStageID) {
    const auto end = [this] { End(); };
    const JSONElement reply = co_await Ask<DBRequestMatchup_Story_2016>(nStageID).OrElse(end);
    Play(reply, false);
}

Routine MatchupStoryScene::PlayEvent(int stageId, Action onEnd) {
    // An empty stage makes EndRead skip the marking, and the missing root tells End that no quest
    // owns this scene.
    m_Stage = {};
    m_SceneRoot = nullptr;
    m_EndCallback = std::move(onEnd);
    Node& footer = GUIOverlayManager::I()->GetFooterUI()->Owner();
    // Remembered before it is hidden, so that End doesn't bring up a footer that was off anyway.
    m_isFooterDue = footer.Active();
    footer.SetActive(false);
    const auto end = [this] { End(); };
    const JSONElement reply = co_await Ask<DBRequestMatchup_Story_2016>(stageId).OrElse(end);
    Play(reply, true);
}

void MatchupStoryScene::Play(const JSONElement& reply, bool isEvent) {
    UncoverScreen();
    MatchupData::Story story;
    story.Deserialize(reply);
    // The scene has to be known before the talk starts, because the UI can't close without it.
    m_StoryUI->SetScene(this);
    m_StoryUI->Owner().SetActive(true);
    m_StoryUI->SetStoryData(story, isEvent);
    SoundCalls::PlayBGMById(story.bgm, 1);
}

// Ending

void MatchupStoryScene::EndRead() {
    // Event stories have no stage, and a story read before earns nothing, so both end without a
    // request.
    if (!m_Stage.normal || !m_Stage.normal->IsNew()) return End();
    StartRoutine(MarkAsRead());
}

Routine MatchupStoryScene::MarkAsRead() {
    const auto end = [this] { End(); };
    const JSONElement reply =
        co_await Ask<DBRequestMatchup_Read_Story_2016>(m_Stage.normal->id).OrElse(end);
    // Kept until End, which shows the rewards after the callback.
    m_Incentive = m_SceneRoot->TakeReadReply(m_Stage, reply);
    End();
}

void MatchupStoryScene::End() {
    // Taken out first, so a second End finds nothing to call, and a callback that starts the next
    // story can store its own.
    const auto onEnd = std::exchange(m_EndCallback, nullptr);
    const bool isAdded = !m_SceneRoot && !m_isHostScene;  // by an event, for this story alone
    m_StoryUI->DestroyPanel();
    // Hidden first: what follows may look for a scene that plays, and begin the next story.
    Owner().SetActive(false);
    if (isAdded) World::Destroy(&Owner());
    if (std::exchange(m_isFooterDue, false)) {
        GUIOverlayManager::I()->GetFooterUI()->Owner().SetActive(true);
    }
    if (onEnd) onEnd();
    if (!m_Incentive.empty()) {
        // The root runs this, since the story's own node has just been switched off.
        m_SceneRoot->StartRoutine(
            MatchupSceneRoot::ShowRewards("ストーリー報酬", std::exchange(m_Incentive, {})));
    }
}

}  // namespace game
