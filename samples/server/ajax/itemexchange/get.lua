-- {}
local schedule = {}
for _, feature in ipairs(player.exchange.features) do
    table.insert(schedule, object {featureId = feature.featureId, excType = feature.excType})
end
local reply = copy(player.menu)
reply.itemExchangeSchedule = schedule
return reply
