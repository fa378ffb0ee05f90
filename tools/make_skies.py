#!/usr/bin/env python3
"""Paints the skies round the ballpark, content/resources/Shader/Globe. Takes a minute.

Left to right is once round the horizon, the upper half is above it.
"""
import math
import multiprocessing
import pathlib
import random

from picture import write_png

OUT = pathlib.Path(__file__).parent.parent / "content/resources/Shader/Globe"
WIDTH, HEIGHT = 1024, 512

SKIES = {  # colours overhead, at the horizon, of lit and of dark clouds; clear share; stars
    "DayClear": ((58, 126, 206), (190, 222, 243), (255, 255, 255), (214, 226, 238), 0.62, 0),
    "DaySunny": ((44, 110, 200), (178, 217, 244), (255, 255, 255), (216, 228, 240), 0.52, 0),
    "DayCloudy": ((120, 146, 176), (205, 214, 222), (232, 236, 240), (160, 172, 186), 0.34, 0),
    "NightClear": ((10, 16, 44), (44, 58, 104), (58, 70, 112), (34, 44, 84), 0.66, 1),
    "NightSunny": ((12, 22, 56), (62, 78, 130), (74, 88, 136), (42, 54, 98), 0.55, 1),
    "NightCloudy": ((26, 32, 50), (66, 74, 96), (82, 90, 112), (44, 50, 70), 0.36, 0.2),
    "Space": ((6, 4, 18), (24, 14, 52), (96, 52, 132), (34, 20, 70), 0.5, 2),
}


def mix(a, b, t):
    return tuple(x + (y - x) * t for x, y in zip(a, b))


def smooth(low, high, x):
    t = min(max((x - low) / (high - low), 0), 1)
    return t * t * (3 - 2 * t)


def chance_at(x, y, seed):
    n = (x * 374761393 + y * 668265263 + seed * 1274126177) & 0xFFFFFFFF
    n = ((n ^ (n >> 13)) * 1274126177) & 0xFFFFFFFF
    return ((n ^ (n >> 16)) & 0xFFFF) / 65535


def noise(x, y, seed):
    """Soft spots about one unit wide."""
    left, low = math.floor(x), math.floor(y)
    u, v = smooth(0, 1, x - left), smooth(0, 1, y - low)
    a, b, c, d = (chance_at(left + i, low + j, seed) for j in (0, 1) for i in (0, 1))
    return (a + (b - a) * u) * (1 - v) + (c + (d - c) * u) * v


def clouds(x, y, seed):
    return sum(noise(x * 2.03 ** i, y * 2.03 ** i, seed + i) * 0.5 ** (i + 1) for i in range(6))


def paint(number, overhead, horizon, lit, dark, clear, stars):
    chance = random.Random(number)
    pixels = bytearray()
    for row in range(HEIGHT):
        height = (0.5 - (row + 0.5) / HEIGHT) * math.pi
        up = max(math.sin(height), 0)
        for column in range(WIDTH):
            colour = mix(horizon, overhead, 1 - (1 - up) ** 2.6)
            if up > 0:
                around = (column + 0.5) / WIDTH * 2 * math.pi
                far = 1.5 * math.cos(height) / (up + 0.28)  # clouds lie in a layer, flatter far away
                x, y = math.sin(around) * far + 7, math.cos(around) * far + 3
                here = clouds(x, y, 11 * number)
                cover = smooth(clear, clear + 0.11, here) * smooth(0, 0.12, up)
                shade = smooth(-0.06, 0.08, here - clouds(x + 0.12, y + 0.12, 11 * number) + 0.02)
                colour = mix(colour, mix(dark, lit, shade), cover * 0.92)
                if cover < 0.3 and chance.random() < 0.0009 * stars * math.cos(height):
                    colour = mix(colour, (255, 250, 235), 0.35 + 0.6 * chance.random())
            grain = (chance.random() - 0.5) * 1.2  # else wide areas show bands
            pixels += bytes(min(255, max(0, int(value + grain + 0.5))) for value in colour)
    return pixels


if __name__ == "__main__":
    with multiprocessing.Pool() as pool:
        pictures = pool.starmap(paint, [(i, *values) for i, values in enumerate(SKIES.values())])
    for name, picture in zip(SKIES, pictures):
        write_png(OUT / f"{name}.png", picture, WIDTH, HEIGHT, channels=3)
