-- {"category": 1, "page": 0}
local rows, page = 5, tonumber(args.page)
local all, list = titlesOf(tonumber(args.category)), {}
for place = page * rows + 1, math.min(#all, (page + 1) * rows) do table.insert(list, all[place]) end
player.titles.seen[tostring(args.category)] = true
return object {achievementList = list, maxPageCount = (#all + rows - 1) // rows, imgPath = "img/title/%d1_%d2_%d3.png"}
