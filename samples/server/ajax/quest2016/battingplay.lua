-- {"stageId": 108, "hitTiming": 3, "direction": 2, "qBall": false, "isComboBonus": false, "hSeed": "h", "hTime": "1"}
-- An at-bat of normal batting. hitTiming: 0 nothing, 1 foul, 2 single, 3 home run, 5 double, 6 triple.
local timing = tonumber(args.hitTiming)
local isHit, isHomeRun, withBall = timing >= 2, timing == 3, yes(args.qBall)
local quest = player.quest
played = stage(args.stageId)
pay("act", played.stamina)
if withBall then pay("bc") end

-- What the hit is worth: with a ball five times the money, twice the progress
addMoney = isHomeRun and 500 or timing >= 5 and 200 or isHit and 100 or 0
addMastery = isHomeRun and 10 or timing >= 5 and 6 or isHit and 4 or 0
if withBall then addMoney, addMastery = 5 * addMoney, 2 * addMastery end
addMate = isHit and 2 or 0
addSpirits = isHomeRun and 10 or 0
mascotBonusMoney = isHit and quest.combo >= 5 and 50 or 0
played.progress = math.min(100, played.progress + addMastery)

-- The combo. The mascot saves a long one now and then.
avoidComboFail = not isHit and quest.combo >= 3 and turn("mascot", 3) == 3
if not avoidComboFail then quest.combo = isHit and quest.combo + 1 or 0 end

-- The challenge at every tenth
comboBonusType, comboBonus = 0, {}
if yes(args.isComboBonus) and isHomeRun then
    comboBonusType = turn("combo bonus", 4)
    if comboBonusType == 4 then player.user.act = player.user.maxAct end
    local bonus = ({{3, 1}, {1, 1}, {"spirits", 50}})[comboBonusType]
    if bonus then comboBonus = {gain(table.unpack(bonus))} end
end

-- The missions: hits, and home runs
missionIncentives = {}
for i, counts in ipairs {isHit, isHomeRun} do
    local mission = played.missions[i]
    if counts and mission then
        mission.currentCount = math.min(mission.targetCount, mission.currentCount + (withBall and 2 or 1))
        if mission.currentCount == mission.targetCount then
            for _, reward in ipairs(clearMission(mission)) do table.insert(missionIncentives, reward) end
        end
    end
end

gain("money", addMoney + mascotBonusMoney)
gain("mate", addMate)
gain("spirits", addSpirits)
levelup = gainExp(20)

-- The stage is cleared at 100 %, and complete when its missions are done as well, whichever comes last.
local due = 4
for _, mission in ipairs(played.missions) do
    if not mission.isCleared then due = 3 end
end
if played.progress == 100 and played.state < due then clearStage(played.id) end
