-- {"answer": 2}
local board = player.sugoroku
local quiz = board.event and board.event.quiz
local isRight = quiz ~= nil and sugorokuQuizzes[quiz.id][3] == tonumber(args.answer)
local fans = isRight and 20 * quiz.lv or 3
local reached, next = addFans(fans)
board.event = nil
return object {userData = sugorokuUser(), correct = isRight, addPoint = fans, voice = "", pointIncentives = reached, nextIncentive = next}
