-- {"target?": 2002, "index?": 0, "rush?": 0, "restart?": 0}
-- A scene that opens without the event's top begins a battle, or goes on with the one that was left.
if not yes(args.restart) and tonumber(args.target) ~= 0 or not player.slugger.battle then
    local rival = sluggerPitchers[tonumber(args.index) + 1]
    assert(tonumber(args.target) == 0 or rival and rival[1] == tonumber(args.target), "this rival wasn't offered")
    sluggerBattle(tonumber(args.target), tonumber(args.index), yes(args.rush))
end
battle = player.slugger.battle
thrower = pitcher(sluggerPitchers[battle.index + 1][2])
thrower.charaParam = 105 + 5 * battle.index
