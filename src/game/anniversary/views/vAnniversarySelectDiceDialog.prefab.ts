/*
 * Builds the six die cards and the confirm button, whose names the dialog class uses to reach
 * them. Each card holds a hidden highlight between its background and its die picture, ready to be
 * switched on.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, mainButton, picture, row, touchable } from '@/kit/words';

const size = { width: 112, height: 128 } as const;
const face = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  touchable(
    `buttonDice${n}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      group(`select${n}`, bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
      picture(`game/anniversary/die${n}`, { width: 96, height: 110, x: 0, y: 2 }),
    ]),
  );

export default windowDialog({ title: '自己选点', width: 780, gap: 20, red: true, closable: false }, [
  row([face(1), face(2), face(3), face(4), face(5), face(6)], { gap: 8 }),
  mainButton('buttonOk', '就走这么多', { width: 220, height: 58 }),
]);
