-- The event begins with its story.
local top = raidTop()
top.stageId = player.raid.isTold and 0 or 501
player.raid.isTold = true
return top
