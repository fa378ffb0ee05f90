#!/usr/bin/env python3
"""Draws the large pictures of the batting center: content/bundles/battingcenter. Needs rsvg-convert."""

import pathlib
import subprocess

BUNDLE = pathlib.Path(__file__).parent.parent / 'content/bundles/battingcenter'
COLOURS = (('#3A444F', '#161C22'), ('#1E6FC0', '#124B86'), ('#C8372D', '#7E1E17'))
STAR = 'M0 -30L8.8 -12.1L28.5 -9.3L14.3 4.6L17.6 24.3L0 15L-17.6 24.3L-14.3 4.6L-28.5 -9.3L-8.8 -12.1Z'


def draw(name, width, height, body):
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" '
           f'width="{width}" height="{height}">{body}</svg>')
    subprocess.run(['rsvg-convert', '-o', BUNDLE / f'{name}.png'], input=svg.encode(), check=True)


def target(colour, picture):
    """1 plain, 2 with a star, 3 with a treasure, 4 with a bomb, 5 with a star and a bomb."""
    fill, dark = COLOURS[colour]
    body = ''.join(f'<circle cx="128" cy="128" r="{radius}" fill="{shade}"/>' for radius, shade in
                   ((126, dark), (116, fill), (86, '#FFFFFF'), (58, fill)))
    star = f'<path transform="translate(128 128) scale(%s)" d="{STAR}" fill="#FFE08A" stroke="#B97A0A" stroke-width="2"/>'
    bomb = ('<circle cx="122" cy="138" r="40" fill="#22303F"/><circle cx="110" cy="124" r="10" fill="#8FA3B5"/>'
            '<path d="M148 106Q166 80 186 92" fill="none" stroke="#B97A0A" stroke-width="9"/>'
            '<circle cx="190" cy="92" r="13" fill="#FF9F2E"/>')
    body += {1: '<circle cx="128" cy="128" r="26" fill="#FFFFFF"/>', 2: star % 1.8,
             3: '<rect x="86" y="116" width="84" height="52" rx="6" fill="#8A4A1C"/><path d="M86 120Q86 88 128 88T170 120Z" fill="#CE8450"/>'
                '<rect x="86" y="114" width="84" height="9" fill="#F2BE3C"/><rect x="118" y="108" width="20" height="28" rx="4" fill="#FFE08A"/>',
             4: bomb, 5: star % 2.4 + bomb}[picture]
    draw(f'Target_{colour}_{picture:02}', 256, 256, body)


def hall(name, light, dark, floor, more=0):
    """The inside of the center: a roof with lamps, nets, a floor. On a tall phone more of it can be seen above and below."""
    beams = ''.join(f'<path d="M{x + (x - end) * more / 430:g} {-more}L{end} 430" stroke="{dark}" stroke-width="10"/>'
                    for x in range(-320, 961, 160) for end in [round(320 + (x - 320) * 0.3)])
    lamps = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * 0.3:.0f}" fill="#FFF6CC"/>' for x, y, r in
                    ((120, 130, 60), (520, 130, 60), (190, 270, 36), (450, 270, 36), (240, 360, 20), (400, 360, 20)))
    nets = ''.join(f'<path d="M{x} 430V700" stroke="#FFFFFF" stroke-opacity="0.25" stroke-width="2"/>' for x in range(0, 641, 20))
    nets += ''.join(f'<path d="M0 {y}H640" stroke="#FFFFFF" stroke-opacity="0.25" stroke-width="2"/>' for y in range(430, 701, 20))
    draw(name, 640, 1136 + 2 * more, f'''<g transform="translate(0 {more})">
        <linearGradient id="wall" x2="0" y2="1"><stop stop-color="{dark}"/><stop offset="1" stop-color="{light}"/></linearGradient>
        <rect y="-500" width="640" height="500" fill="{dark}"/><rect width="640" height="1136" fill="url(#wall)"/>{beams}{lamps}{nets}
        <rect y="700" width="640" height="800" fill="{floor}"/>
        <path d="M250 700L-130 1572H770L390 700Z" fill="#FFFFFF" fill-opacity="0.12"/></g>''')


def park():
    """The wall behind the targets: pads with stripes."""
    pads = ''.join(f'<rect x="{x + 3}" y="6" width="122" height="500" rx="8" fill="{"#1C6B4A" if x // 128 % 2 else "#17583D"}"/>' for x in range(0, 1024, 128))
    draw('Ball_park', 1024, 512, f'<rect width="1024" height="512" fill="#0E3A28"/>{pads}'
         '<rect y="470" width="1024" height="14" fill="#F2C14E"/><rect y="60" width="1024" height="8" fill="#FFFFFF" fill-opacity="0.5"/>')


def net():
    lines = ''.join(f'<path d="M{at} 0V512M0 {at}H512" stroke="#F4F4F2" stroke-opacity="0.5" stroke-width="3"/>' for at in range(0, 513, 32))
    draw('Ball_park_net', 512, 512, lines)


BUNDLE.mkdir(exist_ok=True)
for colour in range(3):
    for picture in range(1, 6):
        target(colour, picture)
hall('top_bg', '#4E86B8', '#17375E', '#2E8B57')
hall('machineselect_bg', '#3F5C86', '#0F2440', '#2A5D86', more=213)
hall('ra_bg', '#8A5AA8', '#3A2350', '#5B3B78')
park()
net()
for name, colour in (('A1', '#FFFFFF'), ('A2', '#BFE3FF'), ('B1', '#FFFFFF'), ('A3', '#C9F2C0'), ('B2', '#FFD9A8'), ('C1', '#FFFFFF'),
                     ('A4', '#E2C8FF'), ('A5', '#FFC0B8'), ('C2', '#FFE08A'), ('DUMMY', '#FFFFFF'), ('KYUDO', '#FFFFFF')):
    draw(f'Machine_{name}', 64, 64, f'<rect width="64" height="64" fill="{colour}"/>')
