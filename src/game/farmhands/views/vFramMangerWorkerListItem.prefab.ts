/*
 * Lays out one place on a field in two versions that lie over each other: a scarecrow with a
 * button for hiring, and a worker with a bubble for state and wages. The view class switches
 * between the two groups, and shows the lines of state that apply.
 */
import { skin } from '@/kit/build';
import { figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, group, okButton, picture, price, row, say, touchable } from '@/kit/words';

/**
 * A small square in the given colour. The node is made inside the piece, so each build gets its
 * own.
 */
const dot = (colored: number): Piece =>
  piece(() => {
    const node = skin('fill', 11, 11);
    node.color = colored;
    return node;
  });

/**
 * One line of the bubble: a dot and a word. It starts hidden, because the view shows a line only
 * once it knows the worker's state. The literal type of the name carries over to the group.
 */
const state = <const N extends string>(field: N, says: string, colored: number) =>
  group(field, row([dot(colored), say(says, 'note', { color: color.ink })], { gap: 5 }), { hidden: true });

/** A place on a field: a worker, or a scarecrow beside the button that hires one. */
export default area({ width: 176, height: 164 }, [
  group(
    'nodeNull',
    area({ width: 176, height: 164 }, [
      picture('game/farmhands/scarecrow', { x: -40, y: 0 }),
      okButton('buttonAdd', '+', { width: 62, height: 60, size: 44, x: 42, y: -8, once: true }),
    ]),
    { x: 0, y: 0 },
  ),
  group(
    'nodeHave',
    // A tap on the worker opens the details.
    touchable(
      'buttonAdministration',
      area({ width: 172, height: 160 }, [
        figure('figureWorker', 0.445, { x: -54, y: -58, right: true }),
        group('nodeLazy', picture('game/farmhands/asleep'), { x: -28, y: 66, hidden: true }),
        bubble(
          'button-plain',
          [
            state('nodeState1', '在路上', color.gem),
            state('nodeState2', '干活中', color.leaf),
            state('nodeState3', '收工了', color.ink2),
            state('nodeState4', '在山上', color.ink2),
            price('labelWorkerWages'),
          ],
          { x: 35, y: 30, width: 88, height: 66, gap: 2, padding: { left: 4, right: 4, top: 4, bottom: 8 }, justify: 'center' },
        ),
      ]),
    ),
    { x: 0, y: 0 },
  ),
]);
