import type { Label } from '@/engine/label';
import { type Piece, piece } from '@/kit/piece';
import { bubble, text } from '@/kit/words';

/** x of the left edge of the panel in workshops and showrooms. */
const PANEL = 222;

/** A speech bubble at the left of the panel. It grows to the left with its text. */
export const spoken = <const N extends string>(field: N, y: number): Piece<{ [K in N]: Label }> =>
  piece(() => {
    const node = bubble('speech', [text(field, 'title')], {
      speaker: 'below',
      aside: 26,
      padding: { left: 16, right: 16, top: 8, bottom: 11 },
    }).build();
    const place = (): void => {
      node.setPosition(PANEL - node.width / 2, y);
    };
    node.on('size-changed', place);
    place();
    return node;
  });
