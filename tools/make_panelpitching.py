#!/usr/bin/env python3
"""Draws the pitchers of the panel-pitching lessons, who are no cards: content/bundles/struckout. They are put
together like the players of the sample cards. Needs rsvg-convert."""

import pathlib
import subprocess

ROOT = pathlib.Path(__file__).parent.parent
BUNDLE = ROOT / 'content/bundles/struckout'
LOOK = {
    'skin': '#F2C9A0', 'skinShade': '#D9A57A', 'hair': '#2B1D16', 'shirt': '#FFFFFF', 'shirtShade': '#D5DEE8',
    'trousers': '#F2F5F8', 'trim': '#FFC933'}
PITCHERS = [  # colours, brow and mouth of the first and of the next
    {'club': '#2F6FB0', 'clubDark': '#17375E', 'brow': 'brow_calm', 'mouth': 'mouth_grin'},
    {'club': '#2E9C57', 'clubDark': '#17583D', 'brow': 'brow_keen', 'mouth': 'mouth_firm'}]


def part(name, words):
    """A drawing with its words in braces filled in."""
    text = (ROOT / f'samples/cards/{name}.svg').read_text()
    for word, value in words.items():
        text = text.replace('{' + word + '}', value)
    return text


def figure(pitcher):
    words = LOOK | pitcher
    for member in ('brow', 'mouth'):
        words[member] = part(pitcher[member], LOOK)
    return part('pitcher_set', words | {'head': part('head', words)})


def draw(name, width, height, view, body):
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{view}" width="{width}" height="{height}">{body}</svg>'
    subprocess.run(['rsvg-convert', '-o', BUNDLE / f'{name}.png'], input=svg.encode(), check=True)


BUNDLE.mkdir(exist_ok=True)
draw('tutorial_noframe', 360, 480, '50 60 450 600', figure(PITCHERS[0]))
for number, each in enumerate(PITCHERS, 1):
    ground = f'<rect x="120" y="60" width="330" height="330" fill="{each["clubDark"]}"/>'
    draw(f'tutorial_thumbnail_{number}', 176, 176, '120 60 330 330', ground + figure(each))
