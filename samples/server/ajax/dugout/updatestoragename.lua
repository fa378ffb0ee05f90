-- {"roomId": 11, "name": "若手"}
local number = math.tointeger(tonumber(args.roomId)) - 10
if not player.rooms[number] then refuse("ファームが見つかりません", "errorMsg") end
player.rooms[number] = args.name
return object {roomName = args.name}
