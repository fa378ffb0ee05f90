-- {"baseId": "5303", "materials": "20,5,0,0,0,0,0,0,0", "paramId": "1"}
local before, base = card(args.baseId), owned(args.baseId)
local grades = gradesFor(base, args.materials)
if grades == 0 or #split(args.paramId) ~= grades then refuse("指南書が足りません", "errorMsg") end
gradeUp(base, args.materials, args.paramId)
return developed(args.baseId, before)
