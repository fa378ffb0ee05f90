#!/usr/bin/env python3
"""Lays out the map of the quest: the country, and twelve worlds on it with their areas, the lines
between these, treasures and scenery. All of it is in content/bundles/matchup, content/resources/Matchup/Worlds
and Models/MatchUp, and can be changed by hand as well; this script writes it anew.

A map unit is about 130 km. East is -x and north is -z, as the camera looks along -z.
"""
import math
import pathlib
import random

from picture import write_png

CONTENT = pathlib.Path(__file__).parent.parent / "content"
BUNDLE = CONTENT / "bundles/matchup"
MODELS = CONTENT / "resources/Models/MatchUp"
WORLDS = CONTENT / "resources/Matchup/Worlds"

SIDE = 13.0             # of the square map, in units
PIXELS = 400            # of its picture
CELLS = 104             # of its relief
HIGHEST = 0.26          # units
SHORE, NEAR = 0.6, 0.12  # up to these distances from the coast the picture tells it, roughly and finely
MIDDLE = (137.5, 38.2)  # degrees east and north

# Coasts, clockwise: degrees east and north
COASTS = [
    [(140.1, 41.45), (139.85, 42.1), (139.85, 42.45), (140.5, 42.98), (140.35, 43.35), (141.0, 43.2), (141.35, 43.3),
     (141.6, 43.95), (141.65, 45.4), (141.95, 45.5), (142.6, 44.95), (143.35, 44.35), (144.3, 44.0), (145.35, 44.33),
     (145.15, 43.95), (145.3, 43.55), (145.8, 43.35), (145.1, 43.05), (144.4, 42.95), (143.6, 42.6), (143.25, 41.93),
     (142.75, 42.15), (141.6, 42.62), (141.0, 42.3), (140.6, 42.55), (140.35, 42.45), (140.3, 42.25), (140.7, 42.1),
     (141.18, 41.8), (140.7, 41.75), (140.4, 41.5)],
    [(140.9, 41.55), (141.45, 41.43), (141.4, 41.0), (141.55, 40.55), (141.85, 40.2), (142.05, 39.6), (141.95, 39.2),
     (141.6, 38.85), (141.55, 38.3), (141.0, 38.2), (140.95, 37.8), (141.0, 36.95), (140.7, 36.5), (140.75, 35.9),
     (140.87, 35.72), (140.4, 35.4), (139.85, 34.9), (139.8, 35.3), (139.98, 35.62), (139.75, 35.62), (139.65, 35.4),
     (139.65, 35.13), (139.3, 35.3), (139.1, 35.1), (138.85, 34.6), (138.8, 35.08), (138.23, 34.6), (137.7, 34.65),
     (137.0, 34.6), (136.85, 35.05), (136.65, 34.7), (136.9, 34.27), (136.25, 34.05), (136.0, 33.7), (135.76, 33.44),
     (135.35, 33.75), (135.1, 34.25), (135.4, 34.6), (135.0, 34.65), (133.95, 34.55), (133.4, 34.4), (132.45, 34.3),
     (132.1, 33.9), (131.55, 34.0), (130.9, 33.97), (131.1, 34.4), (131.6, 34.65), (132.05, 34.9), (132.6, 35.4),
     (133.2, 35.58), (134.2, 35.55), (135.1, 35.77), (136.0, 35.7), (135.95, 36.0), (136.35, 36.4), (136.7, 37.2),
     (137.3, 37.52), (137.05, 37.1), (137.2, 36.78), (137.85, 37.05), (138.2, 37.2), (139.0, 37.95), (139.45, 38.3),
     (139.8, 38.95), (140.05, 39.7), (139.7, 39.9), (140.0, 40.2), (139.9, 40.65), (140.35, 41.25), (140.72, 40.88),
     (140.95, 41.0), (141.2, 41.2), (140.8, 41.15)],
    [(134.05, 34.38), (134.65, 34.22), (134.7, 33.85), (134.18, 33.25), (133.55, 33.5), (133.0, 32.72), (132.65, 32.9),
     (132.5, 33.2), (132.05, 33.35), (132.5, 33.6), (132.7, 33.9), (133.0, 34.1), (133.3, 33.98), (133.65, 34.15)],
    [(130.97, 33.93), (131.2, 33.62), (131.75, 33.65), (131.65, 33.27), (131.95, 33.25), (132.05, 32.95), (131.7, 32.55),
     (131.45, 31.9), (131.35, 31.37), (131.1, 31.45), (130.67, 31.0), (130.75, 31.6), (130.6, 31.6), (130.3, 31.25),
     (130.2, 31.85), (130.55, 32.5), (130.6, 32.8), (130.4, 33.05), (130.2, 33.12), (130.1, 32.9), (130.37, 32.75),
     (129.75, 32.58), (129.7, 32.9), (129.55, 33.35), (129.95, 33.5), (130.35, 33.65)],
    [(138.25, 37.85), (138.2, 38.1), (138.5, 38.33), (138.55, 38.05)],
    [(134.85, 34.25), (134.95, 34.6), (135.02, 34.5), (134.95, 34.2)],
    [(129.2, 34.15), (129.3, 34.65), (129.48, 34.6), (129.35, 34.15)],
    [(130.4, 30.3), (130.55, 30.45), (130.67, 30.3), (130.5, 30.22)],
    [(130.9, 30.4), (131.05, 30.8), (131.05, 30.4)],
]
# Mountain ranges: points, height from 0 to 1, width in units
RANGES = [([(142.9, 43.7), (142.8, 43.2), (142.75, 42.4)], 0.85, 0.26), ([(143.8, 43.6), (145.0, 44.15)], 0.6, 0.12),
          ([(140.9, 40.7), (140.85, 39.4), (140.5, 38.2), (139.9, 37.3)], 0.6, 0.2),
          ([(141.5, 40.0), (141.6, 39.3)], 0.5, 0.14), ([(138.9, 37.0), (138.6, 36.5)], 0.75, 0.2),
          ([(137.65, 36.75), (137.8, 36.2), (138.15, 35.4)], 1.0, 0.19), ([(138.73, 35.36)] * 2, 1.0, 0.09),
          ([(136.75, 36.15)] * 2, 0.8, 0.16), ([(135.9, 34.2), (135.8, 33.9)], 0.6, 0.17),
          ([(134.5, 35.2), (132.9, 34.9), (131.7, 34.45)], 0.42, 0.16), ([(134.1, 33.85), (133.1, 33.7)], 0.65, 0.14),
          ([(131.1, 32.9), (130.95, 32.1)], 0.65, 0.17), ([(131.25, 33.1)] * 2, 0.6, 0.12)]

# The worlds by their models: the middle in degrees, the look of the land, its road (one below 0 is mirrored)
PLACES = [("Fighters", 141.75, 43.25, "snow", -2), ("Eagles", 140.77, 38.58, "harbour", -2), ("Lions", 139.3, 36.15, "hills", 3),
          ("Marines", 139.94, 35.8, "beach", -3), ("Giants", 139.49, 35.85, "city", 2), ("Swallows", 139.5, 36.45, "city", 3),
          ("Baystars", 139.5, 35.83, "harbour", 2), ("Dragons", 137.18, 35.27, "castle", 3), ("Buffaloes", 135.73, 34.69, "city", -3),
          ("Tigers", 135.08, 35.2, "hills", -1), ("Carp", 132.78, 34.91, "islands", 1), ("Hawks", 131.01, 33.33, "beach", -1)]
# Steps to the right and upwards on the screen, from the first area to the last; and the treasures
ROADS = [[(-0.30, -0.44), (0.00, -0.37), (0.29, -0.24), (0.05, -0.05), (-0.26, 0.10), (0.02, 0.36)],
         [(0.30, -0.45), (0.02, -0.34), (-0.28, -0.20), (-0.22, 0.10), (0.08, 0.18), (0.04, 0.47)],
         [(-0.02, -0.46), (0.26, -0.30), (0.27, 0.01), (-0.03, 0.06), (-0.30, 0.20), (-0.04, 0.42)]]
TREASURES = [[(0.33, 0.12), (-0.33, -0.16)], [(0.30, -0.08), (-0.32, 0.38)], [(-0.30, -0.20), (0.32, 0.30)]]


def to_units(east, north):
    """Eastwards and northwards from the middle of the map."""
    return (east - MIDDLE[0]) * 0.64, (north - MIDDLE[1]) * 0.8


def away(x, y, line):
    """The distance to a line of points."""
    best = math.inf
    for (ax, ay), (bx, by) in zip(line, line[1:]):
        dx, dy = bx - ax, by - ay
        t = max(0, min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy or 1)))
        best = min(best, (x - ax - t * dx) ** 2 + (y - ay - t * dy) ** 2)
    return math.sqrt(best)


def inside(x, y, ring):
    odd = False
    for (ax, ay), (bx, by) in zip(ring, ring[1:]):
        if (ay > y) != (by > y) and x < ax + (y - ay) / (by - ay) * (bx - ax):
            odd = not odd
    return odd


def soft(low, high, value):
    t = max(0, min(1, (value - low) / (high - low)))
    return t * t * (3 - 2 * t)


RINGS = [[to_units(*p) for p in coast + coast[:1]] for coast in COASTS]
BOXES = [(min(p[0] for p in r) - SHORE, max(p[0] for p in r) + SHORE, min(p[1] for p in r) - SHORE,
          max(p[1] for p in r) + SHORE) for r in RINGS]
RIDGES = [([to_units(*p) for p in line], height, width) for line, height, width in RANGES]
CENTRES = [to_units(east, north) for _, east, north, *_ in PLACES]


def shore(x, y):
    """The distance to the nearest coast, negative in the sea."""
    best = -SHORE
    for ring, (left, right, low, high) in zip(RINGS, BOXES):
        if left < x < right and low < y < high:
            distance = away(x, y, ring)
            best = max(best, distance if inside(x, y, ring) else -distance)
    return min(best, SHORE)


def height(x, y, coast=None):
    """From 0 to 1. Worlds lie on gentle land: nothing hides their areas."""
    coast = shore(x, y) if coast is None else coast
    if coast <= 0:
        return 0
    top = sum(h * math.exp(-(away(x, y, line) / w) ** 2) for line, h, w in RIDGES)
    for cx, cy in CENTRES:
        top *= 0.06 + 0.94 * soft(0.5, 1.0, math.hypot(x - cx, (y - cy) * 0.9))
    return min(top, 1) * soft(0.0, 0.3, coast)


def write_map():
    pixels = bytearray()
    for row in range(PIXELS):
        for column in range(PIXELS):
            x = ((column + 0.5) / PIXELS - 0.5) * SIDE
            y = (0.5 - (row + 0.5) / PIXELS) * SIDE
            coast = shore(x, y)
            near = max(-NEAR, min(NEAR, coast))
            pixels += bytes((round((near / NEAR + 1) * 127.5), round(height(x, y, coast) * 255),
                             round((coast / SHORE + 1) * 127.5)))
    write_png(BUNDLE / "JapanHeights.png", pixels, PIXELS, PIXELS, 3)

    digits = "0123456789abcdefghijklmnopqrstuvwxyz"
    rows = ["".join(digits[round(height((c / CELLS - 0.5) * SIDE, (0.5 - r / CELLS) * SIDE) * 35)]
                    for c in range(CELLS + 1)) for r in range(CELLS + 1)]
    (BUNDLE / "JapanMap.xml").write_text(f"""<!-- The country under the worlds of the quest. tools/make_questmap.py draws it. -->
<node name="JapanMap">
    <MatchupJapanMap m_Japan="Japan" m_Sea="Sea" m_Sky="Sky"/>
    <node name="Japan">
        <MapRelief size="{SIDE:g} {HIGHEST} {SIDE:g}" heights="
{chr(10).join(rows)}"/>
    </node>
    <node name="Sea" position="0 -0.01 0"><MeshRenderer mesh="Models/MatchUp/Plain"/></node>
    <node name="Sky" position="0 0.5 0" scale="{SIDE / 60:.4f} 1 {SIDE / 60:.4f}"><MeshRenderer mesh="Models/MatchUp/Plain"/></node>
</node>
""")
    for name, shader in (("worldmap_base01", "Land"), ("sea", "Sea"), ("sky", "Sky")):
        (BUNDLE / f"{name}.xml").write_text(f'<Material shader="MatchUp/{shader}" mainTexture="JapanHeights"/>\n')


class Scenery:
    """The solids round a world's road, in one model. `road` has the places that stay free."""

    def __init__(self, kind, cx, cy, road, seed):
        self.kind, self.cx, self.cy, self.road = kind, cx, cy, road
        self.random = random.Random(seed)
        self.items = []

    def add(self, solid, right, up, y, size, colour, **more):
        """`y` of its foot above the land."""
        ground = height(self.cx + right, self.cy + up) * HIGHEST
        fields = {"solid": solid, "size": "{:.4g} {:.4g} {:.4g}".format(*size),
                  "position": f"{-right:.4g} {ground + y + size[1] / 2:.4g} {-up:.4g}", "colour": colour, **more}
        self.items.append("        <item " + " ".join(f'{k}="{v}"' for k, v in fields.items()) + "/>")

    def is_free(self, right, up, room):
        near = min(math.hypot(right - x, up - y) for x, y in self.road)
        return near > room + 0.09 and away(right, up, self.road) > room + 0.015

    def hides(self, right, up, room, tall):
        """Whether it would stand before a sign: the camera looks down at 50 degrees, northwards."""
        return any(abs(right - x) < room + 0.08 and 0 < y + 0.12 - up < 0.24 + tall * 0.84 for x, y in self.road)

    def scatter(self, count, room, place, land=True, reach=0.85, tall=0):
        done = tries = 0
        while done < count and tries < 40 * count:
            tries += 1
            right, up = self.random.uniform(-reach, reach), self.random.uniform(-reach, reach)
            coast = shore(self.cx + right, self.cy + up)
            if (coast > 0.05 if land else coast < -0.12) and self.is_free(right, up, room) and not (tall and self.hides(right, up, room, tall)):
                place(right, up)
                done += 1

    def tree(self, right, up):
        tall = self.random.uniform(0.035, 0.06)
        if self.kind == "snow" or self.random.random() < 0.4:
            dark = self.random.choice(("#2F6B4A", "#3A7A50"))
            self.add("Cylinder", right, up, 0, (0.008, 0.014, 0.008), "#7A5A40", sides=6)
            self.add("Cone", right, up, 0.008, (0.036, tall * 0.6, 0.036), dark, sides=9)
            self.add("Cone", right, up, 0.008 + tall * 0.35, (0.026, tall * 0.55, 0.026), dark, sides=9)
        else:
            self.add("Cylinder", right, up, 0, (0.007, 0.02, 0.007), "#7A5A40", sides=6)
            colour = self.random.choice(("#5E9C50", "#4E8B4A", "#E6A0B8" if self.kind == "castle" else "#6DAA55"))
            self.add("Ellipsoid", right, up, 0.012, (tall * 0.75, tall * 0.7, tall * 0.75), colour, sides=10)

    def house(self, right, up):
        turn = self.random.choice((0, 20, 45, 70))
        wide = self.random.uniform(0.026, 0.036)
        wall, roof = self.random.choice((("#F4EFE4", "#B4523C"), ("#FFFFFF", "#4F6F95"), ("#EFE3CC", "#7A5A40")))
        self.add("Box", right, up, 0, (wide, 0.02, wide), wall, rotation=f"0 {turn} 0")
        self.add("Cylinder", right, up, 0.019, (wide * 1.55, 0.018, wide * 1.55), roof, taper=0.15, sides=4, rotation=f"0 {turn + 45} 0")

    def tower(self, right, up):
        tall, wide = self.random.uniform(0.06, 0.15), self.random.uniform(0.026, 0.04)
        wall = self.random.choice(("#C9D6E2", "#9DB4C9", "#DCE5EC", "#7F9BB8"))
        self.add("Box", right, up, 0, (wide, tall, wide), wall, round="0.002")
        self.add("Box", right, up, tall, (wide * 0.6, 0.006, wide * 0.6), "#5F7891")

    def hill(self, right, up):
        wide = self.random.uniform(0.14, 0.26)
        self.add("Ellipsoid", right, up, -wide * 0.3, (wide, wide * 0.6, wide), self.random.choice(("#6BAA58", "#7DB763")), sides=20)

    def peak(self, right, up):
        wide = self.random.uniform(0.13, 0.2)
        self.add("Cone", right, up, -0.005, (wide, wide * 0.8, wide), "#8D9AA5", sides=8)
        self.add("Cone", right, up, -0.005 + wide * 0.46, (wide * 0.44, wide * 0.36, wide * 0.44), "#FFFFFF", sides=8)

    def ship(self, right, up):
        turn = f"0 {self.random.randrange(0, 180, 15)} 0"
        self.add("Box", right, up, 0, (0.022, 0.014, 0.07), self.random.choice(("#C8372D", "#17375E", "#2F6FB0")), round="0.005", rotation=turn)
        self.add("Box", right, up, 0.014, (0.015, 0.014, 0.022), "#FFFFFF", rotation=turn)

    def parasol(self, right, up):
        self.add("Cylinder", right, up, 0, (0.003, 0.03, 0.003), "#FFFFFF", sides=5)
        self.add("Cone", right, up, 0.026, (0.04, 0.014, 0.04), self.random.choice(("#D9580F", "#E8B33A", "#2F6FB0")), sides=10)

    def castle(self, right, up):
        self.add("Cylinder", right, up, 0, (0.16, 0.03, 0.16), "#9A958A", taper=0.85, sides=4, rotation="0 45 0")
        for i, wide in enumerate((0.09, 0.068, 0.046)):
            y = 0.03 + i * 0.036
            self.add("Box", right, up, y, (wide, 0.024, wide), "#FFFFFF")
            self.add("Cylinder", right, up, y + 0.022, (wide * 1.75, 0.018, wide * 1.75), "#4B7A6A", taper=0.45, sides=4, rotation="0 45 0")

    def write(self, number):
        kind = self.kind
        if kind == "castle":
            self.scatter(1, 0.1, self.castle, reach=0.45, tall=0.14)
        if kind in ("snow", "hills"):
            self.scatter(7 if kind == "snow" else 3, 0.09, self.peak, tall=0.16)
        if kind in ("hills", "islands", "castle"):
            self.scatter(12, 0.12, self.hill, tall=0.08)
        if kind in ("city", "harbour"):
            self.scatter(70 if kind == "city" else 24, 0.02, self.tower, reach=0.6, tall=0.16)
        if kind == "beach":
            self.scatter(16, 0.03, self.parasol)
        self.scatter(34, 0.025, self.house)
        self.scatter(150 if kind in ("snow", "hills") else 90, 0.02, self.tree)
        self.scatter(9, 0.05, self.ship, land=False)
        (MODELS / f"World{number:04}.xml").write_text("\n".join(
            ["<!-- What stands round the road of a world. tools/make_questmap.py lays it out. -->", '<Model baked="true">',
             "    <forms>", *self.items, "    </forms>", "</Model>", ""]))


def place_of(cx, cy, right, up):
    return -right, height(cx + right, cy + up) * HIGHEST + 0.006, -up


def write_world(number, name, east, north, kind, way):
    cx, cy = to_units(east, north)
    road, treasures = ([(math.copysign(1, way) * right, up) for right, up in spots[abs(way) - 1]] for spots in (ROADS, TREASURES))
    nodes = []
    for i, (right, up) in enumerate(road, 1):
        at = place_of(cx, cy, right, up)
        parts = []
        if i > 1:
            before = place_of(cx, cy, *road[i - 2])
            dx, dy, dz = (b - a for a, b in zip(before, at))
            length = math.hypot(dx, dz)
            turn = math.degrees(math.atan2(-dz, dx))
            start = " ".join(f"{b - a:.4g}" for a, b in zip(at, before))
            parts.append(f'<node copy="Matchup/Map/Line" position="{start}" rotation="0 {turn:.4g} {math.degrees(math.atan2(dy, length)):.4g}" scale="{length:.4g} 1 1"/>')
        parts.append(f'<node copy="Matchup/Map/{"Stadium" if i == len(road) else "AreaButton"}"/>')
        if i == len(road):
            parts.append('<node copy="Matchup/Map/Balloon"/>')
        nodes.append((f"Area{i:02}", at, parts))
    for i, spot in enumerate(treasures, 1):
        nodes.append((f"Bonus{i:02}", place_of(cx, cy, *spot),
                      ['<node copy="Matchup/Map/TreasureBox"/>', '<node copy="Matchup/Map/TreasureBox_Open"/>']))
    lines = [f'<!-- {name}. Its areas in their order; tools/make_questmap.py lays them out. -->',
             f'<node name="World{number:04}" position="{-cx:.4g} 0 {-cy:.4g}" active="false">',
             f'    <node name="Scenery"><MeshRenderer mesh="Models/MatchUp/World{number:04}" materials="Models/Stadium/Paint"/></node>']
    for node, at, parts in nodes:
        lines.append(f'    <node name="{node}" position="{at[0]:.4g} {at[1]:.4g} {at[2]:.4g}">')
        lines += ["        " + part for part in parts]
        lines.append("    </node>")
    (WORLDS / f"World{number:04}.xml").write_text("\n".join([*lines, "</node>", ""]))
    right, up = road[-1]
    ballpark = [(right - 0.04, up + 0.06), (right + 0.04, up + 0.06)]  # it stands back from the end of the road
    Scenery(kind, cx, cy, road + ballpark + treasures, number).write(number)


def main():
    for folder in (BUNDLE, MODELS, WORLDS):
        folder.mkdir(parents=True, exist_ok=True)
    write_map()
    params = []
    for number, place in enumerate(PLACES, 1):
        write_world(number, *place)
        cx, cy = to_units(place[1], place[2])
        params.append(f'    <WorldParam_{place[0]} modelWorldId="{number}" cameraParentPosition="{-cx:.4g} 0 {-cy - 0.06:.4g}" '
                      'cameraMove="0.4 0.35 0" cameraRotation="50 180 0"/>')
    (CONTENT / "resources/Matchup/WorldParams.xml").write_text("\n".join(
        ["<!-- Where the camera of the quest map stands for each world. -->", "<WorldParamInfo>", *params, "</WorldParamInfo>", ""]))


if __name__ == "__main__":
    main()
