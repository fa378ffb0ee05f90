-- {"point": 1000}
local event = player.mascot.slot
event.medals, event.total = event.medals + args.point, event.total + args.point
return object {isSuccess = true}
