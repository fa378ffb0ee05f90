-- {}
for _, one in pairs(player.cards) do
    for kind = 1, #one.servants do release(one, kind) end
end
