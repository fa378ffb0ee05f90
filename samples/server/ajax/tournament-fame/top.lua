-- {}
local function won(id, period, first, second)
    local function user(who) return object {userId = who, teamId = person(who).team, name = person(who).name} end
    return object {eventId = id, period = period, first = user(first), second = user(second)}
end
return object {menuData = names.menuData(), years = {
    object {year = 2024, list = {
        won(9, "11月1日〜11月30日", 2003, 2006), won(8, "8月1日〜8月31日", 2005, 2002), won(7, "5月1日〜5月31日", 2001, 2004),
        won(6, "3月1日〜3月31日", 2004, 2003), won(5, "2月1日〜2月28日", 2006, 2001)}},
    object {year = 2023, list = {won(4, "11月1日〜11月30日", 2002, 2003), won(3, "5月1日〜5月31日", 2005, 2006)}},
    object {year = 2022, list = {won(2, "11月1日〜11月30日", 2004, 2001)}}}}
