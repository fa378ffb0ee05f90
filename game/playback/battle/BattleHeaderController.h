#pragma once

#include "game/playback/battle/MatchResult.h"
#include "toolkit/Label.h"

namespace game::Playback {

/// Inning, teams, and either class and date or the time limit of an event.
class BattleHeaderController : public Component {
public:
    void Init(const MatchResult& match);
    void SetInningText(int inning, int topBottom);

    FIELDS(m_inningText, m_teamTextLeft, m_teamTextRight, m_dayText, m_eventText)

private:
    void InitNormalHeader(const MatchResult& match);

    Need<toolkit::Label> m_inningText, m_teamTextLeft, m_teamTextRight;
    Need<toolkit::Label> m_dayText;    // below "Header"
    Need<toolkit::Label> m_eventText;  // below "EventHeader"
};

}  // namespace game::Playback
