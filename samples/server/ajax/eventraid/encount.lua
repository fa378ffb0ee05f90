-- {"invite?": 9, "encountRushBoss?": 0, "force?": 1}
local boss = meetRaidBoss(args.invite, yes(args.encountRushBoss))
return object {isEncount = boss ~= nil, captionImgPath = "img/raid/found.png",
               playerImgPath = boss and raidBoss(boss).imgPathNoFrame}
