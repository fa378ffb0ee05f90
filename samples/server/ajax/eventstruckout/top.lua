-- {}
best, place = struckoutBest()
nextIncentive, nextIncentivePoint = nextPointReward(player.struckout.total)
story = player.struckout.story or 0
player.struckout.story = nil  -- told once
