-- {"ucid": "12,13"}
local claimed = claim(args.ucid)
return {ucid = claimed, result = #claimed > 0, message = #claimed .. "個の報酬を受け取りました！"}
