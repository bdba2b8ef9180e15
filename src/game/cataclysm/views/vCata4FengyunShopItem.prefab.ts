import { color } from '@/kit/style';
import { area, bubble, column, group, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 118, height: 120 } as const;

export default touchable(
  'buttonItem',
  area({ width: 120, height: 122 }, [
    group('nodeBg', area({}, [bubble('card', [], { ...size, x: 0, y: 0 }), image('spriteIcon', 50, { x: 0, y: 28 })]), { x: 0, y: 0 }),
    text('labelAmount', 'number', { size: 15, x: 36, y: 10 }),
    column(
      [
        text('labelName', 'label', { size: 14, width: 108, textAlign: 'center', overflow: 'shrink' }),
        row([image('spriteCoin', 20), text('labelPrice', 'number')], { gap: 4 }),
      ],
      { height: 62, justify: 'center', gap: 0, x: 0, y: -27 },
    ),
    group(
      'nodeOver',
      bubble('ribbon', [say('在你那儿了', 'label', { size: 14, color: color.white })], { height: 28, padding: { left: 12, right: 12 } }),
      {
        x: 0,
        y: 28,
        hidden: true,
      },
    ),
  ]),
);
