-- {"drawCount": 1}
return worldDraw(tonumber(args.drawCount))
