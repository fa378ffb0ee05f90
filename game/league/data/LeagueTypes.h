#pragma once

#include <string_view>

/// Kinds and states of leagues. The server counts kinds from 1, where the records' properties count
/// from 0.
namespace game::League {

enum class MemberType { LEADER, PENDING, MEMBER, LEFT_MEMBER, NO_MEMBER, SUB_LEADER };
enum class InterLeagueState { POSSIBLE, ACTIVE, PROCESSING };
enum class AdEventState { CLOSE, OPEN_ACTIVE, OPEN_DOWNTIME, OPEN_LOSSTIME };
enum class AdLeagueState { UNADVERTISE, ADVERTISING };
enum class EmblemPartsType { BASE, FRAME, MOTIF, MAX };
enum class TrainingFacilityType { SPEED, CHANGE, CONTROL, POWER, DEFENSE, DASH, MAX };

enum class RankingType { GREETING, HOMERUN, GPS, NONE };
enum class RankingRewardType { MONEY, MATE };
enum class RankingJoinState { NO_JOIN, JOINED, FINISH, CHECKED_RESULT };
enum class RankingStartTiming { SOON, TREE_HOURS, SIX_HOURS };

enum class GetMemberListMode { MEMBER_AND_REQUEST_MEMBER, ONLY_SUB_LEARDER, SCOUT_MEMBER };
enum class ScoutSelectType { APPROVAL = 1, REJECT };

/// What a league is for: 0 to 6, and 7 for a search that takes all. Empty for others.
constexpr int AnyLeagueType = 7;
std::string_view LeagueTypeName(int type);

/// What the screens say and show of a kind of training facility.
struct FacilityLook {
    std::string_view name;    // "速球"
    std::string_view sprite;  // "speed", of "icon_speedA" and "txt_speed"
};
/// Empty texts for others than the six kinds.
const FacilityLook& LookOf(TrainingFacilityType type);

/// The same for a kind of ranking among the league's members.
struct RankingLook {
    std::string_view colour;  // a tag
    std::string_view score, unit;
    std::string_view sprite;   // "greeting", also of "icon_greeting"
    std::string_view message;  // what it is about
    std::string_view name;     // "挨拶ランキング"
};
const RankingLook& LookOf(RankingType type);

}  // namespace game::League
