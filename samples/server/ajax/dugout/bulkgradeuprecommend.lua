-- {"ucId": "5303"}
local card = owned(args.ucId)
for grades = 6 - card.grade.lv, 1, -1 do
    local advice = bookAdvice(card, grades)
    if advice then return object {recommends = advice} end
end
refuse("指南書が足りません", "errorMsg")
