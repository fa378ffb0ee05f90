#!/usr/bin/env python3
"""Draws what the common screens share: the icons of the footer and the clubs' badges, an atlas in
content/resources/Common; the announcer of the tutorials; the bundle common2016; sample pictures of
items and events.

A picture is a list of layers, from back to front: a colour and a shape. Shapes are distances to an
edge, in units; each picture has two pixels to a unit.
"""
import math
import pathlib
import shutil

from make_skin import DENSITY, box, cover, line, write_png

GAP = 2
RESOURCES = pathlib.Path(__file__).parent.parent / "content/resources"
BUNDLE = RESOURCES.parent / "bundles/common2016"
SAMPLES = RESOURCES.parent.parent / "samples/images/img"
WHITE = (255, 255, 255)


def colour(text):
    return tuple(int(text[i:i + 2], 16) for i in (0, 2, 4))


# Shapes, and how they are put together

def circle(cx, cy, r):
    return lambda x, y: math.hypot(x - cx, y - cy) - r


def rectangle(left, top, w, h, radius=0):
    return lambda x, y: box(x - left, y - top, w, h, radius)


def stroke(*points, thick):
    return lambda x, y: min(line(x, y, *a, *b, thick) for a, b in zip(points, points[1:]))


def cone(ax, ay, bx, by, start, end):
    """A stroke that gets thicker on its way."""
    def distance(x, y):
        dx, dy = bx - ax, by - ay
        t = max(0, min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)))
        return math.hypot(x - ax - t * dx, y - ay - t * dy) - (start + (end - start) * t) / 2
    return distance


def polygon(*corners):
    """Convex, clockwise on the screen."""
    def distance(x, y):
        edges = zip(corners, corners[1:] + corners[:1])
        return max(((x - ax) * (by - ay) - (y - ay) * (bx - ax)) / math.hypot(bx - ax, by - ay)
                   for (ax, ay), (bx, by) in edges)
    return distance


def join(*shapes):
    return lambda x, y: min(shape(x, y) for shape in shapes)


def both(*shapes):
    return lambda x, y: max(shape(x, y) for shape in shapes)


def cut(shape, hole, margin=0.0):
    return lambda x, y: max(shape(x, y), margin - hole(x, y))


def star(cx, cy, r):
    def distance(x, y):
        half = math.pi / 5
        turn = abs((math.atan2(x - cx, cy - y) + 20 * half) % (2 * half) - half)
        away = math.hypot(x - cx, y - cy)
        px, py = away * math.cos(half - turn), away * math.sin(half - turn)
        tx, ty = r * 0.46 * math.cos(half) - r, r * 0.46 * math.sin(half)
        return ((px - r) * ty - py * tx) / math.hypot(tx, ty)
    return distance


# The footer's icons, 56 x 56

BATS = join(cut(cone(12, 45, 40, 10, 3, 9), cone(44, 45, 16, 10, 3, 9), 1.6),
            cone(44, 45, 16, 10, 3, 9), circle(28, 46, 5))
FLAG = join(stroke((15, 9), (15, 48), thick=4), polygon((19, 10), (47, 20), (19, 31)))
DOME = both(circle(24, 36, 18), rectangle(0, 0, 56, 36))
CAP = join(cut(DOME, join(cut(circle(2, 36, 20), circle(2, 36, 18)), rectangle(0, 31, 56, 1.5))),
           cone(24, 37, 50, 39, 7, 4), circle(24, 17, 3))
NEAR = join(rectangle(5, 9, 31, 21, 8), polygon((11, 26), (20, 28), (11, 37)))
FAR = join(rectangle(22, 23, 29, 19, 8), polygon((36, 40), (45, 37), (45, 48)))
BUBBLES = join(NEAR, cut(FAR, NEAR, 2.5))
PAPER = cut(rectangle(11, 7, 34, 42, 4),
            join(rectangle(16, 12, 24, 11, 1), stroke((18, 30), (38, 30), thick=3),
                 stroke((18, 36), (38, 36), thick=3), stroke((18, 42), (30, 42), thick=3)))
CAPSULE = join(both(circle(28, 28, 20), rectangle(0, 31, 56, 25)),
               both(cut(circle(28, 28, 20), circle(28, 28, 16)), rectangle(0, 0, 56, 28)),
               circle(22, 20, 3))
ICONS = {"matchup": BATS, "pennant": FLAG, "dugout": CAP, "community": BUBBLES, "news": PAPER,
         "gacha": CAPSULE}


def icons():
    """Each plain, as the mark of the current screen, and both with an anniversary's star."""
    bar = rectangle(16, 52, 24, 4, 2)
    party = star(46, 10, 9)
    for name, shape in ICONS.items():
        festive = join(cut(shape, party, 2), party)
        yield name, 56, 56, [(WHITE, shape)]
        yield name + "A", 56, 56, [(WHITE, join(shape, bar))]
        yield name + "_anniv", 56, 56, [(WHITE, festive)]
        yield name + "A_anniv", 56, 56, [(WHITE, join(festive, bar))]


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


def badges():
    for i, club in enumerate(CLUBS, 1):
        yield f"TeamLogo{i:02}", 64, 64, badge(64, *club)
        yield f"icon{i:02}", 32, 32, badge(32, *club)


def pointer():
    """An arrow that points up, 72 x 100."""
    head = polygon((36, 2), (70, 46), (2, 46))
    inner = polygon((36, 12), (58, 41), (14, 41))
    return [(WHITE, join(head, rectangle(19, 40, 34, 58, 6))),
            (colour("D9580F"), join(inner, rectangle(25, 38, 22, 54, 3)))]


def announcer():
    """A young man with a headset behind a desk's edge, 200 x 220."""
    skin, hair, suit, shirt, red = map(colour, ("F6CFAE", "3B2A22", "17375E", "FFFFFF", "D9580F"))
    dark = colour("22303F")
    face = join(circle(100, 82, 44), rectangle(62, 70, 76, 52, 34))
    return [
        (suit, both(join(rectangle(22, 146, 156, 120, 46)), rectangle(0, 0, 200, 220))),
        (shirt, polygon((74, 146), (126, 146), (100, 200))),
        (skin, rectangle(84, 116, 32, 42, 14)),
        (red, polygon((100, 160), (108, 170), (104, 206), (96, 206), (92, 170))),
        (hair, both(circle(100, 72, 52), rectangle(0, 0, 200, 96))),
        (skin, join(circle(56, 90, 9), circle(144, 90, 9))),
        (skin, face),
        (hair, both(cut(circle(100, 72, 52), circle(116, 112, 56)), rectangle(0, 0, 200, 84))),
        (dark, join(circle(82, 90, 5), circle(118, 90, 5))),
        (colour("F2A58C"), join(circle(70, 104, 7), circle(130, 104, 7))),
        (colour("B5482F"), both(circle(100, 104, 10), rectangle(80, 106, 40, 20))),
        (dark, cut(both(circle(100, 74, 60), rectangle(0, 0, 200, 78)), circle(100, 74, 52))),
        (dark, join(rectangle(34, 72, 20, 34, 9), rectangle(146, 72, 20, 34, 9))),
        (dark, stroke((156, 104), (148, 126), (124, 130), thick=4)),
        (red, circle(122, 130, 6)),
    ]


def paint(layers, x, y):
    """The layers over each other at a point: red, green, blue and alpha."""
    red, green, blue = layers[0][0]  # shines through where the picture is enlarged
    alpha = 0.0
    for (r, g, b), shape in layers:
        a = cover(shape(x, y))
        if a <= 0:
            continue
        rest = alpha * (1 - a)
        total = a + rest
        red, green, blue = ((n * a + old * rest) / total
                            for n, old in ((r, red), (g, green), (b, blue)))
        alpha = total
    return bytes((round(red), round(green), round(blue), round(alpha * 255)))


def draw(pixels, columns, left, top, w, h, layers):
    for row in range(h * DENSITY):
        for column in range(w * DENSITY):
            at = ((top * DENSITY + row) * columns + left * DENSITY + column) * 4
            pixels[at:at + 4] = paint(layers, (column + 0.5) / DENSITY, (row + 0.5) / DENSITY)


def make_atlas(name, sprites, width, height):
    columns = width * DENSITY
    pixels = bytearray(b"\xff\xff\xff\0" * (columns * height * DENSITY))
    x = y = GAP
    line_height = 0
    items = []
    for sprite, w, h, layers in sorted(sprites, key=lambda s: -s[2]):
        if x + w + GAP > width:
            x, y, line_height = GAP, y + line_height + GAP, 0
        assert y + h + GAP <= height, "the atlas is full"
        draw(pixels, columns, x, y, w, h, layers)
        items.append(f'        <item name="{sprite}" x="{x}" y="{y}" width="{w}" height="{h}"/>\n')
        x += w + GAP
        line_height = max(line_height, h)
    write_png(RESOURCES / f"{name}.png", pixels, columns, height * DENSITY, 4)
    (RESOURCES / f"{name}.xml").write_text(
        '<!-- Made by tools/make_common.py -->\n'
        f'<Atlas picture="{name}" width="{width}" height="{height}">\n    <sprites>\n'
        + "".join(items) + '    </sprites>\n</Atlas>\n')


def make_picture(path, w, h, layers):
    path.parent.mkdir(parents=True, exist_ok=True)
    pixels = bytearray(w * h * DENSITY ** 2 * 4)
    draw(pixels, w * DENSITY, 0, 0, w, h, layers)
    write_png(path, pixels, w * DENSITY, h * DENSITY, 4)


def ground():
    """What lies behind screens: the page's colour with an infield on it, 320 x 568."""
    page, dirt = colour("E6ECF2"), colour("DCE4EC")
    diamond = polygon((160, 300), (290, 430), (160, 560), (30, 430))
    return [(page, rectangle(0, 0, 320, 568)), (dirt, circle(160, 430, 190)), (page, diamond),
            (dirt, circle(160, 440, 22)), (dirt, circle(160, 560, 40))]


def ball(x, y, r):
    def seams(px, py):
        return min(abs(math.hypot(px - x + side * r * 1.25, py - y) - r * 0.85) for side in (-1, 1)) - r * 0.05
    edge = circle(x, y, r)
    return [(colour("B9C6D3"), edge), (WHITE, circle(x, y, r * 0.94)),
            (colour("C8372D"), both(seams, circle(x, y, r * 0.9)))]


def items():
    """64 x 64 each."""
    ink, red, gold, blue, wood = map(colour, ("22303F", "C8372D", "E8B33A", "2F6FB0", "C98B4B"))
    yield "drink", [(ink, rectangle(25, 4, 14, 10, 3)), (blue, rectangle(18, 13, 28, 46, 8)),
                    (WHITE, rectangle(18, 28, 28, 18)), (gold, polygon((34, 29), (38, 29), (30, 45), (26, 45)))]
    yield "ball", ball(32, 32, 27)
    yield "book", [(blue, rectangle(11, 6, 42, 52, 5)), (WHITE, rectangle(16, 50, 37, 5, 2)),
                   (gold, star(33, 28, 13))]
    yield "medal", [(red, polygon((18, 4), (30, 4), (38, 30), (28, 34))),
                    (blue, polygon((34, 4), (46, 4), (36, 34), (26, 30))),
                    (gold, circle(32, 42, 18)), (colour("C98F1D"), cut(circle(32, 42, 14), circle(32, 42, 12))),
                    (WHITE, star(32, 43, 9))]
    yield "bat", [(wood, cone(12, 54, 50, 12, 5, 15)), (ink, cone(12, 54, 20, 45, 6, 7))]
    yield "horn", [(red, polygon((50, 8), (56, 50), (20, 42), (18, 28))), (WHITE, rectangle(12, 27, 9, 16, 3)),
                   (gold, stroke((50, 9), (56, 49), thick=5)), (ink, stroke((26, 44), (30, 56), thick=5))]
    yield "ticket", [(gold, cut(rectangle(4, 16, 56, 32, 4), join(circle(4, 32, 5), circle(60, 32, 5)))),
                     (WHITE, stroke((44, 20), (44, 44), thick=1.5)), (colour("8A5B00"), star(25, 33, 10))]


def mascot():
    """A bear with a cap, 110 x 110."""
    fur, snout, ink = map(colour, ("A8703C", "F3DDBE", "22303F"))
    return [(fur, join(circle(24, 40, 15), circle(86, 40, 15), circle(55, 62, 40))),
            (snout, join(circle(55, 76, 17), circle(24, 40, 7), circle(86, 40, 7))),
            (ink, join(circle(40, 60, 4.5), circle(70, 60, 4.5), circle(55, 70, 5))),
            (ink, cut(both(circle(55, 76, 9), rectangle(0, 77, 110, 30)), circle(55, 74, 8))),
            (colour("1268A8"), join(both(circle(55, 44, 30), rectangle(0, 0, 110, 42)), rectangle(22, 38, 66, 8, 4))),
            (WHITE, star(55, 28, 9))]


def event(w, h, back, mark, main):
    """A banner: a field in two colours, with a mark and balls."""
    dark = tuple(round(n * 0.75) for n in back)
    x = w / 2 if main else h * 0.8
    r = h * 0.32
    return [(back, rectangle(0, 0, w, h)),
            (dark, polygon((w * 0.55, 0), (w, 0), (w, h), (w * 0.55 - h * 0.6, h))),
            (WHITE, mark(x, h / 2, r)), *ball(w - h * 0.7, h / 2, r)]


def events():
    marks = (star, lambda x, y, r: lambda px, py: BATS((px - x) * 28 / r + 28, (py - y) * 28 / r + 28) * r / 28,
             lambda x, y, r: lambda px, py: FLAG((px - x) * 28 / r + 28, (py - y) * 28 / r + 28) * r / 28)
    for i, back in enumerate(("D9580F", "2F6FB0", "2E8B57", "C8372D", "7A4FA3", "17375E")):
        yield f"banner{i + 1}", 284, 46, event(284, 46, colour(back), marks[i % 3], False)
        if i < 2:
            yield f"main{i + 1}", 300, 100, event(300, 100, colour(back), marks[i % 3], True)


def main():
    make_atlas("Common/Common2016", [*icons(), *badges(), ("pointer", 72, 100, pointer())], 512, 384)
    make_picture(RESOURCES / "Images/Tutorial/Announcer.png", 200, 220, announcer())
    make_picture(BUNDLE / "bg_common.png", 320, 568, ground())
    for i, club in enumerate(CLUBS, 1):
        make_picture(BUNDLE / f"TeamLogo{i:02}b.png", 64, 64, badge(64, *club))
    for name, layers in items():
        make_picture(SAMPLES / f"item/{name}.png", 64, 64, layers)
    make_picture(SAMPLES / "mascot/bear.png", 110, 110, mascot())
    for name, w, h, layers in events():
        make_picture(SAMPLES / f"event/{name}.png", w, h, layers)
    # A newer one may come from the server.
    shutil.copy(RESOURCES / "Common/Common2016.png", BUNDLE / "Common.png")


if __name__ == "__main__":
    main()
