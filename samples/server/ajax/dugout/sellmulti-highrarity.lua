-- {"ucIds": "5337", "fromFarm": "0"}
return like("dugout/sellmulti", args)
