#!/usr/bin/env python3
"""Draws the sprites of ranking lists and of numbers in sprites: medals, ribbons, digits. An atlas in
content/resources/Ranking. make_common.py says how pictures are put together."""
import math
import re

from make_common import RESOURCES, WHITE, both, circle, colour, join, make_atlas, polygon, rectangle, stroke

METALS = {"gold": ("B97A0A", "F2BE3C", "FFE08A"), "silver": ("6F7F90", "B4C2CF", "DEE7EE"),
          "bronze": ("8A4A1C", "CE8450", "EDB48A")}
NAVY = colour("17375E")


def arc(cx, cy, rx, ry, start, end, steps=14):
    """Points from one angle to the other, clockwise on the screen from 3 o'clock."""
    for i in range(steps + 1):
        angle = math.radians(start + (end - start) * i / steps)
        yield cx + rx * math.cos(angle), cy + ry * math.sin(angle)


# Strokes in a box of 16 x 24
DIGITS = [
    [[*arc(8, 12, 5, 8.5, 0, 360)]],
    [[(4.5, 6.5), (9, 3.5), (9, 20.5)]],
    [[*arc(8, 8, 4.7, 4.5, 190, 385), (3.2, 20.5), (13, 20.5)]],
    [[*arc(7.6, 7.7, 4.4, 4.2, 200, 440), *arc(7.6, 16.1, 5, 4.5, -80, 160)]],
    [[(10.5, 20.5), (10.5, 3.5), (2.8, 15.5), (13.6, 15.5)]],
    [[(12.2, 3.5), (4.6, 3.5), (3.9, 11.2), *arc(7.7, 15, 5, 5.4, 230, 520)]],
    [[(10.6, 3.4), (5.4, 9.5), *arc(8, 15.2, 4.9, 5.3, 200, 560)]],
    [[(3.2, 3.5), (12.9, 3.5), (6.8, 20.5)]],
    [[*arc(8, 7.7, 4.1, 4.2, 90, 450)], [*arc(8, 16.2, 5, 4.4, -90, 270)]],
    [[(5.4, 20.6), (10.6, 14.5), *arc(8, 8.8, 4.9, 5.3, 20, 380)]],
]
POINT = [[(8, 20), (8, 20.1)]]
# The sign for "rank", in a box of 20 x 24
RANK = [[(5.6, 2.5), (1.6, 10.5)], [(4.1, 8), (4.1, 21.5)], [(13, 2.5), (13, 6)],
        [(8, 7), (18.5, 7)], [(10, 10.5), (11.2, 18)], [(16.6, 10.5), (15, 18)], [(7, 20.6), (19, 20.6)]]


def glyph(strokes, size=1.0, dx=0.0, dy=0.0, thick=3.2):
    """Enlarged, and moved by so much."""
    return join(*(stroke(*((x * size + dx, y * size + dy) for x, y in line), thick=thick)
                  for line in strokes))


def outlined(strokes, front, edge=NAVY, size=1.0, thick=3.0, dx=0.0):
    return [(edge, glyph(strokes, size, dx, 0, thick + 3.2)), (front, glyph(strokes, size, dx, 0, thick))]


def medal(number, metal):
    dark, plain, light = map(colour, METALS[metal])
    return [(colour("C8372D"), polygon((14, 0), (32, 0), (42, 26), (28, 30))),
            (colour("2F6FB0"), polygon((40, 0), (58, 0), (44, 30), (30, 26))),
            (dark, circle(36, 43, 28)), (plain, circle(36, 43, 25)), (light, circle(36, 43, 20)),
            (dark, glyph(DIGITS[number], 1.25, 26, 28, 5))]


def ribbon(metal):
    """Round above; its middle is stretched."""
    dark, plain, light = map(colour, METALS[metal])
    shape = rectangle(0, 0, 48, 60, 10)
    return [(plain, shape), (light, both(shape, rectangle(0, 0, 48, 14))),
            (dark, both(shape, rectangle(0, 38, 48, 2)))]


def sprites():
    for number, metal in enumerate(METALS, 1):
        yield f"no{number}", 72, 72, medal(number, metal)
        yield f"{metal}ranker", 48, 40, ribbon(metal)
    for number, strokes in enumerate(DIGITS):
        yield f"rn_{number}", 16, 24, outlined(strokes, WHITE)
        yield f"season{number}", 24, 36, outlined(strokes, colour("FFD65C"), size=1.5, thick=4.6)
    yield "rn_period", 16, 24, outlined(POINT, WHITE)
    yield "rn_rank", 20, 24, outlined(RANK, WHITE, size=0.88, thick=1.8, dx=0.9)


def main():
    make_atlas("Ranking/Ranking", sprites(), 512, 128)
    atlas = RESOURCES / "Ranking/Ranking.xml"
    text = atlas.read_text().replace("make_common", "make_ranking")
    atlas.write_text(re.sub(r'(name="[a-z]+ranker"[^/]*)/>', r'\1 border="14 4 14 14"/>', text))


if __name__ == "__main__":
    main()
