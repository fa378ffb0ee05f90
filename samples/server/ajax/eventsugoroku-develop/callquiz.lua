-- {"quizId": 1}
return object {panelEvent = object {quiz = sugorokuQuiz(tonumber(args.quizId), 1)}}
