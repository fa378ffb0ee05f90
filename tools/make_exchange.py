#!/usr/bin/env python3
"""Draws the large pictures of the exchanges. Needs rsvg-convert and pngquant."""
import math
import pathlib
import subprocess

CONTENT = pathlib.Path(__file__).parent.parent / "content"
BUNDLE = CONTENT / "bundles/medalexchange"
IMAGES = CONTENT / "resources/Images/Exchange"


def draw(name, width, height, body, folder=BUNDLE):
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>'
    picture = subprocess.run(["rsvg-convert"], input=svg.encode(), check=True, stdout=subprocess.PIPE).stdout
    folder.mkdir(parents=True, exist_ok=True)
    (folder / f"{name}.png").write_bytes(
        subprocess.run(["pngquant", "-"], input=picture, check=True, stdout=subprocess.PIPE).stdout)


def sky(*stops):
    colours = "".join(f'<stop offset="{i / (len(stops) - 1)}" stop-color="{stop}"/>' for i, stop in enumerate(stops))
    return (f'<linearGradient id="sky" x2="0" y2="1">{colours}</linearGradient>'
            '<rect width="640" height="1138" fill="url(#sky)"/>')


def rays(colour, x, y, count, opacity):
    """Beams of light from a point."""
    beams = ""
    for i in range(count):
        near, far = 2 * math.pi * i / count, 2 * math.pi * (i + 0.45) / count
        beams += (f'M{x} {y}L{x + 1400 * math.cos(near):.0f} {y + 1400 * math.sin(near):.0f}'
                  f'L{x + 1400 * math.cos(far):.0f} {y + 1400 * math.sin(far):.0f}Z')
    return f'<path d="{beams}" fill="{colour}" opacity="{opacity}"/>'


def dots(colour, count, seed, radius):
    """Scattered the same each time."""
    spots = ""
    for i in range(count):
        x, y = (seed * (i + 1) * 7919) % 640, (seed * (i + 3) * 6101) % 1138
        spots += f'<circle cx="{x}" cy="{y}" r="{radius + i % 4}"/>'
    return f'<g fill="{colour}">{spots}</g>'


def medal(name, rim, field, light):
    draw(name, 112, 112,
         f'<circle cx="56" cy="59" r="50" fill="{rim}"/><circle cx="56" cy="55" r="50" fill="{field}"/><circle cx="56" cy="55" r="36" fill="{light}"/>'
         f'<path d="M56 28l8 18 19 2-14 13 4 19-17-9-17 9 4-19-14-13 19-2Z" fill="{rim}"/>')


def main():
    draw("mainbg", 640, 1138, sky("#0B1B36", "#1B3A66", "#0B1626") + rays("#FFE08A", 320, 210, 18, 0.06))
    draw("anniversaryBg", 640, 1138, sky("#3A0E3A", "#7A2A66", "#240A2C") + rays("#FFD0F0", 320, 180, 14, 0.08))
    draw("effect1", 640, 1138, dots("#FFFFFF", 40, 13, 2))
    draw("effect2", 640, 1138, dots("#FFE08A", 34, 29, 3))
    draw("anniversaryHeader", 600, 96,
         '<linearGradient id="light" x2="0" y2="1"><stop stop-color="#FFF3B0"/><stop offset="1" stop-color="#F2BE3C"/></linearGradient>'
         + "".join(f'<text x="300" y="66" font-family="IPAexGothic" font-size="52" text-anchor="middle" stroke-linejoin="round" {look}>記念メダル交換所</text>'
                   for look in ('fill="#3A0E3A" stroke="#3A0E3A" stroke-width="14"', 'fill="url(#light)" stroke="#F2BE3C" stroke-width="1.5"')))
    draw("rarevovebg", 640, 1138, sky("#1C1C22", "#3B2A18", "#120E0A") + rays("#F2BE3C", 320, 1138, 20, 0.07)
         + '<g stroke="#FFFFFF" stroke-width="5" opacity="0.05"><path d="M0 300L640 180M0 700L640 880M0 980L640 940"/></g>')
    looks = [("#B97A0A", "#F2BE3C", "#FFE08A"), ("#8F2A4A", "#E87A9E", "#FFD6E2"), ("#1F5F8F", "#5FB4E8", "#C8EBFF")]
    for feature in range(1, 13):
        medal(f"anniversaryMedal_{feature}", *looks[feature % len(looks)])
    coin = (CONTENT / "art/Exchange/RarevoveMedalExchange/coin.svg").read_text()
    draw("medal", 112, 112, f'<g transform="scale(2)">{coin[coin.index(">") + 1:coin.rindex("</svg>")]}</g>', IMAGES)
    draw("note", 128, 64, '<rect x="2" y="2" width="124" height="60" rx="5" fill="#7FA98A" stroke="#2F5F44" stroke-width="4"/>'
         '<rect x="12" y="12" width="104" height="40" fill="none" stroke="#DDEBDD" stroke-width="3"/><circle cx="64" cy="32" r="14" fill="#DDEBDD"/>', IMAGES)


if __name__ == "__main__":
    main()
