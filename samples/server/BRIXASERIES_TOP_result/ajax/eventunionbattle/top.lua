-- Between two battles: who has won, and what the player did for it.
local battle, results, sum, best = player.unionbattle, {}, 0, 0
for id, it in ipairs {{3, 1, 120, 30}, {12, 4, 1120, 230}, {8, 0, 480, 0}, {20, 9, 2540, 610}} do
    local red, gold, point, bonus = table.unpack(it)
    local total = point + bonus
    results[id] = object {sequenceId = id, redHitCount = red, goldHitCount = gold, point = point, bonusPoint = bonus, totalPoint = total}
    sum, best = sum + total, math.max(best, total)
end
battle.league, battle.total, battle.term, battle.best = 2, battle.total - battle.term + sum, sum, best
return unionTop {isOpen = false, isFirst = true, termResultData = results}
