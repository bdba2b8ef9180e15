import { area, bubble, chosen, column, group, icon, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 104, height: 128 };

export default touchable(
  'buttonGood',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    column(
      [
        image('spriteIcon', 60),
        text('labelName', 'label', { width: 94, textAlign: 'center', overflow: 'shrink' }),
        row([image('spriteCoin', 20, { path: 'icon/coin' }), text('labelPrice', 'number')], { gap: 5 }),
      ],
      { gap: 1, x: 0, y: -1 },
    ),
    group('adtag', icon('video', 26), { x: -36, y: 50, hidden: true }),
    group('spriteHot', bubble('ribbon', [say('热卖', 'note', { color: 0xffffff })], { height: 24, padding: { left: 9, right: 9 } }), {
      x: 27,
      y: 56,
      hidden: true,
    }),
  ]),
);
