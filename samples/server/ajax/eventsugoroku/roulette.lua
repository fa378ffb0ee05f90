-- {"step": 0}
-- 0: by luck, for one medal. A chosen square costs four.
local step = math.tointeger(tonumber(args.step))
paySugoroku(step == 0 and 1 or 4)
if step == 0 then step = turn("roulette", 3) end
local event, reached, next = moveSugoroku(step)
local board = player.sugoroku
return object {
    openStatus = 0, vehicleType = board.vehicle or 1, seasonType = board.season, userData = sugorokuUser(), stage = sugorokuStage(board.stage, board.lap),
    step = step, panelEvent = event, pointIncentives = reached, nextIncentive = next}
