-- The challenge world: player.quest.keys has the three slots for its keys, player.world the tickets.

local perDraw, inBox = 3, 40
local prizes = {  -- what, count, rarity
    {"money", 5000, 1}, {"mate", 10, 1}, {"spirits", 50, 2}, {3, 1, 2}, {"money", 20000, 2},
    {1, 1, 3}, {"spirits", 200, 1}, {"ticket", 1, 3}, {"mate", 30, 2}, {"bc", 1, 4}}
local rarityNames = {"ノーマル", "レア", "Sレア", "Uレア"}

local function stageReached(id) return "ステージ" .. (id % 14 + 1) end

-- By tickets: all of them, or the most at once.
local function ranked(once, among)
    local world = player.world
    return ranking(once and world.best or world.total, once and 200 or 2400, among)
end

-- Its keys open it while it is closed, each for its minutes. Without keys it stays closed.
function openWorld()
    local world, seconds = player.world, 0
    if world.openUntil > now() then return true end
    for _, key in ipairs(world.keys or player.quest.keys) do
        if key.used then key.type, key.min, key.used = 0, 0, false end
        if key.type > 0 then key.used, seconds = true, seconds + 60 * key.min end
    end
    world.openUntil = now() + seconds
    return seconds > 0
end

-- A stage there is cleared.
function winTickets()
    local world = player.world
    world.tickets, world.total = world.tickets + perDraw, world.total + perDraw
end

function worldInfo()
    local world = player.world
    local left = math.max(0, world.openUntil - now())
    return object {id = 101, name = "チャレンジワールド", isKeyEnable = true, isOpen = left > 0 and 1 or 0, isOpenSec = left, isPause = 0,
                   keyData = world.keys or player.quest.keys, maxStage = stageReached(player.user.id), ticketImg = "", totalTicketCount = world.total}
end

function worldBox()
    local world = player.world
    return object {boxId = world.box, isReset = world.drawn > 0, info = ("あと%d個"):format(inBox - world.drawn)}
end

function worldTop()
    local world = player.world
    local announce = not world.announced
    world.announced = true
    local won = announce and {gain("money", 30000), gain("spirits", 300)} or nil
    local place = rankIn(ranked())
    return object {
        ver = "1", user = names.user(), menuData = player.menu, challengeWorld = worldInfo(),
        myRanking = object {totalRank = place, totalCount = world.total, onceRank = rankIn(ranked(true)), onceCount = world.best},
        maxStage = stageReached(player.user.id), bannerImgPath = "img/event/banner1.png", lotTerm = 1, lotStart = "4/1 12:00", lotEnd = "4/30 11:59",
        userTobboTicket = world.tickets, tobboTicketPerLot = perDraw, totalFixedRanking = announce and place or 0, onceFixedRanking = 0,
        totalPresentRankingIncentives = won, isTotalUp = false, isIncentive = announce, et = 5, incentiveBox = worldBox()}
end

-- So many prizes, in turn.
function worldDraw(count)
    local world, list = player.world, {}
    if world.drawn + count > inBox then
        return object {dialog = object {title = "お知らせ", messages = {"BOXの中身が足りません。", "リセットしてください。"}}}
    end
    pay("tickets", perDraw * count, world)
    world.drawn = world.drawn + count
    for number = 1, count do
        local it = prizes[turn("world", #prizes)]
        local won = gain(it[1], it[2])
        list[number] = object {type = 1, id = number, text = won.text, imgPath = won.imgPath, count = it[2], reason = "", sortKey = 5 - it[3],
                               rarity = it[3], rarityName = rarityNames[it[3]]}
    end
    return object {ver = "1", userTobboTicket = world.tickets, incentiveList = list, incentiveBox = worldBox()}
end

-- First it asks, then it is done.
function worldReset(state)
    local world = player.world
    if tonumber(state) ~= 1 then return object {state = 1, message = {"残りの中身をすてて、", "新しいBOXにしますか？"}} end
    world.box, world.drawn = world.box % 3 + 1, 0
    return object {state = 2, message = {}, incentiveBox = worldBox()}
end

local function row(id, more)
    local who = person(id)
    local found = object {user = object {name = who.name, lv = who.lv, prefId = tostring(who.prefId), team = who.team, leaderChara = who.leaderChara},
                          IsMy = id == player.user.id, maxStage = stageReached(id)}
    for member, value in pairs(more) do found[member] = value end
    return found
end

function worldLeague()
    if not player.league then return object {isLeagueMember = 0} end
    local list = {}
    for place, it in ipairs(ranked(false, player.league.members)) do list[place] = row(it.id, {userTobboTicketTotal = it.point}) end
    return object {isLeagueMember = 1, guildMemberProgress = list}
end

function worldRanking(once)
    local list = {}
    for place, it in ipairs(ranked(once)) do
        list[place] = row(it.id, {rank = place, count = it.point, lastAt = date("M/d HH:mm", -3600 * place)})
    end
    return object {rankingList = list}
end
