#!/usr/bin/env python3
"""Draws the community's background and the sample titles. Needs rsvg-convert and pngquant."""
import pathlib
import subprocess

ROOT = pathlib.Path(__file__).parent.parent
TITLES = ROOT / "samples/images/img/title"
KINDS = {"batting": ("打撃", "#C8372D", "#5E1410"), "pitching": ("投球", "#2F6FB0", "#12305C"), "season": ("ペナント", "#2E8B57", "#0F3F26"),
         "friends": ("交流", "#9B59D0", "#3F1C6C"), "event": ("イベント", "#D9580F", "#6A2402")}
WORDS = {1: ("安打製造機", "長距離砲", "韋駄天"), 2: ("奪三振王", "鉄腕", "精密機械"), 3: ("常勝監督", "名采配", "連勝街道"),
         4: ("人気者", "世話役", "相談役"), 5: ("お祭り男", "探検家", "挑戦者")}


def draw(path, width, height, body):
    path.parent.mkdir(parents=True, exist_ok=True)
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>'
    picture = subprocess.run(["rsvg-convert"], input=svg.encode(), check=True, stdout=subprocess.PIPE).stdout
    path.write_bytes(subprocess.run(["pngquant", "-"], input=picture, check=True, stdout=subprocess.PIPE).stdout)


def text(word, x, y, size, colour, anchor="middle"):
    return (f'<text x="{x}" y="{y}" font-family="IPAexGothic" font-size="{size}" text-anchor="{anchor}" fill="{colour}" '
            f'stroke="{colour}" stroke-width="{size / 25}">{word}</text>')


def main():
    draw(ROOT / "content/bundles/community/communityBG.png", 640, 1138,
         '<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#4D9BD6"/><stop offset="0.5" stop-color="#A9D6F2"/><stop offset="1" stop-color="#3E8E5A"/></linearGradient>'
         '<rect width="640" height="1138" fill="url(#sky)"/><path d="M0 860Q320 780 640 860V1138H0Z" fill="#2F7A4A"/><path d="M0 960Q320 900 640 960V1138H0Z" fill="#27693F"/>'
         '<g fill="#FFFFFF" opacity="0.5"><ellipse cx="120" cy="250" rx="90" ry="26"/><ellipse cx="170" cy="230" rx="60" ry="26"/><ellipse cx="500" cy="340" rx="110" ry="28"/><ellipse cx="450" cy="318" rx="60" ry="26"/></g>')
    for kind, (word, light, dark) in KINDS.items():
        draw(TITLES / f"{kind}.png", 560, 120,
             f'<linearGradient id="l"><stop stop-color="{dark}"/><stop offset="1" stop-color="{light}"/></linearGradient><rect width="560" height="120" rx="14" fill="url(#l)"/>'
             f'<path d="M400 0L560 0V120H340Z" fill="#FFFFFF" opacity="0.12"/>' + text(word, 40, 78, 50, "#FFFFFF", "start"))
    for category, (kind, (_, light, dark)) in enumerate(KINDS.items(), 1):
        for score_type, word in enumerate(WORDS[category], 1):
            for level, (score, metal) in enumerate(((10, "#CE8450"), (100, "#B4C2CF"), (1000, "#F2BE3C"))):
                draw(TITLES / f"{category}_{score_type}_{score}.png", 330, 60,
                     f'<rect width="330" height="60" rx="10" fill="{metal}"/><rect x="4" y="4" width="322" height="52" rx="7" fill="{dark}"/><rect x="4" y="4" width="322" height="26" rx="7" fill="{light}" opacity="0.6"/>'
                     + text(("見習い", "一流の", "伝説の")[level] + word, 165, 40, 28, "#FFFFFF"))


if __name__ == "__main__":
    main()
