import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, chosen, column, group, icon, image, price, row, text, touchable } from '@/kit/words';

const size = { width: 146, height: 106 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    column(
      [
        image('spriteIcon', 46),
        text('labelName', 'label', { size: 15 }),
        group('nodeAd', row([icon('video', 18), text('labelAd', 'number', { size: 15, color: color.tomatoDark })], { gap: 4 })),
        group('nodePrice', price('labelPrice')),
      ],
      { gap: 1, ...here },
    ),
  ]),
);
