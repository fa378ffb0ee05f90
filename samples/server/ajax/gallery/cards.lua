-- A card of each rank, by which every year is there, and moving ones. Each comes as it is and as it
-- will be.
local function grow(shown)
    local grown = copy(shown)
    grown.lv, grown.exp = shown.lv + 3, 40
    for n = 1, 3 do grown["p" .. n] = shown["p" .. n] + 20 * n end
    grown.limitBreak.lv, grown.limitBreak.slot1, grown.limitBreak.slot2, grown.limitBreak.slot3 = 4, 1, 3, 2
    grown.limitBreak.p1, grown.limitBreak.p3 = 20, 60
    grown.grade.lv, grown.grade.param1, grown.grade.param3 = 1, 2, 3
    grown.abLv = shown.abLv + 1
    grown.subAb.ab3, grown.subAb.abn3 = 9, "流し打ち"
    return grown
end

local list = {}
local function show(id, change)
    local shown = card(id)
    shown.exp = 60
    shown.abLv = 2
    shown.subAb = object {lv = 2, maxLv = 5, ab1 = 7, abn1 = "初球", ab2 = 8, abn2 = "チャンスに強い",
                          ab3 = 0, abn3 = "", ab4 = 0, abn4 = "", ab5 = 0, abn5 = ""}
    local owned = player.cards[math.tointeger(tonumber(shown.id))]
    if owned then owned.subAb = copy(shown.subAb) end  -- it can be forgotten
    if change then change(shown) end
    list[#list + 1] = object {now = shown, next = grow(shown)}
end

for _, id in ipairs {701, 702, 703, 704, 705, 706, 707, 708, 309, 308, 307, 306, 221, 304, 303, 213, 217, 418, 301, 337} do
    show(id)
end

-- Sparks, an animation, both
for i, id in ipairs {304, 221, 220, 303, 302, 301, 337, 331, 212} do
    show(id, function(shown)
        local chara = shown.chara
        local year = math.min(i, 7)
        chara.season, chara.rarityRank = 1801 + 100 * year, 9 + i
        chara.effectType = i % 6 + 1
        chara.animationType = ({0, 4, 0, 5, 0, 6, 0, 7, 4})[i]
        chara.parts = object {back = ("%d_%d"):format(9 + i, chara.team), logo = tostring(chara.team),
                              copyright = "sample"}
    end)
end
return {cards = list}
