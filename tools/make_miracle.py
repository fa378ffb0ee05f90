#!/usr/bin/env python3
"""Draws the large pictures of the mascot's events: the bundles goldenteam, miracleslot and boxgacha.
Needs rsvg-convert."""
import pathlib
import subprocess

from make_pennant import ballpark

BUNDLES = pathlib.Path(__file__).parent.parent / "content/bundles"
GOLD, NAVY = "#F2BE3C", "#0E2440"
FRUITS = {  # light, dark, what the player reads
    "muscat": ("#A5D65C", "#4E8A26", "マスカット"), "apple": ("#FF7A66", "#B3261E", "リンゴ"),
    "pineapple": ("#FFD25A", "#C07A10", "パイナップル"), "dia": ("#BFF0FF", "#2F8FD0", "ダイアモンド")}


def picture(path, width, height, drawing):
    file = BUNDLES / f"{path}.png"
    file.parent.mkdir(parents=True, exist_ok=True)
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{drawing}</svg>'
    subprocess.run(["rsvg-convert", "-o", str(file)], input=svg.encode(), check=True)


def shade(top, bottom, name="shade"):
    return (f'<linearGradient id="{name}" x2="0" y2="1"><stop stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{bottom}"/></linearGradient>')


def glow(width, height, colour, strength=0.9):
    return (f'<radialGradient id="glow"><stop stop-color="{colour}" stop-opacity="{strength}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>'
            f'<ellipse cx="{width / 2}" cy="{height / 2}" rx="{width / 2}" ry="{height / 2}" fill="url(#glow)"/>')


def words(text, x, y, size, fill="url(#word)", edge="#3A1A05"):
    style = (f'font-family="IPAexGothic" font-weight="bold" font-size="{size}" text-anchor="middle" '
             f'stroke-linejoin="round"')
    return (f'<g {style}><text x="{x}" y="{y}" stroke="{edge}" stroke-width="{size / 4}">{text}</text>'
            f'<text x="{x}" y="{y}" stroke="#FFFFFF" stroke-width="{size / 9}">{text}</text>'
            f'<text x="{x}" y="{y}" fill="{fill}" stroke="{fill}" stroke-width="2">{text}</text></g>')


def banner(path, text, top="#FFF3B0", bottom="#E0752F", size=76):
    picture(path, 640, 150, shade(top, bottom, "word") + words(text, 320, 102, size))


def bear(x, y, scale):
    """The mascot's head with his cap."""
    return (f'<g transform="translate({x} {y}) scale({scale})"><g fill="#C98A2B"><circle cx="-62" cy="-58" r="30"/>'
            f'<circle cx="62" cy="-58" r="30"/><ellipse rx="92" ry="84"/></g>'
            f'<circle cx="-62" cy="-58" r="15" fill="#8A5A14"/><circle cx="62" cy="-58" r="15" fill="#8A5A14"/>'
            f'<path d="M-86 -28C-78 -92 78 -92 86 -28C40 -48 -40 -48 -86 -28Z" fill="#C8372D"/>'
            f'<path d="M-60 -34C-30 -50 30 -50 60 -34C84 -30 96 -20 92 -10C40 -30 -40 -30 -92 -10C-96 -20 -84 -30 -60 -34Z" fill="#8E1F18"/>'
            f'<text y="-48" font-family="Nimbus Sans" font-weight="bold" font-size="34" text-anchor="middle" fill="#FFFFFF">T</text>'
            f'<ellipse cy="34" rx="44" ry="34" fill="#F4DDB4"/><ellipse cy="18" rx="15" ry="10" fill="#3A2418"/>'
            f'<path d="M-20 38Q0 62 20 38" fill="none" stroke="#3A2418" stroke-width="7" stroke-linecap="round"/>'
            f'<circle cx="-36" cy="4" r="9" fill="#3A2418"/><circle cx="36" cy="4" r="9" fill="#3A2418"/></g>')


def fruit(name, x, y, scale):
    light, dark, _ = FRUITS[name]
    shapes = {
        "muscat": "".join(f'<circle cx="{20 * (column - (3 - row) / 2 + 0.0)}" cy="{18 * row - 18}" r="12" fill="{light}" stroke="{dark}" stroke-width="3"/>'
                          for row in range(4) for column in range(4 - row)) + f'<path d="M0 -32V-50" stroke="{dark}" stroke-width="6"/>',
        "apple": f'<path d="M0 -20C-46 -44 -58 8 -30 38C-16 52 -8 44 0 44C8 44 16 52 30 38C58 8 46 -44 0 -20Z" fill="{light}" stroke="{dark}" stroke-width="4"/>'
                 f'<path d="M0 -22Q2 -40 12 -50" fill="none" stroke="#6B4A2C" stroke-width="6"/>',
        "pineapple": f'<ellipse cy="12" rx="30" ry="38" fill="{light}" stroke="{dark}" stroke-width="4"/>'
                     f'<path d="M-24 -8L20 42M24 -8L-20 42M-30 14L6 50M30 14L-6 50" stroke="{dark}" stroke-width="3"/>'
                     f'<path d="M0 -22L-24 -48L-8 -40L0 -58L8 -40L24 -48Z" fill="#4E8A26"/>',
        "dia": f'<path d="M-28 -34H28L52 -6L0 50L-52 -6Z" fill="{light}" stroke="{dark}" stroke-width="4"/>'
               f'<path d="M-52 -6H52M-28 -34L-16 -6L0 50L16 -6L28 -34M-16 -6L0 -34L16 -6" fill="none" stroke="{dark}" stroke-width="3"/>'}
    return f'<g transform="translate({x} {y}) scale({scale})">{shapes[name]}</g>'


def chest(is_open):
    lid = ('<path d="M40 96L60 20Q200 -20 340 20L360 96Z" fill="#8A5A14" stroke="#3A2418" stroke-width="8"/>'
           if is_open else '<path d="M40 130V90Q200 0 360 90V130Z" fill="#B97A0A" stroke="#3A2418" stroke-width="8"/>')
    shine = '<path d="M60 130L0 0H400L340 130Z" fill="#FFF3B0" opacity="0.5"/>' if is_open else ""
    return (f'{shine}{lid}<rect x="40" y="126" width="320" height="160" rx="14" fill="#8A5A14" stroke="#3A2418" stroke-width="8"/>'
            f'<path d="M40 170H360" stroke="{GOLD}" stroke-width="14"/><rect x="172" y="136" width="56" height="66" rx="10" fill="{GOLD}" stroke="#3A2418" stroke-width="6"/>'
            f'<circle cx="200" cy="164" r="9" fill="#3A2418"/>')


def events():
    picture("goldenteam/TOBBOcoin", 220, 220,
            f'<circle cx="110" cy="110" r="104" fill="#B97A0A"/><circle cx="110" cy="110" r="92" fill="{GOLD}"/>' + bear(110, 122, 0.72))
    banner("goldenteam/font_TOBBOrush", "トッボラッシュ！")
    banner("miracleslot/font_TOBBOrush_B", "トッボラッシュ！", "#FFFFFF", "#D98BF0")
    banner("miracleslot/rush_end", "ラッシュ終了", "#E8F1FB", "#5B8CC0")
    banner("miracleslot/miracle_end", "ミラクルゾーン終了", "#E8F1FB", "#5B8CC0", 60)
    picture("miracleslot/Treasure01", 400, 300, chest(False))
    picture("miracleslot/Treasure02", 400, 300, chest(True))
    pages = {"1": ("#1F4470", NAVY), "2": ("#C8372D", "#4A1210")}
    pages.update({name: (dark, NAVY) for name, (_, dark, _) in FRUITS.items()})
    for name, (top, bottom) in pages.items():
        ornament = fruit(name, 560, 120, 1.5) if name in FRUITS else bear(566, 126, 0.8)
        picture(f"miracleslot/page_{name}", 640, 190,
                shade(top, bottom) + f'<rect width="640" height="190" fill="url(#shade)"/><g opacity="0.16">{ornament}</g>')
    for name, (light, dark, word) in FRUITS.items():
        banner(f"miracleslot/get_{name}", f"{word}ゲット！", "#FFFFFF", light, 52)
        banner(f"miracleslot/font_{name}", "ミラクルゾーン！", "#FFFFFF", light)
        picture(f"miracleslot/cutin_{name}", 640, 300,
                shade("#FFFFFF", light, "word") + f'<rect y="40" width="640" height="220" fill="{dark}" opacity="0.85"/>'
                + fruit(name, 90, 150, 1.5) + fruit(name, 550, 150, 1.5) + words("ミラクルゾーン", 320, 140, 54) + words("あと　　戦", 320, 226, 44))


def zone():
    """The season's ballpark while the miracle zone lasts."""
    rays = "".join(f'<path d="M320 520L{x} 0H{x + 54}Z" fill="#FFE08A" opacity="0.13"/>' for x in range(-240, 880, 110))
    places = {"muscat": (56, 420, 1), "apple": (200, 250, 1), "dia": (440, 250, 0.9), "pineapple": (588, 410, 1)}
    fruits = "".join(fruit(name, *place) for name, place in places.items())
    picture("miracleslot/bg_rush_slot", 640, 1138,
            ballpark("#2A0F45", "#A83A6A", "#4A1A5C", "#2A6A4A") + rays + f'<g opacity="0.8">{fruits}</g>')


def case(colour, label):
    """A glass box full of capsules."""
    balls = "".join(f'<circle cx="{66 + 46 * column + 23 * (row % 2)}" cy="{226 - 34 * row}" r="22" fill="{("#E0452F", GOLD, "#2F8FD0", "#F4F7FA")[(row * 3 + column * 5) % 4]}"/>'
                    for row in range(4) for column in range(8 - row % 2))
    return (f'{shade(colour, NAVY)}<rect x="14" y="14" width="432" height="330" rx="26" fill="url(#shade)"/>'
            f'<rect x="34" y="64" width="392" height="200" rx="16" fill="#DDEBFA"/>{balls}'
            f'<path d="M50 76H210L90 252H50Z" fill="#FFFFFF" opacity="0.35"/>'
            f'<rect x="34" y="64" width="392" height="200" rx="16" fill="none" stroke="{GOLD}" stroke-width="8"/>'
            f'<text x="230" y="50" font-family="Nimbus Sans" font-weight="bold" font-size="34" text-anchor="middle" fill="#FFFFFF">{label}</text>'
            f'<circle cx="230" cy="304" r="28" fill="{GOLD}"/><rect x="196" y="298" width="68" height="12" rx="6" fill="{NAVY}"/>')


def boxes():
    colours = ["#7FC4F5", "#7FC4F5", "#A5D65C", "#A5D65C", "#F2BE3C", "#F2BE3C", "#FF8A6A", "#FF8A6A", "#D98BF0", "#D98BF0"]
    for bundle in ("boxgacha", "miracleslot"):
        for grade, colour in enumerate(colours, 1):
            picture(f"{bundle}/case_grade_{grade}", 460, 358, case(colour, "TOBBO BOX"))
        for letter in "ABC":
            picture(f"{bundle}/case_loop_{letter}", 460, 358, case({"A": "#5A5F70", "B": "#7A4A5A", "C": "#3A6A5A"}[letter], "TOBBO BOX"))
        for name, top, bottom in (("bg_grade_1_2", "#2F6FB0", NAVY), ("bg_loop_ABC", "#3A3F55", "#0A0D18")):
            rays = "".join(f'<path d="M320 420L{x} 0H{x + 50}Z" fill="#FFFFFF" opacity="0.06"/>' for x in range(-200, 840, 100))
            picture(f"{bundle}/{name}", 640, 1138, shade(top, bottom) + f'<rect width="640" height="1138" fill="url(#shade)"/>{rays}')
    lights = {"grade1_2": "#7FC4F5", "grade3_4": "#A5D65C", "grade5_6": GOLD, "grade7_8": "#FF8A6A", "grade9_10": "#D98BF0", "loopABC": "#FFFFFF"}
    for name, colour in lights.items():
        picture(f"boxgacha/light_{name}_1", 560, 440, glow(560, 440, colour, 0.5))
        picture(f"boxgacha/light_{name}_2", 640, 200, glow(640, 200, colour, 0.35))
    picture("boxgacha/light_white", 400, 120, glow(400, 120, "#FFFFFF", 0.4))
    for name in ("grade1_2", "grade3_4", "grade5_6", "grade7_8_9_10", "loopABC"):
        picture(f"boxgacha/shadow_case_{name}", 480, 60, glow(480, 60, "#000000", 0.6))
        picture(f"boxgacha/shadow_tobbo_{name}", 180, 40, glow(180, 40, "#000000", 0.6))
    picture("boxgacha/tobbo", 200, 240,
            '<path d="M30 240C30 170 60 150 100 150C140 150 170 170 170 240Z" fill="#C8372D"/>' + bear(100, 98, 0.92))


def capsules():
    picture("boxgacha/ball_white", 240, 120, '<path d="M0 120A120 120 0 0 1 240 120Z" fill="#F4F7FA"/><path d="M40 90A90 90 0 0 1 100 34" fill="none" stroke="#FFFFFF" stroke-width="14" stroke-linecap="round"/>')
    rainbow = "".join(f'<stop offset="{i / 4}" stop-color="{colour}"/>' for i, colour in enumerate(("#E0452F", GOLD, "#6CC04A", "#2F8FD0", "#B04AC8")))
    fills = {"rainbow": f'<linearGradient id="ball">{rainbow}</linearGradient>', "gold": shade("#FFE08A", "#C07A10", "ball"),
             "red": shade("#FF7A66", "#B3261E", "ball"), "blue": shade("#7FC4F5", "#2F6FB0", "ball")}
    for rank, (name, fill) in enumerate(fills.items(), 1):
        light = {"rainbow": "#FFFFFF", "gold": "#FFE08A", "red": "#FF8A6A", "blue": "#7FC4F5"}[name]
        picture(f"boxgacha/ball_{name}", 240, 120, fill + '<path d="M0 0A120 120 0 0 0 240 0Z" fill="url(#ball)"/>')
        picture(f"boxgacha/ef_ball_{name}", 560, 560, glow(560, 560, light))
        picture(f"boxgacha/card{rank}", 300, 180,
                fill + f'<rect width="300" height="180" rx="18" fill="url(#ball)"/><rect x="14" y="14" width="272" height="152" rx="10" fill="#FFFBEA"/>'
                + shade("#FF8A3A", "#B3261E", "word") + words(f"{rank}等", 150, 118, 84))


if __name__ == "__main__":
    events()
    zone()
    boxes()
    capsules()
