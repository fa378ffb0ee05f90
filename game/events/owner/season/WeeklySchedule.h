#pragma once

#include "game/events/owner/data/OfficeData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

using namespace toolkit;

/// A day of the owner's week.
class WeeklySchedule : public Component {
public:
    void Setup(const DailyScheduleData& day, bool isToday);

    FIELDS(m_Day, m_Icon, m_TeamIcon, m_ResultScore, m_Result, m_Place, m_Today)

private:
    Need<Label> m_Day;
    Need<SpriteView> m_Icon;      // what he did on a day of rest
    Need<SpriteView> m_TeamIcon;  // the opponent
    Need<Label> m_ResultScore, m_Result;
    Need<SpriteView> m_Place;  // at home or away
    Need<Node> m_Today;
};

}  // namespace game::Management
