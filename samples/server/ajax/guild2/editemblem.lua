-- {"ebp": 1, "ebc": 2, "efp": 1, "efc": 1, "em": 3}
local emblem = onlyLeader().emblem
for part in pairs(emblem) do emblem[part] = math.tointeger(tonumber(args[part])) end
tell(2)
return {message = "リーグフラッグを変更しました", eu = guild(player.league).eu}
