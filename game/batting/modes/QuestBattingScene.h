#pragma once

#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/BattingData2016.h"
#include "game/batting/modes/BattingNormalIncentive.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

/// What all batting scenes of the quest share: players and stadium from the server's record, the
/// special balls, and the notices that a reply brings.
class QuestBattingScene : public AtBatScene {
public:
    static constexpr int HISPEED_RANGE = 30;  // km/h
    static constexpr int LOWSPEED_RANGE = -50;
    static constexpr int SlowestBall = 20;  // slower ones never arrive

    virtual void BackToSelectScene() { ChangeTo(SceneType::MATCHUP_2016); }

    FIELDS_OF(AtBatScene, m_BattingIncentive)

protected:
    virtual BattingData2016::BaseData& Record() = 0;

    /// With what the record names.
    void StartGame();
    void BeginPitchingCallback() override;
    /// Wishes for the special ball that was drawn, and says how fast it is.
    Speeds WishSpecialBall(Speeds usual);

    // Notices. Each goes on in CheckResponse when it is closed.

    virtual void CheckResponse() = 0;
    /// False when the last play brought nothing.
    bool ShowGains(const BattingData2016::PlayNotices& play, Action callback);
    /// The next of the rewards, the new level and the key. False when none is left.
    bool ShowNextReward(BattingData2016::PlayNotices& play);
    bool ShowRaid();
    virtual void ShowUser() {}  // his record has changed

    /// Runs it as soon as no dialog is open, such as one that the player opened by a button: a
    /// second question would take the place of his.
    void WhenNothingIsAsked(Action action);
    static Wait NothingIsAsked();
    /// A callback that does this, and then goes on.
    Action Then(Action release);
    std::function<void(int)> ThenAny(Action release);

    void OnRecieveError(int errorId, const std::string& message);

    Ref<BattingNormalIncentive> m_BattingIncentive;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;

private:
    void ShowIncentives(const char* title, const BattingData2016::Incentives& rewards,
                        Action release);
    static Routine AfterDialogs(Action action);
    void ShowLevelUp(BattingData2016::PlayNotices& play);
};

}  // namespace game
