#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/Label.h"

namespace game {

/// A ticker: texts cross the window of its node's panel one after another, without end.
class Marquee : public Component {
public:
    INNER_ENUM(eMarqueeStatus, NONE = 0, SHOW, START_MOVE, WAIT_FINISH_MOVE, END_MOVE)

    void OnWake() override { m_CommentLabel->SetText(""); }
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    /// Starts with the first of them, unless they are on already.
    void Initialize(std::vector<std::string> lstComments);

    FIELDS(m_CommentLabel, StartPositionX)

private:
    void Restart(eMarqueeStatus status);
    void ShowNext();
    void StartMove();
    void EndMove();
    void ChangeState() { m_eStatus = m_eNextStatus; }
    void SetLabelX(float x);

    eMarqueeStatus m_eStatus = eMarqueeStatus::NONE;
    eMarqueeStatus m_eNextStatus = eMarqueeStatus::NONE;  // when the text has crossed the window
    Need<Label> m_CommentLabel;
    float StartPositionX = -281;  // where the label starts, in its parent's units
    std::vector<std::string> m_lstComment;
    size_t m_nCommentsIndex = 0;  // of the next text
    float m_FinishPositionX = 0;
};

}  // namespace game
