#!/usr/bin/env python3
"""Draws the large pictures of the league battle: content/bundles/brixaseries. Needs rsvg-convert."""

import pathlib
import subprocess

from make_questmap import COASTS, to_units

BUNDLE = pathlib.Path(__file__).parent.parent / 'content/bundles/brixaseries'
CENTRAL, PACIFIC, NAVY, GOLD = '#2E8B3D', '#1E6FC0', '#17375E', '#E8B33A'


def draw(name, width, height, body):
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
           f'width="{width}" height="{height}">{body}</svg>')
    subprocess.run(['rsvg-convert', '-o', BUNDLE / f'{name}.png'], input=svg.encode(), check=True)


def lettering(name, word, light, colour):
    """One of the two words of a begin or an end."""
    text = ('<text x="300" y="112" font-family="Nimbus Sans, IPAexGothic" font-weight="bold" '
            'font-size="110" text-anchor="middle" stroke-linejoin="round" ')
    draw(name, 600, 150, f'''
        <linearGradient id="light" x2="0" y2="1"><stop stop-color="{light}"/><stop offset="1" stop-color="{colour}"/></linearGradient>
        {text} stroke="{NAVY}" stroke-width="28">{word}</text>
        {text} stroke="#FFFFFF" stroke-width="14">{word}</text>
        {text} fill="url(#light)" stroke="{colour}" stroke-width="3">{word}</text>''')


def target(name, colour, dark):
    rings = ''.join(f'<circle cx="128" cy="128" r="{radius}" fill="{fill}"/>' for radius, fill in
                    ((126, dark), (116, colour), (86, '#FFFFFF'), (56, colour), (26, '#FFFFFF')))
    draw(name, 256, 256, rings)


def stands(name):
    """Two crowds under one sky, with as much on each side as a tablet shows."""
    beside = 120
    people = ''
    for row in range(9):
        for place in range(-3, 20):
            x, y = place * 40 + (row % 2) * 20, 700 + row * 50
            colour = CENTRAL if x < 320 else PACIFIC
            shade = 1 - row * 0.05
            people += (f'<g opacity="{shade:.2f}"><circle cx="{x}" cy="{y}" r="13" fill="#F3D2B0"/>'
                       f'<path d="M{x - 19} {y + 50}Q{x} {y - 4} {x + 19} {y + 50}Z" fill="{colour}"/></g>')
    draw(name, 640 + 2 * beside, 1136, f'''
        <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0B1E36"/><stop offset="1" stop-color="#2F6FB0"/></linearGradient>
        <rect width="100%" height="1136" fill="url(#sky)"/><g transform="translate({beside})">
        <path d="M0 0L320 620L140 0ZM640 0L320 620L500 0Z" fill="#FFFFFF" fill-opacity="0.08"/>{people}</g>''')


def country(name):
    """The whole map, for the end."""
    rings = ''
    for coast in COASTS:
        points = (to_units(*place) for place in coast)
        rings += 'M' + 'L'.join(f'{300 + 50 * x:.0f} {310 - 50 * y:.0f}' for x, y in points) + 'Z'
    draw(name, 600, 620, f'<path d="{rings}" fill="#2C5A86" stroke="#6FA3D2" stroke-width="4" stroke-linejoin="round"/>')


BUNDLE.mkdir(exist_ok=True)
lettering('ZOK_open_moji01', '連合対戦', '#FFF3B0', GOLD)
lettering('ZOK_open_moji02', '開幕！', '#FFD08A', '#D9580F')
lettering('ZOK_close_moji01', '対戦終了', '#FFFFFF', '#7FA6D0')
lettering('ZOK_close_moji02', '結果発表', '#FFF3B0', GOLD)
target('Target_red_01', '#C8372D', '#7E1E17')
target('Target_gold_01', '#F2BE3C', '#B97A0A')
stands('ZOK_oped_BG')
country('ZOK_finish_map')
