-- {"battleId": 502}
local played = match(args.battleId)
local known, data, own = player.matches[played.id], played.battleData, played.own
local other = 3 - own
local season = player.pennant

-- By inning, from the first
local function runs(side)
    local list = {}
    for inning = 1, 9 do list[inning] = data.score[side][inning] end
    return list
end
local ownBatters, ownPitchers, ownHomeRuns = matchLines(played, own)
local batters, pitchers, homeRuns = matchLines(played, other)
local winner, loser = known.won and ownPitchers or pitchers, known.won and pitchers or ownPitchers
local hasSave = #winner > 1

local function team(user, isHome) return object {name = user.name, lv = user.lv, teamId = user.team, isHome = isHome} end
local function bothWays(own, other) return known.isHome and {other, own} or {own, other} end

return object {
    side = played.side, monthDay = math.tointeger(tonumber(known.day)),
    player = team(person(player.user.id), known.isHome), opponent = team(person(known.opponent), not known.isHome),
    classId = {season.nowClass, season.nowClass},
    point = bothWays(season.racePoint, seasonTeam(known.opponent).racePoint), pointDiff = bothWays(known.points, -known.points),
    battle = object {
        score = object {
            id = played.id, playerScore = runs(own), opponentScore = runs(other),
            winnerName = winner[1].name, winnerWin = 3, winnerLose = 1, loserName = loser[1].name, loserWin = 2, loserLose = 2,
            saveName = hasSave and winner[#winner].name or "", saveCount = hasSave and 4 or 0,
            playerTeamHomerun = ownHomeRuns, opponentTeamHomerun = homeRuns},
        playerBattlePoint = data.point[own].base, playerAbiPoint = 900, playerDebuffedPoint = 0,
        opponentBattlePoint = data.point[other].base, opponentAbiPoint = 400, opponentDebuffedPoint = 0,
        playerBatterResult = ownBatters, opponentBatterResult = batters,
        playerPitcherResult = ownPitchers, opponentPitcherResult = pitchers},
    incentive = known.rewards or {reward("money", 500)}, bonusIncentive = known.bonus, learn = known.learn,
}
