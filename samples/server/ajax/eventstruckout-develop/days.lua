-- {"days": 5}
-- The last day has bombs.
player.struckout.burst = tonumber(args.days) == 5
