import { area, bubble, image, text, touchable } from '@/kit/words';

const size = { width: 92, height: 92, x: 0, y: 0 } as const;

/** A material from the bag. */
export default touchable(
  'nodeBg',
  area({ width: 92, height: 92 }, [
    bubble('card', [], size),
    image('spriteIcon', 54, { x: 0, y: 8 }),
    text('labelAmount', 'number', { x: 0, y: -32 }),
  ]),
);
