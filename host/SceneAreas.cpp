/*
 * Sorts the game's scene types into areas, each named by its folder, as one constant table. There
 * is no lookup here: callers walk the list and compare for themselves. The folder decides where a
 * scene stands, not the beginning of its name, so SUGOROKU_PITCHING is under "pitching/sling"
 * while the other SUGOROKU scenes are under "events/boardgame".
 */
#include "host/SceneAreas.h"

#include "game/app/SceneType.h"

namespace host {

// The table is built at the first call and lives until the program ends, so callers may keep the
// reference and the names in it. The names are views of string literals and own nothing; a name
// put together at run time would dangle.
const std::vector<SceneArea>& SceneArea::All() {
    using enum game::SceneType;
    // The order is part of the result, so a new area goes in its place and not simply at the end.
    // Names that differ little are different scenes, such as SugorokuBatting and SUGOROKU_BATTING,
    // or Pennant and PENNANT_2016, and each needs its own entry. A misspelt scene doesn't compile,
    // but one entered twice or left out goes unnoticed here.
    static const std::vector<SceneArea> areas{
        {"batting",
         {Tutorial, BATTING_2016, BATTING_BOSS_2016, BATTING_TARGET_2016, BATTING_COMBO_2016,
          BATTING_MISSION_2016, BATTING_BONUS_SLOT_2016, BATTING_BONUS_STEPUP_2016}},
        {"pitching/duel", {PITCHING}},
        {"pitching/sling",
         {SLINGPITCHING_MATCHUP_DRAMA, SLINGPITCHING_MATCHUP_MISSION, SLINGPITCHING_MATCHUP_COMBO,
          SUGOROKU_PITCHING}},
        {"cards", {Gacha, CARD_VIEWER}},
        {"dugout", {DUGOUT_2016, Dugout, DugoutMemberList, Dugout_Tradestorage}},
        {"playback", {Pennant}},
        {"pennant", {PENNANT_2016}},
        {"matchup", {MATCHUP_2016, MATCHUP_STAGE_SELECT, MATCHUP_CHALLENGE_2016, STORY}},
        {"cups",
         {SOC_TOP, DUGOUT_SOC_2016, SOC_HIGHER_RANKING_HISTORY, Tournament, Tournament_Expect,
          QVX_ROOT, QVX_HALL_OF_FAME}},
        {"league",
         {LEAGUE_TOP, LEAGUE_TOP_JOIN_REQUEST_MEMBER, LEAGUE_TOP_SCOUT_LIST, LEAGUE_TOP_MEMBER_LIST,
          LEAGUE_TOP_MEMBER_MANAGEMENT, LEAGUE_TOP_SUB_LEADER_MANAGEMENT,
          LEAGUE_TOP_SCOUT_MANAGEMENT, LEAGUE_TOP_AUTHORITY_MANAGEMENT, LEAGUE_TOP_PAST_RANKING,
          LEAGUE_TOP_NOW_RANKING, LEAGUE_TOP_LEAGUE_SEARCH, LEAGUE_TOP_PRESSURE_HOME_RUN,
          PRESSURE_HOME_RUN_BATTING}},
        {"events/battingcenter", {BATTINGCENTER_TOP_2016, BATTINGCENTER_BATTING_2016}},
        {"events/boardgame",
         {SUGOROKU, SugorokuBatting, SUGOROKU_BATTING, SUGOROKU_BONNO_BATTING, SUGOROKU_CUSHION}},
        {"events/camp", {QUIZ_BATTING_ROOT, QUIZ_BATTING}},
        {"events/challengeworld", {EVENT_WORLD_TOP_2016}},
        {"events/leaguebattle", {BRIXASERIES_TOP, BRIXASERIES_BATTING}},
        {"events/miracle",
         {MIRACLEHOMERUN_BATTING_2016, MIRACLEHOMERUN_REPLAY_2016, MIRACLEHOMERUN_RANKING,
          MIRACLESLOT_BATTING, MIRACLESLOT_REPLAY, MIRACLESLOT_RANKING, MIRACLESLOT_BOXGACHA}},
        {"events/owner",
         {MANAGEMENT_ROOT, MANAGEMENT_MAIN, MANAGEMENT_CHARA_LIST, MANAGEMENT_BATTLE}},
        {"events/panelpitching",
         {STRUCK_OUT_TOP, STRUCK_OUT, STRUCK_OUT_BURST, STRUCK_OUT_TUTORIAL_NORMAL,
          STRUCK_OUT_TUTORIAL_BURST}},
        {"events/raid", {RAID_TOP_2016, RAID_BATTING_2016}},
        {"events/slugger", {YAKYUBAN_TOP, YAKYUBAN_BATTING, YAKYUBAN_RANKING}},
        {"dictionary", {PLAYERS_DICTIONARY}},
        {"livescore", {PUBLICVIEWING_TOP}},
        {"exchange", {MEDAL_EXCHANGE, RAREVOVE_MEDAL_EXCHANGE, ANNIVERSARY_MEDAL_EXCHANGE}},
        {"titles", {PRIZE}},
        {"community",
         {COMMUNITY_TOP, COMMUNITY_TOP_TRADE, COMMUNITY_TOP_TRADE_BBS, COMMUNITY_TOP_FRIEND,
          COMMUNITY_TOP_BBS, COMMUNITY_TOP_RECRUIT}},
        {"ui", {AssetBundleLoading}},
    };
    return areas;
}

}  // namespace host
