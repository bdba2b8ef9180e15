import type { Label } from '@/engine/label';
import { type Piece, piece } from '@/kit/piece';
import { bubble, text } from '@/kit/words';

/** Where the panel of a workshop or a showroom begins. */
const PANEL = 222;

/** A speech bubble from beside the panel. It grows to the left with its text. */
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
