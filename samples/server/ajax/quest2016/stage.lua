-- {"areaId": 11}
-- The stages of an area. After a game areaId is -1: then of the area that was played, and once what the
-- game has cleared: 1 a world, 2 an area, 4 all worlds.
local quest = player.quest
local cleared = tonumber(args.areaId) == -1 and quest.cleared or nil
clearType, clearGrowValue = nil, nil
if cleared then
    clearType = not cleared.isWorld and 2 or isQuestCleared() and 4 or 1
    clearGrowValue, quest.cleared = 3, nil
end
area, world = questArea(cleared and cleared.areaId or args.areaId)
resetWorld = area.id == 12 and object {
    resetEnable = world.state >= 3, text = world.state < 3 and "このワールドを制覇すると\nリセットできます。" or ""} or nil
