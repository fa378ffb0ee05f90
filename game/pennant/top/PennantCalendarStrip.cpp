/*
 * Fills the fixed slots of the strip from the calendar by position; days beyond the last slot are
 * left out.
 */
#include "game/pennant/top/PennantCalendarStrip.h"

#include "game/pennant/PennantColor.h"

namespace game {

COMPONENT(PennantCalendarStrip)

void PennantCalendarStrip::Show(const std::vector<PennantData::Calendar>& calendar) {
    using Baseball::Pennant::PennantColor;
    for (size_t i = 0; i < m_CalendarObj.size(); ++i) {
        CalendarObj& slot = m_CalendarObj[i];
        const bool isKnown = i < calendar.size();
        // A slot without a day still gets drawn. With isFinish false it keeps a full background
        // and shows its day label, not the end mark.
        const auto day = isKnown ? calendar[i] : PennantData::Calendar{.isFinish = false};
        slot.bg->SetSprite(day.currentDay ? "day2" : "day1");
        slot.bg->SetColour(PennantColor::White.WithAlpha(day.isFinish ? 0.59f : 1));
        slot.dayLabel->SetText(day.date);
        slot.dayLabel->SetColour(day.currentDay ? PennantColor::Yellow : PennantColor::White);
        slot.dayLabel->Owner().SetActive(!day.isFinish);
        slot.endLabel->SetActive(day.isFinish);
    }
}

}  // namespace game
