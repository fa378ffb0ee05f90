#!/usr/bin/env python3
"""Draws the pictures of the quest with rsvg-convert and pngquant: what lies on its map, its banners and
backgrounds, and the places and people of its stories.

    tools/make_quest.py [a part of the file names]
"""
import concurrent.futures
import math
import pathlib
import random
import subprocess
import sys

CONTENT = pathlib.Path(__file__).parent.parent / "content"
BUNDLE, STORY = CONTENT / "bundles/matchup", CONTENT / "bundles/story"
MAP = CONTENT / "resources/Images/MatchUp"
NAVY, PAPER, CALM, ACCENT, GOLD = "#17375E", "#FFFFFF", "#2F6FB0", "#D9580F", "#E8B33A"
pictures = {}  # file -> SVG


def add(file, width, height, drawing):
    pictures[file] = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{drawing}</svg>'


def gradient(name, *colours, across=False):
    stops = "".join(f'<stop offset="{i / (len(colours) - 1):g}" stop-color="{c}"/>' for i, c in enumerate(colours))
    return f'<linearGradient id="{name}" x2="{int(across)}" y2="{int(not across)}">{stops}</linearGradient>'


def rays(x, y, colour, opacity, count=18, reach=1600):
    half = math.pi / count / 2
    wedges = "".join(f"M{x} {y} L{x + reach * math.cos(a - half):.0f} {y + reach * math.sin(a - half):.0f} "
                     f"L{x + reach * math.cos(a + half):.0f} {y + reach * math.sin(a + half):.0f} Z "
                     for a in (2 * math.pi * i / count for i in range(count)))
    return f'<path d="{wedges}" fill="{colour}" opacity="{opacity}"/>'


# The map

def draw_map():
    ball = ('<g fill="none" stroke="{0}" stroke-width="7" stroke-linecap="round"><circle cx="64" cy="64" r="30" fill="#FFFFFF"/>'
            '<path d="M46 42 C58 54 58 74 46 86 M82 42 C70 54 70 74 82 86"/></g>')
    for name, pale, colour in (("AreaButton", "#FFB070", ACCENT), ("AreaButtonCleared", "#8FD0FF", CALM),
                               ("AreaButtonCompleted", "#FFF0A8", "#D99A12")):
        add(MAP / f"{name}.png", 128, 128, gradient("light", colour, pale) +
            f'<rect width="128" height="128" fill="url(#light)"/><circle cx="64" cy="64" r="47" fill="none" stroke="#FFFFFF" stroke-opacity="0.5" stroke-width="4"/>' +
            ball.format(colour))
    dashes = '<g fill="{0}" stroke="{1}" stroke-width="3">' + "".join(
        f'<rect x="{x}" y="5" width="19" height="14" rx="7"/>' for x in range(5, 252, 32)) + "</g>"
    half = dashes.replace(''.join(f'<rect x="{x}" y="5" width="19" height="14" rx="7"/>' for x in range(133, 252, 32)), "")
    add(MAP / "Line.png", 256, 24, dashes.format("#FFFFFF", ACCENT))
    add(MAP / "LineCleared.png", 256, 24, dashes.format("#8FD0FF", NAVY))
    add(MAP / "LineStart.png", 256, 24, half.format("#FFFFFF", ACCENT))
    star = "M64 16 L78 46 L111 50 L87 73 L93 106 L64 90 L35 106 L41 73 L17 50 L50 46 Z"
    for name, colour, mark in (("Emblem", NAVY, PAPER), ("EmblemFinish", "#B97A0A", "#FFF0A8")):
        add(MAP / f"{name}.png", 128, 128, f'<circle cx="64" cy="64" r="61" fill="{PAPER}"/><circle cx="64" cy="64" r="55" fill="{colour}"/>'
            f'<path d="{star}" fill="{mark}" transform="translate(6.4 6) scale(0.9)"/>')


# Banners: what was cleared, what is new

def draw_banners():
    def banner(name, word, small, colours, edge):
        add(BUNDLE / f"{name}.png", 640, 260, gradient("light", *colours) +
            f'<defs><clipPath id="band"><path d="M0 44 L640 22 V216 L0 238 Z"/></clipPath></defs>'
            f'<path d="M0 38 L640 16 V222 L0 244 Z" fill="{PAPER}"/><g clip-path="url(#band)"><rect width="640" height="260" fill="{edge}"/>{rays(320, 130, PAPER, 0.12)}</g>'
            f'<g font-family="Nimbus Sans" font-weight="bold" font-style="italic" text-anchor="middle" stroke-linejoin="round" transform="rotate(-2 320 130)">'
            f'<text x="320" y="148" font-size="{84 if len(word) < 11 else 74}" stroke="#0B1626" stroke-width="18">{word}</text>'
            f'<text x="320" y="148" font-size="{84 if len(word) < 11 else 74}" fill="url(#light)" stroke="{PAPER}" stroke-width="2">{word}</text></g>'
            f'<text x="320" y="202" font-family="IPAexGothic" font-size="30" text-anchor="middle" fill="{PAPER}" stroke="{PAPER}" stroke-width="1.2" transform="rotate(-2 320 130)">{small}</text>')
    banner("WORLDCLEAR", "WORLD CLEAR", "ワールドを制覇しました！", ("#FFFFFF", "#FFE08A", "#F2A81C"), "#1C4C86")
    banner("allWORLDdominate", "ALL WORLDS", "全ワールド制覇！", ("#FFFFFF", "#FFD0E0", "#E0487A"), "#5A2A8A")
    banner("AREACLEAR", "AREA CLEAR", "エリアをクリアしました！", ("#FFFFFF", "#BFE6FF", "#3E9AE0"), "#1E6B58")
    banner("newWORLDrelease", "NEW WORLD", "新しいワールドへ行けます！", ("#FFFFFF", "#D8FFB0", "#63B42C"), "#A8461A")
    add(BUNDLE / "upper_banner_mask.png", 256, 64, f'<rect width="256" height="64" rx="14" fill="{PAPER}"/>')


# Backgrounds of 640 x 1136 units, larger than they seem: phones differ

def sky(*colours):
    return gradient("sky", *colours) + '<rect width="640" height="1136" fill="url(#sky)"/>'


def cloud(x, y, size, opacity=0.85, colour=PAPER):
    return (f'<g fill="{colour}" opacity="{opacity}" transform="translate({x} {y}) scale({size})"><circle cx="0" cy="0" r="30"/>'
            '<circle cx="34" cy="-14" r="38"/><circle cx="76" cy="-2" r="32"/><rect x="-28" y="0" width="136" height="30" rx="15"/></g>')


def ballpark(top, light, dark, seat, lamp):
    """Stands and the field, from `top` down."""
    people = random.Random(7)
    dots = "".join(f'<circle cx="{people.uniform(-10, 650):.0f}" cy="{top + 70 + people.random() ** 0.8 * 130:.0f}" r="4.5" '
                   f'fill="{people.choice((PAPER, ACCENT, GOLD, CALM, seat))}" opacity="0.7"/>' for _ in range(420))
    lamps = "".join(f'<rect x="{x - 5}" y="{top - 130}" width="10" height="200" fill="{seat}"/><rect x="{x - 52}" y="{top - 170}" width="104" height="54" rx="8" fill="{lamp}"/>'
                    for x in (70, 570))
    strips = "".join(f'<path d="M{320 + (x - 320) * 0.45:.0f} {top + 210} L{320 + (x + 46 - 320) * 0.45:.0f} {top + 210} L{320 + (x + 46 - 320) * 2.4:.0f} 1136 L{320 + (x - 320) * 2.4:.0f} 1136 Z" fill="{dark}"/>'
                     for x in range(-460, 1100, 92))
    return (f'{lamps}<path d="M-20 {top + 60} Q320 {top + 10} 660 {top + 60} V{top + 230} H-20 Z" fill="{seat}"/>{dots}'
            f'<rect y="{top + 196}" width="640" height="18" fill="{NAVY}"/><rect y="{top + 210}" width="640" height="940" fill="{light}"/>{strips}')


def draw_backgrounds():
    add(BUNDLE / "stage_day.png", 640, 1136, sky("#3E9AE0", "#BFE6FF") + cloud(80, 150, 1.2) + cloud(420, 90, 0.9) + cloud(330, 250, 0.7) +
        ballpark(330, "#6CB95C", "#5BA84E", "#5F7FA5", "#EAF4FF"))
    add(BUNDLE / "stage_evening.png", 640, 1136, sky("#5A4A9A", "#F08A4A", "#FFD08A") + cloud(90, 190, 1.2, 0.5, "#FFC0A0") + cloud(420, 120, 0.9, 0.5, "#FFC0A0") +
        ballpark(330, "#7F9A48", "#6F8A3E", "#6A4A6E", "#FFF0C0"))
    stars = random.Random(3)
    add(BUNDLE / "stage_night.png", 640, 1136, sky("#081226", "#1C3A6E") + "".join(
        f'<circle cx="{stars.uniform(0, 640):.0f}" cy="{stars.uniform(0, 340):.0f}" r="{stars.uniform(1, 3):.1f}" fill="#DCEBFF"/>' for _ in range(90)) +
        ballpark(330, "#3E7A52", "#356C48", "#24385E", "#FFFDF0"))
    add(BUNDLE / "event_world_bg.png", 640, 1136, sky("#2A1450", "#7A3AA8", "#E07A4A") + rays(320, 420, PAPER, 0.07) + cloud(60, 860, 2, 0.18) + cloud(360, 960, 2.2, 0.2))
    add(BUNDLE / "worldbg.png", 640, 1136, sky("#0E2A50", "#2F6FB0", "#8FC6EE") + rays(320, 300, PAPER, 0.06) + cloud(40, 900, 2, 0.3) + cloud(380, 1000, 2.3, 0.35) + cloud(200, 1080, 2.4, 0.4))
    add(BUNDLE / "ra_bg1.png", 640, 1136, sky("#14304E", "#2C5F8C", "#0E2238") + rays(320, 430, "#8FD0FF", 0.08) +
        '<g fill="none" stroke="#8FD0FF" stroke-opacity="0.16" stroke-width="3">' + "".join(f'<circle cx="320" cy="430" r="{r}"/>' for r in range(120, 900, 90)) + "</g>")
    add(BUNDLE / "ra_bg2.png", 640, 1136, sky("#2A1010", "#6A1E14", "#1C0A0C") + rays(320, 430, "#FFB070", 0.08))
    add(BUNDLE / "ra_bg3.png", 640, 1136, rays(320, 430, "#FFE08A", 0.35, 14))
    add(BUNDLE / "ra_bg4.png", 640, 1136, '<radialGradient id="glow"><stop stop-color="#FFF6C9"/><stop offset="1" stop-color="#FF8A1C" stop-opacity="0"/></radialGradient>'
        '<circle cx="320" cy="430" r="420" fill="url(#glow)" opacity="0.8"/>')
    flames = "".join(f'M{x} 1136 C{x - 40} {1000 - h} {x + 50} {980 - h} {x + 20} {760 - h} C{x + 110} {900 - h} {x + 120} {1020 - h} {x + 90} 1136 Z '
                     for x, h in ((-50, 0), (60, 90), (170, 10), (280, 130), (390, 20), (500, 100), (600, 0)))
    add(BUNDLE / "kiainyuukon.png", 640, 1136, gradient("fire", "#FFE08A", "#FF6A1C", "#B01C10") + f'<path d="{flames}" fill="url(#fire)" opacity="0.55"/>')
    add(BUNDLE / "kiainyuukon_base.png", 640, 640, '<radialGradient id="glow"><stop stop-color="#FFFFFF" stop-opacity="0.9"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></radialGradient>'
        '<circle cx="320" cy="320" r="320" fill="url(#glow)"/>')
    add(BUNDLE / "nyuukonframe.png", 640, 1136, f'<path d="M0 0 H640 V1136 H0 Z M22 22 V1114 H618 V22 Z" fill="#3A1414" fill-rule="evenodd"/>'
        f'<rect x="20" y="20" width="600" height="1096" rx="8" fill="none" stroke="{GOLD}" stroke-width="5"/>' + "".join(
            f'<circle cx="{x}" cy="{y}" r="9" fill="{GOLD}"/>' for x in (20, 620) for y in (20, 1116)))


# Stories

def draw_places():
    add(STORY / "01.png", 640, 1136, sky("#3E9AE0", "#BFE6FF") + cloud(80, 130, 1.2) + cloud(420, 200, 0.9) + ballpark(380, "#6CB95C", "#5BA84E", "#5F7FA5", "#EAF4FF"))
    lockers = "".join(f'<rect x="{x}" y="210" width="116" height="520" rx="8" fill="#5F86AC"/><rect x="{x + 10}" y="224" width="96" height="420" rx="5" fill="#42658A"/>'
                      f'<rect x="{x + 30}" y="250" width="56" height="100" rx="10" fill="{c}"/><circle cx="{x + 58}" cy="690" r="10" fill="{GOLD}"/>'
                      for x, c in zip(range(8, 640, 126), (PAPER, ACCENT, PAPER, CALM, PAPER)))
    add(STORY / "02.png", 640, 1136, f'<rect width="640" height="1136" fill="#DCE6EE"/><rect width="640" height="170" fill="#C2D2DF"/>{lockers}'
        '<rect y="730" width="640" height="406" fill="#B98A5E"/><rect y="730" width="640" height="14" fill="#8A5F3A"/>'
        '<rect x="60" y="790" width="520" height="34" rx="8" fill="#E3BE92"/><rect x="90" y="824" width="24" height="90" fill="#8A5F3A"/><rect x="526" y="824" width="24" height="90" fill="#8A5F3A"/>')
    windows = "".join(f'<rect x="{x}" y="{y}" width="150" height="190" fill="#9CCBEA" stroke="#7A5A40" stroke-width="10"/><path d="M{x + 75} {y} V{y + 190} M{x} {y + 95} H{x + 150}" stroke="#7A5A40" stroke-width="6"/>'
                      for x in (60, 245, 430) for y in (150,))
    add(STORY / "03.png", 640, 1136, f'<rect width="640" height="1136" fill="#F1E4CD"/>{windows}<rect y="620" width="640" height="516" fill="#8A5F3A"/>'
        f'<rect x="70" y="500" width="500" height="170" rx="12" fill="#A9744A"/><rect x="50" y="480" width="540" height="36" rx="10" fill="#C99160"/>'
        f'<path d="M440 480 V420 H480 V480" fill="{GOLD}"/><circle cx="460" cy="400" r="34" fill="{GOLD}"/><rect x="120" y="440" width="130" height="40" rx="4" fill="{PAPER}"/>')


def person(hair, skin, shirt, extra, mood, style):
    """Waist up, 335 x 535."""
    mouth = {"calm": "M152 196 Q168 204 184 196", "smile": "M148 190 Q168 216 188 190 Z", "shout": "M152 188 Q168 180 184 188 Q188 218 168 220 Q148 218 152 188 Z"}[mood]
    brow = {"calm": 0, "smile": -3, "shout": 6}[mood]
    return (f'<path d="M40 535 C40 400 90 330 168 326 C246 330 296 400 296 535 Z" fill="{shirt}"/><path d="M140 290 H196 V340 Q168 372 140 340 Z" fill="{skin}"/>'
            f'<g transform="translate(0 44)">{style[0]}<ellipse cx="168" cy="168" rx="80" ry="94" fill="{skin}"/>'
            f'<g fill="#2A1C18"><ellipse cx="136" cy="160" rx="10" ry="14"/><ellipse cx="200" cy="160" rx="10" ry="14"/></g><g fill="{PAPER}"><circle cx="139" cy="155" r="4"/><circle cx="203" cy="155" r="4"/></g>'
            f'<path d="M120 {134 + brow} L150 {130 - brow} M186 {130 - brow} L216 {134 + brow}" stroke="{hair}" stroke-width="7" stroke-linecap="round"/>'
            f'<path d="{mouth}" fill="{"none" if mood == "calm" else "#8A2A2A"}" stroke="#8A3A34" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"/>'
            f'<g fill="#F09A8A" opacity="0.45"><ellipse cx="116" cy="192" rx="15" ry="9"/><ellipse cx="220" cy="192" rx="15" ry="9"/></g>{style[1]}</g>{extra}')


def draw_people():
    long_hair = ('<path d="M72 180 C60 40 276 40 264 180 L276 330 Q250 350 232 320 L230 150 H106 L104 320 Q86 350 60 330 Z" fill="#5A3422"/>',
                 '<path d="M84 160 C86 70 160 62 190 74 C240 78 256 120 252 162 C236 130 214 112 196 104 C170 128 118 130 84 160 Z" fill="#6E4430"/>')
    suit = (f'<path d="M120 336 L168 420 L216 336 L236 346 L190 535 H146 L100 346 Z" fill="{PAPER}"/><path d="M158 372 H178 L184 470 L168 496 L152 470 Z" fill="{ACCENT}"/>'
            f'<path d="M104 340 L150 450 L128 535 H40 C40 420 70 360 104 340 Z M232 340 L186 450 L208 535 H296 C296 420 266 360 232 340 Z" fill="{NAVY}"/>'
            '<g fill="none" stroke="#2A3C52" stroke-width="5"><circle cx="136" cy="204" r="24"/><circle cx="200" cy="204" r="24"/><path d="M160 204 H176"/></g>')
    short_hair = ("", f'<path d="M80 150 C70 60 130 44 170 48 C230 46 268 80 256 150 L244 122 H92 Z" fill="#2C2A30"/><path d="M66 108 C80 40 256 40 270 108 L286 118 Q168 92 50 118 Z" fill="#B58A4C"/><rect x="74" y="90" width="188" height="16" fill="#7A5A2C"/>')
    vest = (f'<path d="M120 336 L168 396 L216 336 L230 344 L200 535 H136 L106 344 Z" fill="#F4EFE4"/><path d="M100 340 L150 535 H40 C40 420 66 362 100 340 Z M236 340 L186 535 H296 C296 420 270 362 236 340 Z" fill="#7A8F5A"/>'
            f'<path d="M110 340 L150 470 M226 340 L186 470" stroke="{NAVY}" stroke-width="8"/><rect x="122" y="458" width="92" height="62" rx="10" fill="#2A2F38"/><circle cx="168" cy="490" r="22" fill="#8FC6EE" stroke="#DCE6EE" stroke-width="6"/>')
    for i, mood in enumerate(("calm", "smile", "shout"), 1):
        add(STORY / f"hisho_{i:02}.png", 335, 535, person("#5A3422", "#FBD9BE", NAVY, suit, mood, long_hair))
        add(STORY / f"kisha_{i:02}.png", 335, 535, person("#2C2A30", "#F2C6A0", "#7A8F5A", vest, mood, short_hair))


def draw(item):
    file, svg = item
    file.parent.mkdir(parents=True, exist_ok=True)
    png = subprocess.run(["rsvg-convert"], input=svg.encode(), stdout=subprocess.PIPE, check=True).stdout
    file.write_bytes(subprocess.run(["pngquant", "--speed", "1", "-"], input=png, stdout=subprocess.PIPE, check=True).stdout)


def main():
    for part in (draw_map, draw_banners, draw_backgrounds, draw_places, draw_people):
        part()
    wanted = sys.argv[1] if len(sys.argv) > 1 else ""
    with concurrent.futures.ThreadPoolExecutor(4) as threads:
        list(threads.map(draw, [item for item in pictures.items() if wanted in str(item[0])]))


if __name__ == "__main__":
    main()
