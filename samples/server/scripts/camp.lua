-- The training camp: nine regions, each with a training; miles from quizzes pay for them.

local trainings = {
    {"SP強化", "スペシャルレベルを上げて\n能力を伸ばします"}, {"アビリティ強化", "メインアビリティのレベルが上がります"},
    {"サブアビリティ習得", "サブアビリティをひとつ習得します"}, {"覚醒強化", "覚醒レベルが1つ上がります"},
    {"グレード強化", "グレードを上げて\n能力を伸ばします"}}
local learnable = {9, 8, 7, 10, 11}

local energyClock

-- The region's camp as replies have it.
function campData(region)
    local camp = player.camp.camps[region]
    local isShort = camp.type == 1 and camp.level == 1  -- a minute, to see it end
    return object {
        region = region, type = camp.type, level = camp.level, name = (trainings[camp.type] or {""})[1],
        time = isShort and 1 or 30 * camp.level, status = camp.status,
        requiredMile = 40 * camp.level + 40,
        charaImgPath = camp.card and picture(camp.card):gsub("%.jpg$", "") or "",
        remainingTime = camp.till and math.max(camp.till - now(), 0) or 0}
end

function campDatas()
    local found = {}
    for region = 1, 9 do found[region] = campData(region) end
    return found
end

function campOf(args)
    return player.camp.camps[math.tointeger(tonumber(args.regionId))] or refuse("キャンプ地が見つかりません", "errorMsg")
end

-- Something new from the box; nothing when that is empty.
function offerTraining(camp)
    local left = {}
    for _, item in ipairs(player.camp.box) do
        if item.count > 0 then left[#left + 1] = item end
    end
    camp.card, camp.till, camp.slots = nil, nil, nil
    if #left == 0 then
        camp.type, camp.level, camp.status = 0, 0, 0
        return
    end
    local item = left[turn("camp", #left)]
    camp.type, camp.level, camp.status = item.type, item.level, 1
end

-- A card knows its region by its club.
local function bonus(card, region)
    return card.chara.team % 9 + 1 == region and 25 or 0
end

local function subAbilityFor(card)
    for _, id in ipairs(learnable) do
        local isKnown = false
        for slot = 1, 5 do isKnown = isKnown or card.subAb["ab" .. slot] == id end
        if not isKnown then return id end
    end
end

-- What the camp's training does to a card, which it changes.
local function train(card, camp)
    local slots = split(camp.slots)
    if camp.type == 1 or camp.type == 5 then  -- on top of what it can have at its last level
        card.lv = card.chara.maxLv
        for n = 1, 3 do card["p" .. n] = math.max(card["p" .. n], card.chara["maxP" .. n]) end
    end
    if camp.type == 1 then
        local level = card.limitBreak.lv
        card.limitBreak.lv = math.min(level + math.max(#slots, 1), 3)
        spend(card, level, slots, 40)
    elseif camp.type == 2 then
        card.abLv = card.abLv + camp.level
    elseif camp.type == 3 then
        local id = subAbilityFor(card)
        for slot = 1, card.subAb.maxLv do
            if id and (card.subAb["ab" .. slot] or 0) == 0 then
                card.subAb["ab" .. slot], card.subAb["abn" .. slot] = id, subAbility(id).name
                card.subAb.lv, id = card.subAb.lv + 1, nil
            end
        end
    elseif camp.type == 4 then
        card.limitBreak.lv = card.limitBreak.lv + 1
    elseif camp.type == 5 then
        card.grade.lv = card.grade.lv + 1
        for _, n in ipairs(slots) do
            card["p" .. n], card.grade["param" .. n] = card["p" .. n] + 30, card.grade["param" .. n] + 1
        end
    end
    return card
end

-- Who may go there. Awakenings need three special levels, grades too; sub abilities are for the bench.
function campCharas(region)
    local camp, found = player.camp.camps[region], {}
    for id, card in pairs(player.cards) do
        local sp = card.limitBreak.lv
        local fits = camp.type < 4 and (camp.type ~= 1 or sp < 3) and (camp.type ~= 3 or card.chara.season >= 1400 and card.lineup == 0) or camp.type > 3 and sp >= 3
        if fits and not card.isCamp and not card.room and card.chara.mainPos and card.chara.mainPos < 14 then
            local after = train(copy(card), {type = camp.type, level = camp.level, slots = ""})
            found[#found + 1] = object {
                userChara = copy(card), bonusRegionRate = bonus(card, region), abLv = after.abLv, lv = after.lv, exp = 0,
                addParam = camp.type == 5 and 30 or 40, lbLv = after.limitBreak.lv, lbExp = 0, gradeLv = after.grade.lv, gradeUpLv = 1,
                confirm = object {title = trainings[camp.type][1], type = camp.type, text = (trainings[camp.type][2]:gsub("\n", "<br>"))}}
        end
    end
    return found
end

function campSubAbilities()
    local found = {}
    for _, id in ipairs(learnable) do found[#found + 1] = object {id = id, text = subAbility(id).effectText} end
    return found
end

-- The card comes back, better than it was. Returns the effect, the camp before and after.
function finishCamp(region)
    local camp, before = player.camp.camps[region], campData(region)
    if camp.status ~= 2 or before.remainingTime > 0 then refuse("キャンプはまだ終わっていません", "errorMsg") end
    local card = player.cards[camp.card]
    local beforeBase = copy(card)
    card.isCamp = nil
    train(card, camp)
    offerTraining(camp)
    return object {beforeBase = beforeBase, afterBase = copy(card)}, before, campData(region)
end

-- When nothing is left to train, there are sub abilities without end. Tells whether that has just begun.
function dealCampsAnew()
    local camp = player.camp
    for _, each in ipairs(camp.camps) do
        if each.status ~= 0 then return false end
    end
    camp.loop, camp.box = true, {{type = 3, level = 8, count = 999}, {type = 3, level = 9, count = 999}}
    for _, each in ipairs(camp.camps) do offerTraining(each) end
    return true
end

-- Rewards for collected miles: one for each 500.
function mileBand(mile)
    local what = ({"money", "ticket", "bc"})[mile // 500 % 3 + 1]
    local rewards = {reward(what, what == "money" and 10 * mile or mile // 1500 + 1)}
    if mile % 1500 == 0 then rewards[2] = reward(3, 1) end
    return object {incentives = rewards, mile = mile, count = 1}
end

function campEnergy()
    energyClock = energyClock or refresher(600)
    local camp = player.camp
    local seconds = energyClock(camp)
    return object {energy = camp.energy, maxEnergy = camp.most, refreshEnergySec = seconds, maxRefreshEnergySec = 600,
                   greetCount = 2, maxGreetCount = 10}
end

-- What the event's screens start with. News are told once.
function campTop()
    local camp = player.camp
    local reached = {}
    for mile = 500 * (camp.reached // 500 + 1), camp.reached > 0 and camp.total or 0, 500 do reached[#reached + 1] = mileBand(mile) end
    local top = object {
        user = names.user(), items = names.items(), menuData = player.menu, energy = campEnergy(), campDatas = campDatas(),
        mile = camp.mile, totalMile = camp.total, endDate = "開催期間 4/1 12:00 〜 12/31 14:59", requiredReplaceMile = 100,
        storyStageId = camp.story, isBatting = camp.play ~= nil, battingMile = camp.won, eventStatus = camp.status, et = 7,
        isBattingTutorial = camp.tutorial, battingTutorialMile = camp.present, isReset = camp.reset, isLoop = camp.loop,
        isBattingStartable = camp.status == 1, returnDialogList = camp.retired, mileIncentiveList = reached,
        nextMileIncentive = mileBand(500 * (camp.total // 500 + 1))}
    camp.won, camp.reached, camp.story, camp.present, camp.retired = 0, 0, 0, 0, {}
    return top
end

-- Level, question, the right answer, two others
local questions = {
    {1, "野球は1チーム何人で\n守りますか？", "9人", "8人", "11人"},
    {1, "ストライクがいくつで\nアウトになりますか？", "3つ", "4つ", "2つ"},
    {1, "打者が最初に走るのは\nどのベース？", "一塁", "二塁", "三塁"},
    {2, "満塁でのホームランは\n何点入りますか？", "4点", "3点", "1点"},
    {2, "ボールがいくつで\nフォアボールになりますか？", "4つ", "3つ", "5つ"},
    {2, "捕手の守備番号は？", "2番", "1番", "6番"},
    {2, "遊撃手が守るのは\nどこの間ですか？", "二塁と三塁", "一塁と二塁", "三塁と本塁"},
    {3, "塁間の距離は\n約何メートル？", "27m", "18m", "35m"},
    {3, "投手板から本塁までは\n約何メートル？", "18m", "27m", "15m"},
    {3, "「サイクル安打」に\n含まれないものは？", "四球", "三塁打", "単打"},
}

-- The right answer changes its letter and its target from question to question.
local function question(number)
    local level, text, right, other, third = table.unpack(questions[(number - 1) % #questions + 1])
    local answers, panel = {}, {}
    local letter, target = number % 3 + 1, number * 2 % 3 + 1
    local others = {other, third}
    for key = 1, 3 do answers[key] = key == letter and right or table.remove(others, 1) end
    for id = 1, 3 do
        local key = (letter + id - target + 2) % 3 + 1
        panel[id] = object {id = id, key = key, value = answers[key]}
    end
    return object {quiz = number, correct = target, mile = 20 + 10 * level, level = level, question = text, panel = panel}
end

function quizStage()
    local quiz = {}
    for i = 0, 9 do quiz[i + 1] = question(player.camp.quiz + i) end
    return object {
        pitcher = pitcher(201), batter = batter(player.user.leaderUserCharaId), quiz = quiz,
        speed = {object {level = 1, bs = 90, rs = 10}, object {level = 2, bs = 105, rs = 10}, object {level = 3, bs = 115, rs = 15}}}
end

function quizParam()
    local play = player.camp.play
    return object {mile = play.mile, ball = play.ball, quiz = play.quiz, panel1 = play.panels[1], panel2 = play.panels[2],
                   panel3 = play.panels[3], answer = play.answers}
end

local articles = {{"bc", 1, 300, 5}, {"ticket", 1, 150, 10}, {3, 1, 120, 10}, {1, 1, 240, 5}, {"money", 50000, 500, 3},
                  {"agent", 1, 2000, 1}, {125, 1, 100, 20}}

function mileItems()
    local camp, found = player.camp, {}
    for key, article in ipairs(articles) do
        local what, count, price, most = table.unpack(article)
        local prize, had = reward(what, count), camp.bought[tostring(key)] or 0
        found[key] = object {name = prize.text, mile = price, nowCount = had, maxCount = most, imgPath = prize.imgPath, imgVer = 1,
                             key = key, status = had < most and 1 or 2}
    end
    return object {mile = camp.mile, item = found}
end

function buyForMiles(key)
    local what, count, price, most = table.unpack(articles[key] or refuse("商品が見つかりません", "errorMsg"))
    local camp = player.camp
    local had = camp.bought[tostring(key)] or 0
    if had >= most then refuse("これ以上交換できません", "errorMsg") end
    if camp.mile < price then refuse("マイルが足りません", "errorMsg") end
    camp.mile, camp.bought[tostring(key)] = camp.mile - price, had + 1
    gain(what, count)
end
