#pragma once

#include "game/app/SingletonComponent.h"
#include "game/pitching/sling/SlingPitchingStatus.h"

namespace game {
class GlobeController;
class StadiumController;
}  // namespace game

namespace game::SlingPitching {

class SlingPitchingSceneBase;

/// Runs a game in its stadium. Figures and screens follow it: see IngamePart.
class SlingPitchingIngameManager : public SingletonComponent<SlingPitchingIngameManager> {
public:
    void OnFrame() override;

    /// Calls back when the stadium stands; the game begins in the next frame.
    void Init(std::shared_ptr<const SlingPitchingData> data, std::function<void()> initCallback);
    /// Another try in the same stadium. The clock runs on.
    void RetryGameCallback(std::shared_ptr<const SlingPitchingData> data);

    bool IsRunning() const { return isCompleteInit; }
    const SlingPitchingStatus& Status() const { return *m_status; }
    /// What the next frame will read.
    SlingPitchingInput& Input() { return m_input; }
    const Need<SlingPitchingSceneBase>& Scene() const { return m_Scene; }

    FIELDS(m_StadiumController, m_globeController, m_Scene)

private:
    void BuildStage(const SlingPitchingData& data, std::function<void()> callback);

    Need<StadiumController> m_StadiumController;
    Need<GlobeController> m_globeController;
    Need<SlingPitchingSceneBase> m_Scene;

    SlingPitchingInput m_input;
    std::unique_ptr<SlingPitchingStatus> m_status;
    float m_Timer = 0;  // seconds of play
    bool isCompleteInit = false;
};

}  // namespace game::SlingPitching
