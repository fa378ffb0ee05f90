-- {}
local camp = player.camp
if not camp.play then
    campEnergy()
    if camp.tutorial then  -- the first one is free, and brings a present
        camp.tutorial, camp.present, camp.mile, camp.total = false, 100, camp.mile + 100, camp.total + 100
    else pay("energy", 1, camp) end
    camp.play = object {mile = 0, ball = 1, quiz = 1, panels = {true, true, true}, answers = {}}
end
return object {
    param = quizParam(), stage = quizStage(),
    stadium = object {globe = 0, stadiumId = 1, stadiumInfos = names.stadiumInfos()}}
