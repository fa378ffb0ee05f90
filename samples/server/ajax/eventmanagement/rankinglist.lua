-- {"feature": 2}
entries = {}
for place, one in ipairs(ranking(player.owner.total, 900000000)) do
    if place <= 30 then
        entries[place] = object {rank = place, user = object {userId = one.id, name = one.name, level = one.level, teamId = one.teamId,
                                                              leaderCharaImgPath = one.thumbPath, totalFund = one.point}}
    end
end
