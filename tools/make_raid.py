#!/usr/bin/env python3
"""Draws the large pictures of the raid with rsvg-convert and pngquant: its backgrounds, the announcer, what
covers the screen when a GRAND ZONE opens; and the words under a boss who appears, for the image server."""
import pathlib

from make_quest import GOLD, NAVY, PAPER, add, ballpark, draw, gradient, person, pictures, rays, sky

ROOT = pathlib.Path(__file__).parent.parent
BUNDLE = ROOT / "content/bundles/raid"
FONT = 'font-family="Nimbus Sans, IPAexGothic" font-weight="bold" text-anchor="middle" stroke-linejoin="round"'


def lightning(colour):
    return f'<path d="M110 -10L70 120H104L40 290L150 90H112L160 -10ZM560 -10L520 96H548L500 230L590 70H558L600 -10Z" fill="{colour}" opacity="0.35"/>'


def background(name, *colours, light=PAPER, field="#2E5A42", dark="#274E39", seat="#241A2E", bolt=None, lamp="#FFF6DC55"):
    add(BUNDLE / f"{name}.png", 640, 1136, sky(*colours) + rays(320, 420, light, 0.07) + (lightning(bolt) if bolt else "") +
        ballpark(430, field, dark, seat, lamp) + '<rect y="620" width="640" height="516" fill="#0B1626" opacity="0.25"/>')


def lettering(x, y, size, word, light, colour, rim=1.0):
    text = f'<text x="{x}" y="{y}" {FONT} font-size="{size}"'
    return (f'{text} stroke="{NAVY}" stroke-width="{size * 0.26 * rim:g}">{word}</text>{text} stroke="{PAPER}" stroke-width="{size * 0.13 * rim:g}">{word}</text>'
            f'<linearGradient id="w{y}" x2="0" y2="1"><stop stop-color="{light}"/><stop offset="1" stop-color="{colour}"/></linearGradient>'
            f'{text} fill="url(#w{y})" stroke="{colour}" stroke-width="2">{word}</text>')


def announcer(name, mood, jacket, ribbon):
    hair = ('<path d="M70 190 C56 40 280 40 266 190 L262 250 Q246 262 234 246 L230 150 H106 L102 246 Q90 262 74 250 Z" fill="#3A2A44"/>',
            f'<path d="M82 156 C84 66 170 56 198 74 C246 80 258 122 254 160 C232 128 200 116 176 106 C150 130 112 132 82 156 Z" fill="#4C385A"/><path d="M228 88 L270 62 L268 108 Z M228 88 L196 54 L242 50 Z" fill="{ribbon}"/>')
    extra = (f'<path d="M120 336 L168 410 L216 336 L232 346 L196 535 H140 L104 346 Z" fill="{PAPER}"/><path d="M104 340 L152 450 L132 535 H40 C40 420 70 360 104 340 Z M232 340 L184 450 L204 535 H296 C296 420 266 360 232 340 Z" fill="{jacket}"/>'
             f'<path d="M146 352 L168 372 L190 352 L190 392 L168 372 L146 392 Z" fill="{ribbon}"/>'
             f'<g transform="rotate(-18 236 440)"><rect x="222" y="410" width="28" height="110" rx="12" fill="#2A2F38"/><circle cx="236" cy="398" r="28" fill="#8A97A6"/><path d="M210 390H262M210 404H262" stroke="#5F6F80" stroke-width="4"/></g>'
             '<ellipse cx="232" cy="486" rx="30" ry="24" fill="#FBD9BE"/>')
    add(BUNDLE / f"{name}.png", 335, 535, person("#3A2A44", "#FBD9BE", jacket, extra, mood, hair))


background("bg", "#1A0A14", "#5A1A24", "#B0483A", bolt="#FFD08A")
background("bg_gzone", "#2A1602", "#8A5A0C", "#F2C24A", light="#FFF3B0", seat="#4A3210", field="#5A6A2E", dark="#4E5E28")
background("bg_ex2", "#1A0606", "#8A1410", "#FF6A2C", light="#FFB070", seat="#3A1010", field="#5A3A2E", dark="#4E3228", bolt="#FFE08A")
background("bg_diamond", "#06142A", "#1E5A8A", "#8FD0EE", light="#DCF4FF", seat="#14304E", field="#2E6A6A", dark="#285E5E")
background("bg_glr", "#0A1430", "#5A3AA0", "#E8A04A", light="#FFE08A", seat="#241A4E")
background("bg_special", "#05060A", "#2A1450", "#A03AC8", light="#E0B0FF", seat="#1A0E2E", field="#2E2A52", dark="#272348", bolt="#D8A8FF")
announcer("ana1", "smile", "#8A2430", "#E8B33A")
announcer("ana3", "shout", "#B8860C", "#C8372D")

add(BUNDLE / "grandzone_start.png", 640, 320, lettering(320, 130, 92, "GRAND ZONE", "#FFF3B0", "#E0962A") + lettering(320, 260, 100, "開幕！", "#FFD08A", "#D9580F"))
add(BUNDLE / "special_dialog_bg.png", 592, 552, gradient("back", "#5A1A24", "#1A0A14") + '<rect width="592" height="552" rx="20" fill="url(#back)"/>'
    + '<clipPath id="inside"><rect width="592" height="552" rx="20"/></clipPath><g clip-path="url(#inside)">' + rays(296, 230, "#FFE08A", 0.2, 14, 600) + "</g>" + f'<rect x="6" y="6" width="580" height="540" rx="16" fill="none" stroke="{GOLD}" stroke-width="6"/>')
add(ROOT / "samples/images/img/raid/found.png", 600, 220, lettering(300, 96, 76, "強敵出現！", "#FFD08A", "#C8372D") + lettering(300, 190, 56, "全力で迎え撃て！", "#FFFFFF", "#E8B33A"))
add(BUNDLE / "flash.png", 128, 64, gradient("light", "#FFFFFF00", "#FFFFFFE6", "#FFFFFF00", across=True).replace('x2="1"', 'x1="0.3" x2="0.7"') +
    '<path d="M30 4H70L98 60H58Z" fill="url(#light)"/>')

if __name__ == "__main__":
    for item in pictures.items():
        draw(item)
