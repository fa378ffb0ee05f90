#pragma once

#include <vector>

#include "game/batting/modes/ScoreBanner.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

/// What a broken target brings, beside it.
class BattingCenter_GetScore : public UtilUIBase {
public:
    void SetOffset(Vec3 place);  // in units, from the middle of the screen
    void SetScore(int score);

    FIELDS(m_cOffset, m_arrNumber, m_Plus, m_Pt, m_fNumberOffset)

private:
    Need<Node> m_cOffset;
    std::vector<Ref<SpriteView>> m_arrNumber;  // units first
    Need<SpriteView> m_Plus, m_Pt;
    float m_fNumberOffset = 38;  // from digit to digit
};

class BattingCenterAddScore : public ScoreBanner {};

/// The end of a play. Its second clip has a star.
class BattingCenter_FinishUI : public MomentBanner {
public:
    void Show(bool gotStar, Action callback) {
        StartAnimation(gotStar ? "InStar" : "In", std::move(callback));
    }
};

/// What a play has brought.
class BattingCenter_ResultDialog : public UtilUIDialogBase {
public:
    struct Row {
        int count, points;
    };

    /// In a limited mission all points counted twice: the rows show them once.
    void Show(Row targets, Row homeRuns, Row hits, int total, bool limited,
              CloseCallback closeCallback);
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Counts, m_Points, m_Total, m_LimitMission)

private:
    Need<Label> m_Counts, m_Points, m_Total;
    Need<Node> m_LimitMission;
};

}  // namespace game
