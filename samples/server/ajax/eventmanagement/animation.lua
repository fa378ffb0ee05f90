-- Champions are told a story when they come back to the top screen.
flags, player.owner.flags = player.owner.flags, {}
if flags[1] == 7 then player.owner.story = 507 end
