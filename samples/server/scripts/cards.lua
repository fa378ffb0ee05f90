-- All cards: master id, rank, position, name, and the name on the back of the shirt. The first block
-- is the line-up, each in the slot with which its id ends; the second is the bench; nobody owns the
-- third. An owned card's id is 5000 more. player/cards.json has those of the player.
local masters = {}  -- master id → rank, position, name, back and block
local function add(block, entries)
    for entry in entries:gmatch("[^,]+") do
        local id, rank, position, name, back = entry:match("^ *(%d+) (%d+) (%d+) (%D+) (%S+) *$")
        if not id or tonumber(rank) > 18 then
            error(('"%s" is no card: master id, rank up to 18, position, name, and that on the shirt'):format(entry), 2)
        end
        masters[math.tointeger(id)] = {rank = math.tointeger(rank), position = math.tointeger(position),
                                       name = name, back = back, block = block}
    end
end
add(1, "301 17 8 高森 大地 TAKAMORI, 302 16 3 藤代 蓮 FUJISHIRO, 303 15 6 織部 健 ORIBE, 304 14 1 岩倉 豪 IWAKURA")
add(1, "305 17 7 青空 翔 AOZORA, 306 12 9 百武 力 HYAKUTAKE, 307 11 2 水無月 颯 MINAZUKI, 308 10 4 土門 守 DOMON")
add(1, "309 9 5 早乙女 俊 SAOTOME, 310 12 3 一条 猛 ICHIJO, 311 12 6 風間 駿 KAZAMA, 212 17 11 速水 陸 HAYAMI")
add(1, "213 16 11 神楽坂 匠 KAGURAZAKA, 214 15 11 雨宮 陣 AMEMIYA, 215 12 12 火野 勲 HINO, 216 11 12 柳生 慎 YAGYU")
add(1, "217 18 13 結城 堅 YUKI, 418 12 14 ほしくま HOSHIKUMA, 220 14 11 氷見 礼 HIMI, 221 13 11 月岡 渉 TSUKIOKA")
add(1, "222 10 12 桐生 澄 KIRYU, 223 9 12 沼尾 巧 NUMAO, 324 12 5 堅田 衛 KATADA, 325 12 7 遠野 広 TONO, 326 12 4 壁谷 誠 KABEYA")
add(2, "419 12 15 なみうさぎ NAMIUSAGI, 327 12 4 鳥飼 勝 TORIKAI, 331 17 8 赤羽 凛 AKABANE, 332 12 6 双葉 陽 FUTABA")
add(2, "333 10 8 高森 大地 TAKAMORI, 334 12 1 石動 仁 ISURUGI, 335 12 2 旅川 修 TABIKAWA, 336 12 3 鍵谷 守一 KAGIYA")
add(2, "337 18 5 天城 頂 AMAGI, 338 5 3 古賀 昇 KOGA, 339 5 7 古川 進 FURUKAWA, 340 5 2 古谷 歩 FURUYA, 341 12 30 御堂 源 MIDO, 342 12 30 御影 茂 MIKAGE, 343 12 31 沢登 実 SAWANOBORI, 344 12 31 榊 透 SAKAKI")
add(2, "345 8 30 御子柴 厳 MIKOSHIBA, 346 9 30 御手洗 清 MITARAI, 224 12 11 秋津 航 AKITSU, 225 13 11 槙原 湊 MAKIHARA, 226 11 12 樋口 純 HIGUCHI")
add(2, "227 10 12 氏家 諒 UJIIE, 228 12 13 守屋 剛 MORIYA")
add(3, "201 12 11 佐伯 隼人 SAEKI, 202 12 11 怪腕 黒鉄 KUROGANE, 501 18 7 桜庭 翼 SAKURABA")

-- 701 to 760 fill the bench, the farm and the other teams.
local surnames = {"蒼井 AOI", "白鳥 SHIRATORI", "銀堂 GINDO", "翠川 MIDORIKAWA", "紫藤 SHITO",
                  "桃園 MOMOZONO", "灰原 HAIBARA", "藍沢 AIZAWA", "紺野 KONNO", "朱雀 SUZAKU"}
local firstNames = {"一", "二郎", "三平", "四季", "五郎", "六太"}

-- By rank, from 0 on
local rarities = {1, 2, 3, 51, 4, 5, 6, 7, 8, 58, 62, 92, 126, 151, 172, 203, 234, 274, 315}
local seasons = {1201, 1301, 1401, 1501, 1502, 1601, 1602, 1701, 1702, 1801, 1901, 1902, 2001, 2101,
                 2201, 2301, 2401, 2501, 2502}

local trainable = {[305] = true, [331] = true}
local evolving = {[338] = true, [339] = true, [340] = true}  -- trainable ones of old, which become rarer
local moving = {[501] = 5, [302] = 4}  -- with sparks and an animation
local abilities = {batter = {2205, "巧打"}, pitcher = {2503, "快速球"}, mascot = {2601, "応援"}}
local pitches = {[0] = {0, 2, 3, 4}, {0, 3, 4}, {0, 1, 7}, {0, 5, 6}}

for i = 0, 59 do
    local surname, back = surnames[i % 10 + 1]:match("(.+) (.+)")
    masters[701 + i] = {rank = i % 9, position = i % 8 + 1, back = back, block = i < 40 and 2 or 3,
                        name = surname .. " " .. firstNames[i // 10 + 1]}
end

local throwsRight = {[2] = true, [3] = true, [4] = true, [5] = true}  -- second, third, catcher and short: the ball goes to first

local function isPitcher(position) return position >= 11 and position <= 13 end
local function isMascot(position) return position == 14 or position == 15 end

local function roleOf(position)
    if isMascot(position) then return position - 11 end
    return isPitcher(position) and 2 or 1
end

-- A card rises in rarity.
function setRank(card, rank)
    card.chara.rarityRank, card.chara.rarity = rank, rarities[rank + 1]
end

-- What fills one level of a limit break.
function limitBreakExp(rank)
    return rank < 4 and 0 or rank == 4 and 100 or 300 * 2 ^ (rank - 5) // 1 | 0
end

-- A new card of that player, as the dugout's requests send it. Flags that are false are left out:
-- some readers only ask whether they are there.
local function make(id, ownedId)
    local master = masters[id] or error(("there is no card %s: see scripts/cards.lua"):format(id), 3)
    local rank, position = master.rank, master.position
    local isPlayer = position < 14
    local level, most = 20 + id % 40, 600 + 83 * rank
    local function param(n) return most * (60 + level) * (100 - id * n * 7 % 16) // 12000 end
    local ability = abilities[isPitcher(position) and "pitcher" or isMascot(position) and "mascot" or "batter"]
    local order = id % 100 >= 1 and id % 100 <= 9 and id % 100 or nil

    local card = object {
        id = tostring(ownedId), charaId = tostring(id), lv = level, exp = 0,
        p1 = param(1), p2 = param(2), p3 = param(3), pos = 0, lineup = 0, abLv = 1,
        dt = object {date = date("yyyy-MM-dd HH:mm:ss", -1000000)},
        servants = {},
        subAb = object {lv = 0, maxLv = 5},
        limitBreak = object {lv = 0, exp = 0, maxExp = limitBreakExp(rank), slot1 = 0, slot2 = 0, slot3 = 0, p1 = 0, p2 = 0, p3 = 0},
        grade = object {lv = 0, max = false, param1 = 0, param2 = 0, param3 = 0},
        serial = object {num = id, maxNum = 999},
        prof = object {
            id = id == 333 and 301 or id, name = master.name, eng = master.back, kana = "",
            bd = ("%d-%02d-%02d"):format(1988 + id % 15, id % 12 + 1, id % 28 + 1), bp = id % 47 + 1,
            h = 170 + id % 21, w = 70 + id % 26, race = 1, body = id % 3 + 1, form = 1,
            bhand = id % 2 == 0 and 2 or 1, phand = id % 5 == 0 and not throwsRight[position] and 2 or 1,
            ptype = isPitcher(position) and pitches[id % 4] or {}, flavorText = ""},
        rec = object {season = 2501, games = 100 + id % 44, r1 = id % 40, r2 = id % 13, r3 = id % 31,
                      avg = (240 + id * 13 % 90) / (isPitcher(position) and 100 or 1000)},
        chara = object {
            id = id, name = master.name, season = trainable[id] and 2502 or evolving[id] and 1401 or seasons[rank + 1],
            rarity = trainable[id] and 291 or rarities[rank + 1], rarityRank = rank,
            maxLv = 60, maxP1 = most, maxP2 = most, maxP3 = most, pv = 1, team = id % 12 + 1,
            uniform = ("%02d"):format(id % 100), special_uniform_url = "", mainPos = position,
            cost = id == 337 and 16 or 4, price = 100 * (rank + 1), stop = 0, role = roleOf(position),
            ab = ability[1], abn = ability[2], teamBonusList = {}, servantsBonusBuff = 0,
            mvpImageUrl = "", effectType = moving[id] or 0, animationType = moving[id] or 0, specialEffect = "",
            positions = object {[position] = 3, [id == 332 and 11 or position] = 3},
            lineups = object {[order or 1] = isPlayer and order and 3 or nil},
            parts = moving[id] and object {back = ("%d_%d"):format(rank, id % 12 + 1), logo = tostring(id % 12 + 1), copyright = "sample"}
                    or object {back = "", logo = "", copyright = ""}},
    }
    for n = 1, 5 do
        card.subAb["ab" .. n], card.subAb["abn" .. n] = 0, ""
        if isPlayer then card.servants[n] = object {type = n} end
    end
    if isPitcher(position) then card.recoverAt = "9999/01/01 00:00:00" end
    if isMascot(position) then card.mascotProf = object {bp = "ひみつ", h = "ひみつ", w = "ひみつ"} end
    card.chara.RA = trainable[id] or evolving[id]
    card.chara.isHeadCoach = position == 30 or nil
    card.chara.isCoach = position == 31 or nil
    return card
end

-- What the slot of a card says of the support card in it.
function servant(card, type)
    local add = {card.p1 // 100, card.p2 // 100, card.p3 // 100}
    return object {
        type = type, ucId = card.id, cId = card.charaId, season = card.chara.season, team = card.chara.team,
        pv = card.chara.pv, cost = card.chara.cost, mainPos = card.chara.mainPos, lv = card.lv, abId = 0,
        addP1 = add[1], addP2 = add[2], addP3 = add[3], addBonusP1 = 0, addBonusP2 = 0, addBonusP3 = 0,
        addBBBonusP1 = 0, addBBBonusP2 = 0, addBBBonusP3 = 0}
end

-- The player's cards at the start; with a count, so many, for lists that must stay quick.
function startingCards(count)
    local owned, number = object(), 0
    for id, master in pairs(masters) do
        if master.block < 3 then
            local card = make(id, 5000 + id)
            owned[5000 + id] = card
            number = number + 1
            if master.block == 1 then
                card.lineup = id % 100
                card.pos = card.lineup < 10 and master.position or 0
            elseif id > 738 then  -- 739 and 740
                card.room = "trade"
            elseif id > 720 then
                card.room = 11 + id % 3
            end
        end
    end
    owned[5214].recoverAt = date("yyyy/MM/dd 18:00:00")
    owned[5301].servants[2], owned[5334].isServant = servant(owned[5334], 2), true
    owned[5335].isCamp = true
    owned[5336].ngTradePresent = true
    owned[5301].subAb = object {lv = 2, maxLv = 5, ab1 = 7, abn1 = "初球", ab2 = 8, abn2 = "チャンスに強い", ab3 = 0, abn3 = "", ab4 = 0, abn4 = "", ab5 = 0, abn5 = ""}
    owned[5723].subAb = object {lv = 1, maxLv = 3, ab1 = 7, abn1 = "初球", ab2 = 0, abn2 = "", ab3 = 0, abn3 = "", ab4 = 0, abn4 = "", ab5 = 0, abn5 = ""}  -- in the farm
    owned[5334].subAb = object {lv = 3, maxLv = 3, ab1 = 7, abn1 = "初球", ab2 = 8, abn2 = "チャンスに強い", ab3 = 9, abn3 = "流し打ち", ab4 = 0, abn4 = "", ab5 = 0, abn5 = ""}
    for id, level in pairs {[5302] = 4, [5303] = 3} do
        local sp = owned[id].limitBreak
        sp.lv, sp.slot1, sp.slot2, sp.slot3, sp.p1, sp.p2 = level, 1, 2, 1, 2, 1
    end
    owned[5303].grade.lv, owned[5303].grade.param2 = 2, 2
    for _, id in ipairs {5303, 5310, 5338, 5339, 5340} do  -- fully grown
        local one = owned[id]
        one.lv, one.p1, one.p2, one.p3 = one.chara.maxLv, one.chara.maxP1, one.chara.maxP2, one.chara.maxP3
    end
    for id = 9001, 9000 + (count or 0) - number do owned[id] = make(701 + id % 60, id) end
    return owned
end

-- The ids of all cards that there are, in order.
function cardIds()
    local ids = {}
    for id in pairs(masters) do ids[#ids + 1] = id end
    return ids
end

-- The card with that id, whole: the player's, or a new one of a master id. It's a copy: what a
-- request does to player.cards[id] afterwards doesn't change it.
function card(id)
    id = math.tointeger(tonumber(id)) or error(("%s is no card's id"):format(id), 2)
    local shown = player.cards[id] and copy(player.cards[id]) or make(id, 5000 + id)
    shown.dugout = shown.dugout or not shown.subdugout and shown.lineup > 0 or nil
    return shown
end

-- Those cards, from a list or a text with commas; without ids all that are in the dugout.
function cards(ids)
    local found = {}
    for _, id in ipairs(split(ids)) do found[#found + 1] = card(id) end
    for _, each in pairs(ids and {} or player.cards) do
        if not each.room then found[#found + 1] = card(each.id) end
    end
    return found
end

-- A new card of that master id for the player.
function draw(id)
    local ownedId = 9001
    while player.cards[ownedId] do ownedId = ownedId + 1 end
    player.cards[ownedId] = make(math.tointeger(tonumber(id)), ownedId)
    player.cards[ownedId].dt.date = date("yyyy-MM-dd HH:mm:ss")
    return card(ownedId)
end

-- What a draw gives, for "gachaCharas": a card for the player or so many of an item. The back screen
-- promises it in a colour: 1 white, 2 blue, 3 red, 4 electric, 5 rainbow, 6 to 8 special ones, 11 the
-- mascot. With `dummy`, another card shows first and turns into it.
function drawn(id, screen, dummy)
    local entry = draw(id)
    entry.gachaEffect = object {screen = screen or 1, dummyEffectGroup = dummy and 1 or 0,
                                dummyChara = dummy and card(dummy)}
    return entry
end

-- The first so many of the bench, as a large draw gives them.
function drawnMany(count)
    local entries = {}
    for i = 1, count do entries[i] = drawn(700 + i) end
    return entries
end

function drawnItem(what, count, screen)
    local won = gain(what, count)
    return object {id = what, name = won.name, desc = won.text, orderBy = "", gold = "", cnt = won.count,
                   imgPath = won.imgPath, imgLargePath = won.imgPath:gsub("/item/", "/itemcard/"),
                   gachaEffect = object {screen = screen or 1, dummyEffectGroup = 0}}
end

-- The path of a card's picture: "thumb", "leader", "card" …; leagues write "cth:" before it.
function picture(id, kind)
    local shown = type(id) == "table" and id or card(id)
    kind = kind or "thumb"
    return ("%s%d/%02d/%s.jpg"):format(kind:find(":") and kind or "img/" .. kind .. "/",
                                       shown.chara.season, shown.chara.team, shown.charaId)
end

-- Ball games count fielders as score books do: pitcher, catcher, first base …
local fields = {[0] = 0, 3, 4, 5, 2, 6, 7, 8, 9, 0, 0, 1, 1, 1}

local function figure(id)
    local shown = card(id)
    shown.chara.lv = shown.lv
    shown.chara.id = shown.charaId
    shown.pos = fields[shown.chara.mainPos] or 0
    shown.position = shown.chara.mainPos
    for n = 1, 3 do shown["corrected" .. n] = shown["p" .. n] end
    shown.rec.avg = ("%.3f"):format(shown.rec.avg)
    return shown
end

-- The same card for ball games. The pitching duel's ratings are ten times the card's.
function batter(id)
    local shown = figure(id)
    shown.param = object {gaugeSizeMin = 100, gaugeSizeMax = 100, gaugeFrame = 100, scalingPattern = 0,
                          batting = 10 * shown.p1}
    return shown
end

function pitcher(id)
    local shown = figure(id)
    shown.prof.fast, shown.prof.control, shown.prof.breaking = 10 * shown.p1, 10 * shown.p2, 10 * shown.p3
    shown.rarityRank = shown.chara.rarityRank
    return shown
end
