import { here } from '@/kit/here';
import type { AnyPiece } from '@/kit/piece';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

export const SLOT = { width: 76, height: 74 } as const;

/** A cell on the shelves beside 小光: a thing, a number in its corner, and a blue rim if it is chosen. */
export const slotCell = <const P extends readonly AnyPiece[]>(more: P) =>
  touchable(
    'nodeBg',
    area(SLOT, [
      bubble('slot', [], { ...SLOT, ...here }),
      group('nodeShow', bubble('slotOn', [], SLOT), { ...here, hidden: true }),
      image('spriteIcon', 52, { x: 0, y: 2 }),
      text('labelAmount', 'number', { x: 20, y: -23 }),
      ...more,
    ] as const),
  );
