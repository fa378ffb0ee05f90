-- {"ucId": "5301"}
return likeInCup("dugout/compoabilityrecommend", args)
