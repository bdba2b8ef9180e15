import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

const size = { width: 90, height: 100 } as const;

export default touchable(
  'buttonPiece',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 54, { x: 0, y: 14 }),
    text('labelName', 'note', { width: 84, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
  ]),
);
