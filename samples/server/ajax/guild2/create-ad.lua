-- {"type": 11}
local league = onlyLeader(true)
for _, item in ipairs(ad().items) do
    if item.id == tonumber(args.type) then payLeague(item.price) end
end
league.ads, league.adUntil = league.ads - 1, now() + 1800
return {adInfo = ad()}
