#!/usr/bin/env python3
"""Draws the large pictures of the board game: the bundles sugorokugame and sugoroku2016, the crowds of
fans in content/art, and the reel of the sample server. The squares on the board are those of content/art, larger. Needs rsvg-convert."""

import csv
import math
import pathlib
import random
import subprocess

CONTENT = pathlib.Path(__file__).parent.parent / 'content'
BOARD, BATTING = CONTENT / 'bundles/sugorokugame', CONTENT / 'bundles/sugoroku2016'
REEL = CONTENT.parent / 'samples/images/img/event/sugoroku_slot'
ART = CONTENT / 'art/BoardGame/SugorokuGame'
NAVY, PAPER, GOLD = '#17375E', '#FFFFFF', '#E8B33A'
PALETTE = {'paper': PAPER, 'navy': NAVY}
FONT = 'font-family="Nimbus Sans, IPAexGothic" font-weight="bold" text-anchor="middle"'
# Helmet and shirt of each club
CLUBS = [('#1B4E8C', '#FFFFFF'), ('#7B1230', '#FFF6E0'), ('#17375E', '#BFD9EE'), ('#26292E', '#FFFFFF'),
         ('#F08300', '#FFFFFF'), ('#14385C', '#DDF0CC'), ('#1268A8', '#FFFFFF'), ('#12448F', '#FFFFFF'),
         ('#1C2B4A', '#F3E7C6'), ('#2B2B2B', '#F4D03A'), ('#B3202A', '#FFFFFF'), ('#C79A1B', '#FFFFFF')]


def convert(svg, path, width=None):
    path.parent.mkdir(parents=True, exist_ok=True)
    size = ['-w', str(width)] if width else []
    subprocess.run(['rsvg-convert', *size, '-o', path], input=svg.encode(), check=True)


def draw(path, width, height, body):
    convert(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
            f'width="{width}" height="{height}">{body}</svg>', path.with_name(path.name + '.png'))


def squares():
    """One drawing for both: the sprite in a dialog, and the tile on the map."""
    drawing = (ART / 'panel.svg').read_text()
    with open(ART / 'panel.csv') as rows:
        for row in csv.DictReader(rows):
            svg = drawing
            for word, value in {**PALETTE, **row}.items():
                svg = svg.replace('{' + word + '}', value)
            convert(svg, BOARD / (row['name'].removeprefix('panel_') + '.png'), 192)


def lettering(path, word, light, colour, size=96, width=560, height=150):
    font = FONT.replace('bold', 'normal')  # dense characters would lose their gaps
    text = (f'<text x="{width / 2}" y="{height / 2 + size * 0.36:.0f}" {font} font-size="{size}" stroke-linejoin="round" ')
    draw(path, width, height, f'''
        <linearGradient id="light" x2="0" y2="1"><stop stop-color="{light}"/><stop offset="1" stop-color="{colour}"/></linearGradient>
        {text} stroke="{NAVY}" stroke-width="{size * 0.26:.0f}">{word}</text>
        {text} stroke="{PAPER}" stroke-width="{size * 0.13:.0f}">{word}</text>
        {text} fill="url(#light)" stroke="{colour}" stroke-width="{size * 0.02:.1f}">{word}</text>''')


def words():
    good, bad, calm = ('#FFF3B0', '#E8A31A'), ('#DDE6EE', '#6F8AA6'), ('#5FA8DC', '#1F4F80')
    for name, word, look in (('goalB', 'ゴール！', good), ('boss', 'ボス登場！', ('#FFC0B0', '#C8372D')), ('success', '成功！', good),
                             ('failure', '失敗…', bad), ('clear', 'クリア！', good), ('win', '勝利！', good), ('lose', '敗北…', bad),
                             ('correct', '正解！', good), ('incorrect', '残念…', bad)):
        lettering(BOARD / name, word, *look)
    lettering(BOARD / 'header', 'SOSが届いています', *calm, size=44, width=480, height=80)
    for stage, name in {1: '九州', 2: '四国', 3: '中国', 4: '近畿', 5: '中部', 6: '関東', 7: '東北', 8: '北海道', 100: 'ハワイ', 200: '月'}.items():
        lettering(BOARD / f'map_play_{stage}', f'{name} スタート！', '#FFD08A', '#D9580F', size=72)


# What the stages are known for: a kind of picture, its colour, its name

KNOWN = {
    1: 'mount #8A5A44 火の山,bowl #F0D9A8 豚骨麺,cake #F2BE3C カステラ,spring #7CC7DE 温泉,fruit #D98A3D 柑橘,fish #C8372D 明太子,castle #5F6F80 石の城,tower #B3202A 港の塔,leaf #2E8B57 お茶',
    2: 'bowl #FFFFFF うどん,fruit #7FB548 すだち,fish #2F6FB0 鰹,gate #C8372D 石段の宮,ship #1E8A9E 渦潮,fruit #F08300 みかん,castle #5F6F80 天守,spring #7CC7DE 古い湯,leaf #2E8B57 オリーブ',
    3: 'gate #C8372D 海の鳥居,fish #6F7F90 ふぐ,fruit #F2A0B0 白桃,bowl #C98A4B お好み焼,castle #26292E 黒い城,crab #C8372D 松葉がに,mount #D9B36A 砂丘,cake #C98A4B もみじ菓子,fish #8FA3B5 牡蠣',
    4: 'cake #C98A4B たこ焼き,castle #2E8B57 金の城,gate #C8372D 千本鳥居,tower #5F6F80 展望塔,leaf #2E8B57 宇治の茶,fruit #F08300 柿,bowl #F0D9A8 そうめん,ship #1E8A9E 湖の船,crab #C8372D 浜の蟹',
    5: 'mount #5B7FA8 富士,bowl #8A4A1C 味噌煮込,castle #26292E 金のしゃち,spring #7CC7DE 山の湯,fruit #6B4A9E ぶどう,crab #C8372D 越前がに,leaf #2E8B57 わさび,fish #C98A4B うなぎ,cake #F0D9A8 五平もち',
    6: 'tower #C8372D 赤い塔,gate #C8372D 雷の門,fruit #C8372D いちご,ship #1E8A9E 港の船,cake #C98A4B 焼き餃子,spring #7CC7DE 草の湯,bowl #F0D9A8 もんじゃ,fish #8FA3B5 江戸前,leaf #2E8B57 落花生',
    7: 'fruit #C8372D りんご,bowl #F0D9A8 わんこそば,mount #5B7FA8 雪の峰,fish #8A4A1C 牛たん,fruit #B3202A さくらんぼ,castle #5F6F80 鶴の城,spring #7CC7DE 乳白の湯,cake #7FB548 ずんだ餅,gate #C8372D 夏まつり',
    8: 'crab #C8372D 毛がに,bowl #F0D9A8 味噌麺,tower #5F6F80 時計台,fruit #F08300 メロン,leaf #8A5BC9 ラベンダー,fish #E98A6B 鮭,mount #5B7FA8 大雪原,cake #F2BE3C チーズ,ship #1E8A9E 流氷船',
    100: 'mount #6A7F2E 海辺の岬,fruit #F2BE3C パイン,ship #C98A4B カヌー', 200: 'mount #B9BDC9 クレーター,tower #5F6F80 月面基地,cake #FFFFFF 月見もち'}
KINDS = {
    'mount': '<path d="M16 116L64 34L112 116Z" fill="{c}"/><path d="M50 58L64 34L78 58L70 54L64 62L58 54Z" fill="#FFFFFF"/>',
    'bowl': '<path d="M40 58q-8 -12 0 -20M64 56q-8 -12 0 -20M88 58q-8 -12 0 -20" stroke="#FFFFFF" stroke-width="5" fill="none"/><ellipse cx="64" cy="70" rx="48" ry="13" fill="{c}"/><path d="M16 70Q20 114 46 116H82Q108 114 112 70Q64 92 16 70Z" fill="#C8372D"/>',
    'cake': '<rect x="24" y="58" width="80" height="52" rx="10" fill="{c}"/><rect x="24" y="58" width="80" height="16" rx="8" fill="#8A4A1C"/><circle cx="64" cy="48" r="10" fill="#C8372D"/>',
    'spring': '<path d="M18 84Q64 56 110 84Q108 116 64 116Q20 116 18 84Z" fill="{c}"/><path d="M42 70q-10 -16 0 -32M64 66q-10 -18 0 -36M86 70q-10 -16 0 -32" stroke="#C8372D" stroke-width="7" fill="none" stroke-linecap="round"/>',
    'fruit': '<circle cx="64" cy="80" r="36" fill="{c}"/><circle cx="52" cy="68" r="9" fill="#FFFFFF" fill-opacity="0.5"/><path d="M64 46Q64 30 84 30Q84 46 64 46Z" fill="#2E8B57"/>',
    'fish': '<path d="M14 80Q44 42 86 78L112 58V104L86 84Q44 118 14 80Z" fill="{c}"/><circle cx="36" cy="76" r="5" fill="#FFFFFF"/>',
    'castle': '<path d="M22 60L64 28L106 60H94V76H34V60Z" fill="{c}"/><path d="M34 76H94V96H34Z" fill="#FFFFFF"/><path d="M18 96H110L104 116H24Z" fill="{c}"/><rect x="56" y="80" width="16" height="16" fill="#26292E"/>',
    'tower': '<path d="M58 26H70L88 116H72L64 80L56 116H40Z" fill="{c}"/><rect x="44" y="66" width="40" height="10" fill="#FFFFFF"/>',
    'leaf': '<path d="M22 108Q22 42 106 36Q104 110 40 100L26 116Z" fill="{c}"/><path d="M34 104Q60 76 92 50" stroke="#FFFFFF" stroke-width="5" fill="none"/>',
    'gate': '<path d="M10 42Q64 32 118 42L114 56H14ZM22 66H106V76H22ZM32 56H44V116H32ZM84 56H96V116H84Z" fill="{c}"/>',
    'ship': '<path d="M14 84H114L98 112H30Z" fill="{c}"/><path d="M60 32V78H26ZM68 40L100 78H68Z" fill="#FFFFFF"/>',
    'crab': '<ellipse cx="64" cy="84" rx="32" ry="22" fill="{c}"/><path d="M36 74Q14 64 22 40L34 50L38 40Q48 56 40 68M92 74Q114 64 106 40L94 50L90 40Q80 56 88 68" fill="{c}"/><path d="M36 94L18 108M42 102L28 116M92 94L110 108M86 102L100 116" stroke="{c}" stroke-width="6"/>'}


def specialities():
    for stage, things in KNOWN.items():
        for number, thing in enumerate(things.split(','), 1):
            kind, colour, name = thing.split()
            draw(BOARD / f'gotouti{stage:02}_{number:02}', 128, 168, f'''
                <rect x="58" y="130" width="12" height="38" fill="#6B4A2E"/><rect x="2" y="10" width="124" height="126" rx="12" fill="#6B4A2E"/>
                <rect x="7" y="15" width="114" height="116" rx="8" fill="#CDE7F5"/><g transform="translate(13 8) scale(0.8)">{KINDS[kind].format(c=colour)}</g>
                <rect x="7" y="107" width="114" height="24" rx="6" fill="{PAPER}"/><text x="64" y="125" {FONT} font-size="18" fill="#22303F">{name}</text>''')


# The land, the sky behind it, and hills between them

def scenery(area, sky, hills, ground):
    draw(BOARD / f'bg_{area}', 512, 512, sky)
    draw(BOARD / f'middle_{area}', 1024, 256, hills)
    draw(BOARD / f'floor_{area}', 1024, 1024, ground)


def maps():
    dice = random.Random(5)

    def spots(count, colours, low, high):
        return ''.join(f'<ellipse cx="{dice.randrange(1024)}" cy="{dice.randrange(1024)}" rx="{dice.randrange(low, high)}" '
                       f'ry="{dice.randrange(low, high) * 0.6:.0f}" fill="{dice.choice(colours)}"/>' for _ in range(count))

    def gradient(top, bottom):
        return f'<linearGradient id="g" x2="0" y2="1"><stop stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>'

    clouds = ''.join(f'<g fill="{PAPER}" fill-opacity="0.8"><ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * 0.36:.0f}"/><circle cx="{x - r * 0.25:.0f}" cy="{y - r * 0.2:.0f}" r="{r * 0.36:.0f}"/></g>'
                     for x, y, r in ((110, 150, 60), (350, 90, 76), (420, 230, 44), (210, 280, 40)))
    day = f'{gradient("#3F9BE0", "#CDEBFA")}<rect width="512" height="512" fill="url(#g)"/>{clouds}'
    ridge = 'M0 150L90 70L170 130L270 40L380 140L470 90L560 150L680 30L800 140L890 80L1024 150V256H0Z'
    scenery('japan', day, f'<path d="{ridge}" fill="#7FA8C9"/><path d="M0 190Q130 110 260 180T520 180T780 180T1024 180V256H0Z" fill="#4C9A5A"/>',
            f'<rect width="1024" height="1024" fill="#7CC36A"/>{spots(90, ("#72B960", "#88CD76", "#6AAF58"), 20, 90)}')
    sea = ''.join(f'<path d="M{x} {y}q14 -8 28 0" stroke="{PAPER}" stroke-opacity="0.6" stroke-width="4" fill="none"/>' for x, y in
                  ((dice.randrange(1000), dice.randrange(130, 240)) for _ in range(40)))
    palms = ''.join(f'<path d="M{x} 256Q{x + 12} 170 {x + 4} 110" stroke="#8A5A3A" stroke-width="12" fill="none"/>'
                    f'<path d="M{x + 4} 112q-50 -34 -76 4q40 -12 76 -4q-34 -54 4 -66q-2 30 -4 66q40 -54 74 -22q-42 0 -74 22q56 -8 62 32q-28 -24 -62 -32" fill="#2E8B57"/>' for x in (110, 880))
    scenery('hawaii', day, f'<rect y="120" width="1024" height="136" fill="#2A9DB5"/>{sea}{palms}',
            f'<rect width="1024" height="1024" fill="#F5DFA5"/>{spots(110, ("#EFD594", "#FBEBC0", "#EACD88"), 10, 60)}')
    stars = ''.join(f'<circle cx="{dice.randrange(512)}" cy="{dice.randrange(512)}" r="{dice.choice((0.8, 1.2, 2))}" fill="{PAPER}"/>' for _ in range(170))
    earth = '<circle cx="360" cy="170" r="56" fill="#2F6FB0"/><path d="M320 140q30 -24 56 -4q-4 30 -30 30q-30 -4 -26 -26ZM366 190q28 -10 40 4q-14 22 -34 20Z" fill="#6DB85C"/>'
    night = f'{gradient("#050A1F", "#1B2A5E")}<rect width="512" height="512" fill="url(#g)"/>{stars}'
    craters = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * 0.7:.0f}" fill="#9EA3B2"/><ellipse cx="{x}" cy="{y + r * 0.12:.0f}" rx="{r * 0.84:.0f}" ry="{r * 0.55:.0f}" fill="#ABB0BE"/>'
                      for x, y, r in ((dice.randrange(1024), dice.randrange(1024), dice.randrange(16, 70)) for _ in range(40)))
    scenery('moon', night + earth, '<path d="M0 170Q120 90 250 160T540 150T800 165T1024 150V256H0Z" fill="#8A90A2"/>',
            f'<rect width="1024" height="1024" fill="#B9BDC9"/>{craters}')
    draw(BOARD / 'flyingSpace', 512, 512, night)
    draw(BOARD / 'flyingSky', 512, 512, day)


def vehicles():
    window = '<rect x="{}" y="62" width="44" height="44" rx="6" fill="#BFE3F7"/>'
    windows = ''.join(window.format(x) for x in range(10, 256, 50))
    draw(BOARD / 'tex_bus', 256, 256, f'<rect width="256" height="256" fill="#F2BE3C"/><rect y="0" width="256" height="46" fill="{PAPER}"/>{windows}<rect y="126" width="256" height="26" fill="#D9580F"/>')
    draw(BOARD / 'tex_jet', 256, 256, f'<rect width="256" height="256" fill="{PAPER}"/><rect y="96" width="256" height="20" fill="#2F6FB0"/><rect y="122" width="256" height="8" fill="#D9580F"/>')
    draw(BOARD / 'tex_space', 256, 256, f'<rect width="256" height="256" fill="#EEF2F7"/><rect y="80" width="256" height="14" fill="#26292E"/><rect y="160" width="256" height="14" fill="#C8372D"/>')
    for team, (helmet, shirt) in enumerate(CLUBS, 1):
        draw(BOARD / f'met_{team}', 32, 32, f'<rect width="32" height="32" fill="{helmet}"/>')
        stripes = ''.join(f'<rect x="{x}" width="2" height="64" fill="{helmet}" fill-opacity="0.5"/>' for x in range(4, 64, 12)) if team % 2 else ''
        draw(BOARD / f'uni_{team}', 64, 64, f'<rect width="64" height="64" fill="{shirt}"/>{stripes}<rect y="30" width="64" height="5" fill="{helmet}"/>')


def widgets():
    """Pictures on widgets: they have no transparent frame but their own."""
    def round_icon(name, body, word):
        draw(BOARD / name, 150, 170, f'<circle cx="75" cy="75" r="72" fill="{PAPER}"/><clipPath id="c"><circle cx="75" cy="75" r="65"/></clipPath><g clip-path="url(#c)">{body}</g>'
             f'<rect x="6" y="126" width="138" height="36" rx="18" fill="{NAVY}"/><text x="75" y="152" {FONT} font-size="23" fill="{PAPER}">{word}</text>')
    round_icon('aroha', '<rect width="150" height="150" fill="#8FDDF2"/><circle cx="108" cy="44" r="20" fill="#FFD08A"/><rect y="90" width="150" height="60" fill="#2A9DB5"/><path d="M46 150Q60 90 50 50" stroke="#8A5A3A" stroke-width="9" fill="none"/>'
               '<path d="M50 52q-40 -26 -60 6q30 -12 60 -6q-20 -40 8 -48q-2 22 -8 48q36 -40 60 -12q-36 -2 -60 12Z" fill="#2E8B57"/>', 'ハワイ')
    round_icon('moon', '<rect width="150" height="150" fill="#101B40"/><circle cx="75" cy="72" r="44" fill="#F3E7A8"/><circle cx="60" cy="60" r="9" fill="#D9CC88"/><circle cx="90" cy="84" r="12" fill="#D9CC88"/>', '月面')
    draw(BOARD / 'slot', 360, 300, f'<rect width="360" height="300" rx="28" fill="#8A2118"/><rect x="10" y="10" width="340" height="270" rx="22" fill="#C8372D"/><rect x="92" y="58" width="176" height="176" rx="14" fill="#FFE08A"/>'
         f'<rect x="102" y="68" width="156" height="156" rx="8" fill="{PAPER}"/><text x="180" y="44" {FONT} font-size="28" fill="#FFE08A">BONUS SLOT</text>'
         + ''.join(f'<circle cx="{x}" cy="{y}" r="9" fill="#FFE08A"/>' for x in (48, 312) for y in (90, 146, 202)))
    draw(BOARD / 'quiz_questions', 560, 220, f'<rect width="560" height="220" rx="18" fill="#B97A0A"/><rect x="6" y="6" width="548" height="204" rx="14" fill="#1F5F46"/>'
         f'<text x="84" y="150" {FONT} font-size="150" fill="{PAPER}" fill-opacity="0.12">？</text><text x="476" y="150" {FONT} font-size="150" fill="{PAPER}" fill-opacity="0.12">？</text>')
    draw(BOARD / 'Hisho_b02', 260, 340, '<path d="M20 340Q16 210 130 206Q244 210 240 340Z" fill="#2F4F7A"/><path d="M96 206L130 260L164 206Z" fill="#FFFFFF"/><path d="M58 120Q52 30 130 26Q208 30 202 120L210 214Q186 206 184 150H76Q74 206 50 214Z" fill="#4A2E22"/>'
         '<ellipse cx="130" cy="126" rx="58" ry="66" fill="#F8DCC2"/><path d="M72 112Q92 60 130 72Q168 60 188 112Q192 44 130 44Q68 44 72 112Z" fill="#4A2E22"/>'
         '<path d="M98 130q8 -8 16 0M146 130q8 -8 16 0" stroke="#26292E" stroke-width="5" fill="none"/><path d="M114 162q16 12 32 0" stroke="#C8372D" stroke-width="5" fill="none"/>')
    draw(BOARD / 'ranking_bg', 640, 1136, f'<linearGradient id="g" x2="0" y2="1"><stop stop-color="#CFE4F5"/><stop offset="1" stop-color="#EAF3DC"/></linearGradient><rect width="640" height="1136" fill="url(#g)"/>'
         + ''.join(f'<circle cx="{x}" cy="{y}" r="44" fill="{PAPER}" fill-opacity="0.35"/>' for y in range(40, 1136, 150) for x in range(40 + y // 150 % 2 * 75, 680, 150)))


def reel():
    """The prizes from the bottom up: nothing, a ticket, balls, money."""
    prizes = (('はずれ', '#8FA3B5', '<path d="M70 60L156 146M156 60L70 146" stroke="#FFFFFF" stroke-width="22" stroke-linecap="round"/>'),
              ('おみくじ券', '#E0679A', '<rect x="80" y="44" width="66" height="112" rx="8" fill="#FFFFFF"/><path d="M94 70H132M94 92H132M94 114H132" stroke="#C8372D" stroke-width="9"/>'),
              ('BRIXAボール', '#2F6FB0', '<circle cx="113" cy="102" r="56" fill="#FFFFFF"/><path d="M74 62Q104 102 74 142M152 62Q122 102 152 142" stroke="#C8372D" stroke-width="7" fill="none"/>'),
              ('マネー', '#C9920E', f'<circle cx="113" cy="102" r="56" fill="#FFE08A"/><text x="113" y="134" {FONT} font-size="88" fill="#B97A0A">円</text>'))
    body = ''
    for number, (name, colour, picture) in enumerate(reversed(prizes)):
        body += (f'<g transform="translate(0 {226 * number})"><rect width="226" height="226" fill="{colour}"/>{picture}'
                 f'<text x="113" y="204" {FONT} font-size="32" fill="#FFFFFF">{name}</text></g>')
    draw(REEL, 226, 904, body)


def crowds():
    """Two steps of each, as sprites."""
    colours = ('#D9580F', '#2F6FB0', '#2E8B57', '#C8372D', '#8A5BC9')
    for size, people in ((1, 3), (2, 6), (3, 10), (4, 15)):
        for step in (1, 2):
            body, width = '', 60 + 26 * people
            for i in range(people):
                x, y = 30 + 26 * i, 40 + (12 if i % 2 else 0) + (8 if (i + step) % 2 else 0)
                lean = 6 if step == 1 else -6
                body += (f'<g transform="translate({x} {y})"><path d="M-4 44L{-8 - lean} 66M4 44L{8 + lean} 66" stroke="{NAVY}" stroke-width="7" stroke-linecap="round"/>'
                         f'<path d="M-13 48Q-14 18 0 18Q14 18 13 48Z" fill="{colours[i % 5]}"/><path d="M-12 26L-20 6M12 26L20 6" stroke="#F3D2B0" stroke-width="6" stroke-linecap="round"/>'
                         f'<circle cy="6" r="12" fill="#F3D2B0"/><path d="M-12 4a12 12 0 0 1 24 0l-30 3Z" fill="{colours[(i + 2) % 5]}"/></g>')
            (ART / f'fan_{size}_{step}.svg').write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="130">{body}</svg>\n')


# The batting games

def batting():
    hit = dict(size=88, width=600, height=150)
    lettering(BATTING / 'batting_txt_homerun', 'ホームラン！', '#FFF3B0', '#E8A31A', **hit)
    lettering(BATTING / 'batting_txt_homerun_failure', 'ざんねん…', '#DDE6EE', '#6F8AA6', **hit)
    lettering(BATTING / 'finish@sprite', '終了！', '#FFD08A', '#D9580F', **hit)

    def rings(name, *colours):
        draw(BATTING / name, 256, 256, ''.join(f'<circle cx="128" cy="128" r="{126 - 28 * i}" fill="{c}"/>' for i, c in enumerate(colours)))
    rings('target_gw_red', '#9E2F4F', '#D66C8A', PAPER, '#D66C8A', PAPER)
    rings('target_gw_yellow', '#B97A0A', '#F2BE3C', PAPER, '#F2BE3C', PAPER)
    for name, colour, dark, word in (('target_bonnou', '#5B3A7E', '#2D1A42', '煩'), ('target_bonnou5', '#C9920E', '#7A5506', '欲')):
        draw(BATTING / name, 256, 256, f'<circle cx="128" cy="128" r="126" fill="{dark}"/><circle cx="128" cy="128" r="112" fill="{colour}"/><circle cx="128" cy="128" r="92" fill="{PAPER}"/><text x="128" y="174" {FONT} font-size="126" fill="{dark}">{word}</text>')
    for name, flesh in (('suika_red', '#E5484D'), ('suika_yellow', '#F6CF3E')):
        seeds = ''.join(f'<ellipse cx="{128 + r * math.cos(a):.0f}" cy="{128 + r * math.sin(a):.0f}" rx="5" ry="8" fill="#26292E"/>' for r, n in ((36, 5), (72, 10)) for a in (2 * math.pi * i / n for i in range(n)))
        draw(BATTING / name, 256, 256, f'<circle cx="128" cy="128" r="126" fill="#1D5F3A"/><circle cx="128" cy="128" r="114" fill="#DDF0CC"/><circle cx="128" cy="128" r="104" fill="{flesh}"/>{seeds}')
    pads = ''.join(f'<rect x="{x + 3}" y="6" width="122" height="500" rx="8" fill="{"#7B3B2E" if x // 128 % 2 else "#8F4737"}"/>' for x in range(0, 1024, 128))
    draw(BATTING / 'Ball_park', 1024, 512, f'<rect width="1024" height="512" fill="#4A2018"/>{pads}<rect y="470" width="1024" height="14" fill="#F2C14E"/>')
    for name, colour in (('Ball_park_net', '#F4F4F2'), ('ami', '#D8F0C8')):
        draw(BATTING / name, 512, 512, ''.join(f'<path d="M{at} 0V512M0 {at}H512" stroke="{colour}" stroke-opacity="0.5" stroke-width="3"/>' for at in range(0, 513, 32)))
    draw(BATTING / 'Pitching_machine_c_2', 64, 64, '<rect width="64" height="64" fill="#FFD9C9"/>')
    draw(BATTING / 'kadomatsu', 256, 384, '<path d="M84 300V70L114 46V300ZM118 300V30L148 6V300ZM152 300V90L182 66V300Z" fill="#7FB548"/><path d="M84 70L114 46V62L84 86ZM118 30L148 6V22L118 46ZM152 90L182 66V82L152 106Z" fill="#E8F3C9"/>'
         '<path d="M40 240Q20 200 60 190Q60 150 92 180ZM216 240Q236 200 196 190Q196 150 172 180Z" fill="#2E6B45"/><rect x="56" y="270" width="152" height="108" rx="10" fill="#C98A4B"/><path d="M56 296H208M56 344H208" stroke="#FFF3D9" stroke-width="10"/><circle cx="132" cy="262" r="16" fill="#C8372D"/>')

    def sky(name, top, bottom, more=''):
        draw(BATTING / name, 1024, 512, f'<linearGradient id="g" x2="0" y2="1"><stop stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient><rect width="1024" height="512" fill="url(#g)"/>{more}')
    clouds = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * 0.3:.0f}" fill="{PAPER}" fill-opacity="0.75"/>' for x, y, r in ((140, 190, 70), (420, 130, 96), (700, 210, 80), (900, 150, 60)))
    stars = ''.join(f'<circle cx="{x * 61 % 1024}" cy="{x * 37 % 300}" r="1.6" fill="{PAPER}"/>' for x in range(1, 90))
    sky('DaySunny2', '#1E78D0', '#BFE9FF', clouds)
    sky('DaySunnyGW', '#5FB5EE', '#FFE6EC', clouds)
    sky('NightSunnyBonno', '#0A0F2C', '#4A2A4F', stars)


for step in (squares, words, specialities, maps, vehicles, widgets, reel, crowds, batting):
    step()
