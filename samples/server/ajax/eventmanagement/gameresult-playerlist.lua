before, after = {}, {}
for _, one in ipairs(player.owner.before or ownerTeam()) do
    if one.lineup > 0 then before[#before + 1], after[#after + 1] = one, ownerPlayer(one.charaId) end
end
