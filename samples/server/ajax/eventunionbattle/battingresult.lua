-- {"score": 100, "hitCountRed": 2, "hitCountGold": 1, "hitFlags": "1,1,0,1", "hitTimings": "3,3,0,3", "hSeed": "h", "hTime": "1"}
local battle = player.unionbattle
red, gold = math.tointeger(tonumber(args.hitCountRed)), math.tointeger(tonumber(args.hitCountGold))
local _, hits = args.hitFlags:gsub("1", "")
assert(red + gold == hits, "these aren't as many targets as were hit")
local score = math.tointeger(tonumber(args.score))
total = score + score * (10 * red + 20 * gold) // 100
if battle.league == 0 then battle.league = 2 end
local before = battle.total
pushArea(battle.area or 1, total)
incentive = {}
for mark = 1000, 10000, 500 do
    if before < mark and battle.total >= mark then
        local won = gain("money", mark)
        won.fanCount = mark
        incentive[#incentive + 1] = won
    end
end
