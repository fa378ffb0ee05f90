-- {"subAbId": 2205, "ucId": "5301"}
return likeInCup("dugout/forgetsubability", args)
