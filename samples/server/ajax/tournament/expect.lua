-- {}
local vote, teams = player.tournament.vote, {}
for id, votes in pairs(player.tournament.candidates) do
    teams[#teams + 1] = finalist(math.tointeger(tonumber(id)), {voteNumber = votes .. "票"})
end
return object {notificationCount = names.notificationCount(), tournament = object {
    backUrl = "/menu", eventStatus = 1, expectStatus = vote == "" and 1 or 2, isFixedVote = vote ~= "",
    headerMessage = vote == "" and "優勝すると思うチームに投票しよう！" or "結果発表をお楽しみに！",
    teamList = object {team = teams}, chartList = object {chart = tournamentCharts()}, myTeam = object {voteUserId = vote}}}
