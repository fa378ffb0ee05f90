-- {}
pitchers = {}
for row, each in ipairs(sluggerPitchers) do
    local owner, shown = person(each[1]), pitcher(each[2])
    pitchers[row] = object {
        userId = owner.id, index = row - 1, teamId = owner.team, prefectureId = owner.prefId, name = owner.name, level = owner.lv,
        thumbPath = picture(card(each[2])), rate = sluggerRate(row - 1), pitcherName = shown.prof.name, recommend = row == 2}
end
