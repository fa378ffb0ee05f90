-- {"stageId": 108, "score": 9000, "success": true, "doesDropOut": false, "hSeed": "h", "hTime": "1"}
-- The end of a stage. The score clears its missions, each of them once.
local score = tonumber(args.score)
played = stage(args.stageId)
addMoney, addSpirits, missionIncentives = 0, 0, {}
for i, mission in ipairs(played.missions) do
    if score >= mission.targetCount then
        addMoney, addSpirits = addMoney + 300 * i, addSpirits + 5 * i
        for _, reward in ipairs(clearMission(mission)) do table.insert(missionIncentives, reward) end
    end
end
gain("money", addMoney)
gain("spirits", addSpirits)
levelup = nil
if yes(args.success) then
    levelup = gainExp(100)
    clearStage(played.id)
end
