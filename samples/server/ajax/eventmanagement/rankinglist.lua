-- {"feature": 2}
-- 2: the owners around the player. 1: the first thirty, who are far richer.
local isTop = tonumber(args.feature) == 1
entries = {}
for place, one in ipairs(ranking(player.owner.total, isTop and 60000000000 or 900000000)) do
    if not isTop or place <= 30 then
        entries[place] = object {rank = place + (isTop and 0 or 400),
                                 user = object {userId = one.id, name = one.name, level = one.level, teamId = one.teamId,
                                                leaderCharaImgPath = one.thumbPath, totalFund = one.point}}
    end
end
