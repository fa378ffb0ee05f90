-- {"leagueId": 2}
-- 2 Central, 3 Pacific, 9 either
local battle, league = player.unionbattle, tonumber(args.leagueId)
if battle.league == 0 then battle.league = league == 9 and 1 + turn("union", 2) or league end
return unionTop()
