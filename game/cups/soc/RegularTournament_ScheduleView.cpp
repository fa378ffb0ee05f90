/*
 * Fetches the cup's schedule, fills a grid of day icons with it, and opens the battles or the
 * rules of the day that is tapped. Enter starts Load, which hands the reply to SetupSchedule and
 * plays the opening clip; OnFinishInAnimation then lets taps through. The m_bAnimtion flag blocks
 * taps on days and on back while a clip runs, and the callback at the end of that clip clears it.
 * bShowBattleResult tells whether back closes the battles or leaves for the top page.
 */
#include "game/cups/soc/RegularTournament_ScheduleView.h"

#include <cmath>

#include "engine/data/Date.h"
#include "game/cups/soc/CupPages.h"
#include "game/cups/soc/RegularTournament_Controller.h"
#include "game/cups/soc/SOCUtil.h"
#include "game/cups/soc/ScheduleRuleDialog.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RegularTournament_ScheduleView)

namespace {

constexpr int Sunday = 6;  // of a week that starts on Monday
// Tints for the date on an icon; today's date is drawn in white instead of either.
constexpr Colour NormalDay{0.2f, 0.2f, 0.2f, 1}, TournamentDay{0.2f, 0.4f, 0, 1};

}  // namespace

// A day

RegularTournament_ScheduleView::DAY_TYPE RegularTournament_ScheduleView::Day::Type() const {
    // Whatever is neither -1 nor 0 counts as a final rank, so a rank of 3 means the day was
    // played.
    return rank == -1  ? DAY_TYPE::NO_ENTRY
           : rank == 0 ? DAY_TYPE::BEFORE_GAME
                       : DAY_TYPE::AFTER_GAME;
}

int RegularTournament_ScheduleView::Day::MonthDay() const {
    // The parts are packed into one decimal number: "2016/07/25" gives 20160000 + 700 + 25 =
    // 20160725. A date that can't be parsed gives 0.
    const auto day = engine::Date::Parse(date);
    return day ? day->year * 10000 + day->month * 100 + day->day : 0;
}

std::string RegularTournament_ScheduleView::Day::Date() const {
    const auto day = engine::Date::Parse(date);
    // Text that can't be parsed is returned as it came, so the dialog still has something to show.
    return day ? fmt::format("{:02}月{:02}日", day->month, day->day) : date;
}

// The parts are looked up once and kept, so that Setup needs no search. The results under Day and
// Rank are dereferenced at once, so the layout must have those children.
RegularTournament_ScheduleView::DayIcon::DayIcon(const Node& node)
    : m_NoChallenge(node.Find("NoChallenge")),
      m_DayBack(node.Find("Day/Back")->Get<SpriteView>()),
      m_DayFront(node.Find("Day/Front")->Get<SpriteView>()),
      m_RankBack(node.Find("Rank/Back")->Get<SpriteView>()),
      m_RankFront(node.Find("Rank/Front")->Get<Label>()) {}

int RegularTournament_ScheduleView::GetRankGrade(int rank) {
    // Rounds a rank up to the next power of two: 3 gives 4, 5 gives 8, 64 stays 64, and 65 falls
    // out of the loop to 0. A rank of 0 or -1 gives 1, so the caller has to check first that the
    // day was played.
    for (int grade = 1; grade <= 64; grade *= 2) {
        if (rank <= grade) return grade;
    }
    return 0;
}

void RegularTournament_ScheduleView::DayIcon::Setup(const Day& day, bool isTournament,
                                                    bool isToday) const {
    const auto date = engine::Date::Parse(day.date).value_or(engine::Date());
    // The first of a month takes background 3, the days 2 to 9 take 1 and the later ones 2. On the
    // 25th, a normal day that is today becomes "normal_rank_bg_2A".
    const int back = date.day == 1 ? 3 : date.day < 10 ? 1 : 2;
    const std::string today = isToday ? "A" : "";
    m_NoChallenge->SetActive(day.Type() == DAY_TYPE::NO_ENTRY);
    m_DayBack->SetSprite(
        fmt::format("{}_rank_bg_{}{}", isTournament ? "tournament" : "normal", back, today));
    // The first of a month shows the name of the month in place of the day, so the change of month
    // can be seen within a week.
    m_DayFront->SetSprite(date.day == 1 ? fmt::format("month{}", date.month)
                                        : fmt::format("day{}", date.day));
    m_DayFront->SetColour(isToday ? Colour::White : isTournament ? TournamentDay : NormalDay);

    const int grade = GetRankGrade(day.rank);
    const bool isPlayed = day.Type() == DAY_TYPE::AFTER_GAME;
    // A tournament has its badge once it is played. A normal day has one as soon as there is an
    // entry, so rank 0 also gets a picture, "normal_rank_0".
    m_RankBack->Owner().SetActive(isTournament ? isPlayed : day.rank != -1);
    // Rank 3 becomes "tournament_rank_4" on a tournament day, but "normal_rank_3" on a normal one,
    // where the rank itself is in the name.
    m_RankBack->SetSprite(isTournament ? fmt::format("tournament_rank_{}", grade)
                                       : fmt::format("normal_rank_{}{}", day.rank, today));
    // Ranks past 64 have no grade, so the number is written out: 65 shows as "65位".
    m_RankFront->Owner().SetActive(isTournament && isPlayed && grade == 0);
    m_RankFront->SetText(fmt::format("{}位", day.rank));
}

// The calendar

void RegularTournament_ScheduleView::OnWake() {
    RegularTournament_ViewBase::OnWake();
    // The grid is built once, at its full size, and later loads refill the same icons.
    // SetupSchedule relies on a row for every line and an icon for every day.
    for (int week = 0; week < WEEK_COUNT; ++week) {
        const auto line = m_WeekSets->Find(fmt::format("WeekLine{}/DayIcons", week));
        auto& icons = m_icons.emplace_back();
        for (int day = 0; day < DAY_COUNT; ++day) {
            icons.emplace_back(*line->Find(fmt::format("Week{}_Button_Select0{}", week, day)));
        }
    }
}

void RegularTournament_ScheduleView::Enter(Action onOpened) {
    m_Callback_OnEnter = std::move(onOpened);
    // The weeks stay hidden until Load has filled them, so the days of an earlier visit don't show
    // while the request runs.
    m_WeekSets->SetActive(false);
    m_BattleResult->Owner().SetActive(false);
    m_cWeekHeader->SetActive(true);
    bShowBattleResult = false;
    // Set before Load starts, so taps are ignored through both the request and the opening clip.
    m_bAnimtion = true;
    ShowWeekdays();
    StartRoutine(Load());
}

void RegularTournament_ScheduleView::Leave(Action onClosed) {
    m_Callback_OnLeave = std::move(onClosed);
    m_BattleResult->Hide();
}

Routine RegularTournament_ScheduleView::Load() {
    const JSONElement reply =
        co_await Ask<DBRequestRegularTournamentSchedule>().OrElse(LeaveForNewsPage);
    // The icons are filled while their parent is still hidden, and the clip starts after that.
    SetupSchedule(reply);
    m_WeekSets->SetActive(true);
    PlayInAnimation(nullptr);
    SOCUtil::ShowTutorial(TutorialIds::SOC_SCHEDULE, nullptr);
}

void RegularTournament_ScheduleView::SetupSchedule(const JSONElement& reply) {
    m_weeks.clear();
    // Must have the same form as the dates in the reply, zeros included, because the two are
    // compared as text.
    const std::string today = engine::Date::Local(engine::Date::Now()).Format("yyyy/MM/dd");
    // Hidden first, so the mark stays away if today is in none of the weeks.
    m_TodaysBGTrans->SetActive(false);
    for (const JSONElement element : reply.get("data").get("weeks")) {
        // Weeks beyond the number of lines in the layout are dropped.
        if (m_weeks.size() == WEEK_COUNT) break;
        // Read before the new week is added, so it is the index of that week and of its line.
        const size_t number = m_weeks.size();
        Week& week = m_weeks.emplace_back(UtilJSON::Deserialize<Week>(element));
        week.days = UtilJSON::DeserializeMembers<Day>(element, "days");
        // A row has seven icons, and the loop below would index past them if a week came with more
        // days.
        if (week.days.size() > DAY_COUNT) week.days.resize(DAY_COUNT);
        m_WeekSets->Find(fmt::format("WeekLine{}/Header/Title", number))
            ->Get<Label>()
            ->SetText(week.title);
        for (size_t i = 0; i < week.days.size(); ++i) {
            const bool isToday = week.days[i].date == today;
            const DayIcon& icon = m_icons[number][i];
            // The place in the week makes a day the tournament, not its date, so the reply has to
            // list the days from Monday.
            icon.Setup(week.days[i], i == Sunday, isToday);
            if (!isToday) continue;
            // The mark becomes a child of the icon's own node, which is the parent of
            // m_NoChallenge, and therefore moves with it.
            m_TodaysBGTrans->SetParent(icon.m_NoChallenge->Parent(), Keep::LocalPlace);
            m_TodaysBGTrans->SetLocalPosition(TODAY_BG_POS);
            m_TodaysBGTrans->SetActive(true);
        }
    }
    // With four weeks in the reply the fifth line is hidden, and a week of five days hides its
    // last two icons. Icons are switched on again here too, as an earlier load may have hidden
    // them.
    for (size_t number = 0; number < m_icons.size(); ++number) {
        const bool isKnown = number < m_weeks.size();
        m_WeekSets->Find(fmt::format("WeekLine{}", number))->SetActive(isKnown);
        for (size_t i = 0; isKnown && i < DAY_COUNT; ++i) {
            m_icons[number][i].m_NoChallenge->Parent()->SetActive(i < m_weeks[number].days.size());
        }
    }
}

void RegularTournament_ScheduleView::ShowWeekdays() const {
    // Shifts a weekday counted from Sunday as 0 to a week that starts on Monday: Sunday gives (0 +
    // 6) % 7 = 6 and Monday (1 + 6) % 7 = 0.
    const int today = (engine::Date::Local(engine::Date::Now()).weekday + Sunday) % DAY_COUNT;
    for (size_t i = 0; i < m_WeekHeaders.size(); ++i) {
        const bool isToday = static_cast<int>(i) == today;
        m_WeekHeaders[i]->SetSprite(fmt::format("week{}{}", i, isToday ? "A" : ""));
    }
}

void RegularTournament_ScheduleView::OnFinishInAnimation() {
    m_bAnimtion = false;
    FinishAnimation_In();
}

void RegularTournament_ScheduleView::OnClickSelect(const Ref<Node>& obj, int nNum) {
    // A character below '0' wraps round to a huge number, which the check against the size then
    // turns away.
    const size_t number = static_cast<size_t>(obj->Name()[4] - '0');  // "Week2_Button_Select03"
    if (m_bAnimtion || number >= m_weeks.size()) return;
    const Week& week = m_weeks[number];
    if (nNum >= static_cast<int>(week.days.size())) return;
    const Day& day = week.days[nNum];
    // Leaves before the sound, so a day without an entry gives no response at all.
    if (day.Type() == DAY_TYPE::NO_ENTRY) return;
    GuiSoundHelper::PlayOKSound();
    // A played day needs a request for its battles, while the rules of one to come are already in
    // the schedule.
    if (day.Type() == DAY_TYPE::AFTER_GAME) {
        StartRoutine(ShowDay(day.MonthDay()));
    } else {
        Dialog<ScheduleRuleDialog>()->Show(day.Date(), week.title, week.mainRules, day.subRules);
    }
}

// The battles of a day

Routine RegularTournament_ScheduleView::ShowDay(int monthDay) {
    const JSONElement reply = co_await Ask<DBRequestBattleResultMonthday>(monthDay);
    // Holds until OnCallback_ShowBattleResult, at the end of the clip.
    m_bAnimtion = true;
    m_BattleResult->SetMonthDay(monthDay);
    m_BattleResult->SetScheDule(true);
    m_BattleResult->SetParam(reply);
    bShowBattleResult = true;
    PlayAnimationByEndName("ShowBattle", nullptr);
}

void RegularTournament_ScheduleView::OnCallback_ShowBattleResult() {
    m_cWeekHeader->SetActive(false);
    m_BattleResult->Owner().SetActive(true);
    m_BattleResult->Show();
    m_BattleResult->ChangeArrowStatus(true);
    m_bAnimtion = false;
}

void RegularTournament_ScheduleView::Page(SOC_BattleList::eMoveDirection direction) {
    m_BattleResult->ChangeVSModel(direction, nullptr);
}

void RegularTournament_ScheduleView::OnClickMisc(const Ref<Node>& obj) {
    using enum SOC_BattleList::eMoveDirection;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "alwaystournament_match_left_button") Page(LEFT);
    if (obj->Name() == "alwaystournament_match_right_button") Page(RIGHT);
}

void RegularTournament_ScheduleView::SwipeEnd(const Swipe& swipe) {
    using enum SOC_BattleList::eMoveDirection;
    if (!bShowBattleResult || !CupPages::IsPaging(swipe)) return;
    // The pages follow the finger: a swipe to the right brings in the one on the left.
    Page(swipe.Direction().x > 0 ? LEFT : RIGHT);
}

void RegularTournament_ScheduleView::OnClickBack(const Ref<Node>&) {
    if (m_bAnimtion) return;
    GuiSoundHelper::PlayNoSound();
    // Both ways out play a clip, and the callback of either one clears this again.
    m_bAnimtion = true;
    if (!bShowBattleResult) return PlayOutAnimation(nullptr);
    // The list is told to hide now, but its node is switched off when the clip has ended, in
    // OnCallback_HideBattleResult.
    m_BattleResult->Hide();
    m_cWeekHeader->SetActive(true);
    PlayAnimationByEndName("HideBattle", nullptr);
}

void RegularTournament_ScheduleView::OnCallback_HideBattleResult() {
    bShowBattleResult = m_bAnimtion = false;
    m_BattleResult->Owner().SetActive(false);
}

void RegularTournament_ScheduleView::OnFinishOutAnimation() {
    m_bAnimtion = false;
    // The scene changes here and not in OnClickBack, so the closing clip is seen to its end.
    ChangeScene(RT_VIEWTYPE::TOP);
}

}  // namespace game
