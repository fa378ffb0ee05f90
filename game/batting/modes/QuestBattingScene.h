#pragma once

#include "game/app/SceneType.h"
#include "game/batting/modes/AfterQuestPlay.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/BattingNormalIncentive.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

/// What all batting scenes of the quest share: players and stadium from the server's record, the
/// special balls, and what a reply brings.
class QuestBattingScene : public AtBatScene, protected AfterQuestPlay {
public:
    static constexpr int SlowestBall = 20;  // km/h; slower ones never arrive

    virtual void BackToSelectScene() { ChangeTo(SceneType::MATCHUP_2016); }

    FIELDS_OF(AtBatScene, m_BattingIncentive)

protected:
    virtual BattingData2016::BaseData& Record() = 0;
    virtual void ShowUser() {}  // his record has changed

    /// With what the record names.
    void StartGame();
    using AtBatScene::StartGame;
    void BeginPitchingCallback() override;
    /// Wishes for the special ball that was drawn, and says how fast it is.
    Speeds WishSpecialBall(Speeds usual);

    /// At once when the play has brought nothing.
    Answer<> ShowGains(const BattingData2016::PlayNotices& play);
    /// One after the other: the rewards, the new level and the key.
    Routine ShowRewards(BattingData2016::PlayNotices* play);
    /// Whether he goes to the raid boss, if one has come.
    YesOrNo AskRaid();
    static void OpenRaid();
    /// The item that he spends on another try; 0 when he goes, or can't pay.
    Answer<int> AskRetry(const CommonData::Item& cost);

    Ref<BattingNormalIncentive> m_BattingIncentive;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;
};

}  // namespace game
