-- {}
local rooms = {}
for number, name in ipairs(player.rooms) do
    rooms[number] = object {id = 10 + number, roomNo = number, name = name, numberOfUserChara = #cardsIn(10 + number)}
end
return object {rooms = rooms}
