-- The player's titles: player.titles.worn is the one that he wears, 0 for none; `seen` the categories that he has opened.
local kinds = {"batting", "pitching", "season", "friends", "event"}
local scores = {10, 100, 1000}

local function title(category, place)
    local kind, level = (place - 1) // 3 + 1, (place - 1) % 3 + 1
    local id = 100 * category + place
    local words = {"安打", "三振", "勝利", "メッセージ", "イベント参加"}
    return object {id = id, category = category, scoreType = kind, requiredScore = scores[level], displayNumber = place,
                   name = words[category], description = ("%sの記録が%dに届いた監督に\n贈られます。"):format(words[category], scores[level]),
                   isGet = level == 1 or (level == 2 and category < 3), isNew = level == 2 and category == 2 and not player.titles.seen["2"],
                   selected = id == player.titles.worn}
end

function titlesOf(category)
    local list = {}
    for place = 1, 9 do table.insert(list, title(category, place)) end
    return list
end

function titleCategories()
    local list = {}
    for id, name in ipairs(kinds) do
        table.insert(list, object {id = id, name = name, isNew = id == 2 and not player.titles.seen["2"]})
    end
    return list
end

function wornTitle()
    local worn = player.titles.worn
    return worn == 0 and object {id = 0} or title(worn // 100, worn % 100)
end
