-- {"stageId": 101, "restart": 0}
-- Stage 0 goes on with the last game, as does a scene that opens without the event's top.
local event = player.struckout
local id = tonumber(args.stageId)
if id == 0 and event.stage == 0 then id = 101 end
if id > 0 then
    if struckoutEnergy().energy < 1 then refuse("エナジーが不足しています") end
    event.energy, event.stage, event.results = event.energy - 1, id, {}
end
stage, item = struckoutStage(event.stage - 100), reward(struckoutItem.what, struckoutItem.count)
