-- {"ucId": "5301"}
local need, advice = 100, object()
for _, magazine in ipairs(magazines()) do
    local star = magazine.id - 20
    local use = math.min(magazine.cnt, (need + star - 1) // star)
    if use > 0 then advice[tostring(magazine.id)] = object {use = use} end
    need = need - use * star
end
return object {recommends = advice}
