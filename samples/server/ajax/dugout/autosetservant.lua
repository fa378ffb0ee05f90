-- {}
local free = {}
for _, one in pairs(player.cards) do
    if one.chara.role < 3 and one.lineup == 0 and not one.isServant and not one.room and
       one.chara.season > 1500 and one.chara.mainPos < 14 and not one.chara.RA then free[#free + 1] = one end
end
local count = 0
for slot = 1, 9 do
    local master = inSlot(slot)
    if master and master.servants[2] and not master.servants[2].ucId and #free > 0 then
        local support = table.remove(free)
        support.isServant, count = true, count + 1
        master.servants[2] = servant(support, 2)
    end
end
return object {msg = count .. "人のサポート選手を設定しました"}
