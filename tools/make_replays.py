#!/usr/bin/env python3
"""Draws the large pictures of replays and of the order cup, and the clothes of the small players. Needs rsvg-convert."""
import math
import pathlib
import subprocess

CONTENT = pathlib.Path(__file__).parent.parent / "content"
ART = CONTENT / "art/Pennant/Pennant/club.csv"  # the clubs' colours


def picture(path, width, height, drawing):
    target = CONTENT / f"{path}.png"
    target.parent.mkdir(parents=True, exist_ok=True)
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{drawing}</svg>'
    subprocess.run(["rsvg-convert", "-o", str(target)], input=svg.encode(), check=True)


def uniform(number, rim, field):
    """Above the shirt, below the trousers; the front is in the middle."""
    return (f'<rect width="256" height="256" fill="#F4F4F2"/><rect width="256" height="128" fill="{rim}"/>'
            f'<rect y="116" width="256" height="12" fill="{field}"/><rect width="256" height="10" fill="{field}"/>'
            f'<text x="128" y="82" font-family="Nimbus Sans" font-weight="bold" font-size="44" text-anchor="middle" fill="{field}">{number}</text>'
            f'<rect x="60" y="128" width="8" height="128" fill="{rim}"/><rect x="188" y="128" width="8" height="128" fill="{rim}"/>')


def icon(number, rim, field):
    return (f'<circle cx="32" cy="32" r="31" fill="{field}"/><circle cx="32" cy="32" r="26" fill="{rim}"/>'
            f'<text x="32" y="43" font-family="Nimbus Sans" font-weight="bold" font-size="31" text-anchor="middle" fill="{field}">{number}</text>')


def gauge():
    """The frame around the chart that compares two teams."""
    def ring(radius):
        return " ".join(f"{200 + radius * math.cos(math.radians(a)):.1f},{200 + radius * math.sin(math.radians(a)):.1f}" for a in range(0, 360, 60))
    corners = "".join('<circle cx="{}" cy="{}" r="7" fill="#FFE08A"/>'.format(*corner.split(",")) for corner in ring(182).split())
    return (f'<polygon points="{ring(192)}" fill="#0B1B36"/>'
            f'<polygon points="{ring(182)}" fill="none" stroke="#E8B33A" stroke-width="4" stroke-linejoin="round"/>{corners}')


def main():
    for line in ART.read_text().split()[1:]:
        _, number, rim, field = line.split(",")
        picture(f"resources/Images/Battle/battle_player_tex_{int(number):02}", 256, 256, uniform(number, rim, field))
        picture(f"bundles/common2016/TeamIcon{int(number):02}b", 64, 64, icon(number, rim, field))
    picture("bundles/battle/BattleBG", 640, 1138,
            '<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0B1B36"/><stop offset="1" stop-color="#1F4470"/></linearGradient>'
            '<rect width="640" height="1138" fill="url(#sky)"/><path d="M0 300Q320 230 640 300V1138H0Z" fill="#12294A"/>')
    picture("bundles/specialordercup/mainbg", 640, 1138,
            '<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0B1B36"/><stop offset="0.45" stop-color="#17375E"/><stop offset="1" stop-color="#0B1626"/></linearGradient>'
            '<rect width="640" height="1138" fill="url(#sky)"/>'
            '<g fill="#FFFFFF" opacity="0.05"><path d="M60 0H260L420 700H-60Z"/><path d="M380 0H580L700 700H220Z"/></g>'
            '<path d="M0 700H640V704H0ZM0 1000H640V1138H0Z" fill="#000000" opacity="0.16"/>')
    picture("bundles/specialordercup/mainbg.jpg", 640, 1138,
            '<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0B1B36"/><stop offset="0.5" stop-color="#1B3A66"/><stop offset="1" stop-color="#0B1626"/></linearGradient>'
            '<rect width="640" height="1138" fill="url(#sky)"/>'
            '<g fill="#FFE08A" opacity="0.07"><path d="M320 -40L-60 760H120ZM320 -40L700 760H520ZM320 -40L250 760H390Z"/></g>'
            '<path d="M0 760Q320 700 640 760V1138H0Z" fill="#0B1626" opacity="0.55"/>')
    picture("bundles/specialordercup/ZOK_oped_BG", 640, 1138,
            '<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#1B0E36"/><stop offset="0.6" stop-color="#5E2A12"/><stop offset="1" stop-color="#12090B"/></linearGradient>'
            '<rect width="640" height="1138" fill="url(#sky)"/>'
            '<g fill="#FFE08A" opacity="0.1"><path d="M320 1138L-200 0H-40ZM320 1138L140 0H260ZM320 1138L400 0H520ZM320 1138L700 0H860Z"/></g>')
    picture("bundles/specialordercup/mach_set", 640, 1138,
            '<rect width="640" height="1138" fill="#12315C"/><path d="M0 0H360L280 1138H0Z" fill="#5E2A12"/>'
            '<path d="M350 0H370L290 1138H270Z" fill="#E8B33A"/><rect width="640" height="1138" fill="#0B1626" opacity="0.45"/>')
    picture("bundles/specialordercup/tournament_ana_gauge40@sprite.png", 400, 400, gauge())


if __name__ == "__main__":
    main()
