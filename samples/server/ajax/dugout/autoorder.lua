-- {"type": "1"}
local byTeam = tonumber(args.type) == 2
arrange(function(one)
    return one.p1 + one.p2 + one.p3 + (byTeam and one.chara.team == player.user.team and 10000 or 0)
end)
return object {msg = byTeam and "球団を優先して編成しました" or "能力を優先して編成しました"}
