"""Small animals that live around the castle. (0,0) is the ground point, a butterfly's is its middle."""
from scenery import shadow
from shapes import box, circle
from style import OUTLINE, flat, line, shaded

BEAK = '#ffb12e'


def hen(feathers=('#ffffff', '#e6dcf0'), wing='#d9cbe6'):
    legs = line('M-6,-10V0h7M6,-10V0h7', OUTLINE, 4)
    comb = shaded('M12,-52Q8,-62 16,-62Q18,-70 24,-63Q32,-66 30,-54Z', '#ff5a5f', 4, 2, 1)
    tail = shaded('M-20,-26Q-42,-34 -38,-50Q-28,-50 -24,-42Q-26,-54 -16,-54Q-8,-44 -8,-34Z', feathers, 5, 4, 2)
    body = shaded('M-30,-28Q-16,-22 4,-36Q4,-58 21,-58Q35,-57 34,-42Q36,-8 4,-7Q-26,-6 -30,-28Z', feathers, 5, 6, 3)
    return (shadow(27, 7, 4, 1) + legs + comb + tail + shaded('M33,-47L46,-42L33,-37Z', BEAK, 4, 2, 0) + body
            + flat('M30,-38Q36,-36 33,-28Q27,-28 28,-36Z', '#ff5a5f')
            + shaded('M-16,-27Q0,-32 13,-24Q6,-11 -7,-13Q-15,-17 -16,-27Z', wing, 4, 3, 0)
            + flat(circle(23, -46, 3.6), OUTLINE) + flat(circle(24.2, -47.2, 1.3), '#fff'))


def chick():
    return (shadow(13, 4, 2, 1) + line('M-3,-5V0h4M4,-5V0h4', OUTLINE, 3) + shaded('M12,-21L20,-18L12,-14Z', BEAK, 3, 1, 0)
            + shaded('M-14,-14Q-8,-12 -2,-16Q-4,-30 7,-30Q17,-29 15,-18Q14,-3 0,-3Q-12,-3 -14,-14Z', ('#ffe873', '#ffc62e'), 4, 4, 2)
            + flat(circle(9, -22, 2.4), OUTLINE))


def duck():
    """Swims; (0,0) lies on the water."""
    ring = line('M-40,4Q0,16 42,3M-26,13Q0,19 28,12', '#d9f8ff', 4, .8)
    return (ring + shaded('M30,-37L48,-33Q48,-26 31,-27Z', BEAK, 4, 2, 0)
            + shaded('M-36,-18Q-20,-12 4,-20Q0,-50 20,-50Q37,-48 34,-28Q32,-20 28,-16Q30,4 2,5Q-34,6 -36,-18Z', ('#ffffff', '#dcdff0'), 5, 7, 3)
            + shaded('M-20,-12Q0,-18 14,-10Q6,1 -8,0Q-18,-3 -20,-12Z', '#c9d0ea', 4, 3, 0)
            + flat(circle(23, -37, 3.8), OUTLINE) + flat(circle(24.3, -38.3, 1.4), '#fff'))


def butterfly(wings=('#ffc94d', '#ff8a2e')):
    """Seen from above, so that the game can fold its wings."""
    wing = shaded('M2,-2Q10,-24 22,-18Q28,-6 8,2Q20,6 15,15Q6,19 2,4Z', wings, 3.5, 3, 2)
    return (wing + f'<g transform="scale(-1,1)">{wing}</g>' + shaded(box(-2.5, -9, 5, 20, 2.5), '#6b3f5a', 2, 0, 0)
            + line('M-1,-9q-3,-7 -7,-8M1,-9q3,-7 7,-8', OUTLINE, 2))


ANIMALS = {
    'hen': hen, 'hen-brown': lambda: hen(('#f0a65a', '#c26a34'), '#a8552b'), 'chick': chick, 'duck': duck,
    'butterfly': butterfly, 'butterfly-blue': lambda: butterfly(('#9fe0ff', '#4a7fe8')),
    'butterfly-pink': lambda: butterfly(('#ffc0e0', '#f0609f'))}
