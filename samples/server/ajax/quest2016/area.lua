-- {"worldId?": 1}
-- Without a world: the one where the player was last.
world = questWorld(args.worldId)
player.quest.cleared = nil
nexturl = world.type == 1 and not openWorld() and "quest2016/world" or ""  -- closed: the list of worlds opens
