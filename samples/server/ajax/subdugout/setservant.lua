-- {"ucId": "5332", "masterUCId": "5302", "slot": 1}
return likeInCup("dugout/setservant", args)
