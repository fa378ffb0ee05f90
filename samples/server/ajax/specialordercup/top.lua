-- {}
local reply = object()
local soc = player.soc
socPlay()
local played, coming = socBattles(0)
local last = socBattle(played[1])

reply.cupName = cupName
reply.monthDay = math.tointeger(tonumber(date("yyyyMMdd")))
reply.isTournament = soc.stage > 1
reply.medals = player.cup.medals
reply.isAggregate = soc.isCounting or false
reply.isPS, reply.isRetreat, reply.isSenreki, reply.isWinnersViewEnable = soc.stage == 1, false, true, true
reply.groupRanking = soc.groupRanking or 2
reply.comments = {"本日の第1試合は09:00に始まりました", "ポストシーズンは3位までのチームが出場します"}
reply.user = object {name = player.user.name, teamId = player.user.team, userId = player.user.id}
local used = cupReinforced()
reply.reinforce = object {use = used > 0, msg = ("%d/%d 補強中"):format(used, player.cup.mostReinforced), usedCount = used, maxCount = player.cup.mostReinforced}
reply.pickup = object {
    statusRange = 100, playerStatus = {70, 55, 62, 80, 48, 66}, playerStatusReinforce = {84, 60, 62, 88, 55, 70},
    opponentStatus = {60, 72, 50, 64, 70, 52}}
reply.battleIds, reply.battle = played, {last}
reply.nextBattle = coming and socBattle(coming) or nil
if soc.message then reply.messageInfo = object {id = 1, message = soc.message} end
soc.message = nil  -- told once
if not coming then
    local tomorrow = socRule(1)
    reply.tomorrowData = object {
        enable = true, monthDay = tomorrow.monthDay, startDate = date("yyyy/MM/dd (ddd)", 86400), startTime = "09:00開始",
        isTournament = false, mainRule = tomorrow.mainRule, subRule = tomorrow.subRule,
        pickupCard = {picture(card(5304), "leader"), picture(card(5307), "leader"), picture(card(5302), "leader"), picture(card(5212), "leader")}}
end
reply.rules = {socRule(1), socRule(2), socRule(3)}

-- The last match is told once.
if soc.unseen then
    local isWon = player.matches[soc.unseen].won
    reply.rankingResult = object {
        isWin = isWon, replayId = soc.unseen, startDate = last.startDate, startTime = last.startTime,
        resultMsg = isWon and "見事な勝利！次の試合も期待しています" or "惜しくも敗れました…次の試合で取り返しましょう",
        isVictory = soc.isVictory or false, tournamentRank = soc.tournamentRank or 0, comments = {"次の試合は13:00に始まります"}}
    soc.unseen = nil
end
if reply.isTournament then
    reply.endingInfo = object {
        cupName = cupName, startDate = date("M月d日", -86400 * 20), endDate = date("M月d日"),
        topRankerList = object {
            world = {"東京都 さくら監督", "大阪府 虎の子", "広島県 九回裏", "福岡県 Taro", "北海道 ナックル姫"},
            major = {"宮城県 監督7", "千葉県 監督8"}, pro = {"愛知県 監督9", "兵庫県 監督10", "埼玉県 監督11"}}}
end
return reply
