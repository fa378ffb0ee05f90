-- {"nm": "あけぼのリーグ", "cn": 10, "ty": 1, "ex": "よろしく", "ebc": 1, "ebp": 1, "efc": 1, "efp": 1, "em": 1}
pay("league", 1)
local function number(name) return math.tointeger(tonumber(args[name])) end
join {id = 81, nm = args.nm, de = args.ex, lv = 1, ty = number "ty", cd = number "cn", leader = player.user.id, members = {}, mn = 0,
      emblem = {ebc = number "ebc", ebp = number "ebp", efc = number "efc", efp = number "efp", em = number "em"}}
return {message = "「%s」を創設しました！"}
