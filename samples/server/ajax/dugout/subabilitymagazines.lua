-- {}
local rates = object {["0"] = 0}
for star = 3, 15 do rates[tostring(star)] = star end
return object {ver = "1", subAbilityMagazines = magazines(), compoAbilityRates = rates}
