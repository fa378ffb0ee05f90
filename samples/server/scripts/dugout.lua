-- What the dugout knows of the team beside its cards.

-- The cards in a farm room, 11 to 13, or in the trade storage, "trade".
function cardsIn(room)
    local found = {}
    for _, each in pairs(player.cards) do
        if each.room == room then found[#found + 1] = copy(each) end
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
                      [9] = {"流し打ち", "逆方向への打球が強くなる", "いつでも", 3}}

-- A sub ability as the dugout describes it.
function subAbility(id)
    local name, effect, trigger, star = table.unpack(subAbilities[id] or {"粘り", "ファウルで粘る", "2ストライク", 3})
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
