/*
 * Turns the server's JSON about the vote for the winner into models, and answers where the chosen
 * user stands in the bracket. Two readers share ReadLists for the teams and charts: one builds the
 * full TournamentExpectModel, the other the shorter Vote. Teams and charts end up in maps keyed by
 * their number, so walking them goes in ascending order. The lookups in VoteChart rest on that
 * order, and GetChartNo builds on them to choose a page.
 */
#include "game/cups/championship/TournamentExpectModel.h"

#include "game/app/Debug.h"

namespace game::Baseball::Tournament {

// A user can stand in several charts; the map is walked from the lowest number, so the earliest
// chart is returned.
int VoteChart::GetChartNo_VoteUser(const std::string& userId) const {
    for (const auto& [number, chart] : ChartList) {
        if (chart.IsChartUser(userId)) return number;
    }
    return -1;
}

int VoteChart::GetUserNo_FromChart(const std::string& userId) const {
    // For an unknown user this looks up -1. Charts are numbered from 1, so the search ends at
    // end() and the answer is -1 again.
    const auto chart = ChartList.find(GetChartNo_VoteUser(userId));
    return chart == ChartList.end() ? -1 : chart->second.GetUserNo(userId);
}

// Before the vote it is page 1. With three charts it is 3, whoever was voted for. Otherwise it is
// the chart holding the chosen user, and max turns the -1 of a user not found into 1.
int TournamentExpectModel::GetChartNo() const {
    constexpr int FINAL = 3;
    if (!IsFixedVote) return 1;
    if (VoteChart.ChartList.size() == FINAL) return FINAL;
    return std::max(VoteChart.GetChartNo_VoteUser(VoteUserId), 1);
}

VoteTeam VoteTeamDeserializer::Deserialize(const JSONElement& json) {
    VoteTeam team;
    team.UserId = GetStringFromJson(json, "userId", true);
    team.Name = GetStringFromJson(json, "name", true);
    team.TeamId = GetEnumFromJson(json, "teamId", true, TeamId::None);
    team.WinNum = GetIntFromJson(json, "win", false);
    team.LoseNum = GetIntFromJson(json, "lose", false);
    team.BattlePoint = GetIntFromJson(json, "battlePoint", false);
    team.TeamLevel = GetIntFromJson(json, "teamLevel", false);
    team.PennantClass = GetIntFromJson(json, "pennant", false);
    team.VoteNumber = GetStringFromJson(json, "voteNumber", false);
    const JSONElement leader = GetJsonFromJson(json, "leaderChara", true);
    // The team is padded to two digits: season 1304, team 2 and id 13041053507 give
    // img/thumb/1304/02/13041053507.jpg.
    team.LeaderCardTexUrl =
        fmt::format("img/thumb/{}/{:02}/{}.jpg", GetIntFromJson(leader, "season", false),
                    GetIntFromJson(leader, "team", false), GetStringFromJson(leader, "id", false));
    return team;
}

class VoteTeamListDeserializer : public JSONDeserializer<VoteTeamList, VoteTeamListDeserializer> {
    VoteTeamList Deserialize(const JSONElement& json) override {
        VoteTeamList list;
        list.Message = GetStringFromJson(json, "message", false);
        // Each team is stored under the number it comes with, so a number that came twice would
        // keep the later team.
        ReadNumbered<VoteTeamDeserializer>(
            GetJsonFromJson(json, "team", false),
            [&list](int number, const VoteTeam& team) { list.TeamList[number] = team; });
        return list;
    }
};

class VoteChartDeserializer : public JSONDeserializer<VoteChart, VoteChartDeserializer> {
    VoteChart Deserialize(const JSONElement& json) override {
        VoteChart list;
        list.Message = GetStringFromJson(json, "message", false);
        ReadNumbered<ChartModelDeserializer>(
            GetJsonFromJson(json, "chart", false),
            [&list](int number, const ChartModel& chart) { list.ChartList[number] = chart; });
        return list;
    }
};

namespace {

/// Both may be missing.
void ReadLists(VoteTeamList& teams, VoteChart& charts, const JSONElement& json) {
    // A missing list leaves the caller's one untouched, which for a fresh model means empty.
    if (const JSONElement list = json.getElement("teamList")) {
        teams = VoteTeamListDeserializer::GetInstance().GetModelFromJson(list);
    }
    if (const JSONElement list = json.getElement("chartList")) {
        charts = VoteChartDeserializer::GetInstance().GetModelFromJson(list);
    }
}

}  // namespace

Vote VoteDeserializer::Deserialize(const JSONElement& json) {
    Debug::Log("VoteDeserializer");
    Vote vote;
    vote.title = GetStringFromJson(json, "title", false);
    vote.topViewTitle = GetStringFromJson(json, "topViewTitle", false);
    vote.topViewMessage = GetStringFromJson(json, "topViewMessage", false);
    ReadLists(vote.VoteTeamList, vote.VoteChart, json);
    if (const JSONElement mine = GetJsonFromJson(json, "myTeam", false)) {
        vote.VoteUSerId = GetStringFromJson(mine, "voteNumber", false);
    }
    // Derived and not read: a vote exists when an id was found, so this has to follow the reading
    // of myTeam.
    vote.isVote = !vote.VoteUSerId.empty();
    return vote;
}

TournamentExpectModel TournamentExpectModelDeserializer::Deserialize(const JSONElement& json) {
    TournamentExpectModel data;
    data.BackUrl = GetStringFromJson(json, "backUrl", false);
    data.EventStatus = GetEnumFromJson(json, "eventStatus", true, EventStatus::End);
    // For an ended event just the status and BackUrl are filled, which is why BackUrl is read
    // first. The rest keeps its defaults: no lists, and IsFixedVote false.
    if (data.EventStatus == EventStatus::End) return data;
    data.BgmId = GetStringFromJson(json, "bgmId", false);
    // The model's own initial value, 1, is passed as the fallback.
    data.BackImageNum = GetIntFromJson(json, "backImageNum", false, data.BackImageNum);
    data.ExpectType = GetIntFromJson(json, "expectStatus", false);
    data.ExpectHeader = GetStringFromJson(json, "headerMessage", false);
    data.IsFixedVote = GetBoolFromJson(json, "isFixedVote", true);
    ReadLists(data.VoteTeamList, data.VoteChart, json);
    // Without myTeam the VoteUserId stays empty, and the lookup of the user's chart has nobody to
    // go by.
    if (const JSONElement mine = GetJsonFromJson(json, "myTeam", false)) {
        data.VoteUserId = GetStringFromJson(mine, "voteUserId", false);
    }
    if (const JSONElement dialog = GetJsonFromJson(json, "dialog", false)) {
        data.DialogTitle = GetStringFromJson(dialog, "title", false);
        data.DialogMessage = GetStringFromJson(dialog, "message", false);
        data.ConfirmMessage = GetStringFromJson(dialog, "confirmMessage", false);
    }
    return data;
}

}  // namespace game::Baseball::Tournament
