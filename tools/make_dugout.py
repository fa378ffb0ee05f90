#!/usr/bin/env python3
"""Draws the backgrounds of the dugout's screens, 640 x 1138 units each, and the pictures of items that
develop cards. Needs rsvg-convert and ImageMagick."""
import pathlib
import subprocess

FOLDER = pathlib.Path(__file__).parent.parent / "content/bundles/dugout2016"
WIDTH, HEIGHT = 640, 1138


def place(x, y):
    """From the middle of the screen, y upwards, as scenes count."""
    return f"{WIDTH / 2 + x:g},{HEIGHT / 2 - y:g}"


def write(name, body, width=720):
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" '
           f'viewBox="0 0 {WIDTH} {HEIGHT}">{body}</svg>')
    subprocess.run(["rsvg-convert", "-w", str(width), "-o", FOLDER / f"{name}.png"],
                   input=svg.encode(), check=True)


def gradient(name, top, bottom):
    return (f'<linearGradient id="{name}" x2="0" y2="1"><stop stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{bottom}"/></linearGradient>')


def grass(light, dark, bench):
    stripes = "".join(f'<rect x="{i * 80}" width="40" height="{HEIGHT}" fill="{light}"/>' for i in range(8))
    return (f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{dark}"/><g opacity="0.6">{stripes}</g>'
            f'{gradient("bench", bench, "#0B1626")}'
            f'<rect y="{HEIGHT / 2 - 52}" width="{WIDTH}" height="{HEIGHT / 2 + 60}" fill="url(#bench)"/>'
            f'<rect y="{HEIGHT / 2 - 56}" width="{WIDTH}" height="8" fill="#C9A36B"/>')


def field(name, light, dark, bench):
    diamond = " ".join(place(*at) for at in [(0, 84), (172, 212), (0, 340), (-172, 212)])
    bases = "".join(f'<rect x="-9" y="-9" width="18" height="18" fill="#FFFFFF" '
                    f'transform="translate({place(*at)}) rotate(45)"/>'
                    for at in [(0, 84), (172, 212), (0, 340), (-172, 212)])
    write(name, grass(light, dark, bench) +
          f'<path d="M{place(0, 56)} L{place(290, 270)} A300 250 0 0 0 {place(-290, 270)} Z" fill="#B98350"/>'
          f'<polygon points="{diamond}" fill="{light}"/>'
          f'<path d="M{place(-420, 398)} L{place(0, 84)} L{place(420, 398)}" fill="none" stroke="#FFFFFF" '
          f'stroke-width="4" opacity="0.85"/><circle cx="{WIDTH / 2}" cy="{HEIGHT / 2 - 206}" r="24" fill="#B98350"/>{bases}'
          f'<rect y="{HEIGHT / 2 - 56}" width="{WIDTH}" height="{HEIGHT / 2 + 60}" fill="url(#bench)"/>'
          f'<rect y="{HEIGHT / 2 - 56}" width="{WIDTH}" height="8" fill="#C9A36B"/>')


def bullpen(name, light, dark, bench):
    lanes = "".join(f'<ellipse cx="{x}" cy="190" rx="46" ry="16" fill="#B98350"/>'
                    f'<rect x="{x - 10}" y="186" width="20" height="5" fill="#FFFFFF"/>'
                    for x in (70, 195, 320, 445, 570))
    write(name, grass(light, dark, bench) + lanes)


def quiet(name, top, bottom):
    """A ground for lists and words."""
    seams = "".join(f'<g transform="translate({x} {y}) rotate({turn})" fill="none" stroke="#FFFFFF" '
                    f'stroke-width="5" opacity="0.06"><circle r="{r}"/><path d="M{-r * 0.72} {-r * 0.7}Q0 0 {-r * 0.72} {r * 0.7}'
                    f'M{r * 0.72} {-r * 0.7}Q0 0 {r * 0.72} {r * 0.7}"/></g>'
                    for x, y, r, turn in [(540, 180, 210, 25), (90, 640, 150, -20), (500, 1010, 260, 60)])
    # Higher than the picture, whose last row of pixels isn't a whole one
    write(name, gradient("ground", top, bottom) +
          f'<rect width="{WIDTH}" height="{HEIGHT + 4}" fill="url(#ground)"/>{seams}', 360)


FOLDER.mkdir(parents=True, exist_ok=True)
field("mainDugout_bg", "#4E9E57", "#3E8A49", "#17375E")
field("sp_field_bg", "#4F8F9E", "#3E7A8A", "#5E1737")
field("member_change", "#7A9E4E", "#6A8A3E", "#6A3A0A")
bullpen("mainDugout_bullpen", "#4E9E57", "#3E8A49", "#17375E")
bullpen("sp_bullpen_bg", "#4F8F9E", "#3E7A8A", "#5E1737")
for name, top, bottom in [
        ("memberlist", "#2B4A72", "#101E33"), ("dugout_back_change", "#6A4A1A", "#2A1A08"),
        ("dugout_back_farm", "#2F6B45", "#0F2A1B"), ("dugout_back_grade", "#2B6A66", "#0E2B2A"),
        ("dugout_back_playersdetails", "#33507A", "#0E1B30"), ("dugout_back_ra_set", "#6A2F4A", "#2A0F1D"),
        ("dugout_back_strengthening", "#7A3A2A", "#2E120C"),
        ("dugout_back_strengthening_coach", "#5A5A2A", "#22220E"),
        ("dugout_back_strengthening_manager", "#4A3A6A", "#1B142A"),
        ("dugout_back_strengthening_evolution", "#7A5A1A", "#2E2008"),
        ("dugout_back_strengthening_kakusei", "#7A2A2A", "#2E0C0C"),
        ("dugout_back_strengthening_sp", "#5A2A6A", "#200E28"),
        ("dugout_back_strengthening_subabi", "#2A5A7A", "#0C202E")]:
    quiet(name, top, bottom)


ITEMS = pathlib.Path(__file__).parent.parent / "samples/images/img/item"


def item(number, ground, body):
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128">{gradient("g", *ground)}'
           f'<rect width="128" height="128" fill="url(#g)"/>{body}</svg>')
    picture = subprocess.run(["rsvg-convert"], input=svg.encode(), check=True, capture_output=True).stdout
    subprocess.run(["convert", "png:-", "-quality", "88", ITEMS / f"{number}.jpg"], input=picture, check=True)


def words(text, y, size, colour="#FFFFFF"):
    return (f'<text x="64" y="{y}" font-family="Nimbus Sans, IPAexGothic" font-weight="bold" font-size="{size}" '
            f'text-anchor="middle" fill="{colour}">{text}</text>')


TIERS = [("#7FA3B8", "#3F6478"), ("#3F86E0", "#173F86"), ("#E2533B", "#86190F"), ("#9B59D0", "#4A1C7C"), ("#F2BE3C", "#8F5A00")]
for star in range(3, 16):  # magazines of sub abilities
    light, dark = TIERS[(star - 3) * len(TIERS) // 13]
    item(20 + star, ("#E6ECF2", "#B9C6D3"),
         f'<g transform="rotate(-6 64 64)"><rect x="26" y="16" width="80" height="98" rx="4" fill="#22303F" opacity="0.3"/>'
         f'<rect x="22" y="12" width="80" height="98" rx="4" fill="{light}"/><rect x="22" y="12" width="80" height="26" rx="4" fill="{dark}"/>'
         f'{words("ABILITY", 31, 16)}<path d="M62 44l9 18 20 3-14 14 3 20-18-9-18 9 3-20-14-14 20-3z" fill="#FFF3B0"/>{words(star, 86, 26, dark)}</g>')
for volume in range(1, 10):  # books that raise the grade
    light, dark = TIERS[(volume - 1) * len(TIERS) // 9]
    item(40 + volume, ("#F4EBD8", "#CDB98F"),
         f'<rect x="28" y="18" width="78" height="98" rx="6" fill="#22303F" opacity="0.3"/><rect x="22" y="12" width="78" height="98" rx="6" fill="{dark}"/>'
         f'<rect x="32" y="12" width="68" height="98" rx="4" fill="{light}"/><rect x="42" y="24" width="48" height="34" rx="3" fill="#FFFFFF"/>'
         f'<text x="66" y="46" font-family="IPAexGothic" font-size="15" text-anchor="middle" fill="{dark}">指南書</text>'
         f'<text x="66" y="98" font-family="Nimbus Sans" font-weight="bold" font-size="38" text-anchor="middle" fill="#FFFFFF">{volume}</text>')
