-- {"type": 1}
player.mascot.slot.rush = args.type == 2 and 0 or -1
player.mascot.slot.modeAnimation = args.type == 2 and 1 or 0
return object {isSuccess = true}
