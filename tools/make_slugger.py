#!/usr/bin/env python3
"""Draws the large pictures of the panel slugger: content/bundles/yakyuban, the faces of its panels,
and what the sample image server has for it. Needs rsvg-convert and convert."""

import pathlib
import subprocess

ROOT = pathlib.Path(__file__).parent.parent
BUNDLE = ROOT / 'content/bundles/yakyuban'
FACES = ROOT / 'content/resources/Images/Slugger'
SERVER = ROOT / 'samples/images/img/eventslugger/game'
LATIN = 'font-family="Nimbus Sans" font-weight="bold" font-style="italic"'


def draw(path, width, height, body):
    path.parent.mkdir(parents=True, exist_ok=True)
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
           f'width="{width}" height="{height}">{body}</svg>')
    png = path.with_suffix('.png')
    subprocess.run(['rsvg-convert', '-o', png], input=svg.encode(), check=True)
    if path.suffix != '.png':
        subprocess.run(['convert', png, '-quality', '88', path], check=True)
        png.unlink()


def words(text, x, y, size, fill, edge='#0B1626', extra=LATIN):
    """With a white rim and a dark edge, to stand over anything."""
    place = f'x="{x}" y="{y}" font-size="{size}" text-anchor="middle" stroke-linejoin="round" {extra}'
    rim = "" if fill == "#FFFFFF" else f'<text {place} stroke="#FFFFFF" stroke-width="{size * 0.12:.0f}">{text}</text>'
    return (f'<text {place} stroke="{edge}" stroke-width="{size * 0.24:.0f}">{text}</text>'
            f'{rim}<text {place} fill="{fill}">{text}</text>')


def rays(width, height, x, y, colour, opacity):
    lines = ''.join(f'<path d="M0 0L{2 * width} {-0.06 * width}V{0.06 * width}Z" transform="translate({x} {y}) rotate({angle})"/>'
                    for angle in range(0, 360, 18))
    return f'<g fill="{colour}" fill-opacity="{opacity}">{lines}</g>'


def face(name, word, colour, dark):
    """What a panel shows to the batter."""
    stripes = ''.join(f'<path d="M{x} 0H{x + 40}L{x - 88} 256H{x - 128}Z"/>' for x in range(0, 600, 80))
    draw(FACES / f'{name}.png', 512, 256, f'''
        <rect width="512" height="256" fill="{dark}"/><rect x="12" y="12" width="488" height="232" rx="22" fill="{colour}"/>
        <clipPath id="in"><rect x="12" y="12" width="488" height="232" rx="22"/></clipPath>
        <g clip-path="url(#in)" fill="#FFFFFF" fill-opacity="0.12">{stripes}</g>
        <rect x="12" y="12" width="488" height="232" rx="22" fill="none" stroke="#FFFFFF" stroke-width="10"/>
        {words(word, 250, 174, 132 if len(word) < 5 else 96, '#FFFFFF', dark)}''')


draw(BUNDLE / 'waku_bg.png', 640, 320, f'''
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#17375E"/><stop offset="1" stop-color="#0B1626"/></linearGradient>
    <rect width="640" height="320" fill="url(#sky)"/>{rays(640, 320, 320, 160, '#8EC4F5', 0.12)}
    <path d="M0 4H640M0 316H640" stroke="#FFC933" stroke-width="8"/>''')
draw(BUNDLE / 'cut_bg.png', 640, 518, f'''
    <linearGradient id="fire" x2="1" y2="1"><stop stop-color="#D9580F"/><stop offset="1" stop-color="#7E1E17"/></linearGradient>
    <path d="M0 40L640 0V478L0 518Z" fill="url(#fire)"/><clipPath id="in"><path d="M0 40L640 0V478L0 518Z"/></clipPath>
    <g clip-path="url(#in)">{rays(640, 518, 460, 260, '#FFE08A', 0.22)}</g>
    <path d="M0 44L640 4M0 514L640 474" stroke="#FFE08A" stroke-width="8"/>''')
for name, top, below, colour in (('stagehighscore', 'HIGH SCORE', 'ステージ最高得点！', '#FFC933'), ('dynamiterush_bonus', 'RUSH BONUS', 'ポイント1.5倍！', '#FF8A3B')):
    draw(BUNDLE / f'{name}.png', 420, 120, f'''
        <path d="M16 20H404L390 112H30Z" fill="#A3241A" stroke="#FFFFFF" stroke-width="5" stroke-linejoin="round"/>
        {words(top, 210, 62, 46, colour)}<text x="210" y="98" font-family="IPAexGothic" font-size="24" text-anchor="middle" fill="#FFFFFF" stroke="#FFFFFF" stroke-width="0.9">{below}</text>''')
draw(BUNDLE / 'txt_12kyudan_complete.png', 600, 200, f'''
    {words('COMPLETE!', 300, 96, 88, '#FFC933')}{words('12球団制覇', 300, 176, 58, '#FFFFFF', '#A3241A', 'font-family="IPAexGothic"')}''')

for kind in (('hit', 'HIT', '#2E9C57', '#17583D'), ('2bhit', '2B HIT', '#2F6FB0', '#17375E'), ('3bhit', '3B HIT', '#8A5AC0', '#45247A'),
             ('special', 'SPECIAL', '#E8A21A', '#8A5A06'), ('out', 'OUT', '#4C5A68', '#1B2530')):
    face(*kind)

ball = '<circle cx="210" cy="210" r="120" fill="#FFFFFF" stroke="#8A5A06" stroke-width="8"/><path d="M130 122Q190 210 130 298M290 122Q230 210 290 298" fill="none" stroke="#C8372D" stroke-width="8"/>'
draw(SERVER / 'item.png', 420, 420, f'{rays(420, 420, 210, 210, "#FFE08A", 0.5)}{ball}{words("SPECIAL", 210, 398, 62, "#FFC933")}')
draw(SERVER / 'rush_daily.jpg', 560, 180, f'''<rect width="560" height="180" fill="#A3241A"/>{rays(560, 180, 280, 90, '#FFC933', 0.35)}
    {words('DYNAMITE RUSH', 280, 84, 58, '#FFC933')}<text x="280" y="142" font-family="IPAexGothic" font-size="34" text-anchor="middle" fill="#FFFFFF" stroke="#FFFFFF" stroke-width="1">獲得ポイント 1.5倍！</text>''')
draw(FACES / 'shine.png', 256, 64, '<linearGradient id="s"><stop stop-color="#FFFFFF" stop-opacity="0"/><stop offset="0.5" stop-color="#FFFFFF" stop-opacity="0.75"/>'
     '<stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient><path d="M120 2H200L150 62H70Z" fill="url(#s)"/>')
