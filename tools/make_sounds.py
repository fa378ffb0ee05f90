#!/usr/bin/python3
"""Makes the sounds and the music of the game: content/resources/Sound and the bundles SOUND_SE and
SOUND_BGM. Needs the Debian packages python3-numpy and libsndfile1. With names, makes only those:

    tools/make_sounds.py bat_hit community
    tools/make_sounds.py --measure      length, loudness and where the energy lies, for each file
"""
import ctypes
import ctypes.util
import pathlib
import sys

import numpy as np

RATE = 44100
CONTENT = pathlib.Path(__file__).parent.parent / "content"
EFFECTS = CONTENT / "resources/Sound/SE"
EVENTS = CONTENT / "bundles/SOUND_SE"
MUSIC = CONTENT / "bundles/SOUND_BGM"
random = np.random.default_rng(9)

# Basics. A sound is an array of samples; mono, or with two columns.


def time(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def noise(seconds):
    return random.standard_normal(int(seconds * RATE))


def hertz(note):
    """Of a MIDI note: 69 is the A of 440 Hz."""
    return 440 * 2 ** ((note - 69) / 12)


def wave(frequency, seconds, phase=0.0):
    """A sine; the frequency may be an array that changes."""
    f = np.broadcast_to(frequency, int(seconds * RATE))
    return np.sin(2 * np.pi * (np.cumsum(f) / RATE) + phase)


def decay(seconds, half):
    """Falls to half its height every `half` seconds, and to silence at the very end."""
    t = time(seconds)
    return 2 ** (-t / half) * np.minimum(1, (seconds - t) / min(0.01, seconds / 4))


def swell(seconds, attack, release):
    t = time(seconds)
    rise = np.clip(t / attack, 0, 1)
    fall = np.clip((seconds - t) / release, 0, 1)
    return np.sin(rise * np.pi / 2) ** 2 * np.sin(fall * np.pi / 2) ** 2


def band(x, low, high, slope=2):
    """Lets through what lies between two frequencies; `slope` 2 falls by 12 dB an octave."""
    spectrum = np.fft.rfft(x)
    f = np.fft.rfftfreq(len(x), 1 / RATE) + 1e-3
    gain = 1 / np.sqrt((1 + (low / f) ** (2 * slope)) * (1 + (f / high) ** (2 * slope)))
    return np.fft.irfft(spectrum * gain, len(x))


def mix(*parts):
    """Parts are sounds or pairs (start in seconds, sound)."""
    parts = [part if isinstance(part, tuple) else (0, part) for part in parts]
    total = np.zeros(max(int(at * RATE) + len(x) for at, x in parts))
    for at, x in parts:
        total[int(at * RATE):int(at * RATE) + len(x)] += x
    return total


def room(x, seconds, amount, dark=6000):
    """Adds the echo of a place, with a little of the sound going round behind the listener."""
    length = len(x) + int(seconds * RATE)
    columns = []
    for _ in range(2):
        tail = band(noise(seconds), 150, dark, 1) * decay(seconds, seconds / 8)
        tail[:int(0.012 * RATE)] = 0
        tail /= np.sqrt(np.sum(tail ** 2))
        wet = np.fft.irfft(np.fft.rfft(x, 2 * length) * np.fft.rfft(tail, 2 * length))[:length]
        columns.append(np.pad(x, (0, length - len(x))) + amount * wet)
    return np.stack(columns, 1)


# Instruments


def struck(frequency, seconds, partials, half, knock=0.3):
    """A struck bar or bell: partials are (ratio, loudness, share of the decay)."""
    tone = sum(loudness * wave(frequency * ratio, seconds) * decay(seconds, half * share)
               for ratio, loudness, share in partials)
    hit = band(noise(0.012), 800, 6000) * decay(0.012, 0.002)
    return mix(tone, knock * hit)


def marimba(note, seconds=0.5, half=0.06):
    return struck(hertz(note), seconds, [(1, 1, 1), (3.93, 0.22, 0.35), (9.5, 0.06, 0.15)], half)


def bell(note, seconds=1.4, half=0.2):
    return struck(hertz(note), seconds,
                  [(1, 1, 1), (2.0, 0.5, 0.8), (3.01, 0.25, 0.5), (4.17, 0.16, 0.35),
                   (5.43, 0.1, 0.25)], half, 0.1)


def piano(note, seconds):
    """An electric one: soft, with a bright attack that goes quickly."""
    f = hertz(note)
    bright = 1.1 * decay(seconds, 0.12) + 0.25
    tone = np.sin(2 * np.pi * f * time(seconds) + bright * wave(f, seconds))
    tine = 0.08 * wave(f * 7.0, seconds) * decay(seconds, 0.05)
    return (tone + tine) * decay(seconds, 0.45) * swell(seconds, 0.004, 0.06)


def organ(note, seconds):
    """The one of the ballpark."""
    f = hertz(note) * (1 + 0.0035 * wave(6.6, seconds))
    drawbars = [(0.5, 0.5), (1, 1), (1.5, 0.35), (2, 0.6), (3, 0.3), (4, 0.25), (6, 0.12)]
    tone = sum(loudness * wave(f * ratio, seconds) for ratio, loudness in drawbars)
    return tone * (1 + 0.12 * wave(6.6, seconds, 1)) * swell(seconds, 0.008, 0.03) / 3


def pad(note, seconds):
    """Strings far away."""
    tone = np.zeros(int(seconds * RATE))
    for detune in (0.9965, 1.0, 1.0041):
        f = hertz(note) * detune
        phase = random.uniform(0, 6)
        tone += sum(wave(f * n, seconds, phase * n) / n ** 1.9
                    for n in range(1, 9) if f * n < 7000)
    return tone * swell(seconds, min(0.5, seconds / 3), min(0.6, seconds / 3)) / 4


def bass(note, seconds):
    f = hertz(note)
    # A phone hears little below 300 Hz: the overtones carry the line there.
    tone = 0.55 * wave(f, seconds) + sum(
        wave(n * f, seconds) * decay(seconds, 0.3 / n) / n ** 0.8 for n in (2, 3, 4, 5))
    return 0.6 * tone * decay(seconds, 0.35) * swell(seconds, 0.005, 0.03)


def kick():
    t = time(0.22)
    return wave(62 + 190 * np.exp(-t * 42), 0.22) * decay(0.22, 0.034) + 0.1 * np.pad(
        band(noise(0.01), 1500, 5000), (0, len(t) - int(0.01 * RATE)))


def snare():
    return band(noise(0.22), 900, 7500) * decay(0.22, 0.03) * 0.7 + wave(190, 0.22) * decay(
        0.22, 0.02) * 0.5


def brush():
    return band(noise(0.2), 1800, 6500, 1) * swell(0.2, 0.015, 0.16) * 0.5


def hat(seconds=0.06):
    return band(noise(seconds), 6500, 13000) * decay(seconds, seconds / 6)


def clap():
    burst = band(noise(0.16), 800, 3200)
    shape = sum(np.pad(decay(0.16 - at, 0.006 if at < 0.02 else 0.022), (int(at * RATE), 9))
                [:len(burst)] for at in (0, 0.009, 0.021))
    return burst * shape


# People. Many voices that each call a vowel at a height of their own are a crowd.

VOWELS = {"a": [(780, 1), (1250, 0.6), (2700, 0.25)], "o": [(480, 1), (850, 0.5), (2500, 0.1)],
          "e": [(520, 1), (1800, 0.45), (2600, 0.25)], "i": [(310, 1), (2250, 0.4), (3000, 0.25)],
          "u": [(340, 1), (1150, 0.35), (2400, 0.1)]}


def voice(seconds, start, end, vowel):
    """One person; start and end are heights in Hz."""
    glide = np.linspace(0, 1, int(seconds * RATE)) ** 1.5
    wobble = band(noise(seconds), 0.5, 6, 1)
    f = (start + (end - start) * glide) * (1 + 0.02 * wobble / (np.std(wobble) + 1e-9))
    phase = np.cumsum(f) / RATE
    buzz = 2 * (phase % 1) - 1 + 0.35 * noise(seconds)
    spectrum = np.fft.rfft(buzz)
    hz = np.fft.rfftfreq(len(buzz), 1 / RATE)
    size = random.uniform(0.88, 1.2)  # of the throat
    gain = sum(loud / (1 + ((hz - formant * size) / (70 + formant * 0.09)) ** 2)
               for formant, loud in VOWELS[vowel])
    return np.fft.irfft(spectrum * gain, len(buzz))


def crowd(seconds, people, vowel, rise=1.0, attack=0.25, release=0.9, claps=0.0):
    """People who start and stop when they like. `rise`: how much their voices climb."""
    total = np.zeros(int(seconds * RATE))
    for _ in range(people):
        length = seconds * random.uniform(0.45, 0.95)
        at = random.triangular(0, 0.05, seconds - length + 1e-6)
        start = random.choice([random.uniform(130, 230), random.uniform(230, 420)])
        one = voice(length, start, start * rise * random.uniform(0.92, 1.1), vowel)
        one *= swell(length, attack * random.uniform(0.5, 1.5), length * 0.5)
        place = int(at * RATE)
        total[place:place + len(one)] += one[:len(total) - place] * random.uniform(0.2, 1) ** 2
    total /= np.std(total)
    far = band(noise(seconds), 350, 2600, 1)
    total += 0.55 * far / np.std(far)
    for _ in range(int(claps * seconds)):
        at = int(random.uniform(0.1, seconds - 0.25) * RATE)
        one = clap()
        total[at:at + len(one)] += one * random.uniform(0.5, 2.5)
    return room(band(total, 180, 7000, 1) * swell(seconds, attack, release), 1.2, 0.5, 4000)


# The effects


def chime(notes, step, instrument=bell, **how):
    return mix(*[(i * step, instrument(note, **how)) for i, note in enumerate(notes)])


def ok():
    return room(mix(marimba(79), (0.055, marimba(86, 0.6, 0.08))), 0.25, 0.12)


def back():
    return room(mix(marimba(79), (0.055, marimba(72, 0.6, 0.07))), 0.25, 0.12)


def tap():
    return room(marimba(84, 0.25, 0.025), 0.15, 0.1)


def switch_on():
    return room(mix(marimba(76, 0.3, 0.03), (0.07, marimba(83, 0.35, 0.04))), 0.2, 0.1)


def switch_off():
    return room(mix(marimba(83, 0.3, 0.03), (0.07, marimba(76, 0.35, 0.04))), 0.2, 0.1)


def arcade_yes():
    return room(chime([76, 83, 88], 0.05, bell, seconds=0.6, half=0.07), 0.3, 0.15)


def arcade_no():
    return room(chime([76, 71], 0.08, bell, seconds=0.5, half=0.06), 0.3, 0.15)


def swap():
    return room(mix(whoosh(0.22, 500, 2600), (0.15, marimba(81, 0.35, 0.04))), 0.2, 0.1)


def whoosh(seconds, low, high):
    """Air that something fast pushes aside: the band moves up and down again."""
    x = noise(seconds)
    t = np.linspace(0, 1, len(x))
    centre = low * (high / low) ** np.sin(np.pi * t)
    out, y1, y2 = np.zeros(len(x)), 0.0, 0.0
    for i, f in enumerate(centre):  # a resonator that follows
        r = np.exp(-np.pi * f * 0.55 / RATE)
        y = (1 - r) * x[i] + 2 * r * np.cos(2 * np.pi * f / RATE) * y1 - r * r * y2
        out[i], y2, y1 = y, y1, y
    return out * np.sin(np.pi * t) ** 2 / np.std(out) * 0.4


def swing():
    return room(whoosh(0.28, 260, 1900), 0.2, 0.08)


def appear():
    return room(whoosh(0.45, 400, 3800), 0.4, 0.2)


def bat_hit():
    """Ash on leather: a dry crack with a body, and the stands answer."""
    crack = band(noise(0.05), 1500, 6500) * decay(0.05, 0.0035)
    wood = sum(loud * wave(f, 0.16) * decay(0.16, half) for f, loud, half in
               [(540, 0.9, 0.010), (1210, 1.0, 0.007), (1830, 0.7, 0.006), (2950, 0.5, 0.004)])
    thump = wave(165 + 90 * np.exp(-time(0.12) * 60), 0.12) * decay(0.12, 0.016)
    return room(mix(1.1 * crack, wood, 0.45 * thump), 0.9, 0.16, 3500)


def bat_tip():
    crack = band(noise(0.03), 2500, 8000) * decay(0.03, 0.002)
    wood = wave(1480, 0.09) * decay(0.09, 0.006) + 0.6 * wave(2600, 0.09) * decay(0.09, 0.004)
    return room(mix(crack, 0.6 * wood), 0.6, 0.14, 3500)


def glove(speed):
    """A ball in a mitt: the faster, the sharper."""
    pop = band(noise(0.09), 280, 1400 + 1700 * speed) * decay(0.09, 0.011 - 0.004 * speed)
    body = wave(170 + 260 * np.exp(-time(0.12) * 45), 0.12) * decay(0.12, 0.014)
    snap = band(noise(0.012), 2000, 7000) * decay(0.012, 0.0015)
    return room(mix(2.6 * pop, 0.5 * body, (0.3 + speed) * snap), 0.5, 0.12, 3500)


def thud():
    body = wave(95 + 240 * np.exp(-time(0.35) * 30), 0.35) * decay(0.35, 0.045)
    return room(mix(body, 1.2 * band(noise(0.12), 250, 1600) * decay(0.12, 0.018)), 0.5, 0.2, 2500)


def roll():
    return room(struck(hertz(88), 0.12, [(1, 1, 1), (2.7, 0.4, 0.5)], 0.012, 0.6), 0.12, 0.08)


def whistle():
    """With a pea in it, blown twice."""
    def blow(seconds):
        trill = wave(33, seconds)
        f = 2950 * (1 + 0.018 * trill)
        air = band(noise(seconds), 2200, 4500) * 0.12
        tone = wave(f, seconds) + 0.35 * wave(f * 1.045, seconds) + 0.08 * wave(2 * f, seconds)
        return (tone * (0.72 + 0.28 * trill) + air) * swell(seconds, 0.012, 0.04)
    return room(mix(blow(0.16), (0.22, blow(0.5))), 0.7, 0.12, 5000)


def rocket():
    t = time(1.1)
    rise = 700 + 1500 * (t / 1.1) ** 0.7 + 25 * wave(14, 1.1)
    climb = (wave(rise, 1.1) * 0.5 + band(noise(1.1), 1500, 5000) * 0.25) * swell(1.1, 0.08, 0.25)
    boom = wave(75 + 190 * np.exp(-time(0.9) * 18), 0.9) * decay(0.9, 0.09)
    burst = band(noise(0.9), 250, 3500, 1) * decay(0.9, 0.09)
    crackle = np.zeros(int(1.2 * RATE))
    for at in random.uniform(0.1, 1.1, 60):
        one = band(noise(0.02), 2500, 9000) * decay(0.02, 0.002)
        crackle[int(at * RATE):int(at * RATE) + len(one)] += one[:len(crackle) - int(at * RATE)]
    return room(mix(0.5 * climb, (1.2, 0.6 * boom + 1.1 * burst), (1.3, 0.3 * crackle)), 1.4, 0.35, 3000)


def airplane():
    """It comes near, passes and goes: its whistle falls."""
    seconds = 3.2
    t = time(seconds)
    passing = np.tanh((t - 1.5) * 2.2)
    whine = wave(1150 - 260 * passing, seconds) * 0.16 + wave(1730 - 390 * passing, seconds) * 0.08
    roar = band(noise(seconds), 90, 900, 1) * 0.7 + band(noise(seconds), 900, 4200, 1) * 0.22
    near = 1 / (1 + ((t - 1.5) / 0.55) ** 2)
    return room((whine + roar) * near * swell(seconds, 0.5, 0.9), 0.8, 0.2, 3500)


def play_ball():
    """The organ calls, the stands answer."""
    tune = [(0, 67, 0.13), (0.15, 72, 0.13), (0.30, 76, 0.13), (0.45, 79, 0.26), (0.75, 76, 0.13),
            (0.90, 79, 0.65)]
    lead = [(at, organ(note, length) + 0.5 * organ(note - 12, length)) for at, note, length in tune]
    answer = np.mean(crowd(1.3, 50, "e", 1.1, 0.08, 0.8), 1)
    return room(mix(*lead, (1.15, 0.3 * answer / np.max(np.abs(answer)))), 0.9, 0.25)


def fanfare():
    notes = [(0, [67, 72, 76], 0.12), (0.14, [67, 72, 76], 0.12), (0.28, [69, 74, 77], 0.12),
             (0.44, [72, 76, 79, 84], 0.9)]
    brass = [(at, sum(organ(note, length) for note in chord) / len(chord))
             for at, chord, length in notes]
    return room(mix(*brass, (0.44, 0.35 * chime([84, 88, 91, 96], 0.06))), 0.9, 0.25)


def failure():
    return room(mix((0, piano(64, 0.5)), (0.2, piano(62, 0.5)), (0.4, piano(57, 1.2)),
                    (0.4, 0.7 * piano(53, 1.2))), 0.7, 0.25)


def reward():
    return room(mix(chime([72, 76, 79, 84], 0.075), (0.3, 0.4 * chime([91, 96, 100], 0.06))), 0.8,
                0.25)


def gains():
    return room(chime([79, 84, 88], 0.06, bell, seconds=0.9, half=0.12), 0.5, 0.2)


def sparkle():
    notes = [84, 91, 88, 96, 93, 100, 96, 103]
    return room(mix(0.4 * whoosh(0.5, 1200, 6000), chime(notes, 0.05, bell, seconds=0.7, half=0.1)),
                0.7, 0.3)


def target():
    return room(mix(0.8 * np.mean(bat_tip(), 1), (0.01, bell(84, 1.1, 0.16)),
                    (0.07, 0.8 * bell(91, 1.1, 0.16))), 0.6, 0.2)


def power_up():
    t = time(0.7)
    rise = wave(220 * 2 ** (t * 2.2), 0.7) + 0.4 * wave(440 * 2 ** (t * 2.2), 0.7)
    return room(mix(0.5 * rise * swell(0.7, 0.2, 0.1), (0.62, chime([84, 91], 0.05))), 0.6, 0.25)


def drums():
    """The cheering section: one drum, many hands."""
    def drum():
        head = wave(150 + 110 * np.exp(-time(0.3) * 30), 0.3) * decay(0.3, 0.04)
        return mix(head, 0.5 * wave(243, 0.2) * decay(0.2, 0.02), 0.4 * snare())
    beat = [(at, drum()) for at in (0, 0.36, 0.72, 0.9, 1.08)]
    hands = [(at, 0.7 * clap()) for at in (0, 0.36, 0.72, 0.9, 1.08)]
    people = np.mean(crowd(1.7, 60, "e", 1.05, 0.1, 0.7), 1)
    return room(mix(*beat, *hands, 0.25 * people / np.std(people) * 0.4), 0.8, 0.2)


def samba():
    """Whistle, drums and shakers: two bars that call for a third."""
    beat = 60 / 126
    parts = []
    for i in range(32):
        at = i * beat / 4
        parts.append((at, (0.32 if i % 4 == 0 else 0.16) * hat(0.05)))
        if i % 16 in (0, 3, 6, 8, 11, 14):
            parts.append((at, 0.5 * struck(410, 0.15, [(1, 1, 1), (1.6, 0.5, 0.6)], 0.02, 0.5)))
        if i % 8 in (0, 3, 4):
            parts.append((at, 0.9 * kick()))
        if i % 8 in (4, 7):
            parts.append((at, 0.45 * snare()))
    call = np.mean(whistle(), 1)[:int(0.75 * RATE)]
    return room(mix(*parts, (0, 0.22 * call), (8 * beat - 0.9, 0.22 * call)), 0.6, 0.15)


def draw_open():
    """Light falls out of something that opens."""
    notes = [76, 83, 88, 95, 100]
    return room(mix(0.7 * whoosh(0.9, 500, 5000), (0.35, chime(notes, 0.07)),
                    (0.35, 0.5 * pad(76, 1.6)), (0.35, 0.5 * pad(83, 1.6))), 1.0, 0.35)


def clack(note, seconds=0.16):
    """Wood on wood."""
    return struck(hertz(note), seconds, [(1, 1, 1), (2.7, 0.5, 0.5), (5.1, 0.2, 0.3)], 0.018, 0.7)


def tiles(notes, low, high):
    """A view of squares, one after another, and the air that they push aside."""
    return room(mix(0.35 * whoosh(0.6, low, high), *[(0.05 * i, clack(note)) for i, note in enumerate(notes)]),
                0.3, 0.15)


def hop():
    t = time(0.17)
    spring = wave(330 * 2 ** (t / 0.17 * 0.9), 0.17) * decay(0.17, 0.05)
    return room(mix(spring, (0.1, 0.3 * clack(79))), 0.15, 0.08)


def hooray():
    """The little player, and a chime for him."""
    calls = mix(voice(0.13, 430, 520, "a"), (0.15, voice(0.34, 600, 500, "a") * swell(0.34, 0.02, 0.2)))
    return room(mix(band(calls / np.std(calls), 250, 6000), (0.1, 1.6 * chime([84, 88, 91], 0.06))), 0.4, 0.15)


def engine(seconds, start, end):
    """Of a bus: strokes a second, and the body that rattles with them."""
    strokes = np.linspace(start, end, int(seconds * RATE))
    phase = np.cumsum(strokes) / RATE
    beat = (1 - phase % 1) ** 3
    return band(beat - np.mean(beat), 160, 1200, 1) * 2 + band(noise(seconds) * beat, 200, 2400, 1) * 0.6


def horn(seconds):
    tone = sum(wave(f * n, seconds) / n for f in (392, 494) for n in (1, 2, 3, 4))
    return tone * swell(seconds, 0.01, 0.05)


def bus_comes():
    """It brakes, hisses and says so."""
    hiss = band(noise(0.45), 2500, 8000) * decay(0.45, 0.08)
    return room(mix(engine(1.1, 75, 28) * swell(1.1, 0.5, 0.15), (0.95, 0.45 * hiss),
                    (1.1, 0.2 * horn(0.1)), (1.26, 0.2 * horn(0.2))), 0.4, 0.12, 4000)


def bus_goes():
    return room(engine(1.5, 30, 95) * swell(1.5, 0.1, 0.9), 0.4, 0.12, 4000)


def jet(seconds, start, end, attack, release):
    """Its turbines, from one height to another in Hz."""
    whine = np.linspace(start, end, int(seconds * RATE))
    roar = band(noise(seconds), 90, 1000, 1) * 0.7 + band(noise(seconds), 1000, 4500, 1) * 0.22
    tone = 0.13 * wave(whine, seconds) + 0.07 * wave(1.5 * whine, seconds)
    return room((roar + tone) * swell(seconds, attack, release), 0.8, 0.2, 3500)


def wooden_fish():
    """What a temple beats to its prayers."""
    knock = wave(410 + 60 * np.exp(-time(0.3) * 60), 0.3) * decay(0.3, 0.035)
    return room(mix(knock, 0.4 * clack(72), (0.02, 0.5 * bell(79, 1.3, 0.2))), 0.7, 0.25)


def temple_bell():
    """The big one, on New Year's night: it beats slowly against itself."""
    tone = struck(174, 3.2, [(1, 1, 1), (1.008, 0.7, 1), (2.02, 0.8, 0.6), (2.73, 0.6, 0.45),
                             (4.1, 0.35, 0.25), (5.6, 0.2, 0.15)], 0.6, 0.5)
    return room(mix(tone, 0.5 * np.mean(thud(), 1)), 1.2, 0.3, 3500)


def hand_drum():
    """A call, then the small drum whose skin is drawn tight."""
    def beat():
        t = time(0.35)
        return wave(290 + 55 * np.minimum(1, t / 0.08), 0.35) * decay(0.35, 0.06) + 0.4 * np.pad(
            band(noise(0.02), 900, 4000), (0, len(t) - int(0.02 * RATE)))
    call = voice(0.5, 260, 420, "o") * swell(0.5, 0.08, 0.12)
    return room(mix(0.35 * call / np.std(call) * 0.5, (0.55, beat()), (0.95, 0.6 * beat()), (1.15, beat())),
                0.8, 0.25, 4000)


def umpire(*calls):
    """One person who speaks; each call is a vowel, its length, and where it starts and ends in Hz."""
    parts, at = [], 0
    for vowel, seconds, start, end in calls:
        parts.append((at, voice(seconds, start, end, vowel) * swell(seconds, 0.02, 0.12)))
        at += seconds * 0.85
    said = mix(*parts)
    return room(band(said / np.std(said), 150, 5000), 0.5, 0.12, 3500)


SOUNDS = {
    "umpire_strike": lambda: umpire(("o", 0.16, 190, 200), ("a", 0.42, 240, 180)),
    "umpire_ball": lambda: umpire(("o", 0.4, 170, 140)),
    "umpire_out": lambda: umpire(("a", 0.25, 220, 250), ("o", 0.45, 250, 170)),
    "umpire_foul": lambda: umpire(("a", 0.18, 200, 210), ("o", 0.36, 210, 160)),
    "umpire_walk": lambda: umpire(("o", 0.25, 160, 170), ("o", 0.35, 190, 150)),
    "ok": ok, "back": back, "tap": tap, "switch_on": switch_on, "switch_off": switch_off,
    "arcade_yes": arcade_yes, "arcade_no": arcade_no, "swap": swap, "swing": swing,
    "appear": appear, "bat_hit": bat_hit, "bat_tip": bat_tip, "glove_slow": lambda: glove(0.1),
    "glove": lambda: glove(0.5), "glove_fast": lambda: glove(1), "thud": thud, "roll": roll,
    "whistle": whistle, "rocket": rocket, "play_ball": play_ball, "fanfare": fanfare,
    "failure": failure, "reward": reward, "gains": gains, "sparkle": sparkle, "target": target,
    "power_up": power_up, "drums": drums,
    "cheer_small": lambda: crowd(1.6, 40, "a", 1.05, 0.15, 0.9, 8),
    "cheer": lambda: crowd(2.4, 90, "a", 1.12, 0.2, 1.2, 14),
    "cheer_big": lambda: crowd(3.6, 160, "a", 1.2, 0.25, 1.8, 22),
    "gasp": lambda: crowd(1.8, 80, "o", 1.25, 0.3, 0.9),
    "sigh": lambda: crowd(1.9, 80, "o", 0.72, 0.2, 1.1),
    "applause": lambda: crowd(2.6, 14, "e", 1.0, 0.3, 1.4, 90),
    # The board game
    "tiles_fall": lambda: tiles([72, 74, 76, 79, 81, 84], 1800, 500),
    "tiles_rise": lambda: tiles([84, 81, 79, 76, 74], 500, 3000),
    "hop": hop, "hooray": hooray, "bus_comes": bus_comes, "bus_goes": bus_goes,
    "jet_comes": lambda: jet(2.2, 1500, 700, 0.9, 0.6), "jet_flies": lambda: jet(5, 880, 960, 0.9, 1.6),
    "wooden_fish": wooden_fish, "temple_bell": temple_bell, "hand_drum": hand_drum,
    # Words that one hears by their melody: the secretary's, then the reporter's
    "secretary_go": lambda: umpire(("e", 0.12, 290, 310), ("u", 0.1, 310, 310), ("o", 0.38, 390, 300)),
    "secretary_yes": lambda: umpire(("e", 0.14, 290, 300), ("i", 0.12, 320, 330), ("a", 0.16, 340, 380),
                                    ("i", 0.3, 400, 330)),
    "secretary_no": lambda: umpire(("a", 0.2, 300, 280), ("u", 0.12, 270, 260), ("e", 0.4, 260, 205)),
    "reporter_go": lambda: umpire(("a", 0.3, 170, 210), ("i", 0.1, 210, 200), ("u", 0.12, 190, 200),
                                  ("a", 0.14, 230, 240), ("o", 0.4, 240, 160)),
    "reporter_wow": lambda: umpire(("u", 0.12, 170, 190), ("o", 0.7, 200, 290)),
    "reporter_done": lambda: umpire(("i", 0.12, 190, 200), ("a", 0.14, 220, 230), ("i", 0.12, 230, 230),
                                    ("a", 0.5, 270, 180)),
    "reporter_home": lambda: umpire(("o", 0.16, 180, 190), ("a", 0.14, 200, 220), ("e", 0.12, 230, 230),
                                    ("i", 0.35, 240, 170)),
    "reporter_great": lambda: umpire(("u", 0.14, 190, 210), ("o", 0.18, 240, 250), ("i", 0.55, 290, 200)),
}

# Of single events: they are in the bundle SOUND_SE.
EVENT_SOUNDS = {"samba": samba, "draw_open": draw_open, "airplane": airplane}

# The music. Pieces loop without a seam: whatever sounds beyond the end goes on at the start.


class Piece:
    def __init__(self, beats_a_minute, bars):
        self.beat = 60 / beats_a_minute
        self.samples = np.zeros((int(bars * 4 * self.beat * RATE), 2))

    def add(self, beat, sound, loudness, side=0.0):
        """`side`: -1 left to 1 right."""
        at = int(beat * self.beat * RATE)
        places = (at + np.arange(len(sound))) % len(self.samples)
        for column, gain in enumerate((np.cos((side + 1) * np.pi / 4), np.sin((side + 1) * np.pi / 4))):
            np.add.at(self.samples[:, column], places, sound * loudness * gain)

    def chords(self, chords, instrument, loudness, pattern, side=0.0, spread=0.0):
        """`chords`: one a bar. `pattern`: (beat in the bar, length in beats)."""
        for bar, chord in enumerate(chords):
            for beat, length in pattern:
                for i, note in enumerate(chord):
                    self.add(bar * 4 + beat + i * spread, instrument(note, length * self.beat),
                             loudness, side + 0.2 * (i - 1))

    def melody(self, text, instrument, loudness, side=0.0, start=0):
        """Notes as "E5:1.5", rests as "-:0.5"; lengths in beats."""
        beat = start
        for word in text.split():
            name, length = word.split(":")
            length = float(length)
            if name != "-":
                note = "C D EF G A B".index(name[0]) + 12 * (int(name[-1]) + 1) + ("#" in name)
                self.add(beat, instrument(note, length * self.beat * 1.25), loudness, side)
            beat += length

    def drums(self, hits):
        """`hits`: (sound, loudness, side, beats of each bar)."""
        bars = round(len(self.samples) / RATE / self.beat / 4)
        for sound, loudness, side, beats in hits:
            for bar in range(bars):
                for beat in beats:
                    self.add(bar * 4 + beat, sound(), loudness * random.uniform(0.85, 1), side)

    def finished(self):
        """With the echo of a room, which goes round as well."""
        out = self.samples.copy()
        for column in range(2):
            tail = band(noise(1.2), 200, 4500, 1) * decay(1.2, 0.14)
            tail /= np.sqrt(np.sum(tail ** 2))
            x = self.samples[:, column]
            out[:, column] += 0.16 * np.fft.irfft(np.fft.rfft(x) * np.fft.rfft(tail, len(x)),
                                                  len(x))
        return out


F, G, EM, AM = [53, 69, 72, 76], [55, 67, 71, 76], [52, 67, 71, 74], [57, 67, 72, 76]
DM, C, G7 = [50, 65, 69, 72], [48, 64, 67, 71], [55, 65, 71, 74]


def community():
    """Calm: an afternoon at the club house."""
    piece = Piece(84, 16)
    chords = [F, G, EM, AM, DM, G7, C, C, F, G, EM, AM, DM, G7, C, C]
    piece.chords(chords, pad, 0.10, [(0, 4.3)])
    piece.chords(chords, piano, 0.085, [(0, 1.8), (2.5, 1.4)], -0.2, 0.03)
    for bar, chord in enumerate(chords):
        root = chord[0] - 12
        piece.add(bar * 4, bass(root, 1.6 * piece.beat), 0.13)
        piece.add(bar * 4 + 2.5, bass(root, 1.2 * piece.beat), 0.10)
    piece.melody("-:0.5 C5:0.5 E5:0.5 G5:1.5 E5:1 D5:1.5 B4:0.5 D5:2 "
                 "-:0.5 G4:0.5 B4:0.5 E5:1.5 D5:1 C5:3 -:1 "
                 "-:0.5 A4:0.5 C5:0.5 F5:1.5 E5:1 D5:1.5 C5:0.5 B4:2 G4:1 C5:3 -:4", bell, 0.10, 0.25)
    piece.melody("-:0.5 C5:0.5 E5:0.5 A5:1.5 G5:1 G5:1.5 E5:0.5 D5:2 "
                 "-:0.5 G4:0.5 B4:0.5 E5:1.5 G5:1 E5:3 -:1 "
                 "-:0.5 F5:0.5 E5:0.5 D5:1.5 C5:1 B4:1.5 D5:0.5 G5:2 E5:1 C5:3 -:4",
                 bell, 0.10, 0.25, 32)
    piece.drums([(brush, 0.10, 0.1, (1, 3)), (lambda: hat(0.04), 0.035, 0.3, (0.5, 1.5, 2.5, 3.5)),
                 (kick, 0.12, 0, (0, 2.5))])
    return piece.finished()


def batting(semitones=0, beats_a_minute=120, lead=organ):
    """Bright: the stands are full."""
    piece = Piece(beats_a_minute, 16)
    move = [[note + semitones for note in chord] for chord in (C, G, AM, F, C, G, F, G7)]
    chords = move * 2
    piece.chords(chords, piano, 0.10, [(0.5, 0.4), (1.5, 0.4), (2.5, 0.4), (3.5, 0.4)], -0.3)
    piece.chords(chords, pad, 0.05, [(0, 4.2)], 0.2)
    for bar, chord in enumerate(chords):
        root = chord[0] - 12
        for beat, note in ((0, root), (1, root), (2, root + 7), (3, root + 12), (3.5, root + 7)):
            piece.add(bar * 4 + beat, bass(note, 0.7 * piece.beat), 0.14)

    def tune(note, seconds):
        return lead(note + semitones, seconds)
    for start in (0, 32):
        last = "G5:0.5 E5:0.5 D5:1 C5:2" if start else "F5:0.5 E5:0.5 D5:1 D5:2"
        piece.melody("G4:0.5 C5:0.5 E5:1 G5:1 E5:1 D5:0.5 E5:0.5 D5:1 B4:2 "
                     "A4:0.5 C5:0.5 E5:1 A5:1 G5:1 F5:0.5 G5:0.5 F5:1 C5:2 "
                     "G4:0.5 C5:0.5 E5:1 G5:1 C6:1 B5:0.5 A5:0.5 G5:1 D5:2 "
                     "A5:0.5 G5:0.5 F5:1 E5:1 C5:1 " + last, tune, 0.13, 0.15, start)
    piece.drums([(kick, 0.24, 0, (0, 1.5, 2)), (snare, 0.20, 0.05, (1, 3)),
                 (clap, 0.10, -0.2, (1, 3)), (hat, 0.06, 0.3, np.arange(0, 4, 0.5))])
    return piece.finished()


def pitching():
    """Eye to eye with the batter: little happens, and that steadily."""
    piece = Piece(100, 16)
    minor = [[57, 64, 69, 72], [53, 65, 69, 72], [55, 62, 67, 71], [52, 64, 68, 71]] * 4
    piece.chords(minor, pad, 0.10, [(0, 4.3)])
    for bar, chord in enumerate(minor):
        root = chord[0] - 12
        for beat in (0, 0.75, 1.5, 2.5, 3):
            piece.add(bar * 4 + beat, bass(root, 0.5 * piece.beat), 0.15)
        for i, note in enumerate((0, 1, 2, 1, 0, 2, 1, 2)):
            piece.add(bar * 4 + i * 0.5, marimba(chord[note + 1] + 12, 0.4, 0.05), 0.11,
                      0.4 * (-1) ** i)
    piece.melody("E5:3 D5:1 C5:4 D5:3 B4:1 G#4:4 E5:3 A5:1 F5:4 D5:2 E5:2 B4:4", piano, 0.13, 0.1, 32)
    piece.drums([(kick, 0.20, 0, (0, 2.5)), (snare, 0.11, 0, (1, 3)),
                 (lambda: hat(0.05), 0.05, 0.3, np.arange(0, 4, 0.5))])
    return piece.finished()


def journey():
    """On the road to the next stadium."""
    piece = Piece(108, 16)
    chords = [AM, F, C, G, AM, F, DM, [52, 64, 68, 71], F, G, EM, AM, F, G, C, C]
    piece.chords(chords, pad, 0.08, [(0, 4.3)], -0.1)
    for bar, chord in enumerate(chords):
        for i, note in enumerate((1, 2, 3, 2, 1, 3, 2, 3)):
            piece.add(bar * 4 + i * 0.5, marimba(chord[note] + 12, 0.45, 0.07), 0.10,
                      0.45 * (-1) ** i)
        root = chord[0] - 12
        for beat, length in ((0, 1.4), (1.5, 0.5), (2, 1), (3, 0.8)):
            piece.add(bar * 4 + beat, bass(root + (7 if beat == 3 else 0), length * piece.beat), 0.14)
    piece.melody("E5:1.5 D5:0.5 C5:1 A4:1 C5:2 F5:2 E5:1.5 D5:0.5 E5:1 G5:1 D5:4 "
                 "E5:1.5 D5:0.5 C5:1 E5:1 A5:2 G5:1 F5:1 F5:1.5 E5:0.5 D5:1 F5:1 E5:2 G#5:2 "
                 "A5:2 G5:1 F5:1 G5:2 F5:1 E5:1 E5:1.5 D5:0.5 B4:2 C5:4 "
                 "A5:2 G5:1 F5:1 B5:2 A5:1 G5:1 C6:3 B5:0.5 A5:0.5 G5:4", piano, 0.15, 0.1)
    piece.drums([(kick, 0.22, 0, (0, 2, 2.5)), (snare, 0.14, 0.05, (1, 3)),
                 (lambda: hat(0.05), 0.05, 0.3, np.arange(0, 4, 0.5))])
    return piece.finished()


def draw(semitones=0, beats_a_minute=138, lead=bell):
    """Who will it be? It climbs, and never quite arrives."""
    piece = Piece(beats_a_minute, 16)
    chords = [[note + semitones for note in chord]
              for chord in (AM, F, G, EM, AM, F, G, [52, 64, 68, 71]) * 2]
    piece.chords(chords, pad, 0.09, [(0, 4.2)])
    for bar, chord in enumerate(chords):
        for i, note in enumerate((1, 2, 3, 2, 1, 2, 3, 3)):
            piece.add(bar * 4 + i * 0.5, marimba(chord[note] + 12, 0.35, 0.05), 0.10,
                      0.45 * (-1) ** i)
        for beat in np.arange(0, 4, 0.5):
            piece.add(bar * 4 + beat, bass(chord[0] - 12 + (12 if beat % 1 else 0), 0.4 * piece.beat), 0.13)

    def tune(note, seconds):
        return lead(note + semitones, seconds)
    piece.melody("A4:1 C5:1 E5:1.5 D5:0.5 C5:1 A4:1 F5:2 D5:1 G5:1 B5:1.5 A5:0.5 G5:1 E5:1 B4:2 "
                 "A4:1 C5:1 E5:1.5 G5:0.5 A5:2 F5:2 G5:1 A5:1 B5:1 D5:1 E5:2 G#5:2", tune, 0.13, 0.1, 32)
    piece.drums([(kick, 0.22, 0, (0, 1, 2, 3)), (clap, 0.10, -0.2, (1, 3)), (snare, 0.12, 0.05, (1, 3, 3.5)),
                 (lambda: hat(0.05), 0.05, 0.3, np.arange(0.5, 4, 1))])
    return piece.finished()


def board(semitones, beats_a_minute, lead, beats):
    """Step by step, with a hop now and then."""
    piece = Piece(beats_a_minute, 16)
    chords = [[note + semitones for note in chord] for chord in (C, AM, F, G, C, AM, DM, G7, F, G, EM, AM, F, G7, C, C)]
    piece.chords(chords, piano, 0.08, [(1, 0.35), (2.5, 0.35), (3, 0.35)], -0.25)
    piece.chords(chords, pad, 0.05, [(0, 4.2)], 0.2)
    for bar, chord in enumerate(chords):
        root = chord[0] - 12
        for beat, note in ((0, root), (1.5, root), (2, root + 7), (3.5, root + 7)):
            piece.add(bar * 4 + beat, bass(note, 0.6 * piece.beat), 0.14)

    def tune(note, seconds):
        return lead(note + semitones, seconds)
    piece.melody("E5:0.5 G5:0.5 -:0.5 G5:0.5 A5:0.5 G5:0.5 E5:1 C5:0.5 E5:0.5 -:0.5 E5:0.5 D5:0.5 C5:0.5 A4:1 "
                 "A4:0.5 C5:0.5 -:0.5 C5:0.5 F5:1 E5:1 D5:1.5 B4:0.5 G4:2 "
                 "E5:0.5 G5:0.5 -:0.5 G5:0.5 A5:0.5 G5:0.5 E5:1 C5:0.5 E5:0.5 -:0.5 E5:0.5 A5:1 G5:1 "
                 "F5:0.5 F5:0.5 -:0.5 E5:0.5 D5:1 A5:1 G5:1.5 F5:0.5 D5:2 "
                 "A5:1.5 G5:0.5 F5:1 C5:1 B5:1.5 A5:0.5 G5:1 D5:1 G5:1.5 E5:0.5 B4:2 C5:0.5 E5:0.5 A5:1 -:2 "
                 "A5:0.5 A5:0.5 -:0.5 G5:0.5 F5:1 C5:1 D5:0.5 F5:0.5 B5:1 A5:0.5 G5:0.5 F5:1 E5:1 G5:1 C6:2 -:4",
                 tune, 0.13, 0.15)
    piece.drums([(kick, 0.2, 0, (0, 2)), (clack_high, 0.08, 0.35, beats),
                 (lambda: hat(0.05), 0.045, -0.3, np.arange(0.5, 4, 1))])
    return piece.finished()


def clack_high():
    return clack(91)


def summer():
    """A field at noon: cicadas near and far, and a little wind."""
    def cicada(seconds, height):
        t = time(seconds)
        words = 0.55 + 0.45 * np.sin(2 * np.pi * 1.6 * t) * np.clip((seconds - 1.5 - t) / 0.5, 0, 1)
        buzz = band(noise(seconds), height, height * 1.3, 3) * (1 + 0.8 * wave(88, seconds))
        return buzz / np.std(buzz) * words * swell(seconds, 0.8, 1.2)
    piece = Piece(60, 5)
    for at, seconds, height, loud, side in ((0, 7, 4100, 0.1, -0.5), (6, 8, 3700, 0.07, 0.6),
                                            (12.5, 7, 4300, 0.09, 0.1), (17, 6, 3500, 0.05, -0.8)):
        piece.add(at, cicada(seconds, height), loud, side)
    for at in (0, 5, 10, 15):
        piece.add(at, band(noise(10), 150, 900, 1) * np.sin(np.pi * np.linspace(0, 1, 10 * RATE)) ** 2, 0.05,
                  random.uniform(-0.5, 0.5))
    return piece.finished()


PIECES = {
    "draw": draw, "draw_park": lambda: draw(3, 116, marimba),
    "community": community, "batting2016": batting,
    "batting2015": lambda: batting(-3, 112, bell), "sp_batting2015": lambda: batting(2, 132),
    "pitching": pitching, "journey": journey, "summer": summer,
    "board_summer": lambda: board(2, 126, marimba, (0, 0.75, 1.5, 2.5, 3.25)),
    "board_winter": lambda: board(-2, 112, bell, (0, 1, 2, 3)),
}

# Files


def loudness(x):
    """Of its loudest 0.2 seconds, as ears hear it: they care little for the lowest notes."""
    x = x if x.ndim == 1 else np.mean(x, 1)
    power = band(x, 300, 9000, 1) ** 2
    window = min(len(x), int(0.2 * RATE))
    sums = np.cumsum(np.concatenate([[0], power]))
    return np.sqrt(np.max(sums[window:] - sums[:-window]) / int(0.2 * RATE))


def level(x, goal):
    """Equally loud for all; peaks that the file can't hold are rounded off."""
    x = x * goal / loudness(x)
    size, knee, most = np.abs(x), 0.5, 0.78  # packing adds a little
    return np.sign(x) * np.where(size < knee, size,
                                 knee + (most - knee) * np.tanh((size - knee) / (most - knee)))


class Info(ctypes.Structure):
    _fields_ = [("frames", ctypes.c_int64), ("samplerate", ctypes.c_int),
                ("channels", ctypes.c_int), ("format", ctypes.c_int), ("sections", ctypes.c_int),
                ("seekable", ctypes.c_int)]


OGG_VORBIS = 0x200060
SET_QUALITY = 0x1300
sndfile = ctypes.CDLL(ctypes.util.find_library("sndfile") or "libsndfile.so.1")
sndfile.sf_open.restype = ctypes.c_void_p
sndfile.sf_open.argtypes = [ctypes.c_char_p, ctypes.c_int, ctypes.POINTER(Info)]
sndfile.sf_close.argtypes = [ctypes.c_void_p]
for transfer in (sndfile.sf_writef_double, sndfile.sf_readf_double):
    transfer.argtypes = [ctypes.c_void_p, ctypes.c_void_p, ctypes.c_int64]
    transfer.restype = ctypes.c_int64
sndfile.sf_command.argtypes = [ctypes.c_void_p, ctypes.c_int, ctypes.c_void_p, ctypes.c_int]


def write(path, x, quality):
    path.parent.mkdir(parents=True, exist_ok=True)
    x = np.ascontiguousarray(x, np.float64)
    info = Info(samplerate=RATE, channels=1 if x.ndim == 1 else x.shape[1], format=OGG_VORBIS)
    file = sndfile.sf_open(str(path).encode(), 0x20, ctypes.byref(info))
    sndfile.sf_command(file, SET_QUALITY, ctypes.byref(ctypes.c_double(quality)), 8)
    for start in range(0, len(x), RATE):  # the encoder can't take long pieces at once
        part = np.ascontiguousarray(x[start:start + RATE])
        sndfile.sf_writef_double(file, part.ctypes.data, len(part))
    sndfile.sf_close(file)
    print(f"{path.relative_to(CONTENT)}  {path.stat().st_size // 1024} kB")


def read(path):
    info = Info()
    file = sndfile.sf_open(str(path).encode(), 0x10, ctypes.byref(info))
    x = np.zeros((info.frames, info.channels))
    sndfile.sf_readf_double(file, x.ctypes.data, info.frames)
    sndfile.sf_close(file)
    return x


def measure(path):
    x = read(path)
    mono = np.mean(x, 1)
    power = np.abs(np.fft.rfft(mono)) ** 2
    f = np.fft.rfftfreq(len(mono), 1 / RATE)
    edges = [0, 120, 350, 1000, 3000, 8000, RATE]
    shares = [100 * np.sum(power[(f >= a) & (f < b)]) / np.sum(power)
              for a, b in zip(edges, edges[1:])]
    centre = np.sum(f * power) / np.sum(power)
    loud = np.abs(mono) > 0.1 * np.max(np.abs(mono))
    print(f"{path.stem:15} {len(x) / RATE:5.2f} s  heard {np.flatnonzero(loud)[-1] / RATE:5.2f} s  "
          f"peak {np.max(np.abs(x)):4.2f}  loud {20 * np.log10(loudness(x)):5.1f} dB  "
          f"centre {centre:5.0f} Hz  " + " ".join(f"{share:3.0f}" for share in shares))


def main(names):
    if names == ["--measure"]:
        print("shares of the energy in %: below 120, 350, 1000, 3000, 8000 Hz, above")
        for folder in (EFFECTS, EVENTS, MUSIC):
            for path in sorted(folder.glob("*.ogg")):
                measure(path)
        return
    for folder, sounds, goal in ((EFFECTS, SOUNDS, 0.2), (EVENTS, EVENT_SOUNDS, 0.2),
                                 (MUSIC, PIECES, 0.11)):
        for name, make in sounds.items():
            if not names or name in names:
                write(folder / f"{name}.ogg", level(make(), goal), 0.4)


if __name__ == "__main__":
    main(sys.argv[1:])
