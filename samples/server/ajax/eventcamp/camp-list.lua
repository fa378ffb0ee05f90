-- {}
local items = {}
for _, item in ipairs(player.camp.box) do
    local data = object {type = item.type, level = item.level, time = 30 * item.level, remainingAmount = tostring(item.count)}
    data.name = ({"SP強化", "アビリティ強化", "サブアビリティ習得", "覚醒強化", "グレード強化"})[item.type]
    items[#items + 1] = data
end
return object {boxId = 1, items = items}
