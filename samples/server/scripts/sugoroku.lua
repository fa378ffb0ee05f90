-- The board game: player.sugoroku has the piece's stage and square. What its square asks for is in `event`
-- until it is done; what came of that is in `result` until the board has told it.

-- A player's board in player/sugoroku.json. With `arrives`, the square's event waits for him.
function sugorokuBoard(changes)
    local board = {
        stage = 3, lap = 1, position = 1, energy = 4, most = 4, fans = 420, visits = 0, stadiums = 0, bossLost = 0, helped = 0, cooled = 0, season = 2,
        calls = {{id = 1, division = 2, from = 2001, against = 2005, rest = 30}, {id = 2, division = 1, from = 2003, against = 2002, rest = 4}}}
    for name, value in pairs(changes) do board[name] = value end
    return board
end

local hawaii, moon = 100, 200
local stageNames = {"九州", "四国", "中国", "近畿", "中部", "関東", "東北", "北海道", [hawaii] = "ハワイ", [moon] = "月"}

-- What lies on each stage, in the order of the way
local japan = {10001, 60001, 50001, 100001, 30001, 110001, 70003, 80201, 90101, 120501,
               60002, 80301, 50002, 30001, 80401, 100001, 60003, 70005, 80101, 90102,
               50003, 30001, 80402, 60001, 110001, 120502, 70001, 80403, 50004, 20001}
local bonus = {10001, 50003, 60002, 100001, 50002, 110001, 60003, 50001, 40001}

local function isBonus(stage) return stage >= hawaii end
local function squares(stage) return isBonus(stage) and bonus or japan end

-- The way winds through a view: four squares to the right, three back, three to the right.
local places = {{0.57, 0}, {1.36, 0}, {2.14, 0}, {2.93, 0}, {2.93, 1.05}, {2.14, 1.05}, {1.36, 1.05}, {1.36, 2.1}, {2.14, 2.1}, {2.93, 2.1}}
local signs = {{0.45, 1.1}, {0.45, 2.2}, {2.1, 3.1}}
-- A bonus stage is seen from low down, and has rows of three.
local bonusPlaces = {{0.94, 0}, {1.75, 0}, {2.56, 0}, {2.56, 1.2}, {1.75, 1.2}, {0.94, 1.2}, {0.94, 2.4}, {1.75, 2.4}, {2.56, 2.4}}
local bonusSigns = {{0.35, 1.7}, {0.35, 3}, {2.2, 3.6}}

function sugorokuStage(stage, lap)
    local panels, known, view = {}, {}, isBonus(stage) and #bonus or 10
    for position, id in ipairs(squares(stage)) do
        local place = (isBonus(stage) and bonusPlaces or places)[(position - 1) % view + 1]
        if id == 40001 and stage == moon then id = 40002 end
        panels[position] = object {position = position, id = id, imageId = id, name = "",
                                   x = place[1], z = place[2]}
    end
    for number = 1, isBonus(stage) and 3 or 9 do
        local place = (isBonus(stage) and bonusSigns or signs)[(number - 1) % 3 + 1]
        known[number] = object {id = number, x = place[1], z = place[2]}
    end
    return object {stageId = stage, name = stageNames[stage], totalCount = #panels, viewCount = view, gotochiViewCount = 3,
                   loopCount = lap, panelInfo = panels, gotochiInfo = known}
end

local refresh = refresher(3600)
function sugorokuEnergy()
    refresh(player.sugoroku)
    return player.sugoroku
end

local tickets = 125

function sugorokuUser()
    local board, user = sugorokuEnergy(), names.user()
    return object {
        userId = user.id, teamId = user.team, cost = board.energy, point = board.fans, loopCount = board.lap, stageId = board.stage,
        position = board.position, bossLoseCount = board.bossLost, restRefreshCost = math.ceil(refresh(board) / 60),
        revengeCoolDownTime = math.max(0, board.cooled - now()), ticketCount = player.items[tickets] or 0, ranking = rankAmong(board.fans, 3000),
        sosResolve = object {resolveUserName = "さくら監督", addTicketCount = board.helped, resolveCount = board.helped, ticketImgPath = "img/item/ticket.png"},
        recover = object {act = user.act, maxAct = user.maxAct, atk = user.atk, maxAtk = user.maxAtk, bc = user.bc,
                          portion = player.items[1], portionLite = player.items[3], greet = 0}}
end

-- Fans

local function prize(mark) return mark % 500 == 0 and {"bc", 1} or {"money", 10 * mark} end

-- Every hundredth brings something. Returns the rewards and the next one.
function addFans(count)
    local board, reached = player.sugoroku, {}
    local before = board.fans
    board.fans = before + count
    for mark = (before // 100 + 1) * 100, board.fans, 100 do
        reached[#reached + 1] = object {point = mark, incentives = {gain(table.unpack(prize(mark)))}}
    end
    local next = (board.fans // 100 + 1) * 100
    return reached, object {point = next, incentives = {reward(table.unpack(prize(next)))}}
end

-- Squares

sugorokuQuizzes = {
    {"野球で1チームが守備につく人数は？", {"8人", "9人", "10人", "11人"}, 2},
    {"ストライクがいくつで<br>三振になる？", {"1つ", "2つ", "3つ", "4つ"}, 3},
    {"満塁ホームランで入る点は？", {"4点", "3点", "2点", "1点"}, 1},
    {"ふつうの試合は何回まで？", {"7回", "8回", "9回", "10回"}, 3},
    {"キャッチャーの<br>ポジション番号は？", {"1", "2", "3", "4"}, 2}}

function sugorokuQuiz(id, level)
    local quiz = sugorokuQuizzes[id]
    if not quiz then return end
    local answers = quiz[2]
    return object {id = id, lv = level, question = quiz[1], answer1 = answers[1], answer2 = answers[2], answer3 = answers[3], answer4 = answers[4]}
end

-- By the first digits of a square: what it does, and which game it opens
local games = {[801] = {1, {300, 600}, "%dpt獲得"}, [802] = {2, {2, 4}, "マトに%d回"}, [803] = {3, {2, 3}, "HR連続%d本"},
               [804] = {4, {1, 3}, "%dpt獲得"}, [901] = {0, {1, 2}, "王冠%d個"}, [1205] = {5, {1, 2}, "HR%d本"}}
local categories = {[2] = 2, [3] = 3, [4] = 4, [5] = 5, [6] = 6, [7] = 7, [8] = 8, [9] = 9, [10] = 10, [11] = 11, [12] = 12}

function sugorokuGame(square) return games[square // 100] end

local function goals(square)
    local texts, game = {}, sugorokuGame(square)
    for number, goal in ipairs(game[2]) do texts[number] = game[3]:format(goal) end
    return object {gameType = game[1], title = "ミッションに挑戦！", requiredScoreText = texts, clearPoint = {10, 25}, clearPointHard = {20, 50},
                   clearTicket = {1, 2}, clearTicketHard = {2, 4}}
end

-- The event of the piece's square. Those that need no answer are done at once.
local function makeEvent(square)
    local board, category = player.sugoroku, categories[square // 10000]
    local event = object {category = category or 0, panelId = square, panelImageId = square, addPoint = 0}
    if category == 3 then
        board.stadiums = board.stadiums + 1
        local won = reward("bc", 1)
        event.stadium = object {stadiumCount = board.stadiums, maxStadiumCount = 3, name = won.name, imgPath = won.imgPath}
        if board.stadiums == 3 then
            gain("bc", 1)
            board.stadiums = 0
        end
        event.addPoint = 12
    elseif category == 4 then
        event.addPoint = 60
    elseif category == 5 then
        event.addPoint = 8
    elseif category == 6 then
        event.quiz = sugorokuQuiz(turn("quiz", #sugorokuQuizzes), square % 10)
    elseif category == 7 then
        event.targetList = {}
        for place, id in ipairs {2002, 2005, 2006, 2004} do
            event.targetList[place] = person(id, {win = place - 1, lose = place // 2, ranking = 12 * place})
        end
    elseif category == 8 or category == 12 then
        event.battingData = goals(square)
    elseif category == 9 then
        event.pitchingData = goals(square)
    elseif category == 10 then
        event.exp, event.guildExp, event.addPoint = 40, player.league and 20 or 0, 6
        event.levelUp = gainExp(event.exp) ~= nil
    end
    return event
end

local open = {[2] = true, [5] = true, [6] = true, [7] = true, [8] = true, [9] = true, [11] = true, [12] = true}

-- Moves the piece. Returns what its square does and the rewards for fans.
function moveSugoroku(steps)
    local board = player.sugoroku
    local way = squares(board.stage)
    board.position = math.min(board.position + steps, #way)
    local event = makeEvent(way[board.position])
    local reached, next = addFans(event.addPoint)
    board.event = open[event.category] and event or nil
    if event.category == 4 then  -- home again, where the next lap begins
        board.vehicle = board.stage == moon and 2 or 1
        board.stage, board.position, board.lap = 1, 1, board.lap + 1
    end
    return event, reached, next
end

-- What the piece's square still asks for. Boot documents that open a game itself begin on its square.
function sugorokuEvent()
    local board = player.sugoroku
    if board.arrives then moveSugoroku(0) end
    board.arrives = nil
    return board.event
end

-- What a square has brought, for the board's next visit
function endSugorokuEvent(isSuccess, fans, won)
    local board = player.sugoroku
    local event = board.event or {panelId = 0}
    local reached, next = addFans(fans)
    if won and won > 0 then gain(tickets, won) end
    if won and won < 0 then player.items[tickets] = math.max(0, (player.items[tickets] or 0) + won) end
    board.event = nil
    board.result = object {panelId = event.panelId, isSuccess = isSuccess, addPoint = fans, clearStageId = 0, prevPosition = 0, isNewStage = false,
                           isAllClear = false, voice = "", addTicketCount = won or 0, ticketImgPath = "img/item/ticket.png",
                           pointIncentives = reached, nextIncentive = next}
end

-- So many missions of a game were cleared.
function endSugorokuGame(cleared, isHard)
    local event = sugorokuEvent()
    local data = event and (event.battingData or event.pitchingData)
    if not data then return end
    local suffix = isHard and "Hard" or ""
    local best = math.min(cleared, 2)
    local hasTickets = event.category ~= 8
    endSugorokuEvent(best > 0, best > 0 and data["clearPoint" .. suffix][best] or 2, best > 0 and hasTickets and data["clearTicket" .. suffix][best] or isHard and -1 or 0)
end

-- After a lost match, to the beginning of the view
local function sendBack()
    local board = player.sugoroku
    local position = board.position
    board.position = (position - 1) // 10 * 10 + 1
    endSugorokuEvent(false, 5, 0)
    board.result.prevStage, board.result.prevPosition = sugorokuStage(board.stage, board.lap), position
end

-- Matches are played on pages of the application: whoever comes back from there has played. The boss
-- wins the first time.
local function endMatch()
    local board = player.sugoroku
    local category = board.event and board.event.category
    if category == 7 then
        local isWon = turn("versus", 2) == 1
        endSugorokuEvent(isWon, isWon and 30 or 5, isWon and 1 or 0)
    elseif category == 2 and board.bossLost == 0 then
        board.bossLost = 1  -- and waits, tired
        if board.retreat then sendBack() end
    elseif category == 2 then
        local left, lap, position = board.stage, board.lap, board.position
        board.bossLost, board.position = 0, 1
        board.stage = left < 8 and left + 1 or lap % 2 == 1 and hawaii or moon
        endSugorokuEvent(true, 100, 0)
        local result, won = board.result, gain("bc", 2)
        result.clearStageId, result.prevStage, result.prevPosition = left, sugorokuStage(left, lap), position
        result.isNewStage, result.isAllClear = true, left == 8
        result.slotImagePath, result.slotIncentive = "img/event/sugoroku_slot.png", object {reelId = 2, incentive = won}
    elseif board.call then
        board.event = object {category = 7, panelId = 990001}
        endSugorokuEvent(true, 0, 1)
        board.call = nil
    end
end

local function calls()
    local list = {}
    for place, call in ipairs(player.sugoroku.calls) do
        local against = person(call.against)
        list[place] = object {sosId = call.id, division = call.division, classId = place + 1, fromUserName = person(call.from).name, rest = call.rest,
                              targetUser = object {id = against.id, name = against.name, leader = against.leader, level = against.level}}
    end
    return list
end
sugorokuCalls = calls

-- Why not with a text: refused requests of this event show it.
function paySugoroku(count)
    if sugorokuEnergy().energy < count then refuse("メダルが足りません", "errorMsg") end
    player.sugoroku.energy = player.sugoroku.energy - count
end

-- What the board opens with. Results are told once.
function sugorokuTop()
    local board = sugorokuEnergy()
    if board.visits > 0 then endMatch() end
    board.visits = board.visits + 1
    local top = object {
        openStatus = board.closed or 0, storyStageId = board.story or 0, endDate = "12/31 14:59", fixedRanking = board.closed ~= nil, seasonType = board.season,
        vehicleType = board.vehicle or 1, stage = sugorokuStage(board.stage, board.lap), userData = sugorokuUser(), sosList = calls(),
        result = board.result, panelEvent = board.event, footerData = copy(player.menu),
        rankingIncentives = board.closed and object {minRank = 1, maxRank = 100, incentives = {reward("bc", 5), reward("money", 50000)}} or nil}
    board.result, board.helped, board.story = nil, 0, nil
    return top
end
