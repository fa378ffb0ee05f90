-- {}
-- Five weeks from Monday, this one in the middle. The player has joined in the second.
local reply = object()
local today = ({["月"] = 0, ["火"] = 1, ["水"] = 2, ["木"] = 3, ["金"] = 4, ["土"] = 5, ["日"] = 6})[date("ddd")]
local titles = {"第1節　打撃戦", "第2節　投手戦", "第3節　機動力", "第4節　守備の要", "最終節　総力戦"}
local weeks = {}
for number, title in ipairs(titles) do
    local days = {}
    for weekday = 0, 6 do
        local from = (number - 3) * 7 + weekday - today
        local rank = from > 0 and 0 or weekday == 6 and 12 or (weekday * 5 + number) % 6 + 1
        if number == 1 and weekday < 3 then rank = -1 end
        days[weekday + 1] = object {
            date = date("yyyy/MM/dd", 86400 * from), id = number * 10 + weekday, rank = rank, subRules = socRule(from).subRule}
    end
    weeks[number] = object {title = title, mainRules = {"本塁打を打つと総戦力が上がる。三振を取っても上がる。盗塁では上がらない", ""}, days = days}
end
reply.data = object {weeks = weeks}
return reply
