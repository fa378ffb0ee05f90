-- {"boxId": 1, "state": 0}
return worldReset(args.state)
