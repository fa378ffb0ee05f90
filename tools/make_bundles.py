#!/usr/bin/env python3
"""Draws the pictures of two bundles: the clubs' logos beside the quest map, and the frames around
the stories. See make_common.py for how pictures are put together."""
import pathlib

from make_common import CLUBS, badge, colour, cut, draw, join, rectangle
from make_skin import DENSITY, write_png

BUNDLES = pathlib.Path(__file__).parent.parent / "content/bundles"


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
