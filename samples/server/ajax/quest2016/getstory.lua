-- {"stageId": 109}
return story(args.stageId)
