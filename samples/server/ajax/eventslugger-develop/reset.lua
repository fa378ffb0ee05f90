-- {}
player.slugger.battle, player.slugger.world = nil, 1
for world = 1, 12 do player.slugger.points[world] = -1 end
