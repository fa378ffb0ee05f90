-- {}
local reply = object()
local function best(title, id, figure)
    local each = card(id)
    return object {title = title, name = each.prof.name, num = figure, imgPath = picture(each)}
end
local function cup(name, held, class, rate, rank)
    return object {
        cupName = name, date = held, className = class, winRate = rate, ranking = rank, victory = rank == 1, fan = 4200 - 90 * rank,
        batters = {best("本塁打", 5304, "12本"), best("打率", 5307, ".352"), best("打点", 5302, "31")},
        pitchers = {best("勝利", 5212, "7勝"), best("防御率", 5213, "1.84"), best("奪三振", 5214, "58")}}
end
reply.name, reply.teamId, reply.thumbPath = player.user.name, player.user.team, picture(card(player.user.leaderUserCharaId))
reply.curCupName, reply.fan, reply.className = cupName, 4270, "メジャー級"
reply.winningAll, reply.winningHome, reply.winningVisitor = ".581", ".640", ".522"
reply.bestCupName, reply.bestCupDate, reply.bestCupClass, reply.bestCupRank = "春風杯", "2025/03/03〜03/30", "プロ級", "1位"
reply.cups = {
    cup("春風杯", "2025/03/03〜03/30", "プロ級", ".667", 1), cup("雪見杯", "2025/02/03〜03/02", "プロ級", ".540", 6),
    cup("初夢杯", "2025/01/06〜02/02", "ルーキー級", ".512", 18)}
return reply
