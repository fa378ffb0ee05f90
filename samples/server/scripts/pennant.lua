-- The season's starters pitch in turn: player.pennant.rotation has their slots, `next` says who is next, from 0.

-- Ends the rests of that many starters, of all without a number; the next one comes first. Returns their
-- places in the rotation, with commas.
function endRests(count)
    local pennant, ended = player.pennant, {}
    for i = 0, #pennant.rotation - 1 do
        local place = (pennant.next + i) % #pennant.rotation
        local starter = inSlot(pennant.rotation[place + 1])
        local isResting = starter and starter.recoverAt < "9999" and starter.recoverAt > date()
        if isResting and (not count or #ended < count) then
            starter.recoverAt = "9999/01/01 00:00:00"
            ended[#ended + 1] = place
        end
    end
    return table.concat(ended, ",")
end
