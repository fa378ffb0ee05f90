-- {"ex": "毎日打とう"}
onlyLeader().de = args.ex
tell(2)
return {message = "リーグ紹介文を変更しました"}
