import type { Pieces } from '@/kit/piece';
import { area, bubble, icon, row, spot, text } from '@/kit/words';

/** A small board, with the numbers of its likes and games. */
export const boardCell = <const P extends Pieces>(size: { width: number; height: number }, more: P) =>
  area(size, [
    bubble('card', [], { ...size, width: size.width - 12, height: size.height - 12, x: 0, y: 0 }),
    spot('nodePreviewRoot', { x: 0, y: 4 }),
    row([icon('red-heart', 22), text('labelLoveAmount', 'number'), icon('chess-pawn', 22), text('labelChallengeCount', 'number')], {
      x: 0,
      y: -97,
      gap: 6,
    }),
    ...more,
  ]);
