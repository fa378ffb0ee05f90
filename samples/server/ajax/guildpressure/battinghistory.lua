-- {"guildId": 77, "pageNum": 1}
local page = math.tointeger(tonumber(args.pageNum))
return {battingHistoryPageNum = page, battingHistories = pressureHistory(page)}
