-- {"ucid": "12"}
local claimed = claim(args.ucid)
if #claimed == 0 then return {ucid = tonumber(args.ucid), result = false, message = "この報酬はもう受け取れません"} end
return {ucid = claimed[1], result = true, message = "報酬を受け取りました！"}
