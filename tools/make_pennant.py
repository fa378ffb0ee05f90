#!/usr/bin/env python3
"""Draws the large pictures of the season's bundle. Needs rsvg-convert."""
import pathlib
import subprocess

BUNDLE = pathlib.Path(__file__).parent.parent / "content/bundles/pennant"


def picture(name, width, height, drawing):
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{drawing}</svg>'
    subprocess.run(["rsvg-convert", "-o", str(BUNDLE / f"{name}.png")], input=svg.encode(), check=True)


def gradient(top, bottom, name="sky"):
    return (f'<linearGradient id="{name}" x2="0" y2="1"><stop stop-color="{top}"/>'
            f'<stop offset="1" stop-color="{bottom}"/></linearGradient>')


def tower(x, y, lean):
    """Floodlights of a ballpark by night."""
    lamps = "".join(f'<circle cx="{x + 17 * column - 51}" cy="{y + 17 * row}" r="6" fill="#FFF6D8"/>'
                    for row in range(4) for column in range(7))
    return (f'<path d="M{x - 6} {y + 70}H{x + 6}L{x + 14 + lean} 1140H{x - 14 + lean}Z" fill="#0A1A30"/>'
            f'<rect x="{x - 64}" y="{y - 12}" width="128" height="76" rx="8" fill="#0A1A30"/>'
            f'<radialGradient id="l{x}"><stop stop-color="#CFE6FF" stop-opacity="0.35"/>'
            f'<stop offset="1" stop-color="#CFE6FF" stop-opacity="0"/></radialGradient>'
            f'<circle cx="{x}" cy="{y + 26}" r="300" fill="url(#l{x})"/>{lamps}')


def ballpark(top, bottom, stands, field):
    return (f'{gradient(top, bottom)}<rect width="640" height="1138" fill="url(#sky)"/>'
            f'{tower(104, 96, -20)}{tower(536, 96, 20)}'
            f'<path d="M0 560Q320 470 640 560V1138H0Z" fill="{stands}"/>'
            f'<path d="M0 640Q320 540 640 640V1138H0Z" fill="#081527" opacity="0.6"/>'
            f'<path d="M0 760Q320 640 640 760V1138H0Z" fill="{field}"/>'
            f'<path d="M320 1010L180 900L320 800L460 900Z" fill="#6B4A2C" opacity="0.7"/>')


def secretary(mouth, eyes, colour):
    """Flat, down to the waist."""
    return (f'<path d="M60 520C60 400 110 350 200 350C290 350 340 400 340 520Z" fill="{colour}"/>'
            f'<path d="M165 350L200 420L235 350Z" fill="#FFFFFF"/><path d="M190 372H210L216 430L200 446L184 430Z" fill="#C8372D"/>'
            f'<rect x="176" y="290" width="48" height="72" rx="20" fill="#F0C9A8"/>'
            f'<path d="M96 210C96 110 140 70 200 70C260 70 304 110 304 210V300C304 330 280 340 270 320V210H130V320C120 340 96 330 96 300Z" fill="#3A2418"/>'
            f'<path d="M128 200C128 140 160 120 200 120C240 120 272 140 272 200C272 270 240 312 200 312C160 312 128 270 128 200Z" fill="#F8D8BC"/>'
            f'<path d="M122 214C120 130 160 104 206 106C256 106 282 140 278 214C268 170 244 150 214 146C180 160 140 170 122 214Z" fill="#3A2418"/>'
            f'<g fill="none" stroke="#2A1A12" stroke-width="7" stroke-linecap="round">{eyes}</g>'
            f'<path d="{mouth}" fill="none" stroke="#B8402F" stroke-width="6" stroke-linecap="round"/>')


def main():
    BUNDLE.mkdir(parents=True, exist_ok=True)
    picture("pennant_top", 640, 1138, ballpark("#0B1B36", "#1F4470", "#12294A", "#173F34"))
    picture("pennant_vs", 640, 1138,
            '<rect width="640" height="1138" fill="#12294A"/><path d="M0 0H640V360L0 620Z" fill="#5A1E1A"/>'
            '<path d="M0 612L640 352V368L0 628Z" fill="#E8B33A"/>'
            + "".join(f'<path d="M{x} 0H{x + 26}L{x - 574} 1138H{x - 600}Z" fill="#FFFFFF" opacity="0.04"/>'
                      for x in range(0, 1300, 90)))
    picture("pennant_other", 640, 1138,
            gradient("#17375E", "#0B1B36") + '<rect width="640" height="1138" fill="url(#sky)"/>'
            + "".join(f'<path d="M{x} 0H{x + 40}L{x - 560} 1138H{x - 600}Z" fill="#FFFFFF" opacity="0.03"/>'
                      for x in range(0, 1300, 120)))
    picture("yosou_bg", 560, 520,
            gradient("#1F4470", "#12294A") + '<rect width="560" height="520" rx="16" fill="url(#sky)"/>'
            + "".join(f'<rect x="20" y="{20 + 164 * row}" width="520" height="152" rx="12" fill="#0B1B36" opacity="0.55"/>'
                      for row in range(3)))
    text = 'font-family="Nimbus Sans" font-weight="bold" font-style="italic" text-anchor="middle" stroke-linejoin="round"'
    picture("powerMAX", 640, 320,
            gradient("#FFF3B0", "#E0452F", "fire")
            + "".join(f'<g {text} font-size="{size}"><text x="320" y="{y}" stroke="#3A0A0A" stroke-width="30">{word}</text>'
                      f'<text x="320" y="{y}" stroke="#FFFFFF" stroke-width="12">{word}</text>'
                      f'<text x="320" y="{y}" fill="url(#fire)">{word}</text></g>'
                      for word, size, y in (("POWER", 110, 130), ("MAX!!", 150, 270))))
    for name, fill in (("point_home", "#E0452F"), ("point_visitor", "#2F8FD0")):
        picture(name, 32, 32, f'<circle cx="16" cy="16" r="14" fill="#FFFFFF"/><circle cx="16" cy="16" r="10" fill="{fill}"/>')
    happy = '<path d="M158 222Q170 208 182 222"/><path d="M218 222Q230 208 242 222"/>'
    sorry = '<path d="M160 218V228"/><path d="M240 218V228"/><path d="M150 196L178 204"/><path d="M250 196L222 204"/>'
    # The code names them with their endings.
    picture("hisho_promote.png", 400, 520, secretary("M176 262Q200 290 224 262", happy, "#2F6FB0"))
    picture("hisho_demote.png", 400, 520, secretary("M180 274Q200 262 220 274", sorry, "#17375E"))


if __name__ == "__main__":
    main()
