-- {"pg": 0}
local page = math.tointeger(tonumber(args.pg))
return {activityInfo = activity(page), activityMessageMaster = page == 0 and activityMessages() or nil}
