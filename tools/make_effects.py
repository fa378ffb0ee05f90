#!/usr/bin/env python3
"""Draws the pictures of which particles are made: content/resources/Images/Effects. All are white or
light grey, so that effects tint them.

A painter gets u to the right and v upwards, both from -1 to 1, and returns (grey, alpha).
"""
import math
import pathlib
import random

from picture import write_png

SAMPLES = 3  # in each direction of a pixel
OUT = pathlib.Path(__file__).parent.parent / "content/resources/Images/Effects"


def clamp(x):
    return max(0.0, min(1.0, x))


def smooth(start, end, x):
    """From 0 at start to 1 at end."""
    t = clamp((x - start) / (end - start))
    return t * t * (3 - 2 * t)


def glow(u, v):
    r = math.hypot(u, v)
    return 1, clamp(1 - r) ** 2 * 0.55 + smooth(0.34, 0.12, r) * 0.6


def spark(u, v):
    """Flies upwards: a bright head and a thin tail."""
    t = (v + 1) / 2
    width = 0.1 + 0.75 * t ** 1.5
    if t > 0.85:
        width *= math.sqrt(clamp((1 - t) / 0.15))
    return 1, smooth(1, 0, abs(u) / max(width, 1e-3)) * t ** 1.3


def star(u, v):
    half = math.pi / 5  # from a tip to the valley beside it
    tip, valley = 0.88, 0.42
    r = math.hypot(u, v)
    from_valley = abs((math.atan2(u, v) + 20 * half) % (2 * half) - half)
    x, y = r * math.cos(half - from_valley), r * math.sin(half - from_valley)
    dx, dy = valley * math.cos(half) - tip, valley * math.sin(half)
    outside = ((x - tip) * dy - y * dx) / math.hypot(dx, dy)
    body = smooth(0.03, -0.03, outside)
    halo = 0.35 * clamp(1 - outside / 0.16) ** 2 if outside > 0 else 0
    return 0.82 + 0.18 * smooth(0, -0.12, outside), body + (1 - body) * halo


def ring(u, v):
    r = math.hypot(u, v)
    return 1, smooth(0.72, 0.92, r) ** 3 * smooth(0.98, 0.91, r)


def paper(u, v):
    return 1 - 0.12 * smooth(1, -1, v), smooth(1, 0.86, max(abs(u), abs(v)))


def streak(u, v):
    """The cross-section of a trail."""
    return 1, (1 - abs(v)) ** 1.2


def flash(chance=random.Random(9)):
    rays = [(i / 14 * 2 * math.pi + chance.uniform(-0.12, 0.12), chance.uniform(0.55, 1),
             chance.uniform(0.05, 0.1)) for i in range(14)]

    def paint(u, v):
        r = math.hypot(u, v)
        light = smooth(0.42, 0.05, r) * 1.2
        for direction, length, width in rays:
            turn = (math.atan2(v, u) - direction + math.pi) % (2 * math.pi) - math.pi
            thick = width * clamp(1 - r / length)
            if thick > 0 and abs(turn) < math.pi / 2:
                aside = abs(math.sin(turn)) * r
                light = max(light, smooth(thick, thick / 4, aside) * clamp(1.3 - r / length))
        return 1, clamp(light) * smooth(1, 0.9, r)
    return paint


def puff(chance=random.Random(12), size=16):
    grid = [[chance.random() for _ in range(size)] for _ in range(size)]

    def noise(x, y):
        column, row = math.floor(x), math.floor(y)
        right, up = smooth(0, 1, x - column), smooth(0, 1, y - row)
        at = lambda i, j: grid[(row + j) % size][(column + i) % size]
        return ((at(0, 0) * (1 - right) + at(1, 0) * right) * (1 - up)
                + (at(0, 1) * (1 - right) + at(1, 1) * right) * up)

    def paint(u, v):
        r = math.hypot(u, v)
        x, y = u + 3, v + 3
        n = (noise(x * 1.7, y * 1.7) * 0.55 + noise(x * 3.6 + 5, y * 3.6 + 3) * 0.3
             + noise(x * 7.5 + 9, y * 7.5 + 1) * 0.15)
        edge = r + (n - 0.5) * 0.9 * smooth(0, 0.5, r)
        alpha = smooth(0.98, 0.25, edge) * smooth(1, 0.8, r) * (0.75 + 0.25 * n)
        return clamp(0.86 + 0.16 * v + (n - 0.5) * 0.3), alpha
    return paint


PICTURES = {  # name: (width, height, painter)
    "Flash": (128, 128, flash()),
    "Glow": (64, 64, glow),
    "Paper": (16, 16, paper),
    "Puff": (128, 128, puff()),
    "Ring": (128, 128, ring),
    "Spark": (32, 64, spark),
    "Star": (128, 128, star),
    "Streak": (16, 32, streak),
}


def draw(width, height, paint):
    pixels = bytearray()
    for row in range(height):
        for column in range(width):
            samples = [paint((column + (i + 0.5) / SAMPLES) / width * 2 - 1,
                             1 - (row + (j + 0.5) / SAMPLES) / height * 2)
                       for i in range(SAMPLES) for j in range(SAMPLES)]
            alpha = sum(a for _, a in samples)
            grey = sum(g * a for g, a in samples) / alpha if alpha > 0 else 1
            pixels += bytes((round(clamp(grey) * 255), round(clamp(alpha / len(samples)) * 255)))
    return pixels


def main():
    OUT.mkdir(parents=True, exist_ok=True)
    for name, (width, height, paint) in PICTURES.items():
        write_png(OUT / f"{name}.png", draw(width, height, paint), width, height)


if __name__ == "__main__":
    main()
