"""Lays out the ballparks: ground, stands, what lies around, floodlights, people. The files that it
writes are plain lists of solids, to be changed by hand as well. What all ballparks share is in
content/resources/Models/Stadium, what is their own in a folder below it; the stadiums themselves are
in content/resources/Stadiums.

In metres: home plate at the origin, centre field along z. The fence is a circle, 100 m away at the
poles and 122 m at the centre.
"""
import math
import pathlib
import random

from picture import write_png

RESOURCES = pathlib.Path(__file__).parent.parent / "content/resources"
OUT = RESOURCES / "Models/Stadium"

CENTRE_Z, FENCE = 47.6, 74.4   # of the fence's circle, and its radius
POLE = 100 * math.sqrt(0.5)    # x and z of the right foul pole
BASE = 27.43 * math.sqrt(0.5)  # x and z of first base
MOUND_Z = 18.04
WHITE, YELLOW = "#FFFFFF", "#F2C14E"
SEATS = []  # of the stadium that is being built


class Model:
    """Collects the solids of one file."""

    def __init__(self, about):
        self.about, self.lines = about, []

    def note(self, text):
        self.lines.append(f"        <!-- {text} -->")

    def add(self, solid, **values):
        fields = {"solid": solid, **values}
        self.lines.append("        <item " + " ".join(f'{k}="{v}"' for k, v in fields.items()) + "/>")

    def box(self, x, y, z, size, colour, **values):
        """Stands on height y."""
        self.add("Box", size=" ".join(f"{v:g}" for v in size),
                 position=f"{x:g} {y + size[1] / 2:g} {z:g}", colour=colour, **values)

    def flat(self, y, points, colour, twin=False):
        """A painted area; those that lie higher cover those below."""
        text = ";".join(f"{x:.2f} {z:.2f}" for x, z in points).replace("-0.00", "0.00")
        self.add("Prism", size="1 0 1", position=f"0 {y} 0", points=text, colour=colour,
                 **({"twin": "true"} if twin else {}))

    def ring(self, points, colour=None, turn=None, yaw=0, part=0):
        """Walls and slopes round the field, as (distance from the fence, height). `turn` degrees of
        them, in the direction of `yaw` from centre field."""
        values = {"position": f"0 0 {CENTRE_Z}"}
        if part:
            values["part"] = part
        if yaw:
            values["rotation"] = f"0 {yaw} 0"
        if turn:
            values["turn"] = turn
        values["points"] = ";".join(f"{FENCE + r:.2f} {y}" for r, y in points)
        if colour:
            values["colour"] = colour
        self.add("Lathe", **values)

    def side_wall(self, points, colour, yaw):
        """Closes a stand at its end: the outline as (distance from the fence, height)."""
        text = ";".join(f"{FENCE + r:.2f} {y}" for r, y in points)
        self.add("Prism", size="1 0.8 1", position=f"0 0 {CENTRE_Z}", rotation=f"-90 {yaw - 90} 0",
                 points=text, colour=colour)

    def save(self, name, baked=True):
        file = OUT / name
        file.parent.mkdir(exist_ok=True)
        head = '<Model baked="true">' if baked else "<Model>"
        file.write_text("\n".join(
            [f"<!-- {self.about} -->", head, "    <forms>", *self.lines, "    </forms>", "</Model>", ""]))


def rectangle(x0, z0, x1, z1):
    return [(x0, z0), (x0, z1), (x1, z1), (x1, z0)]


def infield_grass(model, inner, inner_light):
    model.flat(0.02, [(0, 2.1), (1.6 - BASE, BASE), (0, 2 * BASE - 2.1), (BASE - 1.6, BASE)], inner)
    for near, far in ((-3, 3), (-9, -6), (-15, -12)):  # its strips end at the dirt
        depth = [abs(x) + 2.1 for x in (near, far)]
        if near == -3:
            depth = [5.1, 5.1]
        model.flat(0.025, [(near, depth[0]), (near, 2 * BASE - depth[0]), (far, 2 * BASE - depth[1]),
                           (far, depth[1])], inner_light, twin=near != -3)


def field(name, grass, dirt, track, earthen=False, rings=False):
    """`grass`: dark and light in the outfield, then in the infield. An earthen infield has none."""
    dark, light, inner, inner_light = grass
    model = Model("The ground, in metres: home plate at the origin, centre field along z.")
    model.note("grass, mown in strips")
    model.add("Disc", size=f"{2 * FENCE + 1} 1 {2 * FENCE + 1}", position=f"0 -0.06 {CENTRE_Z}",
              colour=dark)

    def chord(x, side):
        return x, CENTRE_Z + side * math.sqrt(max(FENCE ** 2 - x * x, 0))
    strips = 0 if rings else 24
    for near in range(40, 100, 22) if rings else []:  # round the infield, up to the fence
        far, apart = near + 11, CENTRE_Z - 18.44
        cosine = (far ** 2 + apart ** 2 - FENCE ** 2) / (2 * far * apart)
        model.add("Lathe", position="0 -0.03 18.44", points=f"{far} 0;{near} 0", colour=light,
                  turn=min(2 * math.degrees(math.acos(max(cosine, -1))), 250) // 1)
    for i in range(0, strips, 2):
        left, right = (FENCE * (2 * k / strips - 1) for k in (i, i + 1))
        between = [left + (right - left) * t for t in (0, 0.33, 0.66, 1)]
        model.flat(-0.03, [chord(x, 1) for x in between] + [chord(x, -1) for x in reversed(between)],
                   light)
    model.note("warning track")
    model.ring([(0, 0), (-4.5, 0)], track)

    model.note("infield: dirt, then the grass inside the bases")
    edge, outside = [(0, -3.84)], 3.2
    arc = [(29 * math.sin(a), 18.44 + 29 * math.cos(a)) for a in map(math.radians, range(-180, 181))]
    arc = [(x, z) for x, z in arc if abs(x) <= z + outside and z > 0]
    edge += [arc[round(i * (len(arc) - 1) / 20)] for i in range(21)]
    model.flat(0.01, edge, dirt)
    if not earthen:
        infield_grass(model, inner, inner_light)
    model.note("round home plate, and the mound")
    model.add("Disc", size="7.9 1 7.9", position="0 0.03 0.4", colour=dirt)
    model.add("Lathe", position=f"0 0.03 {MOUND_Z}", colour=dirt,
              points="2.75 0;2.5 0.025;1.6 0.045;0 0.05")  # flat: players stand on height 0
    model.add("Box", size="0.61 0.05 0.15", position=f"0 0.065 {MOUND_Z}", colour=WHITE)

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
    model.save(f"{name}.xml")


def fence(model, colour, rail=YELLOW, height=3.2):
    model.note("fence and foul poles")
    model.ring([(0, height), (0, 0)], colour)
    model.ring([(0.5, height + 0.15), (-0.05, height + 0.15), (-0.05, height - 0.05)], rail)
    model.add("Cylinder", sides=16, size="0.3 16 0.3", position=f"{POLE:.1f} 8 {POLE:.1f}", colour=YELLOW,
              twin="true")


def deck(model, start, depth, low, high, wall, turn, yaw=0, rail="#F4F1E8", back="#B9C4CF",
         ends=True, seats=None):
    """One slope of seats with its front and back walls. Balls come down on those in the outfield."""
    if yaw != 180:
        SEATS.append((start, depth, low, high, turn, yaw))
    top = high + 2
    model.ring([(start, low + 0.2), (start, 0 if start < 6 else low - 3)], wall, turn, yaw)
    model.ring([(start + 0.6, low + 0.4), (start, low + 0.4), (start, low - 0.1)], rail, turn, yaw)
    model.ring([(start + depth, high), (start + 0.6, low)], seats, turn, yaw, part=1)
    model.ring([(start + depth + 1, top), (start + depth, top), (start + depth, high)], back, turn, yaw)
    outline = [(start, 0 if start < 6 else low - 3), (start, low + 0.2), (start + depth, top),
               (start + depth, 0 if start < 6 else high - 4)]
    for side in (-1, 1) if ends else ():
        model.side_wall(outline, wall, yaw + side * turn / 2)


def main_stand(model, wall="#D8D4C8", roof="#EDEFF2", under="#8D99A6", turn=194, decks=2, seats=None):
    """Behind home: one or two decks and a roof."""
    model.note("behind home")
    deck(model, 1, 25, 3, 15, wall, turn, 180, seats=seats)
    top, depth = 15, 26
    if decks == 2:
        deck(model, 24, 22, 19, 34, "#E9E4D6", turn, 180, seats=seats)
        top, depth = 34, 46
    model.ring([(depth, top + 8), (depth, top)], "#B9C4CF", turn, 180)
    model.ring([(depth - 24, top + 6), (depth, top + 8)], under, turn, 180)
    model.ring([(depth + 2, top + 9), (depth - 24, top + 7), (depth - 24, top + 6)], roof, turn, 180)


def eye(model, colour="#173F38", width=34, height=6.5, z=CENTRE_Z + FENCE + 5, y=4):
    model.note("the batter's eye, dark behind the pitcher")
    model.box(0, y, z, (width, height, 2), colour)


def polar(azimuth, distance):
    """Degrees from centre field, metres from the middle of the field."""
    angle = math.radians(azimuth)
    return distance * math.sin(angle), CENTRE_Z + distance * math.cos(angle)


def tree(model, x, z, height, colours, chance):
    trunk = height * 0.35
    model.box(x, 0, z, (0.5, trunk, 0.5), "#7A5A40")
    wide = height * chance.uniform(0.42, 0.56)
    model.add("Ellipsoid", sides=10, size=f"{wide:.1f} {height * 0.8:.1f} {wide:.1f}",
              position=f"{x:.1f} {height * 0.62:.1f} {z:.1f}", colour=chance.choice(colours))


def grove(model, chance, azimuths, distances, count, height, colours):
    for _ in range(count):
        x, z = polar(chance.uniform(*azimuths), chance.uniform(*distances))
        tree(model, x, z, height * chance.uniform(0.8, 1.25), colours, chance)


def hills(model, shapes, colours):
    """Each (azimuth, distance, width, height)."""
    for i, (azimuth, distance, width, height) in enumerate(shapes):
        x, z = polar(azimuth, distance)
        model.add("Ellipsoid", sides=32, size=f"{width} {height * 2} {width * 0.6:.0f}", rotation=f"0 {azimuth} 0",
                  position=f"{x:.0f} -2 {z:.0f}", colour=colours[i % len(colours)])


def mountains(model, shapes, rock="#86A3C6", snow="#FFFFFF"):
    for azimuth, distance, width, height in shapes:
        x, z = polar(azimuth, distance)
        model.add("Cone", sides=24, size=f"{width} {height} {width}", position=f"{x:.0f} {height / 2:.0f} {z:.0f}",
                  colour=rock)
        cap = 0.36
        model.add("Cone", sides=24, size=f"{width * cap * 1.04:.0f} {height * cap:.0f} {width * cap * 1.04:.0f}",
                  position=f"{x:.0f} {height * (1 - cap / 2) + 0.4:.0f} {z:.0f}", colour=snow)


def skyline(name, chance, azimuths, heights, count, distances=(230, 380)):
    """Houses with windows, which are lit at night. Materials: 0 the facades."""
    model = Model("The town round the ballpark. Its facades have a picture for the day and one for the "
                  "night.")
    tints = ["#FFFFFF", "#EFF4FA", "#FFF4E6", "#E6EEF6", "#FBEDE4", "#DDE8F4"]
    step = (azimuths[1] - azimuths[0]) / count
    for i in range(count):
        azimuth = azimuths[0] + step * (i + chance.uniform(0.2, 0.8))
        x, z = polar(azimuth, chance.uniform(*distances))
        height, width = chance.uniform(*heights), chance.uniform(20, 36)
        model.box(x, 0, z, (round(width), round(height), round(width * 0.8)), chance.choice(tints),
                  rotation=f"0 {azimuth + chance.uniform(-12, 12):.0f} 0")
    model.save(f"{name}/Buildings.xml")


def around(colour, about="What lies round the ballpark."):
    """For all that the floodlights don't reach."""
    model = Model(about)
    model.add("Disc", size="860 1 860", position=f"0 -0.4 {CENTRE_Z}", colour=colour)
    return model


def masts(name, places, colour="#9AA5B1", lights=()):
    """Floodlights at (x, z, height), and their twins. `lights`: other lamps, as places."""
    towers = Model("The masts of the floodlights.")
    lamps = Model("Their lamps, which shine by themselves. Materials: 0 paint, 1 glow.")
    for x, z, height in places:
        yaw = math.atan2(-x, 30 - z)
        rotation = f"12 {math.degrees(yaw):.0f} 0"
        facing = f"102 {math.degrees(yaw):.0f} 0"
        towers.add("Cylinder", sides=8, size=f"1.4 {height} 1.4", taper="0.6",
                   position=f"{x} {height / 2} {z}", colour=colour, twin="true")
        towers.add("Box", size="12 6 0.8", position=f"{x} {height + 2} {z}",
                   rotation=rotation, colour="#7C8894", twin="true")
        for row in range(2):
            for column in range(-2, 3):
                along = column * 2.2
                towers.add("Disc", sides=10, size="1.7 1 1.7", rotation=facing, colour="#D5DEE6",
                           position=f"{x + along * math.cos(yaw) + 0.42 * math.sin(yaw):.2f} "
                                    f"{height + 0.7 + row * 2.5:.2f} "
                                    f"{z - along * math.sin(yaw) + 0.42 * math.cos(yaw):.2f}",
                           twin="true")
                lamps.add("Disc", sides=10, size="1.8 1 1.8", rotation=facing, colour="#FFFBE8",
                          position=f"{x + along * math.cos(yaw) + 0.6 * math.sin(yaw):.2f} "
                                   f"{height + 0.7 + row * 2.5:.2f} "
                                   f"{z - along * math.sin(yaw) + 0.6 * math.cos(yaw):.2f}",
                          twin="true")
        lamps.add("SoftDisc", sides=16, size="46 1 46", rotation=f"-78 {math.degrees(yaw):.0f} 0", part=1,
                  position=f"{x + 2 * math.sin(yaw):.2f} {height + 2} {z + 2 * math.cos(yaw):.2f}",
                  colour="#FFF6D070", twin="true")
    for x, y, z in lights:
        lamps.add("Ellipsoid", sides=12, size="4.4 4 4.4", position=f"{x:.1f} {y} {z:.1f}", colour="#FFF4C4")
        lamps.add("SoftDisc", sides=16, size="50 1 50", rotation="-84 0 0", part=1, colour="#FFE9A0A0",
                  position=f"{x:.1f} {y} {z - 4:.1f}")
    towers.save(f"{name}/Towers.xml")
    lamps.save(f"{name}/Lamps.xml", baked=False)


def stadium(letter, ground_name, buildings=False, towers="Towers"):
    """The node tree that puts the parts together."""
    folder, name = f"Models/Stadium/{letter}", f"STADIUM_TYPE_{letter}"
    paint = "Models/Stadium/Paint"

    def part(node, mesh, materials, more="", inner=""):
        return (f'    <node name="{node}"{more}><MeshRenderer mesh="{mesh}" '
                f'materials="{materials}"/>{inner}</node>')
    lit, dusk = ("", "") if letter == "E" else (f'<NightTint colour="{c}"/>'
                                                for c in ("#E4E8F6", "#B0B9D6"))
    lines = [f'<node name="{name}">', "    <NighterLightController/>",
             part("Field", f"Models/Stadium/{ground_name}", paint, inner=lit),
             part("Stands", f"{folder}/Stands", f"{paint};Models/Stadium/People",
                  inner=f"{dusk}<NoisyAnim2014/>")]
    if letter != "E":
        lines.append(part("Around", f"{folder}/Around", paint, inner="<NightTint/>"))
    if buildings:
        lines.append(part("Buildings", f"{folder}/Buildings", "Models/Stadium/Facade",
                          inner="<BuildingTextureSwitcher/>"))
    lines += [part(towers, f"{folder}/{towers}", paint, inner=dusk),
              part(f"{name}_light", f"{folder}/Lamps", f"{paint};Models/Stadium/Halo",
                   ' active="false"'),
              '    <node copy="Models/Stadium/Colliders">', *seats(), "    </node>", "</node>", ""]
    (RESOURCES / "Stadiums").mkdir(exist_ok=True)
    (RESOURCES / f"Stadiums/{name}.xml").write_text("\n".join(lines))


def seats():
    """Plates on which balls come down."""
    lines, plate = [], 360 / 28
    for start, depth, low, high, turn, yaw in SEATS:
        count = max(round(turn / plate), 1)
        length = math.hypot(depth, high - low)
        wide = 2 * (FENCE + start + depth) * math.tan(math.radians(turn / count / 2))
        slope = math.degrees(math.atan2(high - low, depth))
        for i in range(count):
            azimuth = yaw - turn / 2 + turn / count * (i + 0.5)
            x, z = polar(azimuth, FENCE + start + depth / 2)
            lines.append(f'        <node name="Seats" position="{x:.1f} {(low + high) / 2 - 0.5:.1f} {z:.1f}" '
                         f'rotation="{-slope:.1f} {azimuth:.1f} 0"><BoxCollider '
                         f'size="{wide:.1f} 1 {length:.1f}" bounciness="0.2" friction="0.8"/>'
                         '<CatchingCrowd/></node>')
    SEATS.clear()
    return lines


THREE_MASTS = ((28, 166, 42), (62, 140, 38), (104, 92, 36), (112, 20, 46))


def capital():
    """A: the big open ballpark in the park of a town."""
    chance = random.Random(1)
    model = Model("Fence, stands and trees of the ballpark in the park. Materials: 0 paint, 1 people.")
    fence(model, "#1E5B4F")
    deck(model, 3, 29, 4, 18, "#D8D4C8", 166)
    eye(model)
    main_stand(model)
    model.save("A/Stands.xml")
    model = around("#7FA56B")
    grove(model, chance, (-80, 80), (116, 130), 64, 24, ["#4E8B4A", "#5E9C50", "#427A46"])
    model.save("A/Around.xml")
    skyline("A", chance, (-75, 75), (44, 96), 17)
    masts("A", THREE_MASTS)
    stadium("A", "Field", buildings=True)


def harbour():
    """B: low stands, the sea behind the outfield, a lighthouse and sails."""
    chance = random.Random(2)
    model = Model("The ballpark at the harbour, with the sea. Materials: 0 paint, 1 people.")
    fence(model, "#1F4E79", rail="#FFFFFF")
    for side in (-1, 1):
        deck(model, 3, 18, 4, 11, "#F1F4F6", 60, side * 53, back="#8FC3DD", seats="#E4F2FF")
    eye(model, "#16324F", 40, 6.5)
    model.note("lawn behind centre field")
    model.ring([(30, 1.2), (2, 2.6)], "#79B86A", 44)
    model.ring([(2, 2.6), (2, 0)], "#F1F4F6", 44)
    main_stand(model, wall="#F1F4F6", roof="#FFFFFF", under="#9DB9CC", decks=1, seats="#E4F2FF")
    model.save("B/Stands.xml")
    model = around("#3F8FB8", "The sea, a pier with its lighthouse, sails.")
    model.ring([(62, -0.2), (0, -0.2)], "#D9CDB4")
    x, z = polar(-9, 215)
    model.box(x, 0, z, (70, 3, 9), "#B8B2A6")
    for level, (colour, width) in enumerate((("#FFFFFF", 9), ("#D8453B", 8.2), ("#FFFFFF", 7.4),
                                             ("#D8453B", 6.6), ("#FFFFFF", 5.8))):
        model.add("Cylinder", sides=16, size=f"{width} 9 {width}", taper="0.9", colour=colour,
                  position=f"{x:.1f} {7.5 + 9 * level:.1f} {z:.1f}")
    model.add("Cylinder", sides=16, size="7 1 7", position=f"{x:.1f} 48.5 {z:.1f}", colour="#2B3A4A")
    model.add("Cylinder", sides=16, size="4 4 4", position=f"{x:.1f} 51 {z:.1f}", colour="#FFE9A0")
    model.add("Cone", sides=24, size="6 4 6", position=f"{x:.1f} 55 {z:.1f}", colour="#D8453B")
    for azimuth, distance, size in ((7, 250, 32), (13, 300, 36), (20, 260, 26), (-24, 290, 34),
                                    (-36, 250, 30), (34, 310, 36)):
        x, z = polar(azimuth, distance)
        model.add("Cone", sides=24, size=f"{size * 0.5:.0f} {size} 1.5", position=f"{x:.1f} {size / 2 + 3:.1f} {z:.1f}",
                  colour=chance.choice(["#FFFFFF", "#FBF3E2", "#F7D6CF"]))
        model.box(x, 0, z, (size * 0.6, 3, 4), "#4A5A6C")
    hills(model, ((-60, 390, 260, 44), (-38, 400, 220, 30), (62, 395, 280, 38)), ("#6FA0A8", "#7DADB2"))
    model.save("B/Around.xml")
    masts("B", ((30, 160, 36), (60, 136, 32), (104, 92, 32), (112, 20, 40)), "#E6EBEF",
          [(polar(-9, 215)[0], 51, polar(-9, 215)[1])])
    stadium("B", "Field")


def garden():
    """C: the old ballpark of brick and ivy, with an earthen infield and wooded hills."""
    chance = random.Random(3)
    model = Model("The old ballpark of brick and ivy. Materials: 0 paint, 1 people.")
    fence(model, "#3B6E3A", rail="#E9DCC2", height=3.6)
    deck(model, 3, 24, 4.4, 15, "#A4553F", 166, rail="#E9DCC2", back="#8A4636", seats="#FFF4E2")
    eye(model, "#24452F", 30, 6.5)
    main_stand(model, wall="#A4553F", roof="#5B6B5A", under="#3F4A40", seats="#FFF4E2")
    model.note("posts of brick along the top")
    for azimuth in range(-78, 79, 12):
        x, z = polar(azimuth, FENCE + 28)
        model.box(x, 15, z, (1.8, 4.4, 1.8), "#A4553F", rotation=f"0 {azimuth} 0")
    model.save("C/Stands.xml")
    model = around("#6E9A5C")
    greens = ["#3F7A45", "#55904C", "#6BA353", "#8BAE58"]
    grove(model, chance, (-80, 80), (110, 126), 80, 26, greens)
    hills(model, ((-48, 330, 240, 62), (-18, 350, 230, 50), (12, 340, 260, 66), (44, 330, 240, 54),
                  (-75, 340, 220, 48), (74, 340, 230, 60)), ("#5D8C5C", "#6C9B66", "#527F57"))
    model.save("C/Around.xml")
    masts("C", THREE_MASTS, "#6D7A70")
    stadium("C", "FieldEarth")


def city():
    """D: a ring of two decks with a white roof between the towers of a city."""
    chance = random.Random(4)
    model = Model("The ring of two decks in the city. Materials: 0 paint, 1 people.")
    fence(model, "#22314F", rail="#F07A2C")
    deck(model, 3, 22, 4, 13, "#E4E7EC", 166, rail="#F07A2C", back="#C9D0DA", ends=False)
    for side in (-1, 1):
        deck(model, 22, 18, 17, 28, "#D4DAE3", 56, side * 55, rail="#F07A2C", back="#C9D0DA")
        model.note("its roof")
        model.ring([(22, 36), (42, 39)], "#9AA8BA", 56, side * 55)
        model.ring([(44, 40), (22, 37), (22, 36)], "#FFFFFF", 56, side * 55)
    eye(model, "#1B2740", 36, 6.5)
    main_stand(model, wall="#E4E7EC", roof="#FFFFFF", under="#9AA8BA")
    model.save("D/Stands.xml")
    model = around("#8D99A6")
    model.save("D/Around.xml")
    skyline("D", chance, (-70, 70), (80, 190), 26, (240, 390))
    masts("D", ((50, 140, 44), (112, 20, 50)))
    stadium("D", "FieldRings", buildings=True)


def dome():
    """E: all under one roof, bright by day and by night."""
    model = Model("The dome. Materials: 0 paint, 1 people.")
    fence(model, "#1D3F8F", rail="#FFD23F", height=3.6)
    deck(model, 3, 26, 4.4, 15, "#C8D2E0", 172, rail="#FFD23F", back="#93A4BC", ends=False)
    eye(model, "#14264D", 36, 6.5)
    deck(model, 1, 25, 3, 15, "#C8D2E0", 190, 180, rail="#FFD23F", back="#93A4BC", ends=False)
    deck(model, 24, 22, 19, 34, "#B4C2D6", 200, 180, rail="#FFD23F", back="#93A4BC")
    model.save("E/Stands.xml")
    model = Model("The dome's wall and roof, in the light of its lamps.")
    model.ring([(52, 46), (52, 0)], "#B9C8DC")
    model.ring([(51.6, 42), (51.6, 40)], "#FFD23F")
    top, wide = 46, FENCE + 52

    def height(part):
        return top + 34 * math.sqrt(1 - part * part)
    arc = [i / 9 for i in range(10)]
    model.add("Lathe", position=f"0 0 {CENTRE_Z}", colour="#E9F0F8",
              points=";".join(f"{wide * part:.1f} {height(part):.1f}" for part in arc))
    for azimuth in range(0, 180, 15):
        line = [(wide * part, height(part) - 1.2) for part in (-1, -0.96, -0.86, -0.7, -0.48, -0.2, 0.2,
                                                               0.48, 0.7, 0.86, 0.96, 1)]
        for (r0, y0), (r1, y1) in zip(line, line[1:]):
            x, z = polar(azimuth, (r0 + r1) / 2)
            model.add("Box", size=f"0.9 1.6 {math.hypot(r1 - r0, y1 - y0) + 0.6:.1f}",
                      position=f"{x:.1f} {(y0 + y1) / 2:.1f} {z:.1f}", colour="#C6D4E6",
                      rotation=f"{math.degrees(math.atan2(y0 - y1, r1 - r0)):.1f} {azimuth} 0")
    for part in (0.3, 0.6, 0.82):
        model.ring([(wide * part - FENCE - 0.6, height(part) - 1.8), (wide * part - FENCE + 0.6,
                                                                    height(part) - 1.8)], "#C6D4E6")
    model.save("E/Roof.xml", baked=False)
    lamps = Model("Rings of lamps below the roof. Materials: 0 paint, 1 glow.")
    for part, count in ((0.45, 20), (0.71, 32)):
        for i in range(count):
            x, z = polar(360 / count * (i + 0.5), wide * part)
            y = height(part) - 2.6
            lamps.add("Ellipsoid", sides=8, size="3.4 0.8 3.4", position=f"{x:.1f} {y:.1f} {z:.1f}",
                      colour="#FFFDF2")
            if i % 2 == 0 and abs(x) < 70 and z > CENTRE_Z:  # those that the batter sees
                lamps.add("SoftDisc", sides=16, size="18 1 18", rotation="-84 0 0", part=1, colour="#FFFFFF60",
                          position=f"{x:.1f} {y:.1f} {z - 2:.1f}")
    lamps.save("E/Lamps.xml", baked=False)
    stadium("E", "FieldTurf", towers="Roof")


def highland():
    """F: red seats, timber roofs, and mountains with snow."""
    chance = random.Random(6)
    model = Model("The ballpark below the mountains. Materials: 0 paint, 1 people.")
    fence(model, "#7C2D2D", rail="#F4E9D8")
    deck(model, 3, 22, 4, 13, "#E8DFD0", 166, rail="#F4E9D8", back="#B5543F", seats="#FFE6DC")
    eye(model, "#3A1F22", 34, 6.5)
    main_stand(model, wall="#E8DFD0", roof="#B5543F", under="#8A5F43", seats="#FFE6DC")
    model.note("flags along the top")
    for i, azimuth in enumerate(range(-76, 77, 8)):
        x, z = polar(azimuth, FENCE + 26)
        model.box(x, 13, z, (0.25, 9, 0.25), "#F4F1E8")
        model.box(x + 1.7, 19.4, z, (3.2, 2, 0.1), ("#D8453B", "#FFFFFF", "#2F6FB0")[i % 3])
    model.save("F/Stands.xml")
    model = around("#7EA873")
    grove(model, chance, (-80, 80), (106, 120), 70, 21, ["#2F6B4A", "#3C7A52", "#2A5E44"])
    mountains(model, ((-58, 385, 250, 84), (-36, 400, 230, 98), (-13, 395, 250, 112),
                      (5, 405, 230, 90), (24, 395, 260, 104), (46, 400, 240, 88), (66, 390, 240, 80)))
    hills(model, ((-46, 300, 230, 42), (-14, 310, 240, 34), (24, 305, 260, 40), (58, 300, 220, 36)),
          ("#5F9270", "#6A9D78"))
    model.save("F/Around.xml")
    masts("F", THREE_MASTS, "#8B7460")
    stadium("F", "FieldRings")


def practice():
    """TUTORIAL: the school's ground, with its house, a net and cherry trees."""
    chance = random.Random(7)
    model = Model("The practice ground of a school. Materials: 0 paint, 1 people.")
    fence(model, "#2F7D5B", rail="#FFFFFF", height=2.2)
    eye(model, "#22543F", 22, 6, y=2)
    model.save("TUTORIAL/Stands.xml")
    model = around("#86AE72")
    model.note("banks of grass, and two rows of benches")
    model.ring([(22, 5), (4, 0)], "#79B86A", 300, 180)
    for side in (-1, 1):
        deck(model, 3, 8, 2.2, 6, "#D9C7A5", 24, side * 118, rail="#FFFFFF", back="#A98C62")
    model.note("the school")
    for x, width, height in ((-46, 62, 22), (8, 46, 30), (52, 42, 20)):
        model.box(x, 0, 196, (width, height, 16), "#F3EDE0")
        model.box(x, height, 196, (width + 2, 1.6, 18), "#9C5B48")
        for floor in range(int(height // 8)):
            for column in range(int(width // 7)):
                model.box(x - width / 2 + 4 + column * 7, 3 + floor * 7.6, 187.8, (4, 3.8, 0.4), "#7FA7C4")
    model.add("Cylinder", sides=16, size="6 0.6 6", rotation="90 0 0", position="8 26.6 187.4", colour="#FFFFFF")
    model.box(8, 26.6, 186.9, (0.5, 2.2, 0.2), "#22303F")
    model.box(8.8, 26.4, 186.9, (1.8, 0.5, 0.2), "#22303F")
    model.note("cherry trees in bloom")
    grove(model, chance, (-75, 75), (92, 108), 48, 12, ["#F6B8CC", "#FACBD9", "#F2A6BF", "#FBDDE6"])
    grove(model, chance, (105, 255), (98, 112), 60, 11, ["#F6B8CC", "#5E9C50", "#6BA85A", "#FACBD9"])
    hills(model, ((-50, 360, 260, 50), (0, 390, 300, 40), (52, 360, 260, 56)), ("#7FA982", "#8DB58C"))
    hills(model, ((140, 370, 280, 44), (185, 380, 300, 52), (228, 370, 270, 42)), ("#7FA982", "#8DB58C"))
    model.save("TUTORIAL/Around.xml")
    masts("TUTORIAL", ((70, 110, 22),), "#D5DBE0")
    stadium("TUTORIAL", "FieldEarth")


def colliders():
    """What a hit ball touches: the ground, and a ring of plates whose tops look at home plate."""
    plates, height = 28, 4
    wide = 2 * (FENCE + 0.5) * math.tan(math.pi / plates)
    lines = ["<!-- What a hit ball touches. The fence's plates look inwards with their tops. -->",
             '<node name="Colliders">',
             '    <node name="Ground" position="0 -0.5 50"><BoxCollider size="500 1 500" bounciness="0.3" '
             'friction="0.6"/></node>', '    <node name="Fence">']
    for i in range(plates):
        azimuth = 360 / plates * (i + 0.5)
        x, z = polar(azimuth, FENCE + 0.25)
        lines.append(f'        <node position="{x:.2f} {height / 2} {z:.2f}" '
                     f'rotation="90 {azimuth - 180:.2f} 0"><BoxCollider size="{wide:.2f} 0.5 {height}"/>'
                     "<FenceBehaviour/></node>")
    lines += ["    </node>", "</node>", ""]
    (OUT / "Colliders.xml").write_text("\n".join(lines))


def facade():
    """One side of a house; the night has lamps behind some windows."""
    chance = random.Random(5)
    width, height, columns, floors = 192, 384, 12, 24
    lit = [[chance.random() < 0.45 for _ in range(columns)] for _ in range(floors)]
    warm = [[chance.choice(((255, 226, 150), (255, 240, 200), (210, 232, 255))) for _ in range(columns)]
            for _ in range(floors)]
    for path, wall, glass in ((OUT / "Facade.png", (238, 243, 248), (150, 184, 214)),
                              (RESOURCES / "Images/Stadium/all_background_night.png", (34, 42, 66),
                               (20, 28, 48))):
        path.parent.mkdir(exist_ok=True)
        pixels = bytearray()
        for y in range(height):
            for x in range(width):
                column, floor = x * columns // width, y * floors // height
                in_window = 3 <= x % 16 < 13 and 4 <= y % 16 < 13
                colour = wall
                if in_window:
                    colour = warm[floor][column] if wall[0] < 100 and lit[floor][column] else glass
                    if wall[0] > 100 and (x + y) % 16 < 5:
                        colour = (178, 206, 230)
                pixels += bytes(colour)
        write_png(path, pixels, width, height, channels=3)


def people():
    """Rows of heads and shirts that repeat. Each fourth of the height shows the same people; in every
    other one, those who cheer have their hands up."""
    chance = random.Random(4)
    width, rows, seats, poses = 512, 4, 32, 4
    shirts = [(240, 240, 236), (214, 72, 72), (62, 104, 178), (246, 196, 84), (70, 140, 110),
              (235, 235, 240), (40, 52, 84), (226, 140, 90), (240, 240, 236)]
    skins = [(240, 200, 160), (228, 182, 142), (205, 156, 120)]
    hairs = [(40, 34, 34), (60, 44, 36), (30, 30, 38), (200, 60, 60), (50, 80, 150)]
    row_height, seat_width = 32, width // seats
    seats_colour, step_colour = (88, 96, 110), (118, 126, 138)
    height = rows * row_height
    pixels = [[seats_colour if y % row_height < row_height - 5 else step_colour] * width
              for y in range(height * poses)]
    for row in range(rows):
        for seat in range(seats):
            if chance.random() < 0.1:
                continue
            middle = seat * seat_width + seat_width // 2 + chance.randint(-2, 2)
            shirt, skin, hair = (chance.choice(c) for c in (shirts, skins, hairs))
            top = 4 + chance.randint(0, 4)
            cheers = chance.random() < 0.4
            for pose in range(poses):
                up = cheers and pose % 2 == 1
                for y in range(row_height):
                    for x in range(-8, 9):
                        head, body = y - top - 6, y - top - 22
                        if x * x / 20 + head * head / 26 <= 1:
                            colour = skin if head > -1 else hair
                        elif body > -11 and x * x / 50 + body * body / 150 <= 1:
                            colour = shirt
                        elif up and abs(x) in (6, 7) and top - 4 <= y < top + 16:
                            colour = skin if y < top + 3 else shirt
                        else:
                            continue
                        pixels[pose * height + row * row_height + y][(middle + x) % width] = colour
    flat = bytes(value for line in pixels for colour in line for value in colour)
    write_png(OUT / "People.png", flat, width, height * poses, channels=3)


if __name__ == "__main__":
    field("Field", ("#5C9A4A", "#67A653", "#62A14E", "#6DAD59"), "#C99767", "#B98B5E")
    field("FieldEarth", ("#568F47", "#5F9A4E", "", ""), "#B98458", "#A97A50", earthen=True)
    field("FieldRings", ("#4F9448", "#5DA353", "#569C4D", "#63AA59"), "#C08A5C", "#B07E54", rings=True)
    field("FieldTurf", ("#3F9A5B", "#49A866", "#439F60", "#4DAC6A"), "#B9805A", "#A3644A")
    for build in (capital, harbour, garden, city, dome, highland, practice, colliders, facade, people):
        build()
