-- {"msg": "外野手を探しています"}
player.trade.comment = args.msg
