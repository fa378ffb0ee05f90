#!/usr/bin/env python3
"""Draws what the list of challenges takes from the common bundle. Needs rsvg-convert."""

import pathlib
import subprocess

BUNDLE = pathlib.Path(__file__).parent.parent / 'content/bundles/common2016'


def draw(name, width, height, body):
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>'
    subprocess.run(['rsvg-convert', '-o', BUNDLE / f'{name}.png'], input=svg.encode(), check=True)


draw('banner', 568, 128, '''
    <linearGradient id="sky" x2="1"><stop stop-color="#17375E"/><stop offset="1" stop-color="#2F6FB0"/></linearGradient>
    <rect width="568" height="128" rx="12" fill="url(#sky)"/>
    <circle cx="486" cy="64" r="46" fill="#FFFFFF"/><path d="M456 32Q480 64 456 96M516 32Q492 64 516 96" fill="none" stroke="#C8372D" stroke-width="5"/>
    <g font-family="IPAexGothic" fill="#FFFFFF" stroke="#FFFFFF"><text x="28" y="62" font-size="38" stroke-width="1.5">毎日のチャレンジ</text>
    <text x="28" y="100" font-size="23" stroke-width="0.6">達成して報酬を受け取ろう！</text></g>''')

LETTERS = 'x="300" y="146" font-family="Nimbus Sans" font-weight="bold" font-style="italic" font-size="96" text-anchor="middle" stroke-linejoin="round"'
draw('challenge_clear', 600, 240, f'''
    <linearGradient id="light" x2="0" y2="1"><stop stop-color="#FFF3B0"/><stop offset="1" stop-color="#E8B33A"/></linearGradient>
    <text {LETTERS} stroke="#17375E" stroke-width="30">ALL CLEAR</text><text {LETTERS} stroke="#FFFFFF" stroke-width="15">ALL CLEAR</text>
    <text {LETTERS} fill="url(#light)">ALL CLEAR</text>
    <text x="300" y="206" font-family="IPAexGothic" font-size="34" text-anchor="middle" fill="#FFFFFF" stroke="#17375E" stroke-width="8" paint-order="stroke">チャレンジ制覇！</text>''')
