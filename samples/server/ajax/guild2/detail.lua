-- {"gi": 78}
local league = player.league and player.league.id == tonumber(args.gi) and player.league or otherLeague(args.gi)
local shown = copy(league)
shown.facilities = league.facilities or {["1"] = 2, ["3"] = 1, ["5"] = 4}
return {guildInfo = guild(league), battleInfo = battle(league), facilityInfo = facilityInfo(shown), facilityMaster = facilityMaster(),
        stadiumMaster = stadiumMaster()}
