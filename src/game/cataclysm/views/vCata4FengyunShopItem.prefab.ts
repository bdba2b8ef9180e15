import { color } from '@/kit/style';
import { area, bubble, group, image, say, text, touchable } from '@/kit/words';

const size = { width: 118, height: 108 } as const;

export default touchable(
  'buttonItem',
  area({ width: 120, height: 110 }, [
    group('nodeBg', area({}, [bubble('card', [], { ...size, x: 0, y: 0 }), image('spriteIcon', 50, { x: 0, y: 20 })]), { x: 0, y: 0 }),
    text('labelAmount', 'number', { size: 15, x: 36, y: 2 }),
    text('labelName', 'label', { size: 14, width: 108, textAlign: 'center', overflow: 'shrink', x: 0, y: -15 }),
    image('spriteCoin', 20, { x: -20, y: -37 }),
    text('labelPrice', 'number', { width: 50, textAlign: 'left', overflow: 'shrink', x: 18, y: -37 }),
    group(
      'nodeOver',
      bubble('ribbon', [say('在你那儿了', 'label', { size: 14, color: color.white })], { height: 28, padding: { left: 12, right: 12 } }),
      {
        x: 0,
        y: 20,
        hidden: true,
      },
    ),
  ]),
);
