/*
 * Turns the championship's JSON into a TournamentModel and answers what the screens ask of it.
 * TournamentModelDeserializer leads the reading: it stops early when the player's situation leaves
 * nothing more to read, and otherwise hands nested objects to the smaller readers. ReadNumbered
 * gives rounds, matches and battles their place in the JSON list, from 1, and the lookups rely on
 * these keys and their ascending order. Lookups by number return pointers into the model, null
 * when nothing is there. GetTelop and GetIncentive instead take what they return out of its queue,
 * so the model changes as it is shown.
 */
#include "game/cups/championship/TournamentModel.h"

#include <bit>
#include <stdexcept>

#include "game/app/Baseball_System.h"
#include "game/app/Common.h"

namespace game::Baseball::Tournament {

namespace {

// front() of an empty deque is undefined, so the callers test for empty first.
template <class T>
T TakeFirst(std::deque<T>& queue) {
    T first = std::move(queue.front());
    queue.pop_front();
    return first;
}

}  // namespace

// Records

const Battle* Match::GetBattle(int number) const {
    // find() rather than [] leaves the map alone when the number is missing. The pointer leads
    // into Battles and must not outlive this Match.
    const auto battle = Battles.find(number);
    return battle == Battles.end() ? nullptr : &battle->second;
}

std::string LostMatch::Result() const {
    return fmt::format("{}-{}{}", MyScore, EnemyScore,
                       Common::Msg(MsgListEnum::TOURNAMENT_LOSE_MATCH_RESULT_SUFFIX));
}

std::string ChartUser::GetTeamSpriteName() const {
    return Baseball_System::Util::GetTeamSpriteName("icon", int(TeamId));
}

// bit_width counts binary digits: 16 users give 5, so 6 ranks. No users give 1.
// ChartModelDeserializer uses the result as the limit for the ranks it accepts.
int ChartModel::RankNum() const {
    return std::bit_width(unsigned(UserNum())) + 1;
}

// Walks the whole bracket and counts a node once, even if both sides carry the id. A user named in
// three nodes gets 3, one named nowhere gets 0.
int ChartModel::LastRank(const std::string& userId) const {
    int count = 0;
    for (const auto& rank : ChartNodes) {
        for (const NodeInfo& node : rank) {
            if (node.UserA.userId == userId || node.UserB.userId == userId) ++count;
        }
    }
    return count;
}

// userNo is an index from 0 here, while GetUserNo counts from 1. at() throws std::out_of_range for
// a number outside the list, a negative one included.
int ChartModel::LastRank(int userNo) const {
    const std::string& id = ChartUsers.at(size_t(userNo)).UserId;
    return id.empty() ? 0 : LastRank(id);
}

// The first entry with the id wins. IsChartUser relies on found users being above 0 and on -1 for
// the rest.
int ChartModel::GetUserNo(const std::string& userId) const {
    for (size_t i = 0; i < ChartUsers.size(); ++i) {
        if (ChartUsers[i].UserId == userId) return int(i) + 1;
    }
    return -1;
}

// Both numbers are indexes from 0. Ranks can differ in length, so number is checked against its
// own rank.
const NodeInfo* ChartModel::GetNode(int rank, int number) const {
    if (rank < 0 || size_t(rank) >= ChartNodes.size()) return nullptr;
    const auto& nodes = ChartNodes[size_t(rank)];
    return number >= 0 && size_t(number) < nodes.size() ? &nodes[size_t(number)] : nullptr;
}

// Uses up one text per call, in the order of the JSON list. An empty text in the list looks to the
// caller like an empty queue.
std::string TournamentModel::GetTelop() {
    return Telops.empty() ? "" : TakeFirst(Telops);
}

std::optional<IncentiveItem> TournamentModel::GetIncentive() {
    if (IncentiveList.empty()) return std::nullopt;
    return TakeFirst(IncentiveList);
}

std::string TournamentModel::GetTournamentTitle() const {
    return fmt::format("{} {} {}", Common::Msg(MsgListEnum::FINAL_TOURNAMENT), NowRoundTitle,
                       NowMatchTitle);
}

// The maps are sorted by number, so rbegin() is the highest round and its highest match, decided
// or not. A round without matches comes with a null match; when the match is there, the round is
// too.
std::pair<const Round*, const Match*> TournamentModel::LastMatch() const {
    if (Rounds.empty()) return {nullptr, nullptr};
    const Round& round = Rounds.rbegin()->second;
    return {&round, round.Matches.empty() ? nullptr : &round.Matches.rbegin()->second};
}

const Battle* TournamentModel::GetBattle(int round, int match, int battle) const {
    const auto inRound = Rounds.find(round);
    if (inRound == Rounds.end()) return nullptr;
    const auto inMatch = inRound->second.Matches.find(match);
    return inMatch == inRound->second.Matches.end() ? nullptr : inMatch->second.GetBattle(battle);
}

// LostMatch goes first, as the reader fills either it or the two teams of the model. Null when the
// reader stopped early, so callers have to test.
const Team* TournamentModel::ShownTeam() const {
    return LostMatch ? &LostMatch->MyTeam : MyTeam ? &*MyTeam : nullptr;
}

const Team* TournamentModel::ShownEnemy() const {
    return LostMatch ? &LostMatch->EnemyTeam : EnemyTeam ? &*EnemyTeam : nullptr;
}

// Readers

IncentiveItem IncentiveItemDeserializer::Deserialize(const JSONElement& json) {
    IncentiveItem item;
    item.PresentedBy = GetStringFromJson(json, "by", false);
    item.Count = GetIntFromJson(json, "count", false, 1);
    item.ImagePath = GetStringFromJson(json, "imgPath", false);
    item.Name = GetStringFromJson(json, "name", false);
    item.IsPresent = GetBoolFromJson(json, "isPresent", false, true);
    return item;
}

// Id 0 marks a battle not played yet. The scores are asked for only after that test, so an
// unplayed battle keeps 0 and 0.
class BattleDeserializer : public JSONDeserializer<Battle, BattleDeserializer> {
    Battle Deserialize(const JSONElement& json) override {
        Battle battle;
        battle.BattleId = GetLongFromJson(json, "id", false);
        if (!battle.IsFixed()) return battle;
        battle.MyScore = GetIntFromJson(json, "myScore", true);
        battle.EnemyScore = GetIntFromJson(json, "otherScore", true);
        return battle;
    }
};

Team TeamDeserializer::Deserialize(const JSONElement& json) {
    Team team;
    team.UserId = GetStringFromJson(json, "userId", true);
    team.Name = GetStringFromJson(json, "name", true);
    team.TeamId = GetEnumFromJson(json, "teamId", true, TeamId::None);
    team.WinNum = GetIntFromJson(json, "win", false);
    team.LoseNum = GetIntFromJson(json, "lose", false);
    team.BattlePoint = GetIntFromJson(json, "battlePoint", false);
    team.Level = GetIntFromJson(json, "level", false);
    team.LeaderImagePath = GetStringFromJson(json, "leaderImagePath", false);
    return team;
}

class MatchDeserializer : public JSONDeserializer<Match, MatchDeserializer> {
    Match Deserialize(const JSONElement& json) override {
        Match match;
        match.Title = GetStringFromJson(json, "title", true);
        match.IsFixed = GetBoolFromJson(json, "isFixed", true);
        const JSONElement battles = GetJsonFromJson(json, "battles", true);
        // Puts an unplayed battle at each place first, because ReadNumbered skips entries that are
        // not objects. In a list of three whose second is null, 1 and 3 are overwritten below and
        // 2 stays with BattleId 0. Without this GetBattle(2) would give null, and TournamentTopUI
        // would not show the estimated time there.
        for (int number = 1; number <= battles.getCount(); ++number) match.Battles[number] = {};
        ReadNumbered<BattleDeserializer>(battles, [&match](int number, const Battle& battle) {
            match.Battles[number] = battle;
        });
        if (const JSONElement enemy = GetJsonFromJson(json, "otherUser", false)) {
            match.EnemyTeam = TeamDeserializer::GetInstance().GetModelFromJson(enemy);
        }
        match.EstimatedTime = GetStringFromJson(json, "estimatedTime", false);
        return match;
    }
};

class RoundDeserializer : public JSONDeserializer<Round, RoundDeserializer> {
    Round Deserialize(const JSONElement& json) override {
        const JSONElement own = GetJsonFromJson(json, "round", true);
        Round round;
        round.NowRoundNum = GetIntFromJson(own, "roundNum", false);
        round.NowRoundString = GetStringFromJson(own, "roundTitle", false);
        // A skipped entry still uses up its number, so the keys stay the places in the list, with
        // gaps if need be.
        ReadNumbered<MatchDeserializer>(
            GetJsonFromJson(own, "match", true),
            [&round](int number, const Match& match) { round.Matches[number] = match; });
        return round;
    }
};

class LostMatchDeserializer : public JSONDeserializer<LostMatch, LostMatchDeserializer> {
    LostMatch Deserialize(const JSONElement& json) override {
        auto& teams = TeamDeserializer::GetInstance();
        LostMatch lost;
        lost.RoundTitle = GetStringFromJson(json, "round", true);
        lost.MatchTitle = GetStringFromJson(json, "match", true);
        lost.MyTeam = teams.GetModelFromJson(GetJsonFromJson(json, "myUser", true));
        lost.EnemyTeam = teams.GetModelFromJson(GetJsonFromJson(json, "otherUser", true));
        lost.MyScore = GetIntFromJson(json, "myScore", true);
        lost.EnemyScore = GetIntFromJson(json, "otherScore", true);
        return lost;
    }
};

class ChartUserDeserializer : public JSONDeserializer<ChartUser, ChartUserDeserializer> {
    ChartUser Deserialize(const JSONElement& json) override {
        ChartUser user;
        user.UserId = GetStringFromJson(json, "userId", true);
        user.Name = GetStringFromJson(json, "name", true);
        user.TeamId = GetEnumFromJson(json, "teamId", true, TeamId::None);
        user.IsMy = GetBoolFromJson(json, "isMy", false);
        return user;
    }
};

// Both sides are asked for even while the pairing is open. The id "0" then stands for the open
// side, and NodeInfo::IsFixed looks at side A alone.
class ChartNodeDeserializer : public JSONDeserializer<NodeInfo, ChartNodeDeserializer> {
    static NodeInfo::NodeUser ReadUser(const JSONElement& json) {
        return {.userId = GetStringFromJson(json, "userId", true),
                .score = GetIntFromJson(json, "score", true),
                .isMy = GetBoolFromJson(json, "isMy", false)};
    }
    NodeInfo Deserialize(const JSONElement& json) override {
        NodeInfo node;
        node.UserA = ReadUser(GetJsonFromJson(json, "userA", true));
        node.UserB = ReadUser(GetJsonFromJson(json, "userB", true));
        return node;
    }
};

// Users are read before the ranks, because both limits depend on how many there are: with 16
// users, up to 16 nodes in a rank and up to 6 ranks. A chart that breaks a limit throws instead of
// being returned.
ChartModel ChartModelDeserializer::Deserialize(const JSONElement& json) {
    ChartModel chart;
    chart.Round = GetIntFromJson(json, "round", false);
    for (const JSONElement user : GetJsonFromJson(json, "users", true)) {
        chart.ChartUsers.push_back(ChartUserDeserializer::GetInstance().GetModelFromJson(user));
    }
    for (const JSONElement rank : GetJsonFromJson(json, "nodes", true)) {
        // A rank without nodes still gets its place, so the index in ChartNodes stays the rank.
        auto& nodes = chart.ChartNodes.emplace_back();
        for (const JSONElement node : rank) {
            nodes.push_back(ChartNodeDeserializer::GetInstance().GetModelFromJson(node));
        }
        if (nodes.size() > chart.ChartUsers.size()) {
            throw std::out_of_range("a rank of the bracket has more pairs than there are users");
        }
    }
    // The test for empty is needed on its own: no users give a RankNum of 1, so a chart with
    // neither users nor ranks would pass the limit.
    if (chart.ChartUsers.empty() || chart.ChartNodes.size() > size_t(chart.RankNum())) {
        throw std::out_of_range("the bracket has more ranks than its users play");
    }
    return chart;
}

// Has four ways out, and what isn't read keeps its default. A player who is out gets LostMatch;
// one who is still in gets both teams and NextMatchTime.
TournamentModel TournamentModelDeserializer::Deserialize(const JSONElement& json) {
    TournamentModel data;
    data.BackUrl = GetStringFromJson(json, "backUrl", false);
    data.IsLoserVote = GetBoolFromJson(json, "isLoserVote", true);
    // EventStatus is still at its default End here, so users of the model must look at IsLoserVote
    // before they take End for an ended event.
    if (data.IsLoserVote) return data;
    data.EventStatus = GetEnumFromJson(json, "eventStatus", true, EventStatus::End);
    if (data.EventStatus == EventStatus::End) return data;

    data.BgmId = GetStringFromJson(json, "bgmId", false);
    data.ReplayUrl = GetStringFromJson(json, "replayUrl", true);
    data.HelpUrl = GetStringFromJson(json, "helpUrl", true);
    data.BoardUrl = GetStringFromJson(json, "boardUrl", true);
    data.OrderUrl = GetStringFromJson(json, "orderUrl", true);
    data.SequenceEndAt = GetStringFromJson(json, "sequenceEndAt", true);
    if (const JSONElement telops = GetJsonFromJson(json, "telop", false)) {
        for (int i = 0; i < telops.getCount(); ++i) {
            data.Telops.push_back(telops.getValueString(i));
        }
    }
    data.NowRoundNum = GetIntFromJson(json, "nowRoundNum", true);
    data.NowMatchNum = GetIntFromJson(json, "nowMatchNum", true);
    data.NowRoundTitle = GetStringFromJson(json, "nowRoundTitle", true);
    data.NowMatchTitle = GetStringFromJson(json, "nowMatchTitle", true);
    data.IsFixedMatch = GetBoolFromJson(json, "isFixedMatch", true);
    // IsWon stays false until the match is decided, so false means a loss only together with
    // IsFixedMatch.
    if (data.IsFixedMatch) data.IsWon = GetBoolFromJson(json, "isWon", true);

    ReadNumbered<IncentiveItemDeserializer>(
        GetJsonFromJson(json, "incentives", false),
        [&data](int, const IncentiveItem& item) { data.IncentiveList.push_back(item); });
    // A single object, not a list, so the queue gets one entry at most.
    if (const JSONElement item = GetJsonFromJson(json, "finalTop16Incentives", false)) {
        data.FinalTop16Incentives.push_back(
            IncentiveItemDeserializer::GetInstance().GetModelFromJson(item));
    }
    // The key is the place in "results", not the roundNum inside, which goes to NowRoundNum.
    ReadNumbered<RoundDeserializer>(
        GetJsonFromJson(json, "results", false),
        [&data](int number, const Round& round) { data.Rounds[number] = round; });
    // Here the key is the round that the chart itself names. Of two charts for the same round the
    // later replaces the earlier.
    ReadNumbered<ChartModelDeserializer>(
        GetJsonFromJson(json, "chart", false),
        [&data](int, const ChartModel& chart) { data.ChartModelList[chart.Round] = chart; });

    data.UserStatus = GetEnumFromJson(json, "userStatus", true, UserStatus::Wait);
    // The two cases must not mix: ShownTeam and ShownEnemy choose their source by whether
    // LostMatch is there.
    if (data.UserStatus == UserStatus::Losed) {
        data.LostMatch = LostMatchDeserializer::GetInstance().GetModelFromJson(
            GetJsonFromJson(json, "lostInfo", true));
        data.ExpectType = GetIntFromJson(json, "expectStatus", false);
        return data;
    }
    auto& teams = TeamDeserializer::GetInstance();
    data.MyTeam = teams.GetModelFromJson(GetJsonFromJson(json, "myUser", true));
    data.EnemyTeam = teams.GetModelFromJson(GetJsonFromJson(json, "otherUser", true));
    data.NextMatchTime = GetStringFromJson(json, "nextTime", true);
    return data;
}

}  // namespace game::Baseball::Tournament
