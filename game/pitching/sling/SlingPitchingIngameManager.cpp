/*
 * Sets up the stadium and then drives the game's status once a frame. Init creates the status
 * before it builds the stage, and only the stage's callback opens the way for OnFrame. Each frame
 * hands the collected input to the status, moves the clock on and, once the game is finished and a
 * screen asks for it, ends the game through the scene. A retry replaces status and input but keeps
 * the stage.
 */
#include "game/pitching/sling/SlingPitchingIngameManager.h"

#include "engine/core/SceneFile.h"
#include "game/pitching/sling/SlingPitchingScenes.h"
#include "game/play/players/CatcherController.h"
#include "game/play/stadium/BackScreen.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingIngameManager)

void SlingPitchingIngameManager::Init(SlingPitchingSceneBase& scene,
                                      std::shared_ptr<const SlingPitchingData> data,
                                      std::function<void()> initCallback) {
    m_Scene = &scene;
    m_status = IngameFactory::Create(data);
    BuildStage(*data, Bind(this, [this, initCallback = std::move(initCallback)] {
        initCallback();
        const Ref<Node> screen = World::Find("/GameLayer/BackScreen");
        if (screen) {
            screen->Get<BackScreen>()->SetTransform(StadiumController::GetBackScreenInfo());
        }
        // Set last, so neither OnFrame nor the parts that check IsRunning touch the game before
        // the caller's callback and the back screen are done.
        isCompleteInit = true;
    }));
}

void SlingPitchingIngameManager::BuildStage(const SlingPitchingData& data,
                                            std::function<void()> callback) {
    LightController::I()->Init();
    World::Copy(Template::Load("Prefabs/BackGroundSphere"));
    World::FindType<GlobeController>()->ShowGlobe(GlobeId::DaySunny);
    const CatcherParam& catcher = data.players.catcher;
    CatcherController::I()->LoadTexture(catcher.chara.team,
                                        static_cast<PitcherParam::RaceType>(catcher.prof.race));
    const StadiumDataModel& stadium = StadiumDataModel::Shared();
    StadiumController::I()->Init(stadium.CurrentStadium, stadium.StadiumDict, std::move(callback));
}

void SlingPitchingIngameManager::RetryGameCallback(std::shared_ptr<const SlingPitchingData> data) {
    // Cleared so that flags left from the last try, such as EndIngame, can't act in the new one.
    m_input = {};
    m_status = IngameFactory::Create(std::move(data));
}

void SlingPitchingIngameManager::OnFrame() {
    if (!isCompleteInit) return;
    // Gets the time before this frame's step is added, so the first update sees 0.
    m_status->OnUpdate(m_input, m_Timer);
    m_Timer += Time::Delta();
    const bool isOver = m_status->CurrentState() == IngameState::Finish;
    // The flag is taken only in Finish and reset in the same step, so one request calls EndGame
    // once.
    if (isOver && std::exchange(m_input.ui.EndIngame, false)) m_Scene->EndGame();
}

}  // namespace game::SlingPitching
