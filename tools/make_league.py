#!/usr/bin/env python3
"""Draws the large pictures of the leagues, into their bundles, and what the sample image server has of
them: parts of emblems, banners. Needs rsvg-convert."""

import pathlib
import subprocess

ROOT = pathlib.Path(__file__).parent.parent
LEAGUE = ROOT / 'content/bundles/league'
BATTING = ROOT / 'content/bundles/leaguepressurehomerunbatting'
IMAGES = ROOT / 'samples/images/img'
NAVY, CALM, GOLD, ACCENT, GOOD, BAD = '#17375E', '#2F6FB0', '#E8B33A', '#D9580F', '#2E8B57', '#C8372D'
FONT = 'font-family="Nimbus Sans, IPAexGothic" font-weight="bold"'


def draw(file, width, height, body):
    file.parent.mkdir(parents=True, exist_ok=True)
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
           f'width="{width}" height="{height}">{body}</svg>')
    subprocess.run(['rsvg-convert', '-o', file], input=svg.encode(), check=True)


def gradient(name, top, foot):
    return (f'<linearGradient id="{name}" x2="0" y2="1"><stop stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{foot}"/></linearGradient>')


def background(name, top, foot, lamp):
    """A ballpark at dusk, calm enough to lie below lists."""
    lamps = ''.join(f'<path d="M{x} 560V{y}" stroke="#0B1626" stroke-width="8" opacity="0.5"/>'
                    f'<rect x="{x - 44}" y="{y - 36}" width="88" height="40" rx="8" fill="{lamp}" opacity="0.22"/>'
                    for x, y in ((70, 190), (570, 190), (220, 260), (420, 260)))
    draw(LEAGUE / f'{name}.png', 640, 1136, f'''{gradient('sky', top, foot)}
        <rect width="640" height="1136" fill="url(#sky)"/>{lamps}
        <path d="M-40 560Q320 440 680 560V760H-40Z" fill="#0B1626" opacity="0.28"/>
        <path d="M-40 700Q320 600 680 700V1136H-40Z" fill="#1D5B3A" opacity="0.5"/>
        <path d="M320 1100L80 880L320 760L560 880Z" fill="#8A5A30" opacity="0.35"/>''')


def verdict(name, word, light, colour, width=600):
    text = f'<text x="{width / 2}" y="118" {FONT} font-size="112" text-anchor="middle" stroke-linejoin="round" '
    draw(BATTING / f'{name}.png', width, 160, f'''{gradient('light', light, colour)}
        {text} stroke="{NAVY}" stroke-width="28">{word}</text>
        {text} stroke="#FFFFFF" stroke-width="14">{word}</text>
        {text} fill="url(#light)" stroke="{colour}" stroke-width="3">{word}</text>''')


def banner(name, title, text, colour, light):
    draw(IMAGES / f'league/{name}.png', 560, 200, f'''{gradient('light', light, colour)}
        <rect width="560" height="200" rx="18" fill="url(#light)"/>
        <circle cx="480" cy="110" r="62" fill="#FFFFFF" opacity="0.9"/>
        <path d="M440 66Q470 110 440 154M520 66Q490 110 520 154" fill="none" stroke="{BAD}" stroke-width="5"/>
        <g {FONT} fill="#FFFFFF"><text x="30" y="92" font-size="42">{title}</text><text x="30" y="140" font-size="25">{text}</text></g>''')


def emblem_parts():
    """Colours by number, as the server counts: b02_01.png is the first base in the second colour."""
    colours = ((NAVY, '#274E7D'), (BAD, '#E0695F'), (GOOD, '#58B583'), ('#50307A', '#7A4BB5'))
    bases = ('M80 14L140 34V80C140 116 112 138 80 148C48 138 20 116 20 80V34Z',
             'M80 12A68 68 0 1 1 79.900 12Z', 'M22 18H138V118L80 148L22 118Z')
    metals = ((GOLD, '#B97A0A'), ('#DEE7EE', '#6F7F90'), ('#EDB48A', '#8A4A1C'))
    motifs = (  # a ball, crossed bats, a star, a wave, a bolt, a crown
        f'<circle cx="80" cy="80" r="30" fill="#FFFFFF"/><path d="M62 58Q74 80 62 102M98 58Q86 80 98 102" fill="none" stroke="{BAD}" stroke-width="4"/>',
        '<path d="M52 112L108 50M108 112L52 50" stroke="#EDB48A" stroke-width="14" stroke-linecap="round"/>',
        '<path d="M80 44L90 69L117 71L96 88L103 114L80 100L57 114L64 88L43 71L70 69Z" fill="#FFE08A"/>',
        '<path d="M40 92Q56 62 76 86T118 78" fill="none" stroke="#8EC4F5" stroke-width="14" stroke-linecap="round"/>',
        '<path d="M90 40L54 88H78L68 122L108 72H84Z" fill="#FFE08A"/>',
        '<path d="M46 106L40 58L62 78L80 48L98 78L120 58L114 106Z" fill="#FFE08A"/>')
    for pattern, base in enumerate(bases, 1):
        for colour, (dark, light) in enumerate(colours, 1):
            draw(IMAGES / f'parts/b{colour:02}_{pattern:02}.png', 160, 160,
                 gradient('light', light, dark) + f'<path d="{base}" fill="url(#light)" transform="translate(11 11) scale(0.86)"/>')
    for pattern, dash in enumerate(('none', '14 8'), 1):
        for colour, (light, dark) in enumerate(metals, 1):
            draw(IMAGES / f'parts/f{colour:02}_{pattern:02}.png', 160, 160,
                 f'<circle cx="80" cy="80" r="66" fill="none" stroke="{dark}" stroke-width="13"/>'
                 f'<circle cx="80" cy="80" r="66" fill="none" stroke="{light}" stroke-width="8" stroke-dasharray="{dash}"/>')
    for pattern, motif in enumerate(motifs, 1):
        draw(IMAGES / f'parts/m{pattern:02}.png', 160, 160, motif)


background('league_top', '#173A66', '#5A86B5', '#FFF3B0')
background('community_bg', '#2F6FB0', '#A9CBE8', '#FFFFFF')
draw(LEAGUE / 'GachaShareBG.png', 640, 1136, gradient('sky', '#3B1F6B', '#D9580F') +
     '<rect width="640" height="1136" fill="url(#sky)"/>' +
     ''.join(f'<path d="M320 560L{320 + 900 * x} {560 + 900 * y}L{320 + 900 * x - 160 * y} {560 + 900 * y + 160 * x}Z" fill="#FFE08A" opacity="0.16"/>'
             for x, y in ((1, 0), (0.7, 0.7), (0, 1), (-0.7, 0.7), (-1, 0), (-0.7, -0.7), (0, -1), (0.7, -0.7))))
verdict('batting_txt_success', '成功！', '#FFF3B0', GOLD)
verdict('batting_txt_failure', '失敗…', '#DEE7EE', '#6F7F90')
verdict('batting_txt_kyuusai_1', '救済', '#B8F0CF', GOOD)
verdict('batting_txt_kyuusai_2', '発動！', '#FFF3B0', ACCENT)
emblem_parts()
banner('top01', 'リーグへようこそ', '仲間と力を合わせて強くなろう！', CALM, '#7FB2E0')
banner('top02', '練習施設を建てよう', 'メンバーみんなの選手が強くなる！', GOOD, '#7FD0A2')
banner('top03', '交流試合で勝とう', 'ほかのリーグと真剣勝負！', BAD, '#E8907F')
banner('battle', '交流試合', 'リーグの力を見せよう！', NAVY, CALM)
banner('campaign', '広告投資', '強豪リーグを交流試合に呼ぼう！', ACCENT, '#F2A56B')
banner('advert', '広告掲載中', '強豪リーグが続々と登場！', '#50307A', '#A77FE0')
banner('ranking', 'ランキング作成', 'メンバーだけの大会を開こう！', '#7E1F52', '#E07FB5')
for kind, word in enumerate(('挨拶', 'ホームラン', '距離'), 1):
    for reward, prize in enumerate(('マネー', 'メイト'), 1):
        banner(f't{kind:02}_{reward:02}', f'{word}で勝負', f'1位は{prize}10倍！',
               *((GOOD, '#58B583'), ('#1B6F73', '#4FA7AB'), ('#7E1F52', '#C0608F'))[kind - 1])
        banner(f'r{kind:02}_{reward:02}', f'{prize}の報酬', '参加者みんなにも報酬！',
               *((CALM, '#6FA4D6'), (ACCENT, '#EE9A5C'))[reward - 1])
