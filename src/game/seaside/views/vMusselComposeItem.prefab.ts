/*
 * Lays out one cell of the jewellery list: a card, a mark for the chosen piece, a picture and a
 * name that shrinks to fit.
 */
import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 122, height: 136 } as const;

export default touchable(
  'buttonPiece',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 76, { x: 0, y: 16 }),
    text('labelName', 'label', { width: 114, textAlign: 'center', overflow: 'shrink', x: 0, y: -46 }),
  ]),
);
