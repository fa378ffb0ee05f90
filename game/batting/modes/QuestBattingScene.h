#pragma once

#include "game/app/SceneBase.h"
#include "game/app/SceneType.h"
#include "game/batting/BattingManager.h"
#include "game/batting/modes/BattingData2016.h"
#include "game/batting/modes/BattingNormalIncentive.h"
#include "game/batting/modes/PitchingInfo_2016.h"
#include "game/ui/CommonInfoUI.h"
#include "toolkit/Atlas.h"

namespace game {

/// What all batting scenes of the quest share: players and stadium from the server's record, the
/// special balls, the sign with speed and type of a pitch, and the notices that a reply brings.
class QuestBattingScene : public SceneBase {
public:
    static constexpr int HISPEED_RANGE = 30;  // km/h
    static constexpr int LOWSPEED_RANGE = -50;
    static constexpr int SlowestBall = 20;  // slower ones never arrive

    void OnBegin() override;
    void onLeaveScene() override;

    virtual void BackToSelectScene();

    FIELDS(m_BattingManager, m_PitchingInfo, m_BattingIncentive, m_AtlasBatting)

protected:
    using Action = std::function<void()>;
    struct Speeds {
        int low, high;  // km/h
    };

    virtual BattingData2016::BaseData& Record() = 0;

    /// Loads what the record names, and hears the game from then on.
    void StartGame();
    void StartGame(std::shared_ptr<BatterParam> batter, std::shared_ptr<PitcherParam> pitcher,
                   GlobeId globe);
    virtual void LoadedCallBack();
    virtual void FadeEndCallback() = 0;  // the scene can be seen
    void AllowPitching() { m_BattingManager->SetStopPitching(false); }

    // One pitch, in order

    virtual void BeginPitchingCallback();
    virtual void PreBallReleaseCallback() = 0;
    virtual void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType);
    virtual void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                                       bool bBatterRight) = 0;
    virtual void BattingEffectCallback() {}  // the result has been shown

    /// Wishes for the special ball that was drawn, and says how fast it is.
    Speeds WishSpecialBall(Speeds usual);
    /// For the stages in which no ball is slower than 60 km/h or faster than 220.
    void SetClampedSpeed(Speeds speeds);

    // Notices. Each goes on in CheckResponse when it is closed.

    virtual void CheckResponse() = 0;
    /// False when the last play brought nothing.
    bool ShowGains(const BattingData2016::PlayNotices& play, Action callback);
    /// The next of the rewards, the new level and the key. False when none is left.
    bool ShowNextReward(BattingData2016::PlayNotices& play);
    bool ShowRaid();
    virtual void ShowUser() {}  // his record has changed

    /// A callback that does this, and then goes on.
    Action Then(Action release);
    std::function<void(int)> ThenAny(Action release);

    static void ChangeTo(SceneType scene);
    void OnRecieveError(int errorId, const std::string& message);

    Need<BattingManager> m_BattingManager;
    Ref<PitchingInfo_2016> m_PitchingInfo;
    Ref<BattingNormalIncentive> m_BattingIncentive;
    Ref<Atlas> m_AtlasBatting;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;

private:
    Routine ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType);
    void ShowIncentives(const char* title, const BattingData2016::Incentives& rewards,
                        Action release);
    void ShowLevelUp(BattingData2016::PlayNotices& play);
};

}  // namespace game
