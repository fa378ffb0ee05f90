#pragma once

#include <string>
#include <vector>

#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Where a pitch came.
struct PublicViewingPitchingBallUI : Component {
    FIELDS(m_Ball, m_num)

    Need<SpriteView> m_Ball;
    Need<Label> m_num;
};

/// The pitches of an at-bat at the places where they crossed the plate: shaped by their kind,
/// coloured by what came of them.
class PublicViewingPitchingCourseUI : public Component {
public:
    void Clear();
    void SetCourse(const std::vector<PublicViewing::PitchingHistory>& pitches, int pitchHand);
    /// The pitch of that number has ended the at-bat. Without such a one nothing changes.
    void SetAtBatResult(int result, int seq);

    FIELDS(m_lstBall, m_XRange, m_YRange, m_Ball, m_Strike, m_Foul, m_Out, m_Sacrifice, m_Hit,
           m_Other)

private:
    void Show(PublicViewingPitchingBallUI& marker, const PublicViewing::PitchingHistory& pitch,
              size_t index, int pitchHand, bool isLast);
    Colour ColourOf(const PublicViewing::PitchingHistory& pitch) const;

    std::vector<Ref<PublicViewingPitchingBallUI>> m_lstBall;  // the first one is copied
    float m_XRange = 10, m_YRange = 10;                       // from one place to the next
    Colour m_Ball, m_Strike, m_Foul, m_Out, m_Sacrifice, m_Hit, m_Other;
    int m_AtBatResultIndex = -1;
};

struct PublicViewingPitchingResultUI : Component {
    FIELDS(m_num, m_type, m_km, m_result)

    Need<Label> m_num, m_type, m_km, m_result;
};

/// The same pitches in words, the latest on top.
class PublicViewingPitchingHistoryUI : public Component {
public:
    void Clear();
    void SetHistory(const std::vector<PublicViewing::PitchingHistory>& pitches);
    void SetResult(const std::string& text);  // of the at-bat, with its last pitch
    float GetBottomPos() const;               // below its parent

    FIELDS(m_lstResult, m_RowHeight)

private:
    std::vector<Ref<PublicViewingPitchingResultUI>> m_lstResult;  // the first one is copied
    float m_RowHeight = 36;
    size_t m_count = 0;
    size_t m_AtBatResultIndex = SIZE_MAX;
};

}  // namespace game
