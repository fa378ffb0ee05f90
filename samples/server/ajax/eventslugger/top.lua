-- {}
-- A story is told once. A lap that was told of begins anew.
local event = player.slugger
story, event.story = event.story or 0, nil
if event.isLapOver then
    event.isLapOver, event.round, event.world, event.rush = nil, event.round + 1, 1, false
    local high = {}
    for world = 1, 12 do high[world], event.points[world] = sluggerHigh(world), -1 end
    event.high = high
end
told, rewards, order = event.told, event.rewards, sluggerBatters()
event.isLapOver = told.finishRound
event.told, event.rewards = {}, {}
nextReward, nextPoint = nextPointReward(event.total)
