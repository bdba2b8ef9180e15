import { area, bubble, deco, group, image, text, touchable } from '@/kit/words';

const CELL = { width: 104, height: 88 } as const;

/** A dish in the menu. */
export default touchable(
  'buttonItem',
  area(CELL, [
    bubble('card', [], { ...CELL, x: 0, y: 0 }),
    group('nodeCheck', area(CELL, [bubble('cardOn', [], { ...CELL, x: 0, y: 0 }), deco('checkOn', { width: 24, height: 22, x: 36, y: 30 })]), {
      x: 0,
      y: 0,
      hidden: true,
    }),
    image('spriteIcon', 40, { x: 0, y: 18 }),
    text('labelName', 'label', { width: 94, textAlign: 'center', overflow: 'shrink', x: 0, y: -13 }),
    text('labelPrice', 'note', { width: 94, textAlign: 'center', overflow: 'shrink', x: 0, y: -31 }),
  ]),
);
