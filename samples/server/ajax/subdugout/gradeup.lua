-- {"baseId": "5303", "materials": "20,5,0,0,0,0,0,0,0", "paramId": "1"}
return likeInCup("dugout/gradeup", args)
