-- {"nm": "あさやけリーグ"}
onlyLeader().nm = args.nm
tell(2)
return {message = "リーグ名を変更しました"}
