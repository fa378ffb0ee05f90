-- {"type": 1, "id": 1}
-- The player has seen that a world, an area or a stage is open.
local kind = tonumber(args.type)
local seen = kind == 1 and questWorld(args.id) or kind == 2 and questArea(args.id) or stage(args.id)
if seen.state == 1 then seen.state = 2 end
