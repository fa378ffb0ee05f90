-- {"itemNo": 1}
-- On bonus stages there are tickets on top.
local board, number = player.sugoroku, math.tointeger(tonumber(args.itemNo))
local boxes = {{125, 1}, {"money", 3000}, {"bc", 1}}
local items = {}
for place = 1, 3 do
    local won = boxes[(place + turn("present", 3)) % 3 + 1]
    local item = place == number and gain(table.unpack(won)) or reward(table.unpack(won))
    items[place] = object {name = item.name, imgPath = item.imgPath, isBonus = false, addCount = 1}
end
if board.stage >= 100 then
    local more = gain(125, 2)
    items[4] = object {name = more.name, imgPath = more.imgPath, isBonus = true, addCount = 2}
end
board.event = nil
return object {itemNo = number, items = items}
