-- What the dugout knows of the team beside its cards.

-- The cards in a farm room, 11 to 13, or in the trade storage, "trade".
function cardsIn(room)
    local found = {}
    for _, each in pairs(player.cards) do
        if each.room == room then found[#found + 1] = card(each.id) end
    end
    return found
end

-- Team abilities: each needs so many starting members that fit. `min` is the least chance, in percent.
local abilities = {
    {name = "機動力", min = 75, need = 5, effect = "走力が上がり、盗塁が成功しやすくなる", who = "走力の高い選手",
     fits = function(one) return one.p3 >= 1500 end},
    {name = "強力打線", min = 40, need = 6, effect = "得点圏で打撃が上がる", who = "打撃の高い選手",
     fits = function(one) return one.chara.role == 1 and one.p1 >= 1500 end},
    {name = "鉄壁の守り", min = 50, need = 7, effect = "失策が減る", who = "守備の高い選手",
     fits = function(one) return one.chara.role == 1 and one.p2 >= 1300 end},
    {name = "投手王国", min = 30, need = 6, effect = "終盤に球威が落ちにくくなる", who = "星の多い投手",
     fits = function(one) return one.chara.role == 2 and one.chara.rarityRank >= 12 end},
    {name = "ベテランの味", min = 20, need = 8, effect = "接戦で実力を出しやすくなる", who = "レベル40以上の選手",
     fits = function(one) return one.lv >= 40 end},
    {name = "フレッシュ", min = 10, need = 12, effect = "連敗中に全能力が上がる", who = "レベル39以下の選手",
     fits = function(one) return one.lv < 40 end},
}

-- All of them, with whether each is active for the team as it stands.
function teamAbilities()
    local found = {}
    for id, ability in ipairs(abilities) do
        local count = 0
        for _, one in pairs(player.cards) do
            if one.lineup > 0 and ability.fits(one) then count = count + 1 end
        end
        found[id] = object {
            id = id, name = ability.name, effectText = ability.effect, minProbability = ability.min,
            description = ("%sを%d人以上スタメンに入れると発動"):format(ability.who, ability.need),
            active = count >= ability.need, isNew = false}
    end
    return found
end

function activeAbilities()
    local found = {}
    for _, ability in ipairs(teamAbilities()) do
        if ability.active then found[#found + 1] = ability end
    end
    return found
end

local subAbilities = {[7] = {"初球", "初球を打つと飛距離が伸びる", "初球", 3}, [8] = {"チャンスに強い", "打撃が上がる", "得点圏に走者", 4},
                      [9] = {"流し打ち", "逆方向への打球が強くなる", "いつでも", 3}, [10] = {"粘り", "ファウルで粘る", "2ストライク", 3},
                      [11] = {"固め打ち", "安打の次の打席で打撃が上がる", "前の打席で安打", 4}, [12] = {"盗塁", "走力が上がる", "一塁に走者", 5},
                      [13] = {"代打の切り札", "打撃が大きく上がる", "代打", 5}, [14] = {"逆転男", "打撃が上がる", "負けている", 7},
                      [15] = {"千両役者", "全能力が上がる", "最終回", 10}}

-- Those of that star which a card doesn't know yet.
function learnable(card, star)
    local known, found = {}, {}
    for n = 1, 5 do known[card.subAb["ab" .. n]] = true end
    for id, one in pairs(subAbilities) do
        if one[4] == star and not known[id] then found[#found + 1] = subAbility(id) end
    end
    return found
end

-- A sub ability as the dugout describes it.
function subAbility(id)
    local name, effect, trigger, star = table.unpack(subAbilities[id] or subAbilities[10])
    return object {id = id, full = name, name = name, effectText = effect, triggerText = trigger, star = star,
                   type = 1, learnable = 1}
end

-- Those that starting members have, and how many do.
function activeSubAbilities()
    local counts, found = {}, {}
    for _, one in pairs(player.cards) do
        for n = 1, one.lineup > 0 and 5 or 0 do
            local id = one.subAb["ab" .. n] or 0
            if id > 0 then counts[id] = (counts[id] or 0) + 1 end
        end
    end
    for id, count in pairs(counts) do
        local one = subAbility(id)
        found[#found + 1] = object {id = id, name = one.name, description = one.effectText, trigger = one.triggerText,
                                    star = one.star, activeCount = count, upCount = 0, downCount = 0}
    end
    return found
end

-- A medal for each five starting members of high rank.
function incentiveBonus()
    local count = 0
    for _, one in pairs(player.cards) do
        if one.lineup > 0 and one.chara.rarityRank >= 15 then count = count + 1 end
    end
    if count < 5 then return {} end
    return {object {seasonId = 7, bonusCount = count // 5}}
end

-- What replies tell of cards that have changed.
function changed(ids, more)
    local reply = object {userCharas = cards(ids), totalCapa = strength(), My = names.user()}
    for name, value in pairs(more or {}) do reply[name] = value end
    return reply
end

-- Runs `look` with the team as it would be, and leaves it as it is.
function tryTeam(lineup, pos, look)
    local before = {}
    for id, one in pairs(player.cards) do before[id] = {one.lineup, one.pos} end
    lineUp(lineup, pos)
    look()
    for id, one in pairs(player.cards) do one.lineup, one.pos = before[id][1], before[id][2] end
end

-- The ids by slot and by place on the field, as requests have them.
function teamIds()
    local lineup, pos = {}, {}
    for slot = 1, 27 do lineup[slot] = 0 end
    for place = 1, 9 do pos[place] = 0 end
    for id, one in pairs(player.cards) do
        if one.lineup > 0 then lineup[one.lineup] = id end
        if one.lineup > 0 and one.lineup < 10 then pos[one.pos] = id end
    end
    return lineup, pos
end

-- What is in the second list and not in the first.
function gained(before, after)
    local known, found = {}, {}
    for _, one in ipairs(before) do known[one.id] = true end
    for _, one in ipairs(after) do
        if not known[one.id] then found[#found + 1] = one end
    end
    return found
end

-- The same for sub abilities, by how many cards have them.
function changedSubAbilities(before, after, member)
    local counts, found = {}, {}
    for _, one in ipairs(before) do counts[one.id] = one.activeCount end
    for _, one in ipairs(after) do
        local more = one.activeCount - (counts[one.id] or 0)
        if more > 0 then
            one[member] = more
            found[#found + 1] = one
        end
    end
    return found
end

-- Takes a card out of the support slot that holds it.
function release(master, kind)
    local slot = master.servants[kind]
    if slot and slot.ucId and player.cards[math.tointeger(slot.ucId)] then
        player.cards[math.tointeger(slot.ucId)].isServant = nil
    end
    master.servants[kind] = object {type = kind}
end

-- Who wants to go must be free.
function leaving(ids)
    local found = split(ids)
    for _, id in ipairs(found) do
        local one = player.cards[id] or refuse("選手が見つかりません", "errorMsg")
        if one.lineup > 0 or one.dugout or one.isServant then refuse("起用中の選手がいます", "errorMsg") end
    end
    return found
end

-- The best card for each place, by `value`.
function arrange(value)
    local lineup, pos = teamIds()
    local used = {}
    local function best(position)
        local found, most = 0, -1
        for id, one in pairs(player.cards) do
            local fits = one.chara.positions and one.chara.positions[position] == 3
            if fits and not used[id] and not one.room and not one.isServant and one.chara.cost < 10 and
               not used["p" .. one.prof.id] and value(one) > most then
                found, most = id, value(one)
            end
        end
        if found ~= 0 then used[found], used["p" .. player.cards[found].prof.id] = true, true end
        return found
    end
    for slot = 9, 27 do
        if lineup[slot] ~= 0 then
            used[lineup[slot]], used["p" .. player.cards[lineup[slot]].prof.id] = true, true
        end
    end
    for place, id in ipairs(pos) do
        if id ~= 0 and player.cards[id].lineup == 9 then pos[place] = id
        elseif place < 9 then
            local comer = best(place)
            if comer ~= 0 then
                for slot = 1, 8 do
                    if lineup[slot] == id then lineup[slot] = comer break end
                end
                pos[place] = comer
            end
        end
    end
    local captain = player.cards[tonumber(player.user.leaderUserCharaId)]
    local slot = captain.lineup
    lineUp(lineup, pos)
    if captain.lineup == 0 then player.user.leaderUserCharaId = inSlot(slot).id end
end
