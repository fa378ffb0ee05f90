-- {}
pitchers = {}
for row, id in ipairs {2002, 2005, 2006} do
    local owner, shown = person(id), pitcher(({201, 212, 213})[row])
    pitchers[row] = object {
        userId = id, index = row - 1, teamId = owner.team, prefectureId = owner.prefId, name = owner.name, level = owner.lv,
        thumbPath = picture(card(({201, 212, 213})[row])), rate = 0.9 + row / 10, pitcherName = shown.prof.name, recommend = row == 2}
end
