-- {}
local camp = player.camp
if camp.mile < 100 then refuse("マイルが足りません", "errorMsg") end
camp.mile = camp.mile - 100
for _, each in ipairs(camp.camps) do
    if each.status == 1 then offerTraining(each) end
end
return campTop()
