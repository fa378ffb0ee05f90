-- What "=" alone means, by the name of its member. Any script can add names:
--
--     function names.nowClass() return player.pennant.nowClass end

local function alias(record, members)
    for name, member in pairs(members) do names[name] = function() return record()[member] end end
end

local function user() return names.user() end
names.my, names.My = user, user
for _, member in ipairs {"id", "prefId", "name", "team", "lv", "act", "maxAct", "refActSec", "atk", "maxAtk",
                         "refAtkSec", "growing", "money", "fp", "exp", "reqExp", "gold", "bc", "ticket",
                         "bonusInfo", "playerId", "spirits", "mate", "leaderUserCharaId",
                         "subLeaderUserCharaId"} do
    alias(user, {[member] = member})
end
alias(user, {
    userId = "id", uid = "id", ui = "id", nm = "name", userName = "name", teamName = "name",
    teamId = "team", ti = "team", tid = "team", myTeam = "team", myTeamId = "team", userTeam = "team",
    level = "lv", mn = "money", stamina = "act", maxStamina = "maxAct", cost = "atk", maxCost = "maxAtk",
    brixaBallCount = "bc", afterSpirits = "spirits",
})

-- His leader's picture
local function me() return person(player.user.id) end
for _, member in ipairs {"lu", "leader", "leaderImage", "leaderImgUrl", "leaderCharaImgPath", "leaderChara",
                         "thumbPath"} do
    alias(me, {[member] = member})
end

for _, name in ipairs {"totalParam", "totalCapa", "battlePoint", "battlePower", "playerBattlePoint"} do
    names[name] = function() return strength() end
end

-- The badges of the footer
local function menu() return player.menu end
names.menu, names.menuData, names.footerData = menu, menu, menu
for _, member in ipairs {"presentCount", "isEnableSubs", "notificationCount", "gachaNotificationCount",
                         "isDailyChallengeOpen", "dailyChallengeClearCount", "isNewAchievement"} do
    alias(menu, {[member] = member})
end
alias(menu, {nc = "notificationCount", gc = "gachaNotificationCount", mc = "dailyChallengeClearCount"})

-- Counts of items
local function count(...)
    local sum = 0
    for _, id in ipairs {...} do sum = sum + (player.items[id] or 0) end
    return sum
end
for name, id in pairs {potionCount = 1, portionCount = 1, portion = 1, potionLightCount = 3, portionLite = 3,
                       potionAceCount = 13, portionAceCount = 13, ticketCount = 125, agentsCnt = "agent",
                       it = "league"} do
    names[name] = function() return count(id) end
end
function names.items()
    return object {potionCount = count(1), potionLightCount = count(3), potionAceCount = count(13)}
end
function names.subAbMagsCnt() return count(23, 24, 25, 26, 27, 28, 29, 30, 31, 32, 33, 34, 35) end

-- The same for all screens
function names.nowSeasonYear() return 2500 end
function names.raSeason() return 2502 end
function names.questVersion() return 2025 end
function names.hSeed() return "s" .. turn("seed", 999999) end
