-- {"sid?": 11, "cid?": 10}
-- Without a cup the latest one, without a class the highest
local reply = object()
local cup, class = math.tointeger(tonumber(args.sid or 12)), math.tointeger(tonumber(args.cid or 10))
local from = 2007 + (cup + class) % 14
local best = {}
for place = 0, 7 do
    local each = person(from + place)
    best[place + 1] = object {pn = each.prefId % 2 == 0 and "東京" or "大阪", nm = each.name, tid = each.team, fn = 5200 - 310 * place, rt = 690 - 17 * place}
end
reply.wns = best
reply.battle = {socFinal(cup, class, from, from + 1)}
reply.scores = {}
for place, each in ipairs(reply.battle[1].result) do
    local function sum(runs)
        local total = 0
        for _, count in ipairs(runs) do total = total + count end
        return total
    end
    reply.scores[place] = object {hm = sum(each.score.playerScore), vs = sum(each.score.opponentScore), isAvailable = true}
end
reply.rule = {object {nm = 1, dsc = "本塁打を打つと総戦力が上がる"}, object {nm = 0, dsc = "左打者の打撃が10上がる"}, object {nm = 0, dsc = "コスト200まで"}}
local held = ({[12] = {"春風杯", "2025/03/03〜03/30"}, [11] = {"雪見杯", "2025/02/03〜03/02"}, [9] = {"紅葉杯", "2024/10/07〜11/03"}})[cup]
reply.schedule = object {matchName = held[1], period = held[2]}
return reply
