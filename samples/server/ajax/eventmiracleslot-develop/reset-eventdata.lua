-- {}
local event = player.mascot.slot
event.medals, event.total, event.gauge, event.reels, event.rush, event.zone = 0, 0, 0, {0, 0, 0}, -1, -1
return object {isSuccess = true}
