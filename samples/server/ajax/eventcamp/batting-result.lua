-- {"ball": 1, "panel": 2, "time": 30}
-- A wrong answer goes, and the question comes again.
local camp = player.camp
local play, panel = camp.play, math.tointeger(tonumber(args.panel))
if not play then refuse("クイズは終わっています", "errorMsg") end
-- A ball whose answer got lost comes again.
local ball = tonumber(args.ball)
if play.ball > 1 and ball == play.ball - 1 then return object {finish = false, param = quizParam()} end
assert(ball == play.ball, "the quiz is at another ball")
local asked = quizStage().quiz[play.quiz]
local isRight = panel == asked.correct
play.answers[#play.answers + 1] = object {ball = play.ball, quiz = play.quiz, panel = panel, correct = isRight}
play.ball = play.ball + 1
if isRight then
    play.mile, play.quiz, play.panels = play.mile + asked.mile, play.quiz + 1, {true, true, true}
elseif panel > 0 then
    play.panels[panel] = false
end
local isOver = play.ball > 10
local reply = object {finish = isOver, param = quizParam()}
if isOver then
    camp.reached, camp.won = camp.total, play.mile
    camp.mile, camp.total, camp.quiz, camp.play = camp.mile + play.mile, camp.total + play.mile, camp.quiz + 3, nil
end
return reply
