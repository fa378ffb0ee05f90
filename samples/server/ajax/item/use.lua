-- {"by": "questPlay", "id": 1, "useCount?": 1}
id = math.tointeger(tonumber(args.id))
local count = tonumber(args.useCount) or 1
pay(id, count)

if args.by == "pennant" then
    recoveredPitcherIndex = endRests(id == 13 and count or nil)
else
    local user, part = player.user, id == 3 and 2 or 1  -- a light can gives half
    user.act = math.min(user.maxAct, user.act + (user.maxAct + part - 1) // part)
    user.atk = math.min(user.maxAtk, user.atk + (user.maxAtk + part - 1) // part)
    recoveredPitcherIndex = nil
end
