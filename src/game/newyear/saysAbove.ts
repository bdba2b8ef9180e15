import type { Label } from '@/engine/label';
import type { Place } from '@/kit/build';
import type { Piece } from '@/kit/piece';
import { bubble, column, deco, text } from '@/kit/words';

/** A speech bubble above an animal. It grows upwards, and its tail stays in place. */
export const saysAbove = <const L extends string>(label: L, width: number, place: Place = {}): Piece<{ [K in L]: Label }> =>
  column(
    [
      bubble('speech', [text(label, 'label', { width, textAlign: 'center' })], { padding: { left: 12, right: 12, top: 7, bottom: 9 } }),
      deco('speechTail'),
    ],
    { ...place, gap: -4, height: 96, justify: 'end' },
  );
