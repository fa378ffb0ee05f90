-- {"userCharaId": "5305"}
card = trained(args.userCharaId)
player.quest.trained = card.id
