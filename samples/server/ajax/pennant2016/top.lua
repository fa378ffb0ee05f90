-- {}
local season = player.pennant
local promotion, demotion = classBorders(season.nowClass)
borderList = {}
for place = 1, season.nowClass + 1 do borderList[place] = 0 end
if season.nowClass > 1 then borderList[season.nowClass - 1] = demotion end
borderList[season.nowClass] = promotion
promotionPoint = promotion
ranked = 1
for place, each in ipairs(ranking(season.racePoint, 2400)) do
    if each.id == player.user.id then ranked = place end
end
action = season.news  -- told once
season.news = nil
