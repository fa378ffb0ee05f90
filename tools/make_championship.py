#!/usr/bin/env python3
"""Draws the large pictures of the championship and of the cup's reinforcements. Needs rsvg-convert."""
import make_replays
from make_pennant import secretary

FONT = 'font-family="Nimbus Sans, IPAexGothic" font-weight="bold" text-anchor="middle" stroke-linejoin="round"'


def picture(path, width, height, drawing):
    make_replays.picture(f"bundles/{path}", width, height, drawing)


def gradient(*stops):
    parts = "".join(f'<stop offset="{at}" stop-color="{colour}"/>' for at, colour in stops)
    return f'<linearGradient id="sky" x2="0" y2="1">{parts}</linearGradient>'


def words(text, x, y, size, fill="url(#sky)"):
    """With a white rim and a dark edge."""
    return "".join(f'<text x="{x}" y="{y}" font-size="{size}" {FONT} {look}>{text}</text>'
                   for look in (f'stroke="#12090B" stroke-width="{size / 4}"', f'stroke="#FFFFFF" stroke-width="{size / 9}"',
                                f'fill="{fill}"'))


GOLD = gradient((0, "#FFF3B0"), (0.55, "#E8B33A"), (1, "#B97A0A"))


def cup(x, y, scale):
    return (f'<g transform="translate({x} {y}) scale({scale})"><path d="M-60 -70H60C60 10 34 40 0 40S-60 10 -60 -70Z" fill="url(#sky)"/>'
            '<path d="M-60 -56H-92C-92 -10 -70 6 -44 8M60 -56H92C92 -10 70 6 44 8" fill="none" stroke="#E8B33A" stroke-width="13"/>'
            '<path d="M-10 36H10V70H-10Z" fill="#B97A0A"/><path d="M-46 70H46V92H-46Z" fill="#8A4A1C"/></g>')


def main():
    rays = "".join(f'<path d="M320 420L{320 + 900 * dx} -300L{320 + 900 * dx + 150} -300Z"/>' for dx in (-1, -0.6, -0.2, 0.2, 0.6, 1))
    picture("qvx/BG", 640, 1138,
            gradient((0, "#3A0E16"), (0.5, "#7A1E1A"), (1, "#1B0A10")) + '<rect width="640" height="1138" fill="url(#sky)"/>'
            f'<g fill="#FFE08A" opacity="0.08">{rays}</g><path d="M0 640L640 520V560L0 680Z" fill="#E8B33A" opacity="0.35"/>')
    picture("qvx2019/BG", 640, 1138,
            gradient((0, "#1B0E36"), (0.5, "#3A2A12"), (1, "#0B0A16")) + '<rect width="640" height="1138" fill="url(#sky)"/>'
            f'<g fill="#FFE08A" opacity="0.08">{rays}</g>')
    picture("qvx/tournament_win", 640, 640,
            GOLD + cup(320, 250, 2.1) + words("優勝", 320, 560, 110)
            + "".join(f'<circle cx="{x}" cy="{y}" r="7" fill="{c}"/>' for x, y, c in
                      ((60, 90, "#E0452F"), (150, 40, "#2F8FD0"), (500, 60, "#2E8B57"), (580, 160, "#E8B33A"), (80, 330, "#2F8FD0"), (560, 380, "#E0452F"))))
    happy = '<path d="M158 222Q170 208 182 222"/><path d="M218 222Q230 208 242 222"/>'
    picture("qvx/hisyo", 400, 520, secretary("M176 262Q200 290 224 262", happy, "#7A1E1A"))
    bubble = '<path d="M20 4H420A16 16 0 0 1 436 20V120A16 16 0 0 1 420 136H70L30 164L40 136H20A16 16 0 0 1 4 120V20A16 16 0 0 1 20 4Z" fill="#FFFFFF" stroke="#B9C6D3" stroke-width="3"/>'

    def speech(name, *lines):
        text = "".join(f'<text x="220" y="{62 + 40 * n}" font-family="IPAexGothic" font-size="27" text-anchor="middle" fill="#22303F" stroke="#22303F" stroke-width="0.6">{line}</text>'
                       for n, line in enumerate(lines))
        picture(f"qvx/{name}", 440, 168, bubble + text)
    speech("hisyo_04", "惜しかったですね…", "次の大会でまた挑みましょう！")
    speech("hisyoi_txt_vote2", "優勝するチームを予想して", "投票しましょう！")
    picture("qvx/lose", 400, 120, gradient((0, "#9CC3EA"), (1, "#17375E")) + words("敗退", 200, 92, 84))
    picture("qvx/lose_result_bg", 600, 250,
            gradient((0, "#14304F"), (1, "#0B1626")) + '<rect width="600" height="250" rx="16" fill="url(#sky)"/>'
            '<rect x="3" y="3" width="594" height="244" rx="14" fill="none" stroke="#E8B33A" stroke-width="3"/>')
    for number, title in ((2, "1回戦"), (3, "2回戦"), (4, "決勝")):
        picture(f"qvx/round{number}", 320, 80, GOLD + words(title, 160, 58, 46))
    picture("qvx2019/base_result_qvx.png", 592, 660,
            gradient((0, "#7A1E1A"), (1, "#1B0A10")) + '<rect width="592" height="660" rx="16" fill="url(#sky)"/>'
            + f'<g fill="#FFE08A" opacity="0.1"><path d="M296 320L-60 0H60ZM296 320L240 0H350ZM296 320L530 0H650Z"/></g>')
    samples = "../samples/images/img"
    for year in (2022, 2023, 2024, 2025):
        make_replays.picture(f"{samples}/tournament/fame/{year}", 480, 120,
                             gradient((0, "#7A1E1A"), (1, "#2A0E14")) + '<rect width="480" height="120" rx="14" fill="url(#sky)"/>'
                             + GOLD.replace("sky", "gold") + cup(78, 56, 0.52).replace("sky", "gold") + words(f"{year}年", 280, 80, 58, "url(#gold)"))
    for event in range(2, 10):
        make_replays.picture(f"{samples}/achievement/1/100{event:03}/1", 150, 110,
                             GOLD + '<path d="M40 0H64L84 50H58ZM110 0H86L66 50H92Z" fill="#C8372D"/>'
                             '<circle cx="75" cy="70" r="38" fill="#B97A0A"/><circle cx="75" cy="68" r="36" fill="url(#sky)"/>'
                             f'<text x="75" y="82" font-size="36" {FONT} fill="#8A4A1C">{event}</text>')
    picture("specialordercup/sd_bg_reinforce.jpg", 640, 1138,
            gradient((0, "#2A1408"), (0.5, "#5E2A12"), (1, "#12090B")) + '<rect width="640" height="1138" fill="url(#sky)"/>'
            '<g fill="#FFE08A" opacity="0.07"><path d="M-100 1138L300 0H420L60 1138ZM260 1138L640 60V460L420 1138Z"/></g>')


if __name__ == "__main__":
    main()
