"""The ten skills of a knight: bright marks for a round button, centred on (0,0), about 70 px."""
from shapes import circle, crown, shield
from style import CROWN_GOLD, OUTLINE, SKIN, flat, group, line, shaded
from tools import axe, sword

SILVER, FIRE, ICE = ('#ffffff', '#b9c9e0'), ('#fff3a0', '#ff7a1f'), ('#d9fbff', '#5fb8f0')


def keen_edge():
    sparks = line('M-30,-6L-40,-12M-26,-24L-32,-34M30,18L40,24', '#ffe27a', 6)
    return sparks + group(sword(.74), -14, 18, 42)


def guard():
    return (shaded(shield(30, -32, 36), SILVER, 6, 7, 4)
            + shaded(shield(18, -20, 22), ('#7fb2ff', '#3a66c9'), 4, 5, 0)
            + flat('M-4,-16H4V14H-4ZM-13,-6H13V2H-13Z', '#fff'))


def strong_arm():
    fist = 'M-26,-12Q-26,-28 -12,-28H16Q30,-28 30,-10V10Q28,26 12,28H-12Q-28,26 -28,8Z'
    fingers = line('M-12,-28V-6M2,-28V-6M16,-28V-6M-28,0Q-6,-8 8,4', OUTLINE, 5, .7)
    return shaded(fist, SKIN, 6, 7, 4, pattern=fingers) + line('M-38,-26L-46,-34M36,-28L44,-36M42,0H52', '#ffe27a', 6)


def flames():
    return shaded('M0,36C-30,34 -36,8 -22,-8C-18,4 -12,4 -10,-2C-16,-20 -4,-34 6,-44C6,-28 22,-22 20,-6C26,-8 26,-16 24,-22C40,-4 38,34 0,36Z', FIRE, 6, 5, 3,
                  pattern=flat('M2,36C-14,34 -14,16 -4,6C0,12 4,12 6,4C18,16 18,34 2,36Z', '#fffbe0'))


def thunder():
    return shaded('M10,-40L-24,4H-6L-14,38L24,-8H4L16,-40Z', ('#fffbd0', '#ffc21f'), 6, 5, 4)


def swift():
    wing = 'M-34,22C-44,-8 -30,-34 8,-40C30,-42 42,-34 44,-26C34,-26 30,-22 26,-16C34,-16 36,-12 36,-6C26,-8 22,-2 18,4C24,4 26,8 24,14C12,10 2,16 -6,26Q-20,36 -34,22Z'
    return shaded(wing, SILVER, 6, 7, 4, finish=line('M-16,8Q0,-16 26,-24M-10,18Q4,0 22,-4', '#9fabc9', 4))


def courage():
    return (shaded('M0,34C-44,6 -42,-30 -18,-30Q-4,-30 0,-16Q4,-30 18,-30C42,-30 44,6 0,34Z', ('#ff9a8f', '#d3263f'), 6,
                   7, 5)
            + shaded('M-5,-18H5V-5H18V5H5V18H-5V5H-18V-5H-5Z', '#fff', 4, 0, 0))


def frost():
    arm = 'M0,0V-36M0,-22L-10,-32M0,-22L10,-32'
    flake = ''.join(group(line(arm, colour, width), turn=turn) for colour, width in ((OUTLINE, 17), ('#a9e8ff', 7))
                    for turn in range(0, 360, 60))
    return flake + shaded(circle(0, 0, 9), ICE, 4, 2, 2)


def double_strike():
    return group(axe(), 24, 26, -42, .56) + group(sword(.66), -20, 22, 42)


def glory():
    rays = ''.join(group(line('M0,-36V-44', '#ffe27a', 6), turn=turn) for turn in range(-60, 61, 30))
    return rays + group(shaded(crown(30), CROWN_GOLD, 6, 6, 4, rim_strength=.8) + flat(circle(0, 8, 6), '#e8334a')
                        + flat(circle(-14, 10, 4) + circle(14, 10, 4), '#39a9ff'), 0, 6)


SKILLS = {f'skill-{number}': draw for number, draw in enumerate(
    (keen_edge, guard, strong_arm, flames, thunder, swift, courage, frost, double_strike, glory), 1)}
