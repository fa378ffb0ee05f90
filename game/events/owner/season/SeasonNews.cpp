/*
 * Chooses the notices for the office and the kind of tutorial that follows, from the office data,
 * the flags and the day already told. Of() splits by IsSeasonOn(): Season() covers the turn to a
 * new season and its opening week, OffSeason() the pennant result and the series after it. Nothing
 * is shown or changed here; MainUI presents the result.
 */
#include "game/events/owner/season/SeasonNews.h"

#include <algorithm>

namespace game::Management {

namespace {

using enum AnimationFlagData::AnimationFlag;
using Notice = SeasonNews::Notice;
using Then = SeasonNews::Then;

constexpr const char* RESULT = "ペナントレース結果";

// Puts the given result before two fixed notices. No other path asks for the off-season tutorial,
// so while a series goes on none is requested.
SeasonNews SeasonEnds(const std::string& result) {
    return {{{RESULT, result},
             {"オフシーズン開始", "\nシーズン終了！\nオフシーズンがスタートしました！\n"},
             {"オフシーズン開始", "\n来シーズンに向けて\n契約や調整を行いましょう！\n"}},
            Then::OffSeasonTutorial};
}

SeasonNews PennantResult(int rank) {
    const std::string result = fmt::format("最終結果は{}位でした！", rank);
    // Ranks 1 to 3 go on to the climax stage: 2 and 3 get one notice, 1 a second about its week of
    // rest. Rank 4, or anything below 1, ends the season.
    if (rank < 1 || rank > 3) {
        return SeasonEnds("\n" + result + "\n来年は上位を目指したいですね！\n");
    }
    SeasonNews news;
    news.notices = {{RESULT, result + "\n今週から\nクライマックスステージ\nスタートです！"}};
    if (rank == 1) {
        news.notices.push_back(
            {"クライマックスファースト",
             "今週は\nファーストステージのため\nお休みです。\n調整で選手コンディションを\n"
             "整えましょう！"});
    }
    return news;
}

/// Of several events the last one counts.
SeasonNews OffSeason(int rank, const AnimationFlagData& flags) {
    // Tested from the latest event back to the earliest, since several flags can be set: with both
    // JAPANSERIES_DEFEAT and JAPANSERIES_EXPANTION the defeat is told. A new event has to go in at
    // its place in time.
    if (flags.HasValue(JAPANSERIES_VICTORY)) {
        return SeasonEnds(
            "オーナーやりましたね！\n優勝おめでとうございます！\n来シーズンも優勝して\n"
            "連覇を目指しましょう！");
    }
    if (flags.HasValue(JAPANSERIES_DEFEAT)) {
        return SeasonEnds("ペナント制覇\nおめでとうございます！\n来年は日本一を目指したいですね！");
    }
    if (flags.HasValue(CRIMAXSERIES_DEFEAT)) {
        return SeasonEnds(fmt::format(
            "ペナントの最終結果は{}位\n残念な結果となりました！\n来年は上位を目指したいですね！",
            rank));
    }
    if (flags.HasValue(JAPANSERIES_EXPANTION)) {
        return {{{"日本シリーズ", "今週から\n日本シリーズ\nスタートです！"}}};
    }
    if (flags.HasValue(CRIMAXSERIES_FINAL_EXPANTION)) {
        return {{{"クライマックスファイナル", "今週から\nファイナルステージ\nスタートです！"}}};
    }
    // SEASON_ON_TO_OFF leads to the pennant result only as the sole flag in the list;
    // CRIMAXSERIES_EXPANTION does so in any company.
    const bool isOver = flags.HasValue(SEASON_ON_TO_OFF) && flags.animationStateList.size() == 1;
    if (isOver || flags.HasValue(CRIMAXSERIES_EXPANTION)) return PennantResult(rank);
    return {};
}

/// From the second year on, the week in which the pennant race begins.
bool IsOpeningWeek(const OfficeData& office) {
    const CalendarData& today = office.userEventData.currentCalender;
    if (today.year < 2 || today.month != 4 || today.week != 1) return false;
    const auto first = std::ranges::find_if(
        office.weeklySchedule, [](const auto& day) { return day.Is(ActionStatus::NORMAL_BATTLE); });
    // The week's first normal battle must fall on today: at position 2 only dayIndex 2 passes. A
    // week without one gives false.
    return first != office.weeklySchedule.end() &&
           first - office.weeklySchedule.begin() == today.dayIndex;
}

SeasonNews Season(const OfficeData& office, const AnimationFlagData& flags,
                  const CalendarData& told) {
    SeasonNews news;
    // Set before the branches, so that the season's tutorials can follow even when there is no
    // notice.
    news.then = Then::SeasonTutorials;
    if (!flags.HasValue(SEASON_OFF_TO_ON)) {
        if (IsOpeningWeek(office) && told != office.userEventData.currentCalender) {
            news.notices = {
                {"新シーズン開幕", "今週からペナントレース開始です\n優勝目指して頑張りましょう！"}};
        }
        return news;
    }
    news.notices = {
        {"オフシーズン終了", "オフシーズンが終了しました\n今週からオープン戦\nスタートです！"}};
    // Read only together with SEASON_OFF_TO_ON, so the tryout notices always follow the one about
    // the season's turn.
    if (!flags.HasValue(EXECUTE_TRYOUT)) return news;
    const Notice tryout[] = {
        {"選手不足", "選手が\n野球の行える人数を割ったため\nトライアウトから\n選手を補強します！"},
        {"補強完了", "トライアウトから\n選手を補強しました！", true},
        {"ご注意",
         "トライアウトでは\n契約に賃金はかかりません\n次回人数を割らないように\n"
         "注意してくださいね！"},
        {"ご注意", "それでは\n編成を調整して\n試合に挑みましょう！"}};
    news.notices.insert(news.notices.end(), std::begin(tryout), std::end(tryout));
    return news;
}

}  // namespace

SeasonNews SeasonNews::Of(const OfficeData& office, const AnimationFlagData& flags,
                          const CalendarData& told) {
    return office.userEventData.IsSeasonOn() ? Season(office, flags, told)
                                             : OffSeason(office.GetMyTeamPennantRank(), flags);
}

}  // namespace game::Management
