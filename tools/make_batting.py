#!/usr/bin/env python3
"""Draws the words and signs of the batting modes: the picture atlases in content/bundles
and content/resources/Batting, the reel of the combo bonus, banners, and rewards for samples.

Needs the Debian packages python3-pil and fonts-ipaexfont-gothic.
"""
import pathlib

from PIL import Image, ImageDraw, ImageFont

DENSITY = 2                # pixels to a unit
WIDTH = 1024  # of an atlas, in units
GAP = 2
CONTENT = pathlib.Path(__file__).parent.parent / "content"
JAPANESE = "/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf"
LATIN = "/usr/share/fonts/truetype/dejavu/DejaVuSans-BoldOblique.ttf"

INK, NAVY, CALM, ACCENT = "#22303F", "#17375E", "#2F6FB0", "#D9580F"
GOOD, BAD, GOLD, PAPER, QUIET = "#2E8B57", "#C8372D", "#E8B33A", "#FFFFFF", "#D5DEE8"


def font(name, size):
    return ImageFont.truetype(name, size * DENSITY)


def shade(size, top, bottom):
    """A gradient from top to bottom."""
    column = Image.new("RGB", (1, 2))
    column.putpixel((0, 0), Image.new("RGB", (1, 1), top).getpixel((0, 0)))
    column.putpixel((0, 1), Image.new("RGB", (1, 1), bottom).getpixel((0, 0)))
    return column.resize(size, Image.BILINEAR)


def word(text, size, top, bottom, edge=INK, thick=3, face=LATIN):
    """Letters with a white rim and a dark edge."""
    letters = font(face, size)
    rim = thick * DENSITY
    left, upper, right, lower = letters.getbbox(text, stroke_width=2 * rim)
    image = Image.new("RGBA", (right - left, lower - upper))
    draw = ImageDraw.Draw(image)
    at = (-left, -upper)
    draw.text(at, text, font=letters, fill=edge, stroke_width=2 * rim, stroke_fill=edge)
    draw.text(at, text, font=letters, fill=PAPER, stroke_width=rim, stroke_fill=PAPER)
    mask = Image.new("L", image.size)
    ImageDraw.Draw(mask).text(at, text, font=letters, fill=255)
    image.paste(shade(image.size, top, bottom), (0, 0), mask)
    return image


def plate(w, h, colour, text="", size=20, ink=PAPER, rim=None, radius=12):
    """A rounded plate with a text in its middle. Drawn larger and reduced, for smooth edges."""
    fine = 4
    big = Image.new("RGBA", (w * DENSITY * fine, h * DENSITY * fine))
    box = (0, 0, big.width - 1, big.height - 1)
    ImageDraw.Draw(big).rounded_rectangle(box, radius * DENSITY * fine, colour, rim,
                                          3 * DENSITY * fine if rim else 0)
    image = big.resize((w * DENSITY, h * DENSITY), Image.LANCZOS)
    ImageDraw.Draw(image).multiline_text((image.width / 2, image.height / 2), text,
                                         font=font(JAPANESE, size), fill=ink, anchor="mm",
                                         align="center", stroke_width=1, stroke_fill=ink)
    return image


def ball(size, colour, text):
    """A round sign."""
    return plate(size, size, colour, text, size // 2, radius=size // 2, rim=PAPER)


def key(size, colour, edge):
    """A key that stands on its bit."""
    fine = 4
    unit = size * DENSITY * fine / 100
    big = Image.new("RGBA", (int(100 * unit),) * 2)
    draw = ImageDraw.Draw(big)

    def shape(grow, fill):
        def at(*numbers):
            return [n * unit for n in numbers]
        draw.ellipse(at(26 - grow, 4 - grow, 74 + grow, 52 + grow), fill=fill)
        draw.rectangle(at(44 - grow, 48, 56 + grow, 94 + grow), fill=fill)
        draw.rectangle(at(54, 68 - grow, 74 + grow, 77 + grow), fill=fill)
        draw.rectangle(at(54, 84 - grow, 70 + grow, 93 + grow), fill=fill)

    shape(4, edge)
    shape(0, colour)
    draw.ellipse([n * unit for n in (40, 14, 60, 34)], fill=edge)
    return big.resize((size * DENSITY,) * 2, Image.LANCZOS)


def sprites():
    """Pairs of name and picture."""
    yield "homerun", word("HOME RUN!", 74, "#FFE36B", "#F08300", BAD, 4)
    yield "triple", word("3-BASE HIT", 60, "#FFE36B", ACCENT, NAVY)
    yield "double", word("2-BASE HIT", 60, "#BFE6FF", CALM, NAVY)
    yield "single", word("HIT!", 66, "#BFE6FF", CALM, NAVY)
    yield "foul", word("FOUL", 60, "#F4F7FA", "#93A3B3")
    yield "whiff", word("MISS", 60, "#F4F7FA", "#93A3B3")
    yield "strike", word("STRIKE", 60, "#FFD9D2", BAD)

    looks = {"low": ("#FFFFFF", "#9CC3EA", NAVY), "middle": ("#FFF3B0", "#F0A800", NAVY),
             "high": ("#FFE36B", "#E8441C", "#5B1010")}
    for look, colours in looks.items():
        for digit in range(10):
            yield f"{look}{digit}", word(str(digit), 52, *colours, 2)
        yield f"{look}_combo", word("COMBO", 22, *colours, 2)
        yield f"{look}_money", ball(30, GOLD, "￥")
        yield f"{look}_mate", ball(30, CALM, "友")
        yield f"{look}_progress", ball(30, GOOD, "％")

    yield "plus", word("+", 44, *looks["middle"], 2)
    yield "goal", ball(34, "#93A3B3", "★")
    yield "goal_reached", ball(34, GOLD, "★")

    for name, text in {"rise": "達成率アップ中！", "exp": "経験値アップ中！", "mate": "メイトアップ中！",
                       "money": "マネーアップ中！", "kiaidama": "気合魂アップ中！"}.items():
        yield f"tb_{name}", plate(220, 34, ACCENT, text, 20, radius=17)
    yield "ad_bonus", plate(220, 34, NAVY, "リーグ広告ボーナス　　", 17, radius=17)
    for name, text in {"matu": "松", "take": "竹", "ume": "梅"}.items():
        yield name, ball(30, BAD, text)

    yield "brixa_off", plate(136, 76, QUIET, "BRIXAボール\nOFF", 17, INK)
    yield "brixa_on", plate(136, 76, ACCENT, "BRIXAボール\nON", 17, rim=GOLD)
    yield "skip_off", plate(136, 76, QUIET, "演出スキップ\nOFF", 17, INK)
    yield "skip_on", plate(136, 76, CALM, "演出スキップ\nON", 17, rim=PAPER)

    yield "mascot", word("ナイス応援！", 34, "#FFF3B0", ACCENT, NAVY, 2, JAPANESE)
    yield "mascot_velmora", word("ヴェルモラ登場！", 34, "#FFD3EE", "#B5348C", NAVY, 2, JAPANESE)

    yield "key_none", plate(84, 84, QUIET, "空き", 20, "#5F6F80", radius=42)
    for name, colour, edge in (("bronze", "#C98248", "#6B3A16"), ("silver", "#C9D3DC", "#5F6F80"),
                               ("gold", "#F2C230", "#8A5A00")):
        yield f"key_{name}", key(84, colour, edge)
        yield f"key_{name}_large", key(128, colour, edge)
        yield f"key_{name}_name", word(name.upper(), 18, colour, colour, edge, 1)
    yield "slot_free", plate(32, 32, PAPER, rim="#B9C6D3", radius=8)
    yield "slot_chosen", plate(32, 32, GOOD, "✓", 22, rim=PAPER, radius=8)
    yield "slot_border", plate(124, 168, "#FFFFFF00", rim=ACCENT)
    yield "get", word("GET!", 26, "#FFF3B0", ACCENT, NAVY, 2)


def raid_sprites():
    """What an attack on the raid boss costs, and the boss's stars."""
    strengths = (("#BFE6FF", CALM), ("#FFF3B0", "#F0A800"), ("#FFE36B", "#E8441C"))
    for i, (top, bottom) in enumerate(strengths):
        yield f"es_batting_title_prefix_{i}", word("ENERGY", 40, top, bottom, NAVY)
        yield f"es_batting_title_suffix_{i}", word("ATTACK!", 40 + 6 * i, top, bottom, NAVY)
    for i in range(1, 7):
        yield f"es_batting_title_num_{i}", word(str(i), 76, *strengths[(i - 1) // 2], NAVY)
    digits = [word(str(i), 26, "#FFFFFF", "#FFE36B", NAVY, 1) for i in range(10)]
    for i, digit in enumerate(digits):
        yield f"bonus_{i}", digit
    dot = word(".", 26, "#FFFFFF", "#FFE36B", NAVY, 1)
    period = Image.new("RGBA", (dot.width, digits[0].height))
    period.paste(dot, (0, period.height - dot.height))
    yield "bonus_period", period
    yield "star", word("★", 26, "#FFF3B0", "#F0A800", "#8A5A00", 1, JAPANESE)
    yield "star_SKW1", word("★", 26, "#E0C8FF", "#8A3FD0", "#3C1466", 1, JAPANESE)
    yield "star_SKW2", word("★", 26, "#FFFFFF", "#FFFFFF", "#FFFFFF", 1, JAPANESE)


def make_atlas(sprites, bundle, name, height):
    page = Image.new("RGBA", (WIDTH * DENSITY, height * DENSITY))
    items = []
    x = y = GAP
    line = 0
    for sprite, image in sorted(sprites, key=lambda pair: -pair[1].height):
        w, h = -(-image.width // DENSITY), -(-image.height // DENSITY)
        if x + w + GAP > WIDTH:
            x, y, line = GAP, y + line + GAP, 0
        assert y + h + GAP <= height, "the atlas is full"
        page.paste(image, (x * DENSITY, y * DENSITY))
        items.append(f'        <item name="{sprite}" x="{x}" y="{y}" width="{w}" height="{h}"/>\n')
        x += w + GAP
        line = max(line, h)
    folder = CONTENT / "bundles" / bundle
    folder.mkdir(parents=True, exist_ok=True)
    page.save(folder / f"{name}.png", optimize=True)
    (CONTENT / f"resources/Batting/{name}.xml").write_text(
        f"<!-- Made by tools/make_batting.py. Its texture comes from the bundle {bundle}. -->\n"
        f'<Atlas width="{WIDTH}" height="{height}">\n    <sprites>\n' + "".join(items)
        + "    </sprites>\n</Atlas>\n")


def make_reel():
    """Six rows, one for each kind of combo bonus. Kind 6 is at the bottom, and the rest above it."""
    rows = [("チケット", BAD), ("回復缶Light", CALM), ("回復缶", GOOD), ("気合魂", ACCENT),
            ("スタミナ全回復", "#1F8FA3"), ("監督カード", GOLD)]
    reel = Image.new("RGBA", (320 * DENSITY, 120 * DENSITY * len(rows)))
    # The texture's v grows upwards, and the kind k shows at v = -k / 6, which repeats.
    for kind, (text, colour) in enumerate(rows):
        row = plate(320, 120, colour, text, 36, rim=PAPER, radius=4)
        from_bottom = -kind % len(rows)
        reel.paste(row, (0, reel.height - (from_bottom + 1) * row.height))
    reel.save(CONTENT / "bundles/batting/slotreel2018.png", optimize=True)

    back = plate(480, 420, NAVY, "", rim=GOLD, radius=24)
    title = word("COMBO BONUS", 40, "#FFF3B0", "#F08300", BAD)
    back.alpha_composite(title, ((back.width - title.width) // 2, 26 * DENSITY))
    back.save(CONTENT / "bundles/batting/comboBONUS.png", optimize=True)


def make_target():
    """Rings, for both sides of a disc in the outfield."""
    fine, size = 4, 256
    big = Image.new("RGB", (size * fine,) * 2, BAD)
    draw = ImageDraw.Draw(big)
    for ring, colour in enumerate((PAPER, BAD, PAPER, BAD, GOLD)):
        edge = (ring + 0.3) * size * fine / 11
        draw.ellipse((edge, edge, big.width - edge, big.height - edge), fill=colour)
    big.resize((size,) * 2, Image.LANCZOS).save(CONTENT / "bundles/batting/Target.png", optimize=True)


def make_bonus():
    """Banners of the bonus stages, and the board of the slot."""
    folder = CONTENT / "bundles/batting"
    for name, title, colour in (("bg_battingbonus", "BONUS SLOT", ACCENT),
                                ("bg_stepupbonus", "STEP UP BONUS", "#7A3FA0")):
        banner = plate(640, 110, colour, "", radius=0)
        text = word(title, 50, "#FFF3B0", "#F0A800", NAVY)
        banner.alpha_composite(text, ((banner.width - text.width) // 2,
                                      (banner.height - text.height) // 2))
        banner.save(folder / f"{name}.png", optimize=True)
    plate(560, 560, NAVY, rim=GOLD, radius=28).save(folder / "battingSLOT.png", optimize=True)


def make_items():
    """Pictures of rewards, for the sample image server."""
    folder = CONTENT.parent / "samples/images/img/item"

    def can(label, colour):
        image = Image.new("RGBA", (128 * DENSITY,) * 2)
        image.alpha_composite(plate(64, 112, "#C9D3DC", radius=12), (32 * DENSITY, 8 * DENSITY))
        image.alpha_composite(plate(64, 76, colour, label, 17, radius=4), (32 * DENSITY, 26 * DENSITY))
        return image

    pictures = {"large1": can("回復缶", GOOD), "large3": can("Light", CALM),
                "money": ball(116, GOLD, "￥"), "spirits": ball(116, ACCENT, "魂"),
                "mate": ball(116, CALM, "友")}
    for name, image in pictures.items():
        image.save(folder / f"{name}.png", optimize=True)


def make_level_up():
    folder = CONTENT / "bundles/common2016"
    folder.mkdir(parents=True, exist_ok=True)
    word("LEVEL UP!", 52, "#FFF3B0", "#F08300", NAVY).save(folder / "LEVELUP.png", optimize=True)


if __name__ == "__main__":
    make_atlas(sprites(), "batting", "Batting", 640)
    make_atlas(raid_sprites(), "raid", "Raid", 256)
    make_reel()
    make_target()
    make_bonus()
    make_items()
    make_level_up()
