/*
 * Fills one dialog in two forms: the result of the last week or day of the race, or a place in the
 * ranking. Each form switches on its own half and goes through Open, which sets the closing
 * callback before the dialog comes in. Dates and classes are worked out from the record and its
 * nowDt, not from the device's clock.
 */
#include "game/pennant/top/UI_PennantIncentiveDialog.h"

#include "game/pennant/PennantDays.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/rankings/RankMark.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(UI_PennantIncentiveDialog)

std::string UI_PennantIncentiveDialog::WeekText(const std::string& nowDt) {
    const auto now = Date::Parse(nowDt);
    // A date that can't be read gives an empty text.
    if (!now) return "";
    // Goes back to this week's Monday and then seven days more. On Wednesday 4/10 that is 2 + 7 =
    // 9 days, so the week runs from 4/1 to 4/7.
    const Date monday = PennantDays::After(*now, -7 - PennantDays::SinceMonday(*now));
    return monday.Format("M/d") + "〜" + PennantDays::After(monday, 6).Format("M/d");
}

std::string UI_PennantIncentiveDialog::DayText(const std::string& nowDt) {
    const auto now = Date::Parse(nowDt);
    return now ? PennantDays::After(*now, -1).Format("M/d") : "";
}

int UI_PennantIncentiveDialog::WeekClass(const PennantData& data) {
    return data.lastWeek.empty() ? -1 : data.lastWeek.back().dateClass;
}

int UI_PennantIncentiveDialog::DayClass(const PennantData& data) {
    const auto now = Date::Parse(data.nowDt);
    if (!now) return -1;
    const Date yesterday = PennantDays::After(*now, -1);
    // On a Monday yesterday belongs to last week, so both lists are searched. Each is read from
    // its end, so of several entries for that day the last one listed decides.
    for (const auto* week : {&data.thisWeek, &data.lastWeek}) {
        for (auto day = week->rbegin(); day != week->rend(); ++day) {
            if (PennantDays::IsSameDay(yesterday, day->dateTime)) return day->dateClass;
        }
    }
    return -1;
}

void UI_PennantIncentiveDialog::Show(const PennantData& cParam, bool weekly,
                                     std::function<void(int)> onCallback) {
    const auto& result = weekly ? cParam.action.prevWeek : cParam.action.prevDaily;
    // With no result the dialog stays shut and the callback gets 0 at once, so a caller that waits
    // for it can go on.
    if (!result) {
        if (onCallback) onCallback(0);
        return;
    }
    using incentive = PennantData::Action::PrevIncentive::incentive;
    m_Title->SetText(weekly ? "先週の結果" : "昨日の結果");
    m_MainLabelTop->SetText(fmt::format("[d0ba26]{}[-]のレース結果\n",
                                        weekly ? WeekText(cParam.nowDt) : DayText(cParam.nowDt)));
    m_ClassLogo->SetSprite(
        fmt::format("class_txt_{}", weekly ? WeekClass(cParam) : DayClass(cParam)));
    m_WinLose->SetText(fmt::format("{}勝{}敗", result->winCount, result->loseCount));
    // Both halves are set each time, as the other form may have been shown before in this same
    // dialog.
    m_Result->SetActive(true);
    m_BrixaClass->SetActive(false);
    // A result without rewards still opens the dialog, with the list hidden; the return below only
    // skips filling the rows.
    m_Incentives->Owner().SetActive(result->incentives.has_value());
    Open(std::move(onCallback));
    if (!result->incentives) return;
    m_Incentives->Show(*result->incentives, [](Node& row, const incentive& reward) {
        ShowRowPicture(row.Find("Picture")->Get<PictureView>(), reward.imgUrl);
        SetText(row, "Name", fmt::format("[d0ba26]{}[-]", reward.name));
    });
}

void UI_PennantIncentiveDialog::ShowBrixaClassDialog(int ranking,
                                                     std::function<void(int)> onCallback) {
    m_Title->SetText("先週の順位");
    m_Result->SetActive(false);
    m_BrixaClass->SetActive(true);
    m_RankLabel->SetText(RankMark::PlaceOf(ranking));
    Open(std::move(onCallback));
}

void UI_PennantIncentiveDialog::Open(std::function<void(int)> onCallback) {
    SetCloseCallback(std::move(onCallback));
    PlayInAnimation(nullptr);
}

void UI_PennantIncentiveDialog::ClickCloseBotton() {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
