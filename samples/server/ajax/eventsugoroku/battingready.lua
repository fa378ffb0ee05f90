-- {"hard?": 0}
local event = sugorokuEvent() or object {panelId = 80201}
local square = event.panelId
local game = sugorokuGame(square) or sugorokuGame(80201)
local targets = {}
for ball = 1, 10 do targets[ball] = object {dir = ({2, 1, 3})[ball % 3 + 1]} end
local isOneBall = game[1] == 4
return object {
    hSeed = names.hSeed(), gameType = game[1], clearScore = game[2], globeId = 1, stadiumId = 1, stadiumInfos = names.stadiumInfos(),
    pitcher = pitcher(201), batter = batter(player.user.leaderUserCharaId),
    gameInfo = object {baseScore = 100, baseSpeedMin = yes(args.hard) and 125 or 105, baseSpeedMax = yes(args.hard) and 145 or 125,
                       specialBall = isOneBall and object {normal = 1, hide = 1, fake = 1} or nil},
    targetData = game[1] == 2 and targets or nil, targetType = isOneBall and square % 100 or nil, specialTargetDir = isOneBall and 2 or nil}
