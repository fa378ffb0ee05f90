-- {}
rows = ranking(math.max(table.unpack(player.struckout.best)), 9000)
mine = 1
while rows[mine].id ~= player.user.id do mine = mine + 1 end
near = {}
for i = math.max(1, mine - 5), math.min(#rows, mine + 5) do near[#near + 1] = rows[i] end
