#pragma once

#include "game/batting/modes/AfterQuestPlay.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

/// What all batting scenes of the quest share: players and stadium from the server's record, the
/// special balls, and the notices that a reply brings.
class QuestBattingScene : public AtBatScene, public AfterQuestPlay {
public:
    static constexpr int SlowestBall = 20;  // km/h; slower ones never arrive

    FIELDS_OF(AtBatScene, m_BattingIncentive)

protected:
    Component& Scene() override { return *this; }

    /// With what the record names.
    void StartGame();
    using AtBatScene::StartGame;
    void BeginPitchingCallback() override;
    /// Wishes for the special ball that was drawn, and says how fast it is.
    Speeds WishSpecialBall(Speeds usual);

    bool ShowGains(const BattingData2016::PlayNotices& play, Action callback) {
        return AfterQuestPlay::ShowGains(m_BattingIncentive, play, std::move(callback));
    }

    /// Runs it as soon as no dialog is open, such as one that the player opened by a button: a
    /// second question would take the place of his.
    void WhenNothingIsAsked(Action action);
    static Wait NothingIsAsked();

    Ref<BattingNormalIncentive> m_BattingIncentive;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;

private:
    static Routine AfterDialogs(Action action);
};

}  // namespace game
