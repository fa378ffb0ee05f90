-- {"baseId": "5338", "mateIds": "5340"}
return train(args, true)
