#!/usr/bin/env python3
"""Draws the large picture of the players dictionary into its bundle, and the titles that authors of
comments show, for the sample image server. Needs rsvg-convert."""

import pathlib
import subprocess

ROOT = pathlib.Path(__file__).parent.parent


def draw(file, width, height, body):
    file.parent.mkdir(parents=True, exist_ok=True)
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>'
    subprocess.run(['rsvg-convert', '-o', file], input=svg.encode(), check=True)


def background():
    """The cover of a book of cards, calm enough to lie below lists."""
    cards = ''.join(f'<rect x="{x}" y="{y}" width="190" height="270" rx="14" transform="rotate({turn} {x + 95} {y + 135})"/>'
                    for x, y, turn in ((-40, 90, -12), (470, 60, 10), (60, 430, 8), (420, 470, -9), (210, 800, 4)))
    draw(ROOT / 'content/bundles/playersdictionary/pms_bg_r.png', 640, 1136, f'''
        <linearGradient id="cover" x2="0" y2="1"><stop stop-color="#274E7D"/><stop offset="0.55" stop-color="#17375E"/>
        <stop offset="1" stop-color="#0B1626"/></linearGradient>
        <rect width="640" height="1136" fill="url(#cover)"/><g fill="#FFFFFF" opacity="0.05">{cards}</g>''')


def shine():
    """A slanted light that can be repeated in both directions."""
    draw(ROOT / 'content/resources/Images/Dictionary/Shine.png', 256, 256, '''
        <linearGradient id="light" gradientUnits="userSpaceOnUse" y1="128" x2="128" spreadMethod="repeat">
        <stop offset="0.42" stop-color="#FFFFFF" stop-opacity="0"/><stop offset="0.5" stop-color="#FFFFFF" stop-opacity="0.7"/>
        <stop offset="0.58" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient>
        <rect width="256" height="256" fill="url(#light)"/>''')


def title(name, word, dark, light):
    draw(ROOT / f'samples/images/img/prize/{name}.png', 220, 40, f'''
        <rect x="1" y="1" width="218" height="38" rx="8" fill="{dark}"/><rect x="4" y="4" width="212" height="32" rx="6" fill="{light}"/>
        <text x="110" y="28" font-family="IPAexGothic" font-size="21" text-anchor="middle" fill="#22303F" stroke="#22303F"
        stroke-width="0.8">{word}</text>''')


background()
shine()
title('1_2_100', '安打製造機', '#B97A0A', '#FFE08A')
title('2_1_50', '鉄腕コレクター', '#6F7F90', '#DEE7EE')
title('3_3_10', '名鑑の達人', '#8A4A1C', '#EDB48A')
