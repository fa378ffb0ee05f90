-- Cards with something that few have, for the viewer; nobody owns them.

local function rare(id, chara, more)
    local shown = card(id)
    for name, value in pairs(chara) do shown.chara[name] = value end
    for name, value in pairs(more or {}) do shown[name] = value end
    return shown
end

local flavour = "星の国からやってきた助っ人。\n夜ごと流れ星を投げて肩をきたえ、だれも見たことのない変化球を身につけた。"

-- Pages in this order.
function rareCards()
    local collaboration = {isRarevove = true, season = 2501}
    local pitcher, batter = rare(212, collaboration), rare(303, collaboration)
    pitcher.prof.flavorText, batter.prof.flavorText = flavour, flavour

    local mascot = rare(418, {season = 2501, rarityRank = 19})
    mascot.subAb = object {lv = 5, maxLv = 5, ab1 = 7, abn1 = "初球", ab2 = 8, abn2 = "チャンスに強い",
                           ab3 = 9, abn3 = "流し打ち", ab4 = 10, abn4 = "連打", ab5 = 11, abn5 = "代打の切り札"}

    local grown = rare(337, {season = 2501}, {
        limitBreak = object {lv = 12, exp = 0, maxExp = 0, slot1 = 1, slot2 = 2, slot3 = 3, p1 = 9, p2 = 9, p3 = 9},
        grade = object {lv = 9, max = true, param1 = 7, param2 = 8, param3 = 9}})

    -- Two that move: as a pair, one of them always waits at the side.
    local moving = {season = 2501, animationType = 50, parts = object {back = "18_7", logo = "7", copyright = "sample"}}

    local versatile = rare(304, {positions = object {3, 3, 2, 2, 1, 1, 1}})
    return {
        rare(301, {season = 2501, team = 9, specialEffect = "champion", parts = object {back = "17_9", logo = "9", copyright = "sample"}}),
        pitcher, batter, mascot, grown, card(217), versatile,
        rare(709, {season = 1801}), rare(702, {season = 1401}),
        rare(305, moving), rare(302, moving)}
end
