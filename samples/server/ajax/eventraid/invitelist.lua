local rows = {}
for place, each in ipairs(player.raid.invites) do
    local boss = object {id = each.id, card = each.card, rank = each.rank, maxHp = each.maxHp, hp = each.hp, count = each.count, finder = each.from,
                         mine = 0, helpers = {each.from}, from = date("yyyy/MM/dd HH:mm:ss", -600), to = date("yyyy/MM/dd HH:mm:ss", each.seconds)}
    rows[place] = raidBoss(boss, {from = person(each.from), type = each.type, inviteId = each.id})
end
return object {ver = "1", inviteList = rows}
