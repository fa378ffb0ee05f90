-- What the player owns: money and the like in player.user, counts of items in player.items.

-- Texts with a count, and pictures.
local rewards = object {
    money = {"マネー%d", "money"}, mate = {"メイト%d人", "mate"}, spirits = {"気合魂%d個", "spirits"},
    bc = {"BRIXAボール%d個", "ball"}, ticket = {"チケット%d枚", "ticket"}, exp = {"経験値%d", "book"},
    act = {"スタミナ%d", "drink"}, atk = {"コスト%d", "drink"}, medal = {"メダル%d枚", "medal"},
    agent = {"エージェントカード%d枚", "agent"}, league = {"リーグ創設チケット%d枚", "horn"},
    [1] = {"回復缶%d個", "large1"}, [3] = {"回復缶Light%d個", "large3"},
    [13] = {"回復缶Ace%d個", "drink"}, [125] = {"おみくじ券%d枚", "ticket"},
}
for star = 3, 15 do rewards[20 + star] = {"サブアビマガジン☆" .. star .. " %d冊", "book"} end
for kind = 1, 9 do rewards[40 + kind] = {"指南書" .. kind .. " %d冊", "book"} end

-- "回復缶" of "回復缶%d個"
local function nameOf(what)
    local name = (rewards[what] or {tostring(what)})[1]:gsub(" ?%%d.*", "")
    return name
end

-- A reward's text and picture, under every name that some screen reads.
function reward(what, count)
    count = count or 1
    local text, picture = table.unpack(rewards[what] or {tostring(what) .. "%d", "medal"})
    text = count == 1 and math.tointeger(what) and nameOf(what) or text:format(count)
    local path = "img/item/" .. picture .. ".png"
    return object {what = what, count = count, title = "", text = text, addText = "", name = text,
                   description = text, imgUrl = path, imgPath = path, src = path, imgVer = 1}
end

-- Stamina and cost come back, a point each two minutes, as the view counts them.
local restedAt = now()
local function rest()
    local points, user = (now() - restedAt) // 120, player.user
    restedAt = restedAt + 120 * points
    user.act = math.max(user.act, math.min(user.maxAct, user.act + points))
    user.atk = math.max(user.atk, math.min(user.maxAtk, user.atk + points))
    return user
end

-- The record that holds it: the event's own, player.user or player.items.
local function purse(what, own)
    if own then return own end
    local user = rest()
    if user[what] then return user end
    if not rewards[what] then
        error(("%s is neither in player.user nor an item of scripts/money.lua"):format(what), 3)
    end
    return player.items
end

local function number(count)
    count = math.tointeger(tonumber(count))
    if not count or count < 0 then refuse("数が正しくありません") end
    return count
end

-- Ends the request. The screen reads the message in that member; what was paid comes back. Who has
-- changed more for a while sets `request.restore`.
function refuse(message, member)
    for _, paid in ipairs(request.paid or {}) do
        paid.purse[paid.what] = paid.purse[paid.what] + paid.count
    end
    if request.restore then request.restore() end
    finish {[member or "error"] = message}
end

-- Money, a ball, an item by its id; an event's own currency as pay("medal", 3, player.exchange).
function pay(what, count, own)
    local from, price = purse(what, own), number(count or 1)
    if (from[what] or 0) < price then
        refuse(nameOf(what) .. "が足りません")
    end
    from[what] = (from[what] or 0) - price
    request.paid = request.paid or {}
    table.insert(request.paid, {purse = from, what = what, count = price})
end

-- The same the other way. Takes a reward, too. Returns the reward.
function gain(what, count, own)
    if type(what) == "table" then what, count = what.what, what.count end
    count = number(count or 1)
    local to = purse(what, own)
    to[what] = (to[what] or 0) + count
    return reward(what, count)
end

-- Some events pay at each 3,000 points: what comes next, and in how many points.
function nextPointReward(points) return reward("money", 5000), 3000 - points % 3000 end

-- The player gets what came due in between: one reward, or none.
function gainPointReward(before, after)
    local due = after // 3000 - before // 3000
    return due > 0 and {gain("money", 5000 * due)} or {}
end

-- The new level as "levelup" tells it, or nothing.
function gainExp(count)
    local user, points = player.user, 0
    user.exp = user.exp + number(count)
    while user.exp >= user.reqExp do
        user.exp, user.lv, points = user.exp - user.reqExp, user.lv + 1, points + 5
    end
    if points == 0 then return end
    user.growing, user.act = user.growing + points, user.maxAct
    return object {diff = points, grow = user.growing, maxAct = user.maxAct, maxAtk = user.maxAtk}
end

-- The player's record as replies have it.
function names.user()
    local user = copy(rest())
    user.totalParam = strength()
    return user
end

-- What requests for an event's energy pay with: a kind, and 1 for half or 2 for all.
local by = {qBall = {"bc"}, actionHalf = {"act", 1}, action = {"act", 2}, attackHalf = {"atk", 1},
            attack = {"atk", 2}}
local means = {[2] = {"bc"}, [4] = {"act", 1}, [3] = {"act", 2}, [6] = {"atk", 1}, [5] = {"atk", 2}}
local itemId = {[0] = {"act"}, {"atk"}, {"bc"}, {3}, {1}}

-- Fills event.energy, up to event.most. Each event's request names the means in its own way.
function refill(event, args)
    local count = number(args.itemCount or args.useCount or args.count or 1)
    local way = by[args.by] or means[tonumber(args.means)]
    if way then count = number(args.useCount or args.cost or 1) end
    if args.itemCount then way = itemId[tonumber(args.itemId)] end
    local what, part = table.unpack(way or {math.tointeger(tonumber(args.itemId))})
    part = part or count

    local energy = part == 1 and (event.most + 1) // 2 or event.most
    if what == "act" or what == "atk" then
        local most = player.user[what == "act" and "maxAct" or "maxAtk"]
        pay(what, part == 1 and (most + 1) // 2 or most)
    elseif what == "bc" or what == 13 then
        pay(what, count)
        energy = count
    elseif what == 3 then
        pay(3, count)
    elseif what == 1 or what == 9 then  -- 9: an SOS, for nothing
        if what == 1 then pay(1) end
        energy = event.most
    else
        refuse("回復方法が正しくありません")
    end
    event.energy = math.min(event.most, event.energy + energy)
end
