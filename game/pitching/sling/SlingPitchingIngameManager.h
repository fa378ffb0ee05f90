#pragma once

#include "game/app/SingletonComponent.h"
#include "game/pitching/sling/SlingPitchingStatus.h"

namespace game::SlingPitching {

class SlingPitchingSceneBase;

/// Runs a game in its stadium. Figures and screens follow it: see IngamePart.
class SlingPitchingIngameManager : public SingletonComponent<SlingPitchingIngameManager> {
public:
    void OnFrame() override;

    /// Calls back when the stadium stands; the game begins in the next frame.
    void Init(SlingPitchingSceneBase& scene, std::shared_ptr<const SlingPitchingData> data,
              std::function<void()> initCallback);
    /// Another try in the same stadium. The clock runs on.
    void RetryGameCallback(std::shared_ptr<const SlingPitchingData> data);

    bool IsRunning() const { return isCompleteInit; }
    const SlingPitchingStatus& Status() const { return *m_status; }
    /// What the next frame will read.
    SlingPitchingInput& Input() { return m_input; }
    const Ref<SlingPitchingSceneBase>& Scene() const { return m_Scene; }

private:
    void BuildStage(const SlingPitchingData& data, std::function<void()> callback);

    Ref<SlingPitchingSceneBase> m_Scene;
    SlingPitchingInput m_input;
    std::unique_ptr<SlingPitchingStatus> m_status;
    float m_Timer = 0;  // seconds of play
    bool isCompleteInit = false;
};

}  // namespace game::SlingPitching
