-- {"baseId": "5303", "materials": "20,5,0,0,0,0,0,0,0"}
local card = owned(args.baseId)
local grades = gradesFor(card, args.materials)
return object {addParam = gradeGain, gradeLv = card.grade.lv + grades, gradeUpLv = grades,
               confirm = object {title = "グレード強化", text = "どの能力を強化しますか？"}}
