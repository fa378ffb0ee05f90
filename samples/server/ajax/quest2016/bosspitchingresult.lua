-- {"stageId": 108, "score": 5, "success": true, "subSuccess1": true, "subSuccess2": false, "subScore1": 2, "subScore2": 0, "doesDropOut": false, "hSeed": "h", "hTime": "1"}
-- The score clears missions, each of them once. Those of types 1 to 3 allow so many at most.
local score = tonumber(args.score)
played = stage(args.stageId)
addMoney, addSpirits, missionIncentives, levelup = 0, 0, {}, nil
if yes(args.success) then
    local subs = {yes(args.subSuccess1), yes(args.subSuccess2)}
    for i, mission in ipairs(played.missions) do
        local isMet = subs[i]
        if played.stageType ~= 11 then
            local kind = mission.missionType or 4
            isMet = kind > 3 and score >= mission.targetCount or kind <= 3 and score <= mission.targetCount
        end
        if isMet then
            addMoney, addSpirits = addMoney + 300 * i, addSpirits + 5 * i
            for _, reward in ipairs(clearMission(mission)) do table.insert(missionIncentives, reward) end
        end
    end
    gain("money", addMoney)
    gain("spirits", addSpirits)
    levelup = gainExp(100)
    clearStage(played.id)
end
