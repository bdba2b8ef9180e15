/*
 * Lays out the large ticket: the paper with its two sayings, ten card cells, a star, a tag and a
 * silver layer over one shared field, and the line for the sum. `card` builds a cell as a CardCell
 * component and files it under a field name, so that the dialog can read `node01` to `node10` as
 * typed members. Pictures, amounts and the visibility of the plates are left to the dialog, which
 * fills them in before scratching begins.
 */
import { name, settle } from '@/kit/build';
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, gap, group, image, picture, say, text } from '@/kit/words';
import { CardCell } from '../CardCell';
import { onPaper, silver, sumOf, ticketScreen } from '../paper';
import { lottery2 } from '../scratch/lottery2';

/**
 * The number is the width of the paper's area below, so the two have to change together.
 */
const on = onPaper(700);
const SIZE = { width: 124, height: 118 } as const;
/**
 * The `const` type parameter keeps the literal field name, such as 'node01', in the type of the
 * piece. With a plain string the dialog's typed access to the single cells would be lost.
 */
const card = <const N extends string>(field: N, i: number) =>
  piece<{ [K in N]: CardCell }>(() => {
    // The root node is split off, and the named parts go to the component. The two money plates
    // share the place (0, -34), so the dialog must show just one of them.
    const { node, ...parts } = partsOf(
      area(SIZE, [
        bubble('card', [], { ...SIZE, ...here }),
        group('spriteWin', bubble('cardDone', [], { ...SIZE, ...here }), here),
        group('spriteWinLight', picture('2d/ui/kit/rays', { width: 110, height: 90, x: 0, y: 16 }), here),
        image('spriteIcon1', 38, { x: -39, y: 18 }),
        image('spriteIcon2', 38, { x: 0, y: 18 }),
        image('spriteIcon3', 38, { x: 39, y: 18 }),
        group('spriteMoney', area({ width: 90, height: 26 }, [text('labelMoney', 'bigNumber', { size: 24, ...here })]), { x: 0, y: -34 }),
        group(
          'spriteGoldMoney',
          bubble('plateRed', [text('labelGoldMoney', 'bigNumber', { size: 22, color: color.sun })], {
            width: 104,
            height: 36,
            padding: { bottom: 6 },
          }),
          {
            x: 0,
            y: -34,
          },
        ),
      ]),
    );
    const one = node.addComponent(CardCell);
    Object.assign(one, parts);
    // Five cells to a row, 132 apart: i = 7 gives column 2, so x = -264 + 264 = 0, and y = -64 in
    // the lower row. With cells 124 wide, 8 remain between neighbours.
    const place = { x: -264 + (i % 5) * 132, y: i < 5 ? 64 : -64 };
    return name(settle(node, place), field, one, place);
  });

/**
 * The tag starts hidden until the dialog has gathered the amounts at the star. The last argument
 * is a mere gap where the other two tickets pass `anotherByFilm`, as this dialog has no handler
 * for an advert button.
 */
export default ticketScreen(
  '大刮刮',
  area({ width: 700, height: 398 }, [
    picture('game/scratch/ticket2', here),
    say('三个一样，它请客', 'heading', { size: 30, color: color.sun, outline: { color: color.shade, width: 5 }, ...on(164, 31) }),
    say('星星来了，全场它请', 'name', { size: 18, color: color.paper2, ...on(560, 32) }),
    area({ width: 660, height: 258, ...on(350, 181) }, [
      card('node01', 0),
      card('node02', 1),
      card('node03', 2),
      card('node04', 3),
      card('node05', 4),
      card('node06', 5),
      card('node07', 6),
      card('node08', 7),
      card('node09', 8),
      card('node10', 9),
      group(
        'nodeStar',
        area({ width: 44, height: 44 }, [
          group(
            'nodeStarLight',
            area(
              { width: 44, height: 44 },
              [0, 1, 2].map((i) => picture('game/scratch/star', { width: 16, height: 16, x: (i - 1) * 18, y: 18 })),
            ),
            here,
          ),
          picture('game/scratch/star', { width: 42, height: 42, ...here }),
        ]),
        { ...here, hidden: true },
      ),
      group(
        'nodeAllRewardTag',
        bubble('plateRed', [say('全归我', 'name', { size: 18, color: color.white })], { padding: { left: 12, right: 12, top: 3, bottom: 7 } }),
        {
          ...here,
          hidden: true,
        },
      ),
      silver('areaCards', lottery2, { width: 660, height: 258, path: 'game/scratch/silver2', ...here }),
    ]),
    sumOf({ width: 664, ...on(350, 351) }),
  ]),
  gap(1),
);
