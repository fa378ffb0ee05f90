-- Challenges: player.challenges has those of each kind. Their status: 0 not begun, 1 begun, 2 the reward
-- waits, 3 it was claimed.

local seconds = {daily = 43200, weekly = 3 * 86400 + 43200, event = 43200, guild = 3 * 86400 + 43200, special = 20 * 86400}

function challengeList()
    local list = object()
    for kind, left in pairs(seconds) do
        list[kind] = {}
        for place, it in ipairs(player.challenges[kind]) do
            local incentives = {}
            for number, won in ipairs(it.rewards) do
                local reward = reward(won[1], won[2])
                incentives[number] = object {text = reward.text, count = won[2], imgPath = reward.imgPath, ngTrade = won[1] == "ticket"}
            end
            list[kind][place] = object {
                id = it.id, challengeId = it.id, allClearFlg = it.all or 0, sort = place, status = it.status, count = it.count,
                endAt = date("yyyy-MM-dd HH:mm:ss", left),
                master = object {count = it.goal, title = it.title, description = it.text, incentives = incentives}}
        end
    end
    return list
end

function challengeWaits(kind)
    for _, it in ipairs(player.challenges[kind]) do if it.status == 2 then return true end end
    return false
end

-- Whether all of a kind are cleared, and the player hasn't been told.
function celebrate(kind)
    local celebrated = player.challenges.celebrated
    for _, it in ipairs(player.challenges[kind]) do if it.status < 2 then return false end end
    if celebrated[kind] then return false end
    celebrated[kind] = true
    return true
end

-- The last reward of the day completes the list.
local function completeDaily()
    local daily = player.challenges.daily
    local last, done = daily[#daily], 0
    for _, it in ipairs(daily) do if it ~= last and it.status >= 2 then done = done + 1 end end
    last.count = done
    if last.status < 2 and done == #daily - 1 then last.status = 2 end
end

-- Gives the rewards of those ids that wait, and returns their ids.
function claim(ids)
    local claimed = {}
    for kind in pairs(seconds) do
        for _, it in ipairs(player.challenges[kind]) do
            for _, id in ipairs(split(ids)) do
                if it.id == id and it.status == 2 then
                    for _, won in ipairs(it.rewards) do gain(won[1], won[2]) end
                    it.status, claimed[#claimed + 1] = 3, id
                end
            end
        end
    end
    completeDaily()
    player.menu.dailyChallengeClearCount = math.max(0, player.menu.dailyChallengeClearCount - #claimed)
    return claimed
end
