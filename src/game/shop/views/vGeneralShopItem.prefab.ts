import { area, bubble, chosen, column, group, image, row, say, text, touchable } from '@/kit/words';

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
    // One piece is given away after a video. The price of others stands below.
    group('adtag', bubble('badgeSun', [say('有送', 'note')], { height: 24, padding: { left: 7, right: 7 } }), { x: -27, y: 56, hidden: true }),
    group('spriteHot', bubble('ribbon', [say('热卖', 'note', { color: 0xffffff })], { height: 24, padding: { left: 9, right: 9 } }), {
      x: 27,
      y: 56,
      hidden: true,
    }),
  ]),
);
