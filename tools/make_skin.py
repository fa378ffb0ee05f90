#!/usr/bin/env python3
"""Draws the small pictures of which the widget templates are made: content/resources/ui/Skin.png,
and its atlas Skin.xml. All are white or grey, so that widgets tint them.

Shapes are distances to an edge, in units; each picture has two pixels to a unit.
"""
import math
import pathlib
import struct
import zlib

DENSITY = 2
WIDTH, HEIGHT = 512, 128  # of the atlas, in units
GAP = 2                   # between sprites, so that neighbours don't shine through
OUT = pathlib.Path(__file__).parent.parent / "content/resources/ui"


# Distances: negative inside

def box(x, y, w, h, radius):
    """A rectangle with round corners around the middle of w x h."""
    dx = abs(x - w / 2) - w / 2 + radius
    dy = abs(y - h / 2) - h / 2 + radius
    return math.hypot(max(dx, 0), max(dy, 0)) + min(max(dx, dy), 0) - radius


def line(x, y, ax, ay, bx, by, thick):
    """A stroke with round ends."""
    dx, dy = bx - ax, by - ay
    t = max(0, min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)))
    return math.hypot(x - ax - t * dx, y - ay - t * dy) - thick / 2


def strokes(*points, thick):
    return lambda x, y: min(line(x, y, *a, *b, thick) for a, b in zip(points, points[1:]))


# Painters: (x, y) in units from the upper left to (grey 0..1, alpha 0..1)

def cover(distance):
    """Smooth over one pixel."""
    return max(0, min(1, 0.5 - distance * DENSITY))


def filled(distance):
    return lambda x, y: (1, cover(distance(x, y)))


def plate(w, h, radius):
    return filled(lambda x, y: box(x, y, w, h, radius))


def frame(w, h, radius, thick):
    """Only the edge."""
    def paint(x, y):
        d = box(x, y, w, h, radius)
        return 1, cover(d) * (1 - cover(d + thick))
    return paint


def button(w, h, radius, lip):
    """A key: lit from above, with a darker side at its foot."""
    def paint(x, y):
        d = box(x, y, w, h, radius)
        top = cover(box(x, y, w, h - lip, radius))
        shine = 1 - 0.06 * y / h
        return top * shine + (1 - top) * 0.72, cover(d)
    return paint


def shadow(w, h, soft, radius):
    def paint(x, y):
        d = box(x - soft, y - soft, w - 2 * soft, h - 2 * soft, radius)
        t = max(0, min(1, (d + soft * 0.4) / (soft * 1.4)))
        return 0, 0.45 * (1 - t) ** 2
    return paint


def tab(w, h, radius, grey):
    """Round above, straight below."""
    return lambda x, y: (grey, cover(box(x, y, w, h + radius, radius)))


def ball(size):
    """A baseball: the game's own mark."""
    r = size / 2
    def paint(x, y):
        d = math.hypot(x - r, y - r) - r + 0.5
        seam = min(abs(math.hypot(x - r + side * size * 0.62, y - r) - size * 0.42) for side in (-1, 1))
        return 1 - 0.45 * cover(min(seam - size * 0.022, -d - size * 0.02)), cover(d)
    return paint


# name: (width, height, border, painter); the border is what 9-slicing keeps, on all sides or as
# (left, bottom, right, top)
SPRITES = {
    "shadow": (80, 80, 36, shadow(80, 80, 20, 16)),
    "button": (56, 56, (22, 26, 22, 22), button(56, 56, 16, 5)),
    "plate": (48, 48, 18, plate(48, 48, 16)),
    "frame": (48, 48, 18, frame(48, 48, 16, 2)),
    "plate_small": (24, 24, 10, plate(24, 24, 8)),
    "frame_small": (24, 24, 10, frame(24, 24, 8, 2)),
    "pill": (32, 32, 15, plate(32, 32, 16)),
    "bar": (12, 12, 5, plate(12, 12, 6)),
    "tab": (44, 44, (16, 6, 16, 16), tab(44, 44, 12, 0.6)),
    "tab_A": (44, 44, (16, 6, 16, 16), tab(44, 44, 12, 1)),
    "white": (4, 4, 0, lambda x, y: (1, 1)),
    "dot": (20, 20, 0, filled(lambda x, y: math.hypot(x - 10, y - 10) - 7)),
    "ring": (20, 20, 0, filled(lambda x, y: abs(math.hypot(x - 10, y - 10) - 6) - 1)),
    "arrow": (40, 40, 0, filled(strokes((15, 8), (27, 20), (15, 32), thick=5))),
    "close": (40, 40, 0, filled(lambda x, y: min(line(x, y, 11, 11, 29, 29, 5),
                                                 line(x, y, 29, 11, 11, 29, 5)))),
    "check": (40, 40, 0, filled(strokes((9, 21), (17, 29), (31, 12), thick=5))),
    "more": (40, 40, 0, filled(lambda x, y: min(line(x, y, 9, at, 31, at, 4) for at in (11, 20, 29)))),
    "ball": (64, 64, 0, ball(64)),
}


def place(sprites):
    """Left to right in lines, the highest first."""
    x = y = GAP
    line_height = 0
    places = {}
    for name, (w, h, _, _) in sorted(sprites.items(), key=lambda s: -s[1][1]):
        if x + w + GAP > WIDTH:
            x, y, line_height = GAP, y + line_height + GAP, 0
        assert y + h + GAP <= HEIGHT, "the atlas is full"
        places[name] = x, y
        x += w + GAP
        line_height = max(line_height, h)
    return places


def write_png(path, pixels, columns=WIDTH * DENSITY, rows=HEIGHT * DENSITY, channels=2):
    """Channels: 2 grey and alpha, 3 red, green and blue, 4 these and alpha."""
    def chunk(kind, data):
        body = kind + data
        return struct.pack(">I", len(data)) + body + struct.pack(">I", zlib.crc32(body))
    length = columns * channels
    lines = b"".join(b"\0" + bytes(pixels[row * length:(row + 1) * length]) for row in range(rows))
    header = struct.pack(">IIBBBBB", columns, rows, 8, {2: 4, 3: 2, 4: 6}[channels], 0, 0, 0)
    path.write_bytes(b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", header) +
                     chunk(b"IDAT", zlib.compress(lines, 9)) + chunk(b"IEND", b""))


def main():
    places = place(SPRITES)
    columns = WIDTH * DENSITY
    pixels = bytearray(b"\xff\0" * (columns * HEIGHT * DENSITY))
    items = []
    for name, (w, h, border, paint) in SPRITES.items():
        left, top = places[name]
        for row in range(-1, h * DENSITY + 1):  # one pixel more: edges are blended when enlarged
            for column in range(-1, w * DENSITY + 1):
                x = min(max(column, 0), w * DENSITY - 1)
                y = min(max(row, 0), h * DENSITY - 1)
                grey, alpha = paint((x + 0.5) / DENSITY, (y + 0.5) / DENSITY)
                at = ((top * DENSITY + row) * columns + left * DENSITY + column) * 2
                pixels[at:at + 2] = bytes((round(grey * 255), round(alpha * 255)))
        sides = border if isinstance(border, tuple) else (border,) * 4
        edge = f' border="{" ".join(map(str, sides))}"' if any(sides) else ""
        items.append(f'        <item name="{name}" x="{left}" y="{top}" width="{w}" height="{h}"{edge}/>\n')
    OUT.mkdir(parents=True, exist_ok=True)
    write_png(OUT / "Skin.png", pixels)
    (OUT / "Skin.xml").write_text(
        '<!-- Made by tools/make_skin.py -->\n'
        f'<Atlas picture="ui/Skin" width="{WIDTH}" height="{HEIGHT}">\n    <sprites>\n'
        + "".join(items) + '    </sprites>\n</Atlas>\n')


if __name__ == "__main__":
    main()
