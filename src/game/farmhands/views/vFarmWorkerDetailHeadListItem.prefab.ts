import { area, bubble, group, image, text, touchable } from '@/kit/words';

/** A possible warden. */
export default touchable(
  'buttonHead',
  area({ width: 96, height: 112 }, [
    bubble('card', [], { width: 94, height: 110, x: 0, y: 0 }),
    group('nodeTouch', bubble('cardOn', [], { width: 94, height: 110 }), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 76, { x: 0, y: 10 }),
    text('labelName', 'note', { width: 86, textAlign: 'center', overflow: 'shrink', x: 0, y: -42 }),
  ]),
);
