/*
 * Declares the calendar scene with the data of its weeks and days, the icons that show them, and
 * the two requests it sends. The schedule request fills the weeks on entering, and the other one
 * fetches the battles of a single day. Days and icons are matched by their place in the grid, so
 * both use the same week and day index.
 */
#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "game/cups/soc/SOC_BattleList.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The cup's calendar: five weeks from Monday to Sunday, which is the day of the tournament. A day
/// that was played opens its battles, one to come its rules.
class RegularTournament_ScheduleView : public RegularTournament_ViewBase {
public:
    INNER_ENUM(DAY_TYPE, NO_ENTRY = 0, BEFORE_GAME, AFTER_GAME)

    struct Day {
        // These names are the ones read from the reply, so they have to match its members.
        FIELDS(date, id, subRules, rank)

        DAY_TYPE Type() const;
        int MonthDay() const;      // yyyymmdd
        std::string Date() const;  // "07月25日"

        std::string date;  // "2016/07/25"
        int id = 0;
        std::vector<std::string> subRules;
        int rank = 0;  // -1: not there, 0: not played yet
    };
    struct Week {
        // The days are left out because SetupSchedule reads them separately and cuts them to the
        // length of a row.
        FIELDS(title, mainRules)

        std::string title;
        std::vector<std::string> mainRules;
        std::vector<Day> days;
    };
    struct DayIcon {
        explicit DayIcon(const Node& node);
        void Setup(const Day& day, bool isTournament, bool isToday) const;

        // Also the way to the icon's own node, which is its parent.
        Ref<Node> m_NoChallenge;
        Ref<SpriteView> m_DayBack, m_DayFront, m_RankBack;
        Ref<Label> m_RankFront;
    };

    void OnWake() override;
    void Enter(Action onOpened) override;
    void Leave(Action onClosed) override;
    void SwipeEnd(const Swipe& swipe) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    // At the end of the clips

    void OnFinishInAnimation();
    void OnFinishOutAnimation();
    void OnCallback_ShowBattleResult();
    void OnCallback_HideBattleResult();

    static int GetRankGrade(int rank);  // of a tournament's badge; 0 for none

    FIELDS_OF(RegularTournament_ViewBase, m_WeekSets, m_WeekHeaders, m_TodaysBGTrans,
              m_BattleResult, m_cWeekHeader)
    METHODS_OF(RegularTournament_ScheduleView, RegularTournament_ViewBase, OnFinishInAnimation,
               OnFinishOutAnimation, OnCallback_ShowBattleResult, OnCallback_HideBattleResult)

private:
    static constexpr int WEEK_COUNT = 5, DAY_COUNT = 7;
    // Relative to the icon of today, since the mark is made its child.
    static constexpr Vec3 TODAY_BG_POS{-1, 1, 0};

    Routine Load();
    void ShowWeekdays() const;
    void SetupSchedule(const JSONElement& reply);
    Routine ShowDay(int monthDay);
    void Page(SOC_BattleList::eMoveDirection direction);

    Need<Node> m_WeekSets;                       // "WeekLine0" to "WeekLine4"
    std::vector<Ref<SpriteView>> m_WeekHeaders;  // from Monday
    Need<Node> m_TodaysBGTrans;                  // marks today
    Need<SOC_BattleList> m_BattleResult;
    Need<Node> m_cWeekHeader;

    // Indexed by week, then by day from Monday. Filled in OnWake and kept as long as the scene.
    std::vector<std::vector<DayIcon>> m_icons;
    // Rebuilt on each load with at most WEEK_COUNT entries. It can be shorter than m_icons, so a
    // click checks its index against this.
    std::vector<Week> m_weeks;
    // While true, taps on a day and on back are ignored.
    bool m_bAnimtion = false;
    // True from the opening of the battles until the end of the clip that hides them.
    bool bShowBattleResult = false;
};

using DBRequestRegularTournamentSchedule =
    RequestTo<RequestWith<44>, "/ajax/specialordercup/schedule/">;
using DBRequestBattleResultMonthday =
    RequestTo<RequestWith<DBRequestId::SOC_BATTLERESULT_MONTHDAY>,
              "/ajax/specialordercup/battleresultmonthday/", Arg<int, "monthDay">>;

}  // namespace game
