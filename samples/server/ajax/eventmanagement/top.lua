-- A story is told once.
record = ownerRecord()
record.stageId, player.owner.story = player.owner.story or 0, nil
