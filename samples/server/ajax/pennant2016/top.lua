-- {}
local season = player.pennant
local promotion, demotion = classBorders(season.nowClass)
borderList = {}
for place = 1, season.nowClass + 1 do borderList[place] = 0 end
if season.nowClass > 1 then borderList[season.nowClass - 1] = demotion end
borderList[season.nowClass] = promotion
promotionPoint = promotion
action = season.news  -- told once
season.news = nil
