-- {"type": 1}
if args.type == 2 then startRush() else player.mascot.slot.rush = -1 end
return object {isSuccess = true}
