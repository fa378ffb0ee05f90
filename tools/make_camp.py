#!/usr/bin/env python3
"""Draws the large pictures of the training camp: content/bundles/quizbatting. Needs rsvg-convert."""

import pathlib
import subprocess

BUNDLE = pathlib.Path(__file__).parent.parent / 'content/bundles/quizbatting'


def draw(name, width, height, body):
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
           f'width="{width}" height="{height}">{body}</svg>')
    subprocess.run(['rsvg-convert', '-o', BUNDLE / f'{name}.png'], input=svg.encode(), check=True)


def target(letter, colour, dark):
    """A disc, whose letter must be read from home plate."""
    draw(f'Target_{letter}', 256, 256, f'''
        <circle cx="128" cy="128" r="126" fill="{dark}"/><circle cx="128" cy="128" r="114" fill="{colour}"/>
        <circle cx="128" cy="128" r="94" fill="#FFFFFF"/>
        <text x="128" y="189" font-family="Nimbus Sans" font-weight="bold" font-size="170" text-anchor="middle"
              fill="{dark}" stroke="{dark}" stroke-width="5">{letter}</text>''')


def background():
    """The board below the map, which shows above it."""
    stitches = ''.join(f'<path d="M{x} 690L{x + 220} 1136" stroke="#FFFFFF" stroke-opacity="0.05" stroke-width="26"/>' for x in range(-260, 640, 80))
    draw('top_bg', 640, 1136, f'''
        <linearGradient id="board" x2="0" y2="1"><stop stop-color="#2F6FB0"/><stop offset="1" stop-color="#123A66"/></linearGradient>
        <rect y="690" width="640" height="446" fill="url(#board)"/>{stitches}''')


BUNDLE.mkdir(exist_ok=True)
target('A', '#E0463A', '#7E1E17')
target('B', '#2F7FD0', '#123F73')
target('C', '#2FA060', '#14502E')
background()
