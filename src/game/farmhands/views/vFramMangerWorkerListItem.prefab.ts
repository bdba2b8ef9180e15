import { skin } from '@/kit/build';
import { figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, group, okButton, picture, price, say } from '@/kit/words';

const dot = (colored: number): Piece =>
  piece(() => {
    const node = skin('fill', 11, 11);
    node.color = colored;
    return node;
  });

const state = <const N extends string>(field: N, says: string, colored: number) =>
  group(
    field,
    bubble('chip', [dot(colored), say(says, 'note', { color: color.ink })], {
      row: true,
      width: 82,
      height: 26,
      gap: 5,
      padding: { left: 6, right: 6 },
      justify: 'center',
    }),
    { x: 43, y: 54, hidden: true },
  );

/** A place on a field: somebody at work, or a scarecrow that looks for somebody. */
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
    area({ width: 176, height: 164 }, [
      figure('figureWorker', 0.445, { x: -44, y: -58, right: true }),
      group('nodeLazy', picture('game/farmhands/asleep'), { x: -18, y: 66, hidden: true }),
      state('nodeState1', '在路上', color.gem),
      state('nodeState2', '干活中', color.leaf),
      state('nodeState3', '收工了', color.ink2),
      state('nodeState4', '在山上', color.ink2),
      bubble('chip', [price('labelWorkerWages')], { x: 43, y: 24, width: 82, height: 28, padding: { left: 4, right: 6 }, justify: 'center' }),
      okButton('buttonAdministration', '管理', { width: 82, height: 44, size: 19, x: 43, y: -14 }),
    ]),
    { x: 0, y: 0 },
  ),
]);
