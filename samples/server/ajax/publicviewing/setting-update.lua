-- {"teamIds": "5,11", "noticeStarting": 0, "noticeAdditional": 1, "noticeEnd": 0}
player.live.setting = object {teamIds = split(args.teamIds), noticeStarting = yes(args.noticeStarting), noticeAdditional = yes(args.noticeAdditional), noticeEnd = yes(args.noticeEnd)}
