#pragma once

#include "game/app/SceneBase.h"
#include "game/batting/BattingManager.h"
#include "game/batting/Batting_ThrowBallUI.h"
#include "game/batting/modes/BattingPause2016.h"
#include "game/batting/modes/PitchingInfo_2016.h"
#include "game/resources/AssetBundleManager.h"
#include "toolkit/Atlas.h"

namespace game {

enum class SceneType : int;

/// Base of scenes in which a BattingManager runs the at-bats: starts the game, hears each pitch,
/// shows its speed and type, pauses.
class AtBatScene : public SceneBase {
public:
    static constexpr int HISPEED_RANGE = 30;  // km/h
    static constexpr int LOWSPEED_RANGE = -50;

    void OnBegin() override;
    void OnFrame() override;
    void onLeaveScene() override;

    /// With or without the menu that covers the play.
    void TogglePause(bool bPauseUI);
    virtual void OnClickContinue() { TogglePause(true); }

    FIELDS(m_BattingManager, m_PitchingInfo, m_AtlasBatting, m_PauseMenu, m_WaitPitchingTime)

protected:
    using Action = std::function<void()>;
    struct Speeds {
        int low, high;  // km/h
    };

    void HearGame();  // it tells of itself from then on; StartGame does that too
    /// The stadium is the shared one.
    void StartGame(std::shared_ptr<BatterParam> batter, std::shared_ptr<PitcherParam> pitcher,
                   GlobeId globe);
    /// Against a machine, without a stadium.
    void StartGame(std::shared_ptr<BatterParam> batter, EBATTINGMACHINE_TYPE machine,
                   GlobeId globe);
    virtual void LoadedCallBack();
    virtual void FadeEndCallback() = 0;  // the scene can be seen
    void AllowPitching() { m_BattingManager->SetStopPitching(false); }
    void AllowPitchingLater();  // after the pause between two pitches
    /// Behind the result that ends the play: its ball flies, and its words and points show.
    Routine ShowLastBall();

    // One pitch, in order

    virtual void BeginPitchingCallback() {}
    virtual void PreBallReleaseCallback() = 0;  // now its speed counts
    virtual void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType);
    virtual void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                                       bool bBatterRight) = 0;
    virtual void BattingEffectCallback() {}  // the result has been shown

    /// Wishes for a special ball, and says how fast it is. The slower end of slow balls comes last,
    /// and may lie below 0: see SetClampedSpeed.
    Speeds WishSpecialBall(ETHROW_BALL_TYPE type, Speeds usual);
    /// For modes in which no ball is slower than 60 km/h or faster than 220.
    void SetClampedSpeed(Speeds speeds);

    static void ChangeTo(SceneType scene);
    /// Also while the scene still prepares itself.
    static void ForceChangeTo(SceneType scene);

    Need<BattingManager> m_BattingManager;
    Ref<PitchingInfo_2016> m_PitchingInfo;
    Ref<Atlas> m_AtlasBatting;
    Ref<BattingPause2016> m_PauseMenu;
    float m_WaitPitchingTime = 2;   // seconds between two pitches
    float m_fWaitPitchingTime = 0;  // what is left of that
    const char* m_Music = "batting2016";

private:
    Routine ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType);
};

}  // namespace game
