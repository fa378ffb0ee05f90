-- {"hitTiming": 3, "hSeed": "HASH:3", "hTime": "170"}
local event = player.pressure
local verdict, rewards = 1, nil
event.last, event.turn = event.last + 1, false
if tonumber(args.hitTiming) == 3 then
    event.combo = event.combo + 1
    event.best = math.max(event.best, event.combo)
    if event.combo == event.next then
        rewards = pressureRewards()
        local won = gain("money", 1000 * event.next)
        if event.title then  -- it comes with an item
            table.insert(rewards, 1, object {text = won.text, imgPath = won.imgPath, requiredComboCount = event.next, isAchievement = false})
        end
        event.next, event.title = event.next + 5, nil
    end
elseif event.rescues > 0 then
    verdict, event.rescues = 2, event.rescues - 1
else
    verdict, event.combo = 0, 0
end
event.mine = event.mine or {}
event.mine[tostring(event.last)] = verdict
return {battingHistories = pressureHistory(0), rewards = rewards, boardPhrases = {object {id = 7, phrase = "みんな、打ったぞ！"}},
        baseUrlInfo = object {cth = "img/thumb/"}}
