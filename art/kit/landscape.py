"""The ground of a kingdom in pieces that continue in each other: sky, hills, grass, roads and river.

A world is 1080 wide, one row of fields is 498 high; the roads run at x = 105 and x = 1010. Pieces with a frame repeat at
that distance. They overlap by a few pixels, so that no seam shows between them. The colours come from the kingdom.
"""
import math
import random

from land import look
from scenery import bush, flower, lily, pine, rock, tree, tuft
from shapes import box, ellipse, polygon
from style import blend, flat, framed, glow, gradient, group, line

WIDTH, ROW = 1080, 498


def repeated(shape, x, y, *size, width=WIDTH, height=None):
    """Path text of one shape and of its copies over the edges, where the neighbouring piece shows the rest."""
    rows = (-height, 0, height) if height else (0,)
    return ''.join(shape(x + column, y + row, *size) for column in (-width, 0, width) for row in rows)


@framed(-2, -760, WIDTH + 4, 1180)
def sky():
    """(0,0) is the top of the screen at the start; above it the colour stays the same."""
    top, horizon = look()['sky']
    paint, definition = gradient(top, horizon)
    return flat(box(-9, -760, WIDTH + 18, 762), top) + definition + flat(box(-9, 0, WIDTH + 18, 420), paint)


def ridge(height, *bends, floor=400):
    """A skyline that repeats: it starts and ends at the same height; each bend is (control x, control y, x, y)."""
    path = f'M{-WIDTH},{height}'
    for shift in (-WIDTH, 0, WIDTH):
        path += ''.join(f'Q{control_x + shift},{control_y} {x + shift},{y}' for control_x, control_y, x, y in bends)
    return f'{path}V{floor}H{-WIDTH}Z'


def turf():
    return blend(*look()['grass'], .35)


def hill_row(path, colour):
    """Light on the crests, so that the row stands off from the one behind it."""
    return flat(path, colour) + line(path, blend(colour, '#ffffff', .35), 5, .55)


@framed(-2, -150, WIDTH + 4, 200)
def far_hills():
    path = ridge(-44, (160, -128, 330, -50), (500, -144, 670, -60), (860, -146, 1080, -44))
    return hill_row(path, look()['hills'][0])


@framed(-2, -130, WIDTH + 4, 220)
def near_hills():
    """Stands on the grass: its lower edge has the colour of the ground."""
    back = ridge(-44, (90, -70, 180, -50), (380, 10, 400, -18), (620, -98, 800, -20), (940, -66, 1080, -44))
    front = ridge(26, (270, -24, 540, 22), (810, 68, 1080, 26))
    return hill_row(back, look()['hills'][1]) + flat(front, turf())


@framed(-2, -2, WIDTH + 4, ROW + 4)
def ground():
    """Grass with soft patches; repeats in both directions."""
    light, dark = look()['grass']
    luck = random.Random(7)
    patches = ''
    for i in range(22):
        shade = blend(light, '#ffffff', .25) if i % 2 else blend(dark, look()['lip'][1], .3)
        size = luck.uniform(70, 170), luck.uniform(24, 52)
        patches += flat(repeated(ellipse, luck.uniform(0, WIDTH), luck.uniform(0, ROW), *size, height=ROW), shade, .3)
    return flat(box(-9, -9, WIDTH + 18, ROW + 18), turf()) + patches


# ---------- roads: the broad one carries the collectors, the narrow one the drummers ----------
def pebbles(spread, top, bottom, count, seed):
    """Small stones that stay inside the piece."""
    luck = random.Random(seed)
    return ''.join(flat(ellipse(luck.uniform(-spread, spread), luck.uniform(top + 8, bottom - 8), luck.uniform(5, 10),
                                luck.uniform(3, 5)), blend(*look()['road'][1:], .5), .8) for _ in range(count))


def straight_road(width, light_width, stones):
    light, middle, edge = look()['road']
    path = f'M0,-60V{ROW + 60}'
    return (line(path, blend(turf(), look()['lip'][1], .55), width + 20) + line(path, edge, width + 12)
            + line(path, middle, width)
            + line(path, light, light_width, .6) + pebbles(width / 2 - 14, 0, ROW, stones, width))


@framed(-75, -2, 150, ROW + 4)
def broad_road():
    return straight_road(122, 54, 14)


@framed(-48, -2, 96, ROW + 4)
def narrow_road():
    return straight_road(70, 30, 6)


def road_arch(inset_left, inset_right, foot=360):
    """From the broad road past the castle's gate to the narrow one. The insets make the path slimmer."""
    a, b = inset_left, inset_right
    return (f'M{-496 + a},{foot}V210C{-496 + a},{84 + a} -340,{a - 1} -120,{a - 1}H220C400,{b - 1} {505 - b},{84 + b} {505 - b},200V{foot}'
            f'H{435 + b}V200C{435 + b},{130 - b} 350,{75 - b} 220,{75 - b}C100,{75 - b} 0,{121 - a} -120,{121 - a}'
            f'C-290,{121 - a} {-374 - a},{150 - a} {-374 - a},210V{foot}Z')


@framed(-540, -20, WIDTH, 331)
def top_road():
    """(0,0) is the ground point of the castle; the lower edge meets the straight roads."""
    light, middle, edge = look()['road']
    shape = road_arch(0, 0)
    luck = random.Random(12)
    stones = ''.join(flat(ellipse(luck.uniform(-330, 60), luck.uniform(24, 66), luck.uniform(5, 10),
                                  luck.uniform(3, 5)),
                          blend(middle, edge), .8) for _ in range(12))
    return (line(shape, blend(turf(), look()['lip'][1], .55), 20) + line(shape, edge, 12) + flat(shape, middle)
            + flat(road_arch(34, 20), light, .6) + stones)


# ---------- river ----------
def stream(y):
    return f'M-270,{y}Q-120,{y - 18} 0,{y}' + ''.join(f'T{x},{y}' for x in range(270, 1621, 270))


@framed(-2, -90, WIDTH + 4, 180)
def river():
    """(0,0) lies in the middle of the water."""
    bright, deep, bank = look()['water']
    return (line(stream(0), blend(deep, '#3b1d2e', .35), 150) + line(stream(0), bank, 138) + line(stream(4), deep, 112)
            + line(stream(10), bright, 96))


@framed(0, -60, WIDTH, 120)
def ripples():
    """Lies over the river and drifts; repeats."""
    marks = ''.join(f'M{x + shift},{y}q20,-9 40,0t38,0'
                    for x, y in ((60, 14), (196, -10), (330, 26), (470, -14), (610, 10),
                                                                   (742, -6), (880, 24), (990, -16))
                    for shift in (-WIDTH, 0, WIDTH))
    return line(marks, blend(look()['water'][0], '#ffffff', .75), 6, .85)


# ---------- what fills the grass ----------
def pond():
    """Before the castle; (0,0) is the middle of the water."""
    bright, deep, bank = look()['water']
    shore = 'M-128,4C-132,-34 -70,-50 -6,-46C54,-54 132,-36 128,4C128,40 62,52 2,48C-62,54 -126,42 -128,4Z'
    waves = line('M-70,-10q14,-7 28,0t27,0M20,16q14,-7 28,0t27,0M-30,28q10,-5 20,0t19,0', blend(bright, '#ffffff', .7), 5, .85)
    plants = (('blue', -150, -18, 1.25), ('tuft', -132, -30, 1.4), ('rock', -112, 34, .8), ('white', -146, 26, 1.2), ('tuft', 140, 30, 1.5),
              ('pink', 150, 6, 1.25), ('rock', 118, -26, .7), ('white', 84, 54, 1.2), ('tuft', -30, 60, 1.3), ('pink', -62, 58, 1.2))
    return (line(shore, blend(deep, '#3b1d2e', .35), 26) + line(shore, bank, 16) + flat(shore, deep)
            + group(flat(shore, bright), 0, 4, size=.95) + waves + group(lily(), -82, 12, size=.9) + group(lily(), 66, -22, size=.75) + verge(plants))


def verge(things):
    """A strip between two fields; (0,0) is its middle."""
    drawings = {'bush': bush, 'rock': rock, 'tuft': tuft, 'white': flower, 'pink': lambda: flower('#ff9ac4', '#c9477f'),
                'blue': lambda: flower('#9fb4ff', '#4f63c9')}
    return ''.join(group(drawings[name](), x, y, size=size)
                   for name, x, y, size in sorted(things, key=lambda thing: thing[2]))


def grove(trees):
    """Stands beside the roads, where a wide window shows more of the land."""
    return ''.join(group(draw(), x, y, size=size) for draw, x, y, size in sorted(trees, key=lambda thing: thing[2]))


# ---------- the start page: pieces that move apart from each other ----------
@framed(-1600, -1600, 3200, 3200)
def sunrays():
    """Turn slowly around (0,0), behind the castle."""
    rays = ''
    for i in range(14):
        angle = 2 * math.pi * i / 14
        ends = [(2300 * math.cos(angle + side), 2300 * math.sin(angle + side)) for side in (-.112, .112)]
        rays += flat(polygon((0, 0), *ends), '#ffffff', .16)
    return glow(0, 0, 760, '#fff6c9', .9) + rays


@framed(-2, -160, WIDTH + 4, 500)
def start_hills():
    far = ridge(-36, (150, -120, 330, -40), (500, -160, 700, -60), (900, -150, 1080, -36))
    near = ridge(40, (200, -50, 420, 30), (640, -50, 840, 30), (970, -20, 1080, 40))
    return hill_row(far, look()['hills'][0]) + hill_row(near, look()['hills'][1])


@framed(-2, -60, WIDTH + 4, 840)
def start_meadow():
    light, dark = look()['grass']
    return flat(ridge(0, (270, -70, 540, -20), (810, 50, 1080, 0), floor=900),
                (light, blend(dark, look()['lip'][1], .25)))


def start_road():
    """Comes towards the player from the gate at (0,0)."""
    light, middle, edge = look()['road']
    return (flat('M-88,-20C-100,80 -240,150 -360,320C-440,440 -480,580 -500,760H500C480,580 420,440 320,320C200,150 110,80 88,-20Z', edge)
            + flat('M-72,-20C-84,82 -218,160 -336,326C-414,444 -452,582 -470,760H470C450,582 394,444 296,326C178,160 90,82 72,-20Z', middle)
            + flat('M-40,-20C-44,100 -120,200 -190,340C-250,460 -278,600 -290,760H290C278,600 250,460 190,340C120,200 44,100 40,-20Z', light, .6))


LANDSCAPE = {
    'pond': pond,
    'sunrays': sunrays, 'start-hills': start_hills, 'start-meadow': start_meadow, 'start-road': start_road,
    'sky': sky, 'hills-far': far_hills, 'hills-near': near_hills, 'ground': ground, 'road-broad': broad_road,
    'road-narrow': narrow_road, 'road-top': top_road, 'river': river, 'river-ripples': ripples,
    'verge-1': lambda: verge([('bush', -20, 4, 1.15), ('rock', 120, 8, .9), ('white', 62, 22, 1.5),
                              ('tuft', -70, 10, 1.5),
                              ('pink', -350, 40, 1.5), ('blue', -320, 6, 1.5), ('tuft', -318, 26, 1.4),
                              ('tuft', 212, 46, 1.5),
                              ('white', 300, 10, 1.4)]),
    'verge-2': lambda: verge([('bush', -230, 10, 1.2), ('rock', 260, 16, 1), ('tuft', -320, 20, 1.4),
                              ('tuft', -90, 30, 1.5),
                              ('blue', -180, 2, 1.4), ('pink', 56, 26, 1.5), ('tuft', 70, 4, 1.4),
                              ('white', 180, 34, 1.4)]),
    'verge-3': lambda: verge([('rock', -310, 12, .9), ('bush', 60, 14, 1.25), ('tuft', -200, 4, 1.4),
                              ('white', -186, 30, 1.5),
                              ('blue', -236, 18, 1.4), ('tuft', -20, 34, 1.4), ('white', 190, 0, 1.5),
                              ('pink', 262, 2, 1.5),
                              ('tuft', 318, 22, 1.5), ('white', 140, 38, 1.4)]),
    'grove-1': lambda: grove([(tree, -80, -150, 1.15), (pine, 40, -190, 1.1), (pine, 96, -120, .9),
                              (bush, -10, -90, 1.2),
                              (tree, 90, 20, 1.25), (rock, -60, 0, 1), (tuft, -110, -60, 1.5), (pine, -70, 110, 1.15),
                              (bush, 30, 120, 1.1), (tuft, 70, 150, 1.5)]),
    'grove-2': lambda: grove([(pine, -90, -170, 1.15), (pine, -20, -130, 1), (tree, 90, -110, 1.2),
                              (bush, -100, -40, 1.3),
                              (rock, 20, -20, 1.2), (pine, 80, 60, 1.2), (tree, -60, 90, 1.25), (tuft, 20, 60, 1.5),
                              (bush, 80, 150, 1.2)]),
    'grove-3': lambda: grove([(tree, 10, -170, 1.3), (bush, 110, -140, 1.2), (pine, -90, -70, 1.2), (rock, 60, -50, 1),
                              (tuft, 0, -70, 1.5), (tree, 80, 90, 1.15), (pine, -20, 130, 1.1), (pine, -96, 100, .95),
                              (tuft, 40, 150, 1.5)])}
