/*
 * Lays out one slot of the grid. A board and an empty place lie on the same spot within one
 * touchable, so a tap on either reaches the same handler. The delete button comes after the
 * touchable and outside it, with a handler of its own.
 */
import { area, bubble, color, group, icon, plainButton, say, touchable } from '@/kit/words';
import { boardCell } from './boardCell';

/**
 * The same as the cell of nodeList in the dialog.
 */
const SIZE = { width: 210, height: 250 } as const;
/**
 * Both marks take the same position, so the view has to show one at a time.
 */
const mark = <const N extends string>(field: N, which: 'plateRed' | 'plate', words: string) =>
  group(
    field,
    bubble(which, [say(words, 'title', { color: color.white, size: 17 })], { row: true, height: 36, padding: { left: 8, right: 8, bottom: 3 } }),
    {
      x: -46,
      y: 96,
    },
  );

export default area(SIZE, [
  touchable(
    'buttonItem',
    area(SIZE, [
      group('nodeChess', boardCell(SIZE, [mark('nodePass', 'plate', '已挂出'), mark('nodeUnpass', 'plateRed', '没人见过')]), { x: 0, y: 0 }),
      group(
        'nodeEmpty',
        area(SIZE, [
          bubble('inset', [], { width: 198, height: 238, x: 0, y: 0 }),
          icon('plus', 56, { x: 0, y: 18 }),
          say('新摆一盘', 'title', { x: 0, y: -36 }),
        ]),
        { x: 0, y: 0 },
      ),
    ]),
    { x: 0, y: 0 },
  ),
  plainButton('buttonDelete', '', { width: 46, height: 44, icon: 'wastebasket', x: 74, y: 96 }),
]);
