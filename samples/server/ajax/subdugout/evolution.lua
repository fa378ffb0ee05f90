-- {"baseId": "5338", "mateIds": "5340"}
return likeInCup("dugout/evolution", args)
