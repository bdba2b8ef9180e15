import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Piece } from './piece';
import { bubble, column, deco, group, text } from './words';

/** A speech bubble in the scene, hidden until its line is said. */
export const saying = <const N extends string, const L extends string>(
  node: N,
  label: L,
  y: number,
  says = '',
): Piece<{ [K in N]: Node } & { [K in L]: Label }> =>
  group(
    node,
    column(
      [bubble('speech', [text(label, 'title', { first: says })], { padding: { left: 16, right: 16, top: 9, bottom: 11 } }), deco('speechTail')],
      {
        gap: -4,
      },
    ),
    { x: 0, y, hidden: true },
  );
