-- What stories tell, by the stage that a reply names: those of the quest, and one for each event. The
-- secretary stands on the left, the reporter on the right; `mood` is 1 calm, 2 glad, 3 excited.

local function says(balloon, place, who, mood, msg, action)
    return object {balloonType = balloon, msg = msg, [place] = object {action = action or 0, img = ("%s_%02d"):format(who, mood)}}
end

local function secretary(mood, msg, action) return says(1, "leftChara", "hisho", mood, msg, action) end

local function reporter(mood, msg, action) return says(3, "rightChara", "kisha", mood, msg, action) end

-- Comes in, stays, jumps
local enter, hop = 5, 11

-- The first page tells where they are: 01 in the ballpark, 02 in the locker room, 03 in the office.
local function at(place, page, ...)
    page.bg = place
    return {page, ...}
end

local first = {
    object {balloonType = 5, bg = "03", msg = "春。監督室に、ひとりの来客があった。"},
    secretary(2, "監督、お待ちしていました！\n今日からこのチームを\nお願いします。", enter),
    object {balloonType = 1, bg = "01", msg = "ここが、わたしたちの球場です。", leftChara = object {action = 1, img = "hisho_01"}},
    object {balloonType = 4, balloonAnimation = 1, msg = "スクープだ！！", se = "22", rightChara = object {action = 7, img = "kisha_03"}},
    reporter(1, "全国のライバルに挑戦する\nという話は本当ですか？", 8),
    object {balloonType = 1, msg = "もちろんです！\n日本一を目指しましょう！", addImg = "main1", addImgAnimation = 1,
            leftChara = object {action = hop, img = "hisho_03"}}}

local stories = {
    [106] = at("02", secretary(1, "監督、となり町のチームから\n手紙が届いています。", enter),
               reporter(3, "それは挑戦状ですよ！\n受けて立ちますか？", enter),
               secretary(3, "もちろんです。\nみんな、練習を始めますよ！", hop)),
    -- Raid
    [501] = at("01", reporter(3, "たいへんです！\n怪腕 黒鉄が、各地の球場を\n荒らしまわっています！", enter),
               secretary(1, "ひとりでは打てない球でも、\nみんなでなら打てます。", enter),
               secretary(3, "監督、出番です！", hop)),
    -- The league battle is over
    [502] = at("01", reporter(2, "長い戦いが終わりました！\nすごい声援でしたね。", enter),
               secretary(2, "どのリーグのファンも、\n最後まで立ちっぱなしでした。", enter),
               reporter(3, "さあ、結果発表です！", hop)),
    -- Training camp
    [503] = at("03", secretary(2, "監督、キャンプの季節です！\n全国九か所のキャンプ地が\n待っています。", enter),
               reporter(1, "クイズに強い監督ほど、\n選手がよく育つそうですよ。", enter),
               secretary(3, "では、最初の一問から\nまいりましょう！", hop)),
    -- Board game, on the moon
    [504] = at("02", reporter(3, "か、監督……\n本当に月まで来てしまいました！", enter),
               secretary(2, "ここではホームランが\n六倍も飛ぶそうです。", enter),
               secretary(3, "月のファンにも、\n野球を見てもらいましょう！", hop)),
    -- Panel slugger
    [505] = at("01", secretary(1, "グラウンドに、大きなパネルが\n並んでいますね。", enter),
               reporter(2, "打球が当たったパネルで\n点が決まるんです。", enter),
               secretary(3, "十二球団のエースが相手です。\n打ちまくりましょう！", hop)),
    -- The owner begins; and his club is champion
    [506] = at("03", secretary(2, "オーナー、就任\nおめでとうございます！", enter),
               secretary(1, "選手を集め、育て、\n試合に送り出すのが\nオーナーの仕事です。"),
               reporter(2, "新オーナー、さっそく\n一言お願いします！", enter)),
    [507] = at("01", reporter(3, "優勝です！！\nオーナー、おめでとうございます！", enter),
               secretary(3, "スタンドもベンチも、\nみんな泣いています。", enter),
               secretary(2, "来年も、この景色を\n見せてくださいね。", hop)),
    -- The mascot's home-run event
    [508] = at("01", reporter(3, "トッボがメダルを抱えて\nやってきました！", enter),
               secretary(2, "ホームランを打つと\n分けてくれるそうですよ。", enter)),
    -- Panel pitching
    [509] = at("02", secretary(1, "ブルペンに、番号のついた\nパネルが届きました。", enter),
               reporter(2, "エースの制球が\n試されますね！", enter)),
    -- The batting center
    [510] = at("02", secretary(1, "球場のとなりに\nバッティングセンターができました。", enter),
               reporter(2, "どんな球が来るのか、\n楽しみですね！", enter)),
}

function story(id)
    return object {bgm = "story", images = {"img/event/main1.png"}, story = copy(stories[math.tointeger(tonumber(id))] or first)}
end
