-- {"pitcher": 1, "panel": "2,3", "point": 650, "time": 12, "control": 2}
local event, point = player.struckout, tonumber(args.point)
local rank = math.max(event.stage - 100, 1)
local ids = split(args.panel)
for i, id in ipairs(ids) do
    ids[i] = tonumber(id)
    if ids[i] == struckoutItem.panel then gain(struckoutItem.what, struckoutItem.count) end
end
event.results[#event.results + 1] = object {pitcher = tonumber(args.pitcher), panel = ids}
finish, isHighScore, incentives = #event.results >= 9, false, {}
if finish then
    isHighScore = point > event.best[rank]
    incentives = gainPointReward(event.total, event.total + point)
    event.best[rank], event.total = math.max(point, event.best[rank]), event.total + point
    event.unlocked = 0
    if point >= 3000 and rank == event.open and rank < 5 then event.open, event.unlocked = rank + 1, rank + 1 end
    event.stage, event.results = 0, {}
end
nextIncentive, nextIncentivePoint = nextPointReward(event.total)
