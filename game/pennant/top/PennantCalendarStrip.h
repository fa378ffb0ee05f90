#pragma once

#include <vector>

#include "game/pennant/PennantData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A day of the strip.
struct CalendarObj {
    FIELDS(bg, yobiLabel, endLabel, dayLabel)

    Need<toolkit::SpriteView> bg;
    Ref<toolkit::Label> yobiLabel;  // the weekday; never changes
    Need<Node> endLabel;            // on days that are over
    Need<toolkit::Label> dayLabel;
};

/// This week, with today marked.
class PennantCalendarStrip : public Component {
public:
    void Show(const std::vector<PennantData::Calendar>& calendar);

    FIELDS(m_CalendarObj)

private:
    std::vector<CalendarObj> m_CalendarObj;
};

}  // namespace game
