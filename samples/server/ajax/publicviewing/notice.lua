-- {"time": 0}
return liveNotices(tonumber(args.time))
