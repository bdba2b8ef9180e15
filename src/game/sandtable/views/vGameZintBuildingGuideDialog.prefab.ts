/*
 * Lays out the three guide cards in a row, above a button for going on. Each card has a face-down
 * back with a question mark, and over it a group spriteBox1 to spriteBox3 with the scene, the
 * words and a cursor; the dialog uncovers a card by raising the opacity of that group. The number
 * is kept as a literal type, so these names stay known to the dialog that uses the layout.
 */
import type { Piece, Pieces } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, icon, mainButton, picture, row, say, text, touchable } from '@/kit/words';

/**
 * Three cards of 216 and two gaps of 10 take 668, which fits into the window's width of 720.
 */
const CARD = { width: 216, height: 264 } as const;
const on = (x: number, y: number) => ({ x, y });
const sand = (name: string, x: number, y: number, size: { width: number; height: number }) => picture(`game/sandtable/${name}`, { ...size, x, y });
/**
 * The fields of the second scene stand 48 apart, from -72 to 72, so a width of 46 leaves a gap of
 * 2 between them.
 */
const FIELD = { width: 46, height: 48 } as const;
/**
 * The smaller castle of the second scene, 46 by 59, keeps nearly the same proportions.
 */
const CASTLE = { width: 62, height: 80 } as const;

/** One of three explanations, which come one after the other: a scene in sand, and what it means. */
const box = <const N extends number>(n: N, scene: Pieces, says: string) =>
  area(CARD, [
    // An explanation that is still to come lies face down.
    bubble('inset', [], { ...CARD, ...on(0, 0) }),
    say('？', 'heading', { color: color.edge, size: 54, ...on(0, 0) }),
    group(
      `spriteBox${n}`,
      area(CARD, [
        bubble('card', [], { ...CARD, ...on(0, 0) }),
        bubble('inset', [], { width: 196, height: 126, ...on(0, 59) }),
        area({ width: 2, height: 2, ...on(0, 0) }, scene) as Piece,
        say(says, 'label', { width: 188, lineHeight: 24, ...on(0, -60) }),
        group(`spriteCursor${n}`, text(`labelCursor${n}`, 'title', { first: '▼', color: color.plate }), on(0, -116)),
      ]),
      on(0, 0),
    ),
  ]);

/**
 * The whole row of cards is touchable as well, so a player can go on without aiming at the button.
 */
export default windowDialog(
  { title: '怎么吵', keeper: { who: 'NPCBadmintonBoy', at: 'arcade', says: '吵架我在行。看三张图。' }, width: 720, closable: false, gap: 16 },
  [
    touchable(
      'buttonBigContinue',
      group(
        'nodeBoxPa',
        row(
          [
            box(
              1,
              [
                sand('c1', -56, 62, CASTLE),
                icon('right-arrow', 40, on(0, 56)),
                sand('f0', 56, 50, FIELD),
                icon('backhand-index-pointing-up', 40, on(64, 34)),
              ],
              '每座城堡是一个主意。按住你的，拖到别处，人就去了。',
            ),
            box(
              2,
              [
                ...[-72, -24, 24].map((x) => sand('f1', x, 34, FIELD)),
                sand('f2', 72, 34, FIELD),
                sand('c1', -48, 72, CASTLE),
                sand('c2', 72, 72, { width: 46, height: 59 }),
              ],
              '占住门口的格子，城堡长得快，装得多。别人的城堡都拿下，就吵赢了。',
            ),
            box(
              3,
              [
                picture('game/sandhub/sand1', { width: 74, height: 104, ...on(-54, 60) }),
                icon('right-arrow', 34, on(0, 56)),
                picture('game/sandhub/house1', { width: 74, height: 104, ...on(54, 60) }),
              ],
              '吵赢一场，这座房子就回来一点颜色。全上了色，雾就散了。',
            ),
          ],
          { gap: 10 },
        ),
      ),
    ),
    mainButton('buttonContinue', '接着说', { width: 160, height: 54, label: 'labelContinue' }),
  ],
);
