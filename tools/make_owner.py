#!/usr/bin/env python3
"""Draws the backgrounds of the event in which the player owns a club. Needs rsvg-convert."""
import pathlib
import subprocess

FOLDER = pathlib.Path(__file__).parent.parent / "content/bundles/management"
WIDTH, HEIGHT = 760, 1350


def write(name, body, look=""):
    """`look`: a filter over all of it."""
    filters = ('<filter id="blur" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="14" edgeMode="duplicate"/>'
               '<feComponentTransfer><feFuncR type="linear" slope="0.7"/><feFuncG type="linear" slope="0.7"/>'
               '<feFuncB type="linear" slope="0.7"/>'
               '<feFuncA type="discrete" tableValues="1"/></feComponentTransfer></filter>'
               '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>')
    view = f"40 71 {WIDTH - 80} {HEIGHT - 142}" if look == "blur" else f"0 0 {WIDTH} {HEIGHT}"  # without its soft edge
    filtered = f'filter="url(#{look})"' if look else ""
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{view}">{filters}'
           f"<g {filtered}>{body}</g></svg>")
    width = 380 if look == "blur" else WIDTH
    subprocess.run(["rsvg-convert", "-w", str(width), "-o", FOLDER / f"{name}.png"], input=svg.encode(), check=True)


def gradient(name, *stops):
    inner = "".join(f'<stop offset="{i / (len(stops) - 1):g}" stop-color="{c}"/>' for i, c in enumerate(stops))
    return f'<linearGradient id="{name}" x2="0" y2="1">{inner}</linearGradient>'


def rectangle(x, y, width, height, fill, more=""):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="{fill}" {more}/>'


def ballpark(sky, seats, lawn):
    """As the owner sees it from his window."""
    towers = "".join(
        rectangle(x + 10, 250, 12, 260, "#44566A") + rectangle(x - 34, 190, 100, 66, "#56697E", 'rx="8"') +
        "".join(f'<circle cx="{x - 20 + 24 * (i % 4)}" cy="{208 + 30 * (i // 4)}" r="9" fill="#FFF6D0"/>' for i in range(8))
        for x in (90, 660))
    rows = "".join(f'<path d="M-20 {y}Q380 {y + 90} 780 {y}V{y + 26}Q380 {y + 116} -20 {y + 26}Z" '
                   f'fill="#FFFFFF" opacity="0.10"/>' for y in range(500, 660, 44))
    stripes = "".join(f'<path d="M380 640L{x} 1400H{x + 110}Z" fill="#FFFFFF" opacity="0.07"/>' for x in range(-500, 1200, 220))
    return (gradient("sky", *sky) + gradient("seats", *seats) + gradient("lawn", *lawn) +
            rectangle(0, 0, WIDTH, HEIGHT, "url(#sky)") + towers +
            '<path d="M-20 470Q380 560 780 470V760H-20Z" fill="url(#seats)"/>' + rows +
            '<path d="M-20 690Q380 800 780 690V1400H-20Z" fill="url(#lawn)"/>' + stripes +
            '<path d="M380 830L640 1040L380 1270L120 1040Z" fill="#C28A55"/><path d="M380 880L575 1040L380 1205L185 1040Z" fill="#5BAA5F"/>'
            '<circle cx="380" cy="1042" r="34" fill="#C28A55"/>')


def dugout():
    """The bench in the shadow, the field in the sun."""
    posts = "".join(rectangle(x, 380, 14, 420, "#0F2338") for x in (120, 373, 626))
    seats = "".join(rectangle(x, 960, 96, 130, "#2F6FB0", 'rx="16"') + rectangle(x, 1084, 96, 40, "#1D4B7D", 'rx="12"')
                    for x in range(36, 760, 118))
    return (gradient("sky", "#9CCBEB", "#E3F2FA") + gradient("roof", "#0B1B2E", "#17375E") + gradient("floor", "#24405E", "#0B1B2E") +
            rectangle(0, 0, WIDTH, HEIGHT, "url(#sky)") + rectangle(0, 540, WIDTH, 320, "#5BAA5F") +
            rectangle(0, 520, WIDTH, 40, "#2E6B3A") + '<ellipse cx="380" cy="700" rx="230" ry="56" fill="#C28A55"/>' +
            rectangle(0, 0, WIDTH, 390, "url(#roof)") + posts + rectangle(0, 790, WIDTH, 26, "#C9A36B") +
            rectangle(0, 816, WIDTH, 534, "url(#floor)") + seats)


def training_room():
    bars = "".join(rectangle(60, y, 640, 10, "#7C8FA3") + "".join(
        rectangle(x, y - 30, 18, 70, colour, 'rx="5"') for x, colour in ((100, "#C8372D"), (126, "#22303F"), (616, "#22303F"), (642, "#C8372D")))
        for y in (620, 730, 840))
    return (gradient("wall", "#5C7894", "#8FA7BD") + gradient("mat", "#3A5068", "#1B2C40") +
            rectangle(0, 0, WIDTH, HEIGHT, "url(#wall)") +
            "".join(rectangle(x, 130, 200, 300, "#CFE6F5", 'rx="8"') + rectangle(x + 96, 130, 8, 300, "#5C7894") for x in (40, 280, 520)) +
            rectangle(30, 560, 16, 420, "#44566A") + rectangle(714, 560, 16, 420, "#44566A") + bars +
            rectangle(0, 980, WIDTH, 370, "url(#mat)") + '<ellipse cx="380" cy="1150" rx="250" ry="46" fill="#2F6FB0" opacity="0.6"/>')


FOLDER.mkdir(parents=True, exist_ok=True)
morning = ballpark(("#4F9BD8", "#BFE0F3", "#EAF5FB"), ("#2B4C73", "#17304D"), ("#4E9E57", "#2F7A3D"))
night = ballpark(("#0B1730", "#27406B", "#4B6A99"), ("#1B2F4D", "#0E1B30"), ("#3E8A49", "#1F5A2C"))
write("Bg_Event_01", morning)
write("Bg_Event_01blur", morning, "blur")
write("Bg_Event_02", dugout())
write("Bg_Event_02blur", dugout(), "blur")
write("Bg_Event_03", training_room())
write("Bg_Battle", night)
write("Bg_Battle_grey", night, "grey")
write("dugout_back_playersdetails", training_room(), "blur")
