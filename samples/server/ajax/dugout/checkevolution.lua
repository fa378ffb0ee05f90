-- {"baseId": "5338", "mateIds": "5339"}
return checkTraining(args)
