-- So many cards that lists have to be quick.
local list = {}
for _, each in pairs(startingCards(600)) do
    if not each.room then
        each.abLv = 2
        if #list % 3 == 0 then each.limitBreak.lv, each.limitBreak.slot1, each.limitBreak.p1 = #list % 8, 1, 30 end
        if #list % 5 == 0 then each.grade.lv, each.grade.param2 = #list % 6, 12 end
        if #list % 4 == 0 then each.subAb = object {lv = 2, maxLv = 5, ab1 = 7, abn1 = "初球", ab2 = 8, abn2 = "チャンスに強い"} end
        list[#list + 1] = each
    end
end
return like("dugout/top", args, {lsEvents = {
    object {id = "My", data = names.user(), notify = true},
    object {id = "UserChara", data = list, notify = true},
    object {id = "totalCapa", data = strength(), notify = false}}})
