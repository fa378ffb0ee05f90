"""What the scripts beside it draw with. Shapes are distances to an edge, in units, negative inside;
a picture is a list of layers, from back to front: a colour and a shape."""
import math
import struct
import zlib

DENSITY = 2  # pixels to a unit


def box(x, y, w, h, radius):
    """A rectangle with round corners around the middle of w x h."""
    dx = abs(x - w / 2) - w / 2 + radius
    dy = abs(y - h / 2) - h / 2 + radius
    return math.hypot(max(dx, 0), max(dy, 0)) + min(max(dx, dy), 0) - radius


def line(x, y, ax, ay, bx, by, thick):
    """A stroke with round ends."""
    dx, dy = bx - ax, by - ay
    t = max(0, min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)))
    return math.hypot(x - ax - t * dx, y - ay - t * dy) - thick / 2


def cover(distance):
    """How much of a pixel a shape covers."""
    return max(0, min(1, 0.5 - distance * DENSITY))


def colour(text):
    return tuple(int(text[i:i + 2], 16) for i in (0, 2, 4))


def circle(cx, cy, r):
    return lambda x, y: math.hypot(x - cx, y - cy) - r


def rectangle(left, top, w, h, radius=0):
    return lambda x, y: box(x - left, y - top, w, h, radius)


def stroke(*points, thick):
    return lambda x, y: min(line(x, y, *a, *b, thick) for a, b in zip(points, points[1:]))


def polygon(*corners):
    """Convex, clockwise on the screen."""
    def distance(x, y):
        edges = zip(corners, corners[1:] + corners[:1])
        return max(((x - ax) * (by - ay) - (y - ay) * (bx - ax)) / math.hypot(bx - ax, by - ay)
                   for (ax, ay), (bx, by) in edges)
    return distance


def join(*shapes):
    return lambda x, y: min(shape(x, y) for shape in shapes)


def both(*shapes):
    return lambda x, y: max(shape(x, y) for shape in shapes)


def cut(shape, hole, margin=0.0):
    return lambda x, y: max(shape(x, y), margin - hole(x, y))


def star(cx, cy, r):
    def distance(x, y):
        half = math.pi / 5
        turn = abs((math.atan2(x - cx, cy - y) + 20 * half) % (2 * half) - half)
        away = math.hypot(x - cx, y - cy)
        px, py = away * math.cos(half - turn), away * math.sin(half - turn)
        tx, ty = r * 0.46 * math.cos(half) - r, r * 0.46 * math.sin(half)
        return ((px - r) * ty - py * tx) / math.hypot(tx, ty)
    return distance


def paint(layers, x, y):
    """The layers over each other at a point: red, green, blue and alpha."""
    red, green, blue = layers[0][0]  # shines through where the picture is enlarged
    alpha = 0.0
    for (r, g, b), shape in layers:
        a = cover(shape(x, y))
        if a <= 0:
            continue
        rest = alpha * (1 - a)
        total = a + rest
        red, green, blue = ((n * a + old * rest) / total
                            for n, old in ((r, red), (g, green), (b, blue)))
        alpha = total
    return bytes((round(red), round(green), round(blue), round(alpha * 255)))


def draw(pixels, columns, left, top, w, h, layers):
    for row in range(h * DENSITY):
        for column in range(w * DENSITY):
            at = ((top * DENSITY + row) * columns + left * DENSITY + column) * 4
            pixels[at:at + 4] = paint(layers, (column + 0.5) / DENSITY, (row + 0.5) / DENSITY)


def write_png(path, pixels, columns, rows, channels=2):
    """Channels: 2 grey and alpha, 3 red, green and blue, 4 these and alpha."""
    def chunk(kind, data):
        body = kind + data
        return struct.pack(">I", len(data)) + body + struct.pack(">I", zlib.crc32(body))
    length = columns * channels
    lines = b"".join(b"\0" + bytes(pixels[row * length:(row + 1) * length]) for row in range(rows))
    header = struct.pack(">IIBBBBB", columns, rows, 8, {2: 4, 3: 2, 4: 6}[channels], 0, 0, 0)
    path.write_bytes(b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", header) +
                     chunk(b"IDAT", zlib.compress(lines, 9)) + chunk(b"IEND", b""))
