-- {"battleId": 502}
local played = match(args.battleId)
local known = player.matches[played.id]
local season = player.pennant

local function team(user, isHome) return object {name = user.name, lv = user.lv, teamId = user.team, isHome = isHome} end
local function bothWays(own, other) return known.isHome and {other, own} or {own, other} end

-- "player" is who bats first.
local function abilities()
    local both = season.abilities
    return both and known.isHome and object {player = both.opponent, opponent = both.player} or both
end

return object {
    side = played.side, monthDay = math.tointeger(tonumber(known.day)),
    player = team(person(player.user.id), known.isHome), opponent = team(person(known.opponent), not known.isHome),
    classId = {season.nowClass, season.nowClass},
    point = bothWays(season.racePoint, seasonTeam(known.opponent).racePoint), pointDiff = bothWays(known.points, -known.points),
    battle = matchResult(played.id),
    incentive = known.rewards or {reward("money", 500)}, bonusIncentive = known.bonus, learn = known.learn,
    ability = abilities(),
    mascot = season.mascot and object {chara = card(season.mascot).chara, prof = object {appear = "「勝利の舞」で打線に火がついた！"}},
    medalIncentives = known.medals,
    challengeWorld = season.key and object {getKey = season.key, keyData = player.quest.keys},
}
