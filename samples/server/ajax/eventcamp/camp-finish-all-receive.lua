-- {}
local effects, before, after = {}, {}, {}
for region = 1, 9 do
    local data = campData(region)
    if data.status == 2 and data.remainingTime == 0 then
        effects[#effects + 1], before[#before + 1], after[#after + 1] = finishCamp(region)
    end
end
local isReset = dealCampsAnew()
return object {isFull = false, beforeCampDataList = before, afterCampDataList = isReset and campDatas() or after, addExpEffectParamList = effects,
               isReset = isReset, isLoop = player.camp.loop}
