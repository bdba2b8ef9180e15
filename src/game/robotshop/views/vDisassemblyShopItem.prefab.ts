import { here } from '@/kit/here';
import { area, bubble, color, group, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 112, height: 126 } as const;

export default touchable(
  'nodeBg',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    image('spriteIcon', 58, { x: 0, y: 22 }),
    text('labelShopName', 'note', { width: 104, textAlign: 'center', overflow: 'shrink', x: 0, y: -22, color: color.ink }),
    row([image('spritePriceIcon', 20), text('labelNeedMoney', 'number')], { gap: 4, width: 104, justify: 'center', x: 0, y: -45 }),
    group('nodeOver', bubble('toast', [say('卖光了', 'label', { color: color.white })], { padding: { left: 12, right: 12, top: 4, bottom: 7 } }), {
      x: 0,
      y: 18,
      hidden: true,
    }),
  ]),
);
