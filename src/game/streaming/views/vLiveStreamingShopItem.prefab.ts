import { color } from '@/kit/style';
import { area, bubble, column, group, image, okButton, price, row, say, text } from '@/kit/words';

const size = { width: 296, height: 84 } as const;

export default area(size, [
  bubble(
    'card',
    [
      image('spriteIcon', 56),
      column(
        [
          text('labelName', 'title', { width: 132, overflow: 'shrink' }),
          row([price('labelPrice'), text('labelDiscount', 'note', { size: 14, color: color.leafDark })], { gap: 6 }),
        ],
        { gap: 2, items: 'start', grow: 1 },
      ),
      okButton('buttonBuy', '买', { width: 60, height: 46 }),
    ],
    { row: true, ...size, x: 0, y: 0, gap: 8, padding: { left: 10, right: 10, top: 4, bottom: 4 } },
  ),
  group(
    'nodeSoldOut',
    bubble('badge', [say('售罄', 'note', { color: color.white })], { height: 26, padding: { left: 10, right: 10, top: 0, bottom: 0 } }),
    {
      x: -112,
      y: 24,
      hidden: true,
    },
  ),
]);
