-- {"pitcher": 1, "panel": "2,3", "point": 650, "time": 12, "control": 2}
local event, point = player.struckout, tonumber(args.point)
local rank = math.max(event.stage - 100, 1)
local number, ids = tonumber(args.pitcher), split(args.panel)
finish, isHighScore, incentives = number >= 9, false, {}
nextIncentive, nextIncentivePoint = nextPointReward(event.total)
-- A throw whose answer got lost comes again; the last one, when the game is over.
if number == (#event.results > 0 and #event.results or 9) then return end
assert(number == #event.results + 1, "it's another pitcher's turn")
for i, id in ipairs(ids) do
    ids[i] = tonumber(id)
    if ids[i] == struckoutItem.panel then gain(struckoutItem.what, struckoutItem.count) end
end
event.results[number] = object {pitcher = number, panel = ids}
if finish then
    isHighScore = point > event.best[rank]
    incentives = gainPointReward(event.total, event.total + point)
    event.best[rank], event.total = math.max(point, event.best[rank]), event.total + point
    event.unlocked = 0
    if point >= 3000 and rank == event.open and rank < 5 then event.open, event.unlocked = rank + 1, rank + 1 end
    event.stage, event.results = 0, {}
end
nextIncentive, nextIncentivePoint = nextPointReward(event.total)
