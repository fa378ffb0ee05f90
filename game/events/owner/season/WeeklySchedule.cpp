/*
 * Fills the cell of a single day: for a day of rest an icon of what was done, otherwise the
 * opponent, the place and the result. Setup sets both halves and then shows the one that applies.
 */
#include "game/events/owner/season/WeeklySchedule.h"

#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::WeeklySchedule)

namespace {

const char* IconOf(const DailyScheduleData& day) {
    // The order is a ranking: a day with both a new contract and a renewal shows the new one.
    if (day.Did(ActionResult::NEW_CONTRACT)) return "Icon_New";
    if (day.Did(ActionResult::RENEW_CONTRACT)) return "Icon_Renew";
    return day.Did(ActionResult::SHAPE) ? "Icon_Adjust" : "Icon_Rest";
}

// Whatever is neither won nor drawn gets the mark of a loss, even a game still to come; Setup
// hides the mark until IsBattled.
const char* MarkOf(const ScheduleGameScoreData& game) {
    if (game.IsWin()) return "[FF0000]勝[-]";
    return game.IsDraw() ? "分" : "[00ABF5]負[-]";
}

}  // namespace

void WeeklySchedule::Setup(const DailyScheduleData& day, bool isToday) {
    const ScheduleGameScoreData& game = day.scheduleGameScore;
    const bool rests = day.IsRest();
    m_Day->SetText(std::to_string(day.calender.dayIndex));
    m_Icon->SetSprite(IconOf(day));
    m_Icon->Owner().SetActive(rests);
    m_TeamIcon->SetSprite(ManagementUtil::ClubSprite("TeamLogo", game.opponentTeamId));
    m_TeamIcon->Owner().SetActive(!rests);
    m_ResultScore->SetText(rests ? "---" : game.ResultScoreText());
    m_Place->SetSprite(game.isUserHomeGame ? "icon_HOME" : "icon_VISITOR");
    m_Place->Owner().SetActive(!rests);
    m_Result->SetText(MarkOf(game));
    m_Result->Owner().SetActive(!rests && game.IsBattled());
    m_Today->SetActive(isToday);
}

}  // namespace game::Management
