/*
 * Lays out the screen on which a mussel is chosen and opened; it holds places, sizes and first
 * visibility, but no reaction to taps. The strings such as `buttonOpen` are the names by which
 * other code reaches the parts, as the tests do with their paths. The lights, the closed mussel
 * and the opened one share `SEAT`, and `buttonOpen` and `buttonGet` share one spot, with the later
 * stage hidden at first.
 */
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, backButton, bubble, column, deco, group, image, mainButton, panel, picture, row, say, spot, text, touchable } from '@/kit/words';

/**
 * Size of the closed picture, the opened one and the area around the pearls. Because all three
 * agree, the opened mussel covers the closed one exactly.
 */
const PATIENT = { width: 374, height: 340 } as const;
/** `SEAT`: place of the mussel on the counter. `SCALE`: scale of the mussel's picture, and so of the distances between its pearls. */
const SEAT = { x: -10, y: 8 } as const;
/**
 * 374 / 440 = 0.85. A change of the width moves the pearls along with the picture.
 */
const SCALE = PATIENT.width / 440;
/**
 * Turns a place in the unscaled picture into one from the middle of the area. A greater `y` lies
 * lower: (-122, 24) becomes (-103.7, -64.6), while (-26, 0) becomes (-22.1, -44.2).
 */
const tooth = (x: number, y: number) => ({ x: x * SCALE, y: (-52 - y) * SCALE });
/**
 * `N` allows only 1 to 6, so another number doesn't compile. The touch area of 60 is a little
 * larger than the picture of 56.
 */
const pearl = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N, x: number, y: number) =>
  touchable(`buttonPearl${n}`, image(`spritePearl${n}`, 56), { width: 60, height: 60, ...tooth(x, y) });
/**
 * The five lights lie on the same spot and start hidden, as does the group around them, so both
 * have to be shown before a light is seen.
 */
const light = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) => group(`nodeLight${n}`, picture(`game/mussel/light${n}`), { x: 0, y: 0, hidden: true });

/** The counter of 珍珠贝行, with the mussel to be opened, its pearls, and the keeper 贝婆婆. */
export const openingTable = area({ width: 1024, height: 576 }, [
  picture('game/mussel/shop', here),
  standing('keeper', { who: 'MusselKeeper', says: '左边挑一位，请坐。' }, { width: 150, widest: 200, x: 300, y: -36 }),
  picture('game/mussel/counter', { x: 0, y: -222 }),
  group('nodeLight', area({ width: 520, height: 520 }, [light(1), light(2), light(3), light(4), light(5)]), { ...SEAT, hidden: true }),
  image('spriteIcon', PATIENT, SEAT),
  group(
    'nodeOpenedMussel',
    area(PATIENT, [
      image('spriteOpened', PATIENT, here),
      pearl(1, -122, 24),
      pearl(2, -76, 8),
      pearl(3, -26, 0),
      pearl(4, 26, 0),
      pearl(5, 76, 8),
      pearl(6, 122, 24),
    ]),
    { ...SEAT, hidden: true },
  ),
  group('nodeChoose', panel([list('nodeMussels', { width: 120, height: 372, cell: [112, 120], columns: 1, gap: 8 })], { width: 146, height: 402 }), {
    x: -424,
    y: -4,
  }),
  group(
    'nodeItemInfo',
    bubble('toast', [text('labelName', 'name', { color: color.sun })], { padding: { left: 24, right: 24, top: 8, bottom: 12 } }),
    { x: -10, y: 196 },
  ),
  group(
    'nodeBlessing',
    panel(
      [
        area({ width: 62, height: 62 }, [group('spriteLight', deco('rays', { width: 96, height: 96 }), here), image('spriteBlessing', 50, here)]),
        column(
          [
            row(
              [text('labelPearl', 'title'), text('labelBlessing', 'number'), bar('progressBarBlessing', { width: 150, height: 15, fill: color.sun })],
              { gap: 12 },
            ),
            text('labelBlessingDesc', 'note', { width: 360, overflow: 'shrink' }),
          ],
          { items: 'start', gap: 4 },
        ),
      ],
      { row: true, width: 470, height: 88, padding: 12, gap: 12 },
    ),
    { x: -90, y: -232 },
  ),
  mainButton('buttonOpen', '开蚌', { width: 190, height: 84, x: 256, y: -232 }),
  mainButton('buttonGet', '全部拿走', { width: 190, height: 84, x: 256, y: -232, hidden: true }),
  touchable(
    'buttonSkip',
    area({ width: 124, height: 52 }, [
      deco('checkOff', { x: -36, y: 0 }),
      group('nodeSkip', deco('checkOn'), { x: -36, y: 0 }),
      say('跳过', 'label', { color: color.paper, size: 18, x: 22, y: 0 }),
    ]),
    { x: 424, y: -232 },
  ),
  backButton('buttonClose', { x: -468, y: 254, anchor: 'LLT' }),
  sign('珍珠贝行', { x: -340, y: 254, anchor: 'LLT' }),
  spot('nodeEnd'),
]);
