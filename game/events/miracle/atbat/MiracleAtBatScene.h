#pragma once

#include <vector>

#include "game/app/SceneType.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/events/miracle/atbat/MiracleAtBatUI.h"
#include "game/events/miracle/atbat/MiracleHomerunData.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/Ask.h"

namespace game {

/// The at-bat of the mascot's events: in the ninth, a run behind, two out. It ends with any hit or
/// the third strike, then the player hears what he has won, and goes back to the season.
class MiracleAtBatScene : public AtBatScene {
public:
    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS_OF(AtBatScene, m_AtlasManager, m_BattingResultUI, m_BattingUI, m_nStrikeCountMax)

protected:
    using Result = TOBBO_EVENT::MIRACLEHOMERUN_RESULT;

    virtual void SetupSeasonEffect() {}
    /// Developers may wish for a result.
    virtual EBATTING_RESULT Wish(EBATTING_RESULT eResult) { return eResult; }
    virtual ServerAnswer DBRequestResult() = 0;
    /// From the finish dialog to the last reward.
    virtual Routine ShowResult(JSONElement reply) = 0;

    Result GetMiracleHomerunResult() const;

    std::shared_ptr<MiracleHomerunData> m_cData;
    std::vector<EBATTING_RESULT> m_lstResult;  // of the pitches

private:
    void FadeEndCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void CountStrikes(EBATTING_RESULT eResult);
    Routine Finish(EBATTING_RESULT eShown);
    static void OnRecieveError() { ForceChangeTo(SceneType::PENNANT_2016); }

    Baseball::AtlasManager m_AtlasManager;
    Need<MiracleHomerunBattingResultUI> m_BattingResultUI;
    Need<BattingMiracleHomerunUI> m_BattingUI;
    int m_nStrikeCountMax = 3;
    int m_nStrikeCount = 0;
};

}  // namespace game
