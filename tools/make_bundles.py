#!/usr/bin/env python3
"""Draws the pictures of two bundles: the clubs' logos beside the quest map, and the frames around
the stories. See picture.py for how pictures are put together."""
import pathlib

from picture import (DENSITY, both, circle, colour, cut, draw, join, polygon, rectangle, star, stroke,
                     write_png)

BUNDLES = pathlib.Path(__file__).parent.parent / "content/bundles"

# The clubs' badges: a rim, a field, a mark on it
CLUBS = [("1B4E8C", "D9C27A", "slope"), ("7B1230", "E9D9B0", "peak"), ("17375E", "7FB4DE", "bar"),
         ("26292E", "D5DEE8", "post"), ("22252B", "F08300", "star"), ("14385C", "7CBF4B", "slope"),
         ("1268A8", "FFFFFF", "star"), ("12448F", "9CC3EA", "peak"), ("1C2B4A", "B89B4C", "bar"),
         ("2B2B2B", "F4D03A", "post"), ("B3202A", "FFFFFF", "peak"), ("2F3136", "F2C230", "star")]


def badge(size, rim, field, mark):
    r = size / 2
    marks = {"slope": stroke((0, size * 0.8), (size, size * 0.2), thick=size * 0.2),
             "peak": stroke((r * 0.3, r * 1.45), (r, r * 0.65), (r * 1.7, r * 1.45), thick=size * 0.16),
             "bar": rectangle(0, r * 0.78, size, r * 0.44),
             "post": join(rectangle(r * 0.55, 0, r * 0.26, size), rectangle(r * 1.19, 0, r * 0.26, size)),
             "star": star(r, r * 1.04, r * 0.6)}
    inner = circle(r, r, r * 0.8)
    return [(colour(rim), circle(r, r, r - 0.5)), (colour(field), inner),
            (colour(rim), both(inner, marks[mark]))]


def picture(path, w, h, layers):
    path.parent.mkdir(parents=True, exist_ok=True)
    pixels = bytearray(w * h * DENSITY * DENSITY * 4)
    draw(pixels, w * DENSITY, 0, 0, w, h, layers)
    write_png(path, pixels, w * DENSITY, h * DENSITY, 4)


def frame(ground, edge):
    """Leaves a window for the scene and a quiet field for the text below it."""
    window = rectangle(12, 12, 296, 372, 10)
    text = rectangle(12, 396, 296, 160, 10)
    board = cut(rectangle(0, 0, 320, 568), join(window, text))
    line = join(cut(rectangle(10, 10, 300, 376, 12), window), cut(rectangle(10, 394, 300, 164, 12), text))
    return [(colour("FFFFFF"), text), (colour(ground), board), (colour(edge), line)]


def main():
    for i, club in enumerate(CLUBS, 1):
        picture(BUNDLES / f"MATCHUP_LOGO_BACKGROUND/teamlogo_{i:02}_common@sprite.png", 80, 80,
                badge(80, *club))
    picture(BUNDLES / "story/frame.png", 320, 568, frame("17375E", "7FB4DE"))
    picture(BUNDLES / "story/frame_event.png", 320, 568, frame("7B3B12", "E8B33A"))


if __name__ == "__main__":
    main()
