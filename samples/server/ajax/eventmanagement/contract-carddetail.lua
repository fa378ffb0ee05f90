-- {"userEMCId": 7337}
local known
uc, known = ownerCard(tonumber(args.userEMCId))
wish = ownerWish(known)
isTwin = false
for _, one in ipairs(ownerTeam()) do
    isTwin = isTwin or one.pforileId == known.pforileId and one.charaId ~= known.charaId
end
