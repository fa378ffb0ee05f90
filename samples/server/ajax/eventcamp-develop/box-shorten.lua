-- {"lastOne": true}
for number, item in ipairs(player.camp.box) do
    item.count = (number == 1 or not yes(args.lastOne)) and 1 or 0
end
