-- {"monthDay": 20250415}
local reply = object()
local played = socBattles(socDay(args.monthDay))
for _, day in ipairs {-1, 0} do  -- older days look like the last one with battles
    if #played == 0 then played = socBattles(day) end
end
reply.isTournament = player.soc.stage > 1
reply.battleIds, reply.battle = played, {socBattle(played[1])}
return reply
