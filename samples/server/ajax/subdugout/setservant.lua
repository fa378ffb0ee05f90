-- {"ucId": "5332", "masterUCId": "5302", "slot": 1, "oldServantId?": "5334"}
return likeInCup("dugout/setservant", args)
