#!/usr/bin/env python3
"""Lays out the ballpark, content/resources/Models/Stadium: ground, stands, floodlights, people. The
files that it writes are plain lists of solids, to be changed by hand as well.

In metres: home plate at the origin, centre field along z. The fence is a circle, 100 m away at the
poles and 122 m at the centre.
"""
import math
import pathlib
import random

from make_skin import write_png

OUT = pathlib.Path(__file__).parent.parent / "content/resources/Models/Stadium"

CENTRE_Z, FENCE = 47.6, 74.4   # of the fence's circle, and its radius
POLE = 100 * math.sqrt(0.5)    # x and z of the right foul pole
BASE = 27.43 * math.sqrt(0.5)  # x and z of first base
MOUND_Z = 18.04
GRASS, GRASS_LIGHT, INNER, INNER_LIGHT = "#5C9A4A", "#67A653", "#62A14E", "#6DAD59"
DIRT, TRACK, WHITE, YELLOW, GREEN = "#C99767", "#B98B5E", "#FFFFFF", "#F2C14E", "#1E5B4F"


class Model:
    """Collects the solids of one file."""

    def __init__(self, about):
        self.about, self.lines = about, []

    def note(self, text):
        self.lines.append(f"        <!-- {text} -->")

    def add(self, solid, **values):
        fields = {"solid": solid, **values}
        self.lines.append("        <item " + " ".join(f'{k}="{v}"' for k, v in fields.items()) + "/>")

    def flat(self, y, points, colour, twin=False):
        """A painted area; those that lie higher cover those below."""
        text = ";".join(f"{x:.2f} {z:.2f}" for x, z in points).replace("-0.00", "0.00")
        self.add("Prism", size="1 0 1", position=f"0 {y} 0", points=text, colour=colour,
                 **({"twin": "true"} if twin else {}))

    def ring(self, points, colour=None, turn=None, home=False, part=0):
        """Walls and slopes round the field: (distance from the fence, height)."""
        values = {"position": f"0 0 {CENTRE_Z}"}
        if part:
            values["part"] = part
        if home:
            values["rotation"] = "0 180 0"
        if turn:
            values["turn"] = turn
        values["points"] = ";".join(f"{FENCE + r:.2f} {y}" for r, y in points)
        if colour:
            values["colour"] = colour
        self.add("Lathe", **values)

    def save(self, name, baked=True):
        head = '<Model baked="true">' if baked else "<Model>"
        (OUT / name).write_text("\n".join(
            [f"<!-- {self.about} -->", head, "    <forms>", *self.lines, "    </forms>", "</Model>", ""]))


def rectangle(x0, z0, x1, z1):
    return [(x0, z0), (x0, z1), (x1, z1), (x1, z0)]


def field():
    model = Model("The ground, in metres: home plate at the origin, centre field along z.")
    model.note("grass, mown in strips")
    model.add("Disc", size=f"{2 * FENCE + 1} 1 {2 * FENCE + 1}", position=f"0 -0.06 {CENTRE_Z}",
              colour=GRASS)

    def chord(x, side):
        return x, CENTRE_Z + side * math.sqrt(max(FENCE ** 2 - x * x, 0))
    strips = 24
    for i in range(0, strips, 2):
        left, right = (FENCE * (2 * k / strips - 1) for k in (i, i + 1))
        between = [left + (right - left) * t for t in (0, 0.33, 0.66, 1)]
        model.flat(-0.03, [chord(x, 1) for x in between] + [chord(x, -1) for x in reversed(between)],
                   GRASS_LIGHT)
    model.note("warning track")
    model.ring([(0, 0), (-4.5, 0)], TRACK)

    model.note("infield: dirt, then the grass inside the bases")
    edge, outside = [(0, -3.84)], 3.2
    arc = [(29 * math.sin(a), 18.44 + 29 * math.cos(a)) for a in map(math.radians, range(-180, 181))]
    arc = [(x, z) for x, z in arc if abs(x) <= z + outside and z > 0]
    edge += [arc[round(i * (len(arc) - 1) / 20)] for i in range(21)]
    model.flat(0.01, edge, DIRT)
    model.flat(0.02, [(0, 2.1), (1.6 - BASE, BASE), (0, 2 * BASE - 2.1), (BASE - 1.6, BASE)], INNER)
    for near, far in ((-3, 3), (-9, -6), (-15, -12)):  # its strips end at the dirt
        depth = [abs(x) + 2.1 for x in (near, far)]
        if near == -3:
            depth = [5.1, 5.1]
        model.flat(0.025, [(near, depth[0]), (near, 2 * BASE - depth[0]), (far, 2 * BASE - depth[1]),
                           (far, depth[1])], INNER_LIGHT, twin=near != -3)
    model.note("round home plate, and the mound")
    model.add("Disc", size="7.9 1 7.9", position="0 0.03 0.4", colour=DIRT)
    model.add("Lathe", position=f"0 0.03 {MOUND_Z}", colour=DIRT,
              points="2.75 0;2.4 0.05;1.6 0.16;0.9 0.24;0 0.25")
    model.add("Box", size="0.61 0.05 0.15", position=f"0 0.285 {MOUND_Z}", colour=WHITE)

    model.note("lines")
    half = 0.064
    model.flat(0.035, [(1.25 - half, 1.25 + half), (POLE - half, POLE + half),
                       (POLE + half, POLE - half), (1.25 + half, 1.25 - half)], WHITE, twin=True)
    x0, z0, x1, z1, wide = 0.37, -0.7, 1.59, 1.13, 0.08  # the batter's box
    for side in ((x0, z0, x0 + wide, z1), (x1 - wide, z0, x1, z1), (x0, z1 - wide, x1, z1),
                 (x0, z0, x1, z0 + wide)):
        model.flat(0.036, rectangle(*side), WHITE, twin=True)
    model.note("home plate: its tip lies on the origin")
    model.add("Prism", size="1 0.03 1", position="0 0.035 0", colour=WHITE,
              points="0 0;-0.22 0.22;-0.22 0.43;0.22 0.43;0.22 0.22")
    model.note("bases")
    for x, z in ((BASE, BASE), (0, 2 * BASE)):
        model.add("Box", size="0.42 0.1 0.42", round="0.04", position=f"{x:.2f} 0.06 {z:.2f}",
                  rotation="0 45 0", colour=WHITE, **({"twin": "true"} if x else {}))
    model.save("Field.xml")


def stands():
    model = Model("Fence and stands round the field. Materials: 0 paint, 1 people.")
    model.note("fence and foul poles")
    model.ring([(0, 3.2), (0, 0)], GREEN)
    model.ring([(0.5, 3.35), (-0.05, 3.35), (-0.05, 3.15)], YELLOW)
    model.add("Cylinder", size="0.3 16 0.3", position=f"{POLE:.1f} 8 {POLE:.1f}", colour=YELLOW,
              twin="true")
    model.note("behind the outfield: wall, rail, seats, upper wall")
    model.ring([(3, 4.2), (3, 0)], "#D8D4C8", turn=170)
    model.ring([(3.6, 4.4), (3, 4.4), (3, 3.9)], "#F4F1E8", turn=170)
    model.ring([(32, 18), (3.6, 4)], turn=170, part=1)
    model.ring([(33, 20), (32, 20), (32, 18)], "#B9C4CF", turn=170)
    model.note("behind home: two decks and a roof")
    for points, colour in (([(1, 4.2), (1, 0)], "#D8D4C8"), ([(26, 19), (26, 15)], "#E9E4D6"),
                           ([(24, 19), (24, 18)], "#F4F1E8"), ([(46, 42), (46, 34)], "#B9C4CF"),
                           ([(22, 40), (46, 42)], "#8D99A6"),
                           ([(48, 43), (22, 41), (22, 40)], "#EDEFF2")):
        model.ring(points, colour, turn=194, home=True)
    for points in ([(26, 15), (1, 3)], [(46, 34), (24, 19)]):
        model.ring(points, turn=194, home=True, part=1)
    model.note("the batter's eye, dark behind the pitcher")
    model.add("Box", size="34 9 2", position=f"0 8.5 {CENTRE_Z + FENCE + 5}", colour="#173F38")
    model.save("Stands.xml")


def floodlights():
    towers = Model("The masts of the floodlights.")
    lamps = Model("Their lamps, which shine by themselves.")
    for x, z, height in ((62, 128, 34), (104, 92, 36), (112, 20, 46)):
        yaw = math.atan2(-x, 30 - z)
        rotation = f"12 {math.degrees(yaw):.0f} 0"
        towers.add("Cylinder", size=f"1.4 {height} 1.4", taper="0.6",
                   position=f"{x} {height / 2} {z}", colour="#9AA5B1", twin="true")
        towers.add("Box", size="12 6 0.8", round="0.2", position=f"{x} {height + 2} {z}",
                   rotation=rotation, colour="#7C8894", twin="true")
        for row in range(2):
            for column in range(-2, 3):
                along, before = column * 2.2, 0.6 + 0.55 * row  # the panel leans forward
                lamps.add("Disc", size="1.8 1 1.8", colour="#FFFBE8",
                          rotation=f"102 {math.degrees(yaw):.0f} 0",
                          position=f"{x + along * math.cos(yaw) + before * math.sin(yaw):.2f} "
                                   f"{height + 0.7 + row * 2.5:.2f} "
                                   f"{z - along * math.sin(yaw) + before * math.cos(yaw):.2f}",
                          twin="true")
    towers.save("Towers.xml")
    lamps.save("Lamps.xml", baked=False)


def people():
    """Rows of heads and shirts that repeat."""
    chance = random.Random(4)
    width, height, rows, seats = 512, 256, 8, 32
    shirts = [(240, 240, 236), (214, 72, 72), (62, 104, 178), (246, 196, 84), (70, 140, 110),
              (235, 235, 240), (40, 52, 84), (226, 140, 90), (240, 240, 236)]
    skins = [(240, 200, 160), (228, 182, 142), (205, 156, 120)]
    hairs = [(40, 34, 34), (60, 44, 36), (30, 30, 38), (200, 60, 60), (50, 80, 150)]
    row_height, seat_width = height // rows, width // seats
    seats_colour, step_colour = (88, 96, 110), (118, 126, 138)
    pixels = [[seats_colour if y % row_height < row_height - 5 else step_colour] * width
              for y in range(height)]
    for row in range(rows):
        for seat in range(seats):
            if chance.random() < 0.1:
                continue
            middle = seat * seat_width + seat_width // 2 + chance.randint(-2, 2)
            shirt, skin, hair = (chance.choice(c) for c in (shirts, skins, hairs))
            top = 4 + chance.randint(0, 4)
            for y in range(row_height):
                for x in range(-8, 9):
                    head, body = y - top - 6, y - top - 22
                    if x * x / 20 + head * head / 26 <= 1:
                        colour = skin if head > -1 else hair
                    elif body > -11 and x * x / 50 + body * body / 150 <= 1:
                        colour = shirt
                    else:
                        continue
                    pixels[row * row_height + y][(middle + x) % width] = colour
    flat = bytes(value for line in pixels for colour in line for value in colour)
    write_png(OUT / "People.png", flat, width, height, channels=3)


if __name__ == "__main__":
    field()
    stands()
    floodlights()
    people()
