-- {}
local league = onlyLeader()
local next = stadiumMaster()[league.stadium + 1] or refuse("これ以上建設できません", "errorMsg")
payLeague(next.pr)
league.stadium = next.id
tell(21, next.nm)
return {stadiumMaster = stadiumMaster()}
