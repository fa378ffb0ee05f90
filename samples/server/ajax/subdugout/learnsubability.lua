-- {"subAbId": 9, "ucId": "5301"}
return likeInCup("dugout/learnsubability", args)
