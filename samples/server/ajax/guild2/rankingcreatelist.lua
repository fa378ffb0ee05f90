-- {"pg": 0}
if tonumber(args.pg) > 0 then return {rankingCreateList = {}} end
local day = 86400
return {rankingCreateList = {
    ranking2 {id = 3, it = 1, rt = 2, ec = 100, nm = "春の大会", from = now() - 9 * day, to = now() - 6 * day, joined = true},
    ranking2 {id = 2, it = 2, rt = 1, ec = 100, nm = "おはよう杯", from = now() - 19 * day, to = now() - 16 * day},
    ranking2 {id = 1, it = 1, rt = 3, ec = 1000, nm = "旅カップ", from = now() - 29 * day, to = now() - 26 * day, joined = true}}}
