-- {"ucId": "5334", "masterUCId": "5301", "slot": 1}
return likeInCup("dugout/removeservant", args)
