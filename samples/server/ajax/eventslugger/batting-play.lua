-- {"batter": 1, "panel": 0, "panelScale": 1.0, "nTime": 12}
if not player.slugger.battle then sluggerBattle(0, 0, false) end
battle = player.slugger.battle
-- A hit whose answer got lost comes again, when the next batter stands there.
incentives = tonumber(args.batter) == battle.state.batter and sluggerPlay(tonumber(args.panel)) or {}
daily = sluggerRanking(player.slugger.best, 9000)
total = sluggerRanking(player.slugger.total, 90000)
world = sluggerRanking(sluggerHigh(battle.world), 4000)
