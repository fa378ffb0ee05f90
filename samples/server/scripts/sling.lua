-- Games in which the player pulls the ball back to pitch.

-- The ways of the batters' danger zones, in units of the strike zone; r is the radius.
local ways = {
    {{x = 0.3, y = 0.4, time = 1.5, r = 0.42}, {x = 0.7, y = 0.6, time = 1.5, r = 0.46}},
    {{x = 0.25, y = 0.7, time = 1.2, r = 0.4}, {x = 0.75, y = 0.7, time = 1.2, r = 0.44}, {x = 0.5, y = 0.25, time = 1.4, r = 0.48}},
    {{x = 0.7, y = 0.3, time = 1.8, r = 0.5}, {x = 0.3, y = 0.75, time = 1.8, r = 0.38}},
}

-- A pitcher of the player and those who may relieve him; a whole order of batters.
function slingPlayers()
    local batting = {}
    for i = 1, 9 do
        local way = copy(ways[(i - 1) % #ways + 1])
        for _, point in ipairs(way) do point.type = 0 end
        batting[i] = {param = batter(700 + i), setting = object {
            dangerPartition = object {homerun = 0.1, zone1 = 0.2, zone2 = 0.3, zone3 = 0.9}, dangerMove = way}}
    end
    return object {pitchers = {pitcher(5212), pitcher(5213), pitcher(5215), pitcher(5217)},
                   batters = batting, catcher = batter(5304)}
end
