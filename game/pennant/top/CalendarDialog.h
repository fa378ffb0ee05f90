#pragma once

#include <string>
#include <vector>

#include "game/pennant/PennantData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A day in the calendar.
class CalendarDialogItem : public Component {
public:
    /// `nowDt`: days after that one show only their date.
    void InitCalendarDialog(const std::string& nowDt, const PennantData::DialogCalendar& day);
    static std::string GetDayOfWeek(int weekday);

    FIELDS(m_DayLabel, m_Class, m_RecordLabel, m_RP, m_RP_Label, m_RP_Label2)

private:
    Need<Label> m_DayLabel;
    Need<SpriteView> m_Class;
    Need<Label> m_RecordLabel;
    Need<Node> m_RP;
    Need<Label> m_RP_Label, m_RP_Label2;  // race points, and their unit
};

/// This week and the last, day by day.
class CalendarDialog : public UtilUIDialogBase {
public:
    void CreateItem(const PennantData& data);
    void Show(bool bAutoScreenFade);
    using UtilUIDialogBase::OnClickSelect;
    void OnClickSelect();  // closes it
    void PushLastWeekButton() { ShowWeek(true); }
    void PushThisWeekButton() { ShowWeek(false); }

    void OnClickClose(const Ref<Node>&) override { OnClickSelect(); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_LastWeek, m_ThisWeek, m_Days)

private:
    void ShowWeek(bool isLast);

    Need<Button> m_LastWeek, m_ThisWeek;  // tabs
    Need<RowList> m_Days;
    std::string m_nowDt;
    std::vector<PennantData::DialogCalendar> m_lastWeek, m_thisWeek;
    bool m_isLast = false;
};

/// A number of race points in sprites, up to 99999. Below 0 it shows 0.
class CalendarRacePoint : public Component {
public:
    void SetParam(int racePoint);
    void ResetActive();  // only the last digit

    FIELDS(m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000)

protected:
    std::array<Ref<SpriteView>, 5> Digits() const {
        return {m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000};
    }

private:
    Need<SpriteView> m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000;
};

/// The same up to 9999, from the left on, in any family of sprites.
class UI_PennantRacePoint : public CalendarRacePoint {
public:
    /// "[NUM]" in the name stands for the digit; an empty name keeps the last one.
    void SetParam(int racePoint, const std::string& strSpriteName);

    FIELDS_OF(CalendarRacePoint, m_SpriteName, m_DigitWidth)

private:
    std::string m_SpriteName = "[NUM]";
    float m_DigitWidth = 0;
};

}  // namespace game
