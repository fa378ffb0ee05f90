-- {"baseId": "5310", "mateIds": "5703,5704", "slots": "", "from": 1}
return likeInCup("dugout/compo", args)
