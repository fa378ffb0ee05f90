#pragma once

#include "game/pitching/sling/IngamePart.h"

namespace game::SlingPitching {

/// What became of a pitch: the call, an out or a walk that follows from it, the runners.
class SlingPitchingPitchResultUI : public IngamePart<> {
public:
    FIELDS(m_Collider, m_PitchResultViewRoot, m_ResultSprites, m_SpecificOutObj,
           m_SpecificStrikeObj, m_GreatResult, m_RunnerViewRoot, m_RunnerArray, m_BasePositionArray)

protected:
    void OnEnter(IngameState state) override;

private:
    struct PitchingCommonResultObject {
        float Wait;  // seconds
        Ref<Node> Obj;
        const char* SoundName = nullptr;
    };

    void Show();
    void Hide();
    void DeactivateResults();
    Routine ShowResults();
    std::vector<PitchingCommonResultObject> GetResultObjectList() const;
    Ref<Node> ResultObject(const BallResultStatus& result) const;
    Ref<Node> SpriteOf(EBATTING_RESULT result) const;
    void TweenRunner(const DramaScoreStatus& score);

    Need<Node> m_Collider;  // stops touches
    Need<Node> m_PitchResultViewRoot;
    std::vector<Ref<Node>> m_ResultSprites;      // by EBATTING_RESULT
    std::vector<Ref<Node>> m_SpecificOutObj;     // on the ground, in the air
    std::vector<Ref<Node>> m_SpecificStrikeObj;  // missed, watched
    Need<Node> m_GreatResult;
    Need<Node> m_RunnerViewRoot;
    std::vector<Ref<Node>> m_RunnerArray;        // the batter, those on the bases, home again
    std::vector<Ref<Node>> m_BasePositionArray;  // in the same order
};

}  // namespace game::SlingPitching
