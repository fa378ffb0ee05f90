-- {"baseId": "5338", "mateIds": "5339"}
return likeInCup("dugout/checkevolution", args)
