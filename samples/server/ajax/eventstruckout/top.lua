-- {}
nextIncentives, nextIncentivePoint = struckoutNext()
story = player.struckout.story or 0
player.struckout.story = nil  -- told once
