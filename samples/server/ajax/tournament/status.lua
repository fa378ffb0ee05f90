-- {}
local state, me = player.tournament.state, player.user.id
local data = object {backUrl = "/menu", isLoserVote = state == "voter", eventStatus = state == "over" and 0 or 1}
if state ~= "voter" and state ~= "over" then
    local isOut, rounds = state == "lost" or state == "vote", tournamentRounds()
    data.bgmId, data.telop = "soc_top", {"決勝トーナメント開催中！"}
    data.replayUrl, data.helpUrl, data.boardUrl, data.orderUrl = "/tournament/replay", "/tournament/help", "/tournament/board", "/tournament/order"
    data.sequenceEndAt = date("M/d 23:59", 86400)
    data.nowRoundNum, data.nowMatchNum, data.nowMatchTitle = #rounds, 1, "第1試合"
    data.nowRoundTitle = rounds[#rounds].round.roundTitle
    data.isFixedMatch, data.isWon = state ~= "match", state == "won"
    data.results, data.chart = rounds, tournamentCharts()
    data.userStatus = state == "match" and 1 or isOut and 2 or 0
    -- Each reward is told once.
    data.incentives, player.tournament.rewards = player.tournament.rewards, {}
    if isOut then
        data.lostInfo = object {round = "2回戦", match = "第1試合", myUser = finalist(me), otherUser = finalist(2003), myScore = 1, otherScore = 2}
        data.expectStatus = state == "vote" and (player.tournament.vote == "" and 1 or 2) or 0
    else
        data.myUser, data.otherUser, data.nextTime = finalist(me), finalist(state == "won" and 2006 or 2003), "21:00"
    end
end
return object {ver = "1", tournament = data}
