-- {"batter": 1, "panel": 0, "panelScale": 1.0, "nTime": 12}
local event, batter = player.slugger, tonumber(args.batter)
if not event.battle and not event.last then sluggerBattle(0, 0, false) end
battle, incentives = event.battle or event.last, {}
-- A hit whose answer got lost comes again, when the next batter stands there, or the battle is over.
if event.battle and batter == battle.state.batter then
    incentives = sluggerPlay(tonumber(args.panel))
else
    assert(battle.finish or batter % 9 + 1 == battle.state.batter, "it's another batter's turn")
end
daily = sluggerRanking(player.slugger.best, 9000)
total = sluggerRanking(player.slugger.total, 90000)
world = sluggerRanking(sluggerHigh(battle.world), 4000)
