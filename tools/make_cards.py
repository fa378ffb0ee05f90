#!/usr/bin/env python3
"""Draws the textures of the card screens with rsvg-convert and pngquant: frames, ranks and seasons
of the cards that are put together on the screen, backs of cards, the viewer. What cards look like stands in
samples/cards, from which the sample image server draws the finished ones.

    tools/make_cards.py [a part of the file names]
"""
import base64
import concurrent.futures
import json
import math
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).parent.parent
LOOKS = ROOT / "samples/cards"
IMAGES = ROOT / "content/resources/Images/Card"
BUNDLES = ROOT / "content/bundles"
looks = json.loads((LOOKS / "looks.json").read_text())
pictures = {}  # file -> SVG

# Ranks with frames of their own, by year
FRAMES = {2019: (10, 11, 12, 13), 2020: (12, 13, 14), 2021: (13, 14, 15), 2022: (14, 15, 16),
          2023: (15, 16, 17), 2024: (16, 17, 18), 2025: (17, 18, 19)}
SUFFIXES = {10: "dia", 11: "xtr", 12: "glr", 13: "vng", 14: "skw", 15: "prm", 16: "mjs", 17: "hrc",
            18: "fal", 19: "tri"}
PLAIN, PRIZE = 7, 8  # the looks of all other ranks, and of prizes


def part(name, words):
    """A drawing of samples/cards with words in place of their names in braces."""
    text = (LOOKS / f"{name}.svg").read_text()
    return re.sub(r"\{(\w+)\}", lambda word: words[word[1]], text)


def rank_words(rank):
    look = looks["ranks"][rank]
    foil1, foil2, foil3 = look["foil"]
    return {"foil1": foil1, "foil2": foil2, "foil3": foil3, "dark": look["dark"],
            "glow": look["glow"], "rank": look["name"]}


def add(file, width, height, drawing):
    pictures[file] = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">'
                      f"{drawing}</svg>")


def frame(year, role, rank):
    words = rank_words(rank) | next(look for look in looks["years"] if look["year"] == year)
    titles = next(titles for titles in looks["titles"] if titles["role"] == role)
    for i, title in enumerate(titles["words"], 1):
        words[f"title{i}"] = title
    words["titleSize"] = str(titles["size"])
    words["titles"] = part("titles", words)
    return part("frame", words)


def draw_years():
    for year, ranks in FRAMES.items():
        folder = BUNDLES / f"card{year}"
        kinds = [("", PLAIN), ("_pz", PRIZE)] + [("_" + SUFFIXES[rank], rank) for rank in ranks]
        for role in [titles["role"] for titles in looks["titles"]]:
            for suffix, rank in kinds:
                add(folder / f"frame_{role}{suffix}.png", 560, 818, frame(year, role, rank))
        for rank in range(3, 20):
            add(folder / f"rarityStar{rank - 3}.png", 190, 60, part("rank_mark", rank_words(rank)))
            add(folder / f"pz_rarityStar{rank - 3}.png", 190, 60,
                part("rank_mark", rank_words(rank) | {"foil1": "#B97A0A", "foil2": "#F2BE3C"}))
        # Later years have the newest frames until they get their own.
        for marked in range(year, year + 11 if year == max(FRAMES) else year + 1):
            for season in range(1, 5):
                words = {"year": str(marked), "season": str(season), "dark": "#101828"}
                add(folder / f"season_{marked % 100}{season:02}.png", 130, 70, part("season_mark", words))


def draw_champions():
    """The border of a champion's card, over the frame of its year."""
    star = "M0 -13L4 -4.5L13 -4L6 2L8.5 11L0 6L-8.5 11L-6 2L-13 -4L-4 -4.5Z"
    for club, look in enumerate(looks["clubs"], 1):
        add(BUNDLES / "card2019" / f"champion_{club:02}.png", 560, 818,
            '<linearGradient id="g" x2="1" y2="1"><stop stop-color="#B97A0A"/><stop offset="0.25" stop-color="#FFF3C4"/><stop offset="0.5" stop-color="#F2BE3C"/>'
            '<stop offset="0.75" stop-color="#FFF3C4"/><stop offset="1" stop-color="#B97A0A"/></linearGradient>'
            f'<path fill-rule="evenodd" d="M0 0H560V818H0Z M38 18Q18 18 18 38V780Q18 800 38 800H522Q542 800 542 780V38Q542 18 522 18Z" fill="{look["colour"]}"/>'
            '<g fill="none" stroke="url(#g)"><rect x="4" y="4" width="552" height="810" rx="26" stroke-width="7"/>'
            '<rect x="18" y="18" width="524" height="782" rx="20" stroke-width="4"/></g>'
            f'<path d="M132 0H400L384 24L400 48H132L148 24Z" fill="{look["dark"]}" stroke="url(#g)" stroke-width="4"/>'
            f'<g fill="url(#g)"><path d="{star}" transform="translate(170 24)"/><path d="{star}" transform="translate(362 24)"/>'
            '<text x="266" y="33" font-family="Nimbus Sans" font-weight="bold" font-size="25" text-anchor="middle">CHAMPION</text></g>')


HEADING = ('<rect x="24" y="{y}" width="512" height="30" rx="7" fill="{c}"/><text x="38" y="{t}" '
           'font-family="IPAexGothic" font-size="18" fill="#FFFFFF" stroke="#FFFFFF" '
           'stroke-width="0.5">{text}</text>')
FIELD = ('<g transform="translate(418 327) scale(1 0.86)"><path d="M0 84 L-118 -34 Q0 -118 118 -34Z" fill="#4E9A5E"/>'
         '<path d="M0 84 L-70 14 Q0 -44 70 14Z" fill="#D8B07A"/><path d="M0 60 L-42 18 L0 -20 L42 18Z" '
         'fill="#5FAE6F"/><path d="M0 84 L-118 -34 M0 84 L118 -34" stroke="#FFFFFF" stroke-width="3"/></g>')


def back(colour, dark, headings, field):
    drawing = (f'<rect width="560" height="818" fill="{dark}"/><rect x="10" y="10" width="540" '
               f'height="798" rx="18" fill="#F4F7FA"/><path d="M10 84V28Q10 10 28 10H532Q550 10 550 28V84Z" '
               f'fill="{colour}"/><path d="M10 84H550" stroke="#E8B33A" stroke-width="5"/>')
    for y, text in headings:
        drawing += HEADING.format(y=y, t=y + 21, text=text, c=colour)
    return drawing + (FIELD if field else "")


def draw_backs():
    folder = BUNDLES / "cardatlas"
    player = [(222, "守備適性"), (404, "{}"), (526, "サブアビリティ"), (676, "成績")]
    batter = [(y, text.format("打順適性")) for y, text in player]
    pitcher = [(y, text.format("変化球")) for y, text in player]
    kinds = {"batterBg_2019": ("#1D4F8A", "#0C2444", batter, True),
             "pitcherBg_2019": ("#8A2A2A", "#421010", pitcher, True),
             "mascotBg_2025": ("#C2571A", "#6A2A04", [(222, "ポジション"), (404, "応援の効果"), (582, "サブアビリティ")], False),
             "mascotBg_2015": ("#3F7A4E", "#193A22", [(222, "ポジション"), (404, "カードの効果")], False),
             "pitcherBg_profile": ("#5E3A8A", "#2A1448", [(222, "守備適性"), (404, "変化球"), (516, "プロフィール")], True),
             "mascotBg_profile": ("#5E3A8A", "#2A1448", [(222, "ポジション"), (404, "プロフィール")], False)}
    for name, kind in kinds.items():
        add(folder / f"{name}.png", 560, 818, back(*kind))
    for club in [*range(15), 20, 30, 31]:  # 0, 13 and 14 are teams of players from several clubs, or none
        is_club = club not in (0, 13, 14)
        colour, dark = looks["clubs"][(club - 1) % 12].values() if is_club else ("#5B6775", "#2E3742")
        add(folder / f"number_back{club}.png", 84, 122,
            f'<path d="M0 0H84V122L42 104L0 122Z" fill="{colour}"/><path d="M0 0H84V10H0Z" fill="{dark}"/>')
        add(folder / f"CardBgBm{club}.png", 560, 250,
            f'<linearGradient id="a" x2="0" y2="1"><stop stop-color="{colour}" stop-opacity="0.95"/>'
            f'<stop offset="1" stop-color="{dark}"/></linearGradient><path d="M14 22L546 0.6V236H14Z" fill="url(#a)"/>'
            '<path d="M14 22L546 0.6" stroke="#FFFFFF" stroke-width="5"/>')
    add(folder / "subabiLine.png", 500, 4, '<rect width="500" height="4" rx="2" fill="#B9C6D3"/>')
    rays = "".join(f'<path d="M280 130L{x} -40L{x + 44} -40Z M280 130L{x} 300L{x + 44} 300Z"/>'
                   for x in range(-200, 760, 96))
    add(folder / "abilityBg.png", 560, 260,
        '<linearGradient id="a" x2="0" y2="1"><stop stop-color="#17375E"/><stop offset="1" stop-color="#2F6FB0"/>'
        f'</linearGradient><rect width="560" height="260" rx="18" fill="url(#a)"/><clipPath id="c"><rect width="560" height="260" rx="18"/></clipPath>'
        f'<g fill="#FFFFFF" opacity="0.13" clip-path="url(#c)">{rays}</g>')
    add(folder / "abilityUp.png", 420, 90,
        '<linearGradient id="a" x2="0" y2="1"><stop stop-color="#FFF3B0"/><stop offset="1" stop-color="#D9580F"/></linearGradient>'
        '<g font-family="Nimbus Sans" font-weight="bold" font-style="italic" font-size="62" text-anchor="middle" stroke-linejoin="round">'
        '<text x="210" y="66" stroke="#17375E" stroke-width="16">LEVEL UP!</text><text x="210" y="66" stroke="#FFFFFF" stroke-width="8">LEVEL UP!</text>'
        '<text x="210" y="66" fill="url(#a)">LEVEL UP!</text></g>')


def draw_common():
    add(IMAGES / "CardMask.png", 560, 818, '<rect width="560" height="818" rx="28" fill="#FFFFFF"/>')
    add(IMAGES / "CardPlate.png", 560, 818,
        '<radialGradient id="a" cy="0.35"><stop stop-color="#3A4C63"/><stop offset="1" stop-color="#141D2B"/></radialGradient>'
        '<rect width="560" height="818" fill="url(#a)"/><g fill="#0E1622"><circle cx="280" cy="250" r="88"/>'
        '<path d="M186 236Q190 140 280 140Q370 140 374 236Z"/><path d="M90 640Q96 370 280 370Q464 370 470 640Z"/></g>')
    add(IMAGES / "Shine.png", 80, 16,
        '<linearGradient id="a"><stop stop-color="#FFFFFF" stop-opacity="0"/><stop offset="0.6" stop-color="#FFFFFF" stop-opacity="0.75"/>'
        '<stop offset="0.8" stop-color="#FFFFFF" stop-opacity="0.2"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient><rect width="80" height="16" fill="url(#a)"/>')
    add(IMAGES / "Autograph.png", 260, 110,
        '<path d="M14 78Q40 10 58 30Q66 50 40 82Q88 30 96 62Q104 86 130 50Q150 24 152 58Q152 84 184 50Q204 36 206 60Q212 76 248 34M30 94Q130 76 236 88" '
        'fill="none" stroke="#FFFFFF" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>')
    award = (ROOT / "content/art/Card/Card/award.svg").read_text()
    pictures[IMAGES / "Award.png"] = award


def draw_viewer():
    folder = BUNDLES / "cardviewer"
    lights = "".join(f'<path d="M{x} -40L{x - 260} 1200H{x + 60}Z"/>' for x in (80, 330, 600))
    add(folder / "BG.png", 640, 1136,
        '<radialGradient id="a" cy="0.42" r="0.75"><stop stop-color="#2F6FB0"/><stop offset="0.6" stop-color="#17375E"/><stop offset="1" stop-color="#081628"/></radialGradient>'
        f'<rect width="640" height="1136" fill="url(#a)"/><g fill="#FFFFFF" opacity="0.05">{lights}</g>'
        '<path d="M0 1000Q320 930 640 1000V1136H0Z" fill="#0B1E36"/><path d="M0 1000Q320 930 640 1000" fill="none" stroke="#5FA0E0" stroke-opacity="0.5" stroke-width="4"/>')
    add(folder / "header.png", 640, 110,
        '<linearGradient id="a" x2="0" y2="1"><stop stop-color="#F2BE3C"/><stop offset="1" stop-color="#D9580F"/></linearGradient>'
        '<path d="M0 0H640V78L320 108L0 78Z" fill="url(#a)"/><text x="320" y="66" font-family="Nimbus Sans" font-weight="bold" font-style="italic" '
        'font-size="52" text-anchor="middle" fill="#FFFFFF" stroke="#7A2A04" stroke-width="8" paint-order="stroke">NEWS CARD</text>')


def whole(name, words):
    """The same, with the drawings that a drawing names."""
    text = (LOOKS / f"{name}.svg").read_text()
    return re.sub(r"\{(\w+)\}", lambda word: words[word[1]] if word[1] in words else whole(word[1], words), text)


def draw_gacha():
    """The show of a draw."""
    folder, images = BUNDLES / "gacha", ROOT / "content/resources/Images/Gacha"
    # Lines towards the card; long and short in turn, so that no pattern shows
    rays = ""
    for i in range(90):
        angle, near = i * 4 + i * 37 % 5 * 0.5, 190 + i * 53 % 7 * 14
        wide = 0.5 + i * 29 % 5 * 0.28
        points = [(near, 0), (560, -wide), (560, wide)]
        path = " ".join(f"{384 + r * math.cos(math.radians(angle + a)):.1f} {384 + r * math.sin(math.radians(angle + a)):.1f}"
                        for r, a in points)
        rays += f'<path d="M{path}Z"/>'
    add(folder / "effect_focusing_line.png", 768, 768, f'<g fill="#FFFFFF">{rays}</g>')
    arrows = "".join(f'<path d="M{x} {y}L{x + 60} {y - 70}L{x + 120} {y}V{y + 46}L{x + 60} {y - 24}L{x} {y + 46}Z"/>'
                     for x, y in ((30, 300), (220, 190), (410, 330), (110, 560), (330, 500), (30, 760), (420, 700), (230, 790)))
    add(folder / "effect_up.png", 560, 818,
        '<linearGradient id="a" x2="0" y2="1"><stop stop-color="#FFF8D0"/><stop offset="1" stop-color="#FFB020" stop-opacity="0.25"/></linearGradient>'
        f'<g fill="url(#a)">{arrows}</g>')

    mascot = {"fur": "#F2A13A", "furLight": "#FFE9C4", "club": "#D93A2B", "clubDark": "#8A1C12", "shirt": "#F7F8FA",
              "shirtShade": "#C9D2DE", "glow": "#FFE08A", "number": "00", "trim": "#FFE08A", "scale": "0.95"}
    for name, pose, box in (("gacha_tobbo", "mascot_bear", "10 20 540 608"), ("gacha_tobbo_L", "mascot_rabbit", "-30 -80 620 660")):
        mascot["pose"] = whole(pose, mascot)
        width, height = 480, round(480 * int(box.split()[3]) / int(box.split()[2]))
        add(folder / f"{name}.png", width, height, f'<svg viewBox="{box}" width="{width}" height="{height}">{whole("player", mascot)}</svg>')
    lines = "".join(f'<rect x="{i * 83 % 620 - 60}" y="{12 + i * 11.6:.0f}" width="{120 + i * 47 % 230}" height="{2 + i % 3 * 2}"/>' for i in range(29))
    add(folder / "gacha_tobbo_bg.png", 640, 360,
        '<linearGradient id="a"><stop stop-color="#C22A1A"/><stop offset="1" stop-color="#FFB020"/></linearGradient>'
        f'<path d="M0 26L640 0V334L0 360Z" fill="url(#a)"/><g fill="#FFFFFF" opacity="0.55">{lines}</g>'
        '<path d="M0 26L640 0M0 360L640 334" stroke="#FFF3C4" stroke-width="8"/>')

    star = "M0 -100L25 -34L95 -31L40 12L59 81L0 42L-59 81L-40 12L-95 -31L-25 -34Z"
    foil = ('<linearGradient id="f" x2="1" y2="1"><stop stop-color="#8A5400"/><stop offset="0.3" stop-color="#F2BE3C"/><stop offset="0.5" stop-color="#FFF6D0"/>'
            '<stop offset="0.7" stop-color="#F2BE3C"/><stop offset="1" stop-color="#8A5400"/></linearGradient>'
            '<radialGradient id="n" cy="0.45" r="0.7"><stop stop-color="#2F6FB0"/><stop offset="1" stop-color="#0B1E3E"/></radialGradient>')
    spokes = "".join(f'<path d="M0 0L{900 * math.cos(a):.0f} {900 * math.sin(a):.0f}L{900 * math.cos(a + 0.13):.0f} {900 * math.sin(a + 0.13):.0f}Z"/>'
                     for a in (i * math.pi / 12 for i in range(24)))
    add(images / "Cover.png", 560, 818,
        f'{foil}<rect width="560" height="818" rx="28" fill="url(#f)"/><clipPath id="c"><rect x="20" y="20" width="520" height="778" rx="16"/></clipPath>'
        f'<g clip-path="url(#c)"><rect width="560" height="818" fill="url(#n)"/><g transform="translate(280 409)" fill="#FFFFFF" opacity="0.09">{spokes}</g></g>'
        f'<g transform="translate(280 409)"><circle r="176" fill="none" stroke="url(#f)" stroke-width="14"/><path d="{star}" transform="scale(1.35)" fill="url(#f)" stroke="#FFF6D0" stroke-width="4"/></g>')
    add(images / "BoardCover.png", 768, 864,
        f'{foil}<rect width="768" height="864" fill="url(#n)"/><g transform="translate(384 380)"><g fill="#FFFFFF" opacity="0.08">{spokes}</g>'
        f'<path d="{star}" transform="scale(2.4)" fill="url(#f)" stroke="#FFF6D0" stroke-width="3"/></g>'
        '<text x="384" y="760" font-family="Nimbus Sans" font-weight="bold" font-style="italic" font-size="104" text-anchor="middle" '
        'fill="#FFF6D0" stroke="#0B1E3E" stroke-width="18" paint-order="stroke">GOOD LUCK!</text>')
    add(images / "Net.png", 64, 64, '<path d="M0 0H64M0 0V64M0 64H64M64 0V64" stroke="#DCE8F4" stroke-width="5"/>')

    # Items as cards: what the sample image server has for them
    for icon in (ROOT / "samples/images/img/item" / f"{name}.png" for name in ("large1", "large3", "drink", "ticket", "medal")):
        data = base64.b64encode(icon.read_bytes()).decode()
        add(ROOT / f"samples/images/img/itemcard/{icon.name}", 560, 818,
            f'{foil}<rect width="560" height="818" rx="28" fill="url(#f)"/><rect x="16" y="16" width="528" height="786" rx="18" fill="url(#n)"/>'
            f'<clipPath id="c"><rect x="16" y="16" width="528" height="786" rx="18"/></clipPath><g clip-path="url(#c)"><g transform="translate(280 400)" fill="#FFFFFF" opacity="0.1">{spokes}</g></g>'
            f'<circle cx="280" cy="400" r="196" fill="#FFFFFF" opacity="0.92"/><image x="120" y="240" width="320" height="320" href="data:image/png;base64,{data}"/>'
            '<text x="280" y="742" font-family="Nimbus Sans" font-weight="bold" font-style="italic" font-size="64" text-anchor="middle" fill="url(#f)">ITEM</text>')


def render(item):
    file, svg = item
    file.parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(["rsvg-convert", "-o", str(file)], input=svg.encode(), check=True)
    subprocess.run(["pngquant", "--speed", "1", "--skip-if-larger", "--force", "--ext", ".png", str(file)])


draw_common()
draw_backs()
draw_viewer()
draw_years()
draw_champions()
draw_gacha()
wanted = sys.argv[1] if len(sys.argv) > 1 else ""
with concurrent.futures.ThreadPoolExecutor(4) as pool:
    list(pool.map(render, [item for item in pictures.items() if wanted in str(item[0])]))
