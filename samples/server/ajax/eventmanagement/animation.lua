flags, player.owner.flags = player.owner.flags, {}
