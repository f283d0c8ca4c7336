"""A player's coat of arms, and the signs of his folder and letters. Centred on (0,0)."""
from icons import bolt, star
from shapes import box, circle, crown, polygon, shield
from style import GOLD, flat, group, line, shaded

EMBLEMS = (
    ('#ff5d6c', lambda: shaded(crown(22), GOLD, 5, 4, 2)),
    ('#3fa7ff', lambda: star(24, GOLD, 5)),
    ('#45c06a', lambda: shaded('M0,30V-26M0,-26Q-14,-14 0,-2Q14,-14 0,-26M0,-6Q-20,-6 -16,12Q-2,12 0,4M0,-6Q20,-6 16,12Q2,12 0,4', GOLD, 5, 3, 0)),
    ('#b06af2', lambda: group(bolt(), 0, 0, 0, .8)),
    ('#ff9f2e', lambda: shaded('M0,26Q-30,4 -22,-14Q-12,-28 0,-12Q12,-28 22,-14Q30,4 0,26Z', '#ff6f8f', 5, 5, 3)),
    ('#5b6b8c', lambda: shaded(polygon((0, -28), (8, -16), (6, 12), (-6, 12), (-8, -16)), '#eaf2fa', 5, 4, 2)
     + shaded(box(-16, 10, 32, 9, 4), GOLD, 5, 2) + shaded(box(-4, 18, 8, 13, 3), '#a86f3f', 5, 2)),
)


def arms(field, emblem):
    return (shaded(shield(46, -50, 62), GOLD, shade=8, rim=4) + shaded(shield(35, -40, 47), field, 5, 8, 0) + emblem())


def unknown_arms():
    mark = line('M-12,-14Q-10,-26 2,-25Q15,-23 13,-11Q11,-4 2,0V6', '#fff', 9) + flat(circle(2, 19, 6), '#fff')
    return shaded(shield(46, -50, 62), '#b7aecb', shade=8, rim=4) + shaded(shield(35, -40, 47), '#7a6f96', 5, 8, 0) + mark


def folder():
    return (shaded('M-36,26V-24Q-36,-30 -30,-30H-10L-2,-20H30Q36,-20 36,-14V26Z', '#e39a2e', 6, 4)
            + shaded(box(-36, -10, 72, 40, 7), ('#ffd26a', '#f6a83a'), 6, 6, 4) + group(flat(crown(12), '#b8741a'), 0, 11))


def computer():
    screen = flat(box(-24, -25, 48, 30, 3), '#6cc8ff') + group(flat(crown(11), '#fff6dc'), 0, -9)
    return shaded(box(-30, -32, 60, 44, 7), '#5d6b88', 6, 5) + screen + shaded('M-40,14H40L34,28H-34Z', '#cfd8ea', 6, 4)


def letter():
    return (shaded(box(-36, -25, 72, 52, 7), ('#fffaf0', '#f0dcb8'), 6, 5) + line('M-32,-19L0,8L32,-19', '#b98a50', 6)
            + shaded(circle(0, 9, 11), '#f0455a', 5, 3, 2))


def copies():
    sheet = lambda x, y: shaded(box(x, y, 42, 50, 6), ('#ffffff', '#dfe6f2'), 6, 4)
    return sheet(-30, -34) + sheet(-12, -18) + line('M-3,-5H20M-3,6H20M-3,17H12', '#8b97b4', 5)


ACCOUNTS = {f'arms-{i}': lambda row=row: arms(*row) for i, row in enumerate(EMBLEMS)}
ACCOUNTS.update({'arms-unknown': unknown_arms, 'folder': folder, 'computer': computer, 'letter': letter, 'copies': copies})
