-- The championship's final bracket. player.tournament.state: "match" while the player is in, "won" when he is the champion, "lost" when he is out, "vote" when he may then vote; "voter" for who came only to vote, "over" after its end.

-- What the bracket's lists call somebody.
function finalist(id, more)
    local user = person(id, more)
    return object {
        userId = tostring(id), name = user.name, teamId = user.team, win = 20 + id % 7, lose = 3 + id % 5,
        battlePoint = teamStrength(id), level = user.level, teamLevel = user.level, pennant = 1 + id % 3,
        leaderImagePath = user.leaderImgUrl, leaderChara = user.leaderChara, isMy = id == player.user.id,
        voteNumber = more and more.voteNumber}
end

local function meet(a, b, won, lost)
    return object {userA = object {userId = tostring(a), score = won, isMy = a == player.user.id}, userB = object {userId = tostring(b), score = lost, isMy = b == player.user.id}}
end

local function page(round, ids, nodes)
    local users = {}
    for place, id in ipairs(ids) do users[place] = finalist(id) end
    return object {round = round, users = users, nodes = nodes}
end

-- A page for each round that was played or is being played.
function tournamentCharts()
    local me = player.user.id
    local isOut = player.tournament.state == "lost" or player.tournament.state == "vote"
    local charts = {
        page(1, {me, 2002, 2003, 2004, 2005, 2006, 2007, 2008}, {{meet(me, 2002, 2, 1), meet(2003, 2004, 2, 0), meet(2005, 2006, 1, 2), meet(2007, 2008, 0, 2)}}),
        page(2, {me, 2003, 2006, 2008}, isOut and {{meet(me, 2003, 1, 2), meet(2006, 2008, 2, 1)}} or player.tournament.state == "won" and {{meet(me, 2003, 2, 0), meet(2006, 2008, 2, 1)}} or {})}
    if player.tournament.state == "won" then charts[3] = page(3, {me, 2006}, {{meet(me, 2006, 2, 1)}}) end
    return charts
end

local function battles(scores)
    local found = {}
    for place, score in ipairs(scores) do
        found[place] = score and object {id = 1000 + 10 * #scores + place, myScore = score[1], otherScore = score[2]} or object {id = 0}
    end
    return found
end

local function round(number, title, isFixed, enemy, scores)
    return object {round = object {roundNum = number, roundTitle = title, match = {
        object {title = "第1試合", isFixed = isFixed, battles = battles(scores), otherUser = finalist(enemy), estimatedTime = "21:00"}}}}
end

function tournamentRounds()
    local state, rounds = player.tournament.state, {round(1, "1回戦", true, 2002, {{5, 3}, {2, 4}, {6, 1}})}
    if state == "match" then rounds[2] = round(2, "2回戦", false, 2003, {{4, 2}, false, false})
    elseif state == "won" then
        rounds[2] = round(2, "2回戦", true, 2003, {{4, 2}, {3, 1}, false})
        rounds[3] = round(3, "決勝", true, 2006, {{2, 3}, {7, 4}, {3, 2}})
    else rounds[2] = round(2, "2回戦", true, 2003, {{4, 2}, {0, 3}, {1, 2}}) end
    return rounds
end

-- What other screens tell of it. player.tournament.announced: "vote", "final", or "qualifier" while the season decides who takes part.

function announcedVote()
    if player.tournament.announced ~= "vote" then return nil end
    return object {finalFinishDate = date("M月d日", 86400 * 3), voteIncentives = {object {id = 1, imgPath = reward("ticket").imgPath, text = "チケット", type = 1, count = 3}}}
end

function announcedFinal()
    if player.tournament.announced ~= "final" then return nil end
    local function user(id)
        local one = person(id)
        return object {userId = id, name = one.name, teamId = one.team, isMy = false, playerImgPath = one.leaderImgUrl,
                       selectedAchievement = object {category = 1, imgPath = "img/achievement/%d1/%d2/%d3.png", scoreType = 100009, requiredScore = 1}}
    end
    return object {finalMatch = {user(2003), user(2006)}}
end

function qualifier()
    if player.tournament.announced ~= "qualifier" then return nil end
    return object {header = object {jumpTo = "/tournament/top", imageUrl = "img/tournament/fame/2025.png"}, border = object {rp = 18250, time = date("M/d HH:00")}}
end
