-- {"it": 1, "rt": 2, "dt": 0, "ec": 100, "nm": "春の大会"}
local function number(name) return math.tointeger(tonumber(args[name])) end
local from = now() + 3600 * number "dt"
local new = {id = 8, it = number "it", rt = number "rt", ec = number "ec", nm = args.nm, from = from, to = from + 3 * 86400}
onlyLeader(true).ranking = new
tell(31, args.nm)
return {message = "ランキングを登録しました", rankingCreateInfo = ranking2(new), rankingCreateIncentiveInfo = incentive(new)}
