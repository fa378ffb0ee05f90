-- {"worldId": 1}
-- Without a world: the one where the player was last.
world = questWorld(args.worldId)
player.quest.cleared = nil
