/*
 * Fills the rows of a two-tab calendar and draws point totals as digit sprites. CreateItem copies
 * both weeks and the current time, so it has to run before Show, which draws from those copies
 * through ShowWeek; a later click on a tab swaps the list without new data. The two number classes
 * share their digit nodes and ResetActive, but one writes from the units up and the other from the
 * left.
 */
#include "game/pennant/top/CalendarDialog.h"

#include "engine/core/Text.h"

#include <array>

#include "game/pennant/PennantColor.h"
#include "game/pennant/PennantDays.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/UIExtension.h"

namespace game {

COMPONENT(CalendarDialogItem)
COMPONENT(CalendarDialog)
COMPONENT(CalendarRacePoint)
COMPONENT(UI_PennantRacePoint)

std::string CalendarDialogItem::GetDayOfWeek(int weekday) {
    constexpr std::array Names{"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
    return weekday >= 0 && weekday < static_cast<int>(Names.size()) ? Names[weekday] : "";
}

void CalendarDialogItem::InitCalendarDialog(const std::string& nowDt,
                                            const PennantData::DialogCalendar& day) {
    const auto date = Date::Parse(day.dateTime), now = Date::Parse(nowDt);
    const bool isToday = date && now && PennantDays::IsSameDay(*date, *now);
    // Today is ruled out first, since a time later on the same day would otherwise count as future
    // and hide its record.
    const bool isFuture = date && now && !isToday && date->FromLocal() > now->FromLocal();
    // A dateClass of 0 hides the class, record and points even on a past day.
    const bool hasPlayed = date && !isFuture && day.dateClass != 0;
    m_DayLabel->SetText(date ? fmt::format("{}{}/{}({})", isToday ? "[c6b026]▼" : "", date->month,
                                           date->day, GetDayOfWeek(date->weekday))
                             : "");
    m_Class->Owner().SetActive(hasPlayed);
    m_RecordLabel->Owner().SetActive(hasPlayed);
    m_RP->SetActive(hasPlayed);
    if (!hasPlayed) return;
    m_Class->SetSprite(fmt::format("class_txt_{}", day.dateClass));
    m_RecordLabel->SetText(fmt::format("{}勝 {}敗", day.dateWinCount, day.dateLoseCount));
    m_RP_Label->SetText(std::to_string(day.dateRacePoint));
    for (const auto& label : {m_RP_Label, m_RP_Label2}) {
        Baseball::Pennant::PennantColor::Paint(*label, day.dateRacePoint >= 0);
    }
}

void CalendarDialog::CreateItem(const PennantData& data) {
    m_nowDt = data.nowDt;
    m_lastWeek = data.lastWeek;
    m_thisWeek = data.thisWeek;
}

void CalendarDialog::Show(bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    PlayInAnimation(nullptr);
    ShowWeek(m_isLast);
}

void CalendarDialog::ShowWeek(bool isLast) {
    // Remembering the tab makes the next Show open on the same week.
    m_isLast = isLast;
    UIExtension::ToggleButtonImage(*m_LastWeek, "tab_lastweekA", "tab_lastweek", isLast);
    UIExtension::ToggleButtonImage(*m_ThisWeek, "tab_thisweekA", "tab_thisweek", !isLast);
    m_Days->Show(isLast ? m_lastWeek : m_thisWeek,
                 [nowDt = m_nowDt](Node& row, const PennantData::DialogCalendar& day) {
                     row.Get<CalendarDialogItem>()->InitCalendarDialog(nowDt, day);
                 });
}

void CalendarDialog::OnClickSelect() {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void CalendarDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // A sender with any other name selects this week.
    ShowWeek(obj->Name() == "LastWeekButton");
}

void CalendarRacePoint::ResetActive() {
    for (const auto& digit : Digits()) digit->Owner().SetActive(digit == m_Digit_1);
}

void CalendarRacePoint::SetParam(int racePoint) {
    ResetActive();
    int rest = std::clamp(racePoint, 0, 99999);
    // The digits run from the units up: 305 writes 5, 0 and 3, then stops with two nodes still
    // off. The test for zero comes after the write, so 0 still shows one digit.
    for (const auto& digit : Digits()) {
        digit->SetSprite(fmt::format("plus_{}", rest % 10));
        digit->Owner().SetActive(true);
        rest /= 10;
        if (rest == 0) return;
    }
}

void UI_PennantRacePoint::SetParam(int racePoint, const std::string& strSpriteName) {
    if (!strSpriteName.empty()) m_SpriteName = strSpriteName;
    ResetActive();
    const std::string shown = std::to_string(std::clamp(racePoint, 0, 9999));
    for (size_t i = 0; i < shown.size(); ++i) {
        // The text runs from the left, the nodes from the units: for 120 the 1 goes to the node at
        // index 2 and position 0, the last 0 to index 0 and two widths along.
        const Ref<SpriteView> digit = Digits()[shown.size() - 1 - i];
        digit->SetSprite(engine::Replace(m_SpriteName, "[NUM]", shown.substr(i, 1)));
        digit->Owner().SetLocalPosition({static_cast<float>(i) * m_DigitWidth, 0, 0});
        digit->Owner().SetActive(true);
    }
}

}  // namespace game
