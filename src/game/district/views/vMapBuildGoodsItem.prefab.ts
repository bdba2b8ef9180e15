import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, okButton, price, row, say, text } from '@/kit/words';

const size = { width: 282, height: 184 };
const tag = (field: 'nodeTagGoodsLess' | 'nodeTagSellOver' | 'nodeTagHot', says: string) =>
  group(field, bubble('ribbon', [say(says, 'label', { color: color.white, size: 14 })], { padding: { left: 10, right: 10, top: 2, bottom: 3 } }), {
    x: -92,
    y: 76,
    hidden: true,
  });

/** One kind of goods with price, selling speed and stock. */
export default area(size, [
  bubble('card', [], { ...size, padding: 0, x: 0, y: 0 }),
  bubble('insetLight', [image('spriteIcon', 56)], { width: 76, height: 76, padding: 10, x: -92, y: 36 }),
  column(
    [
      text('labelName', 'title', { width: 166, overflow: 'shrink' }),
      row([price('labelPrice'), row([icon('alarm-clock', 17), text('labelSellSpeed', 'note')], { gap: 3 })], { gap: 12 }),
      text('labelDesc', 'note', { width: 166, size: 13 }),
    ],
    { gap: 2, items: 'start', x: 40, y: 32 },
  ),
  row([say('库存', 'note'), text('labelStock', 'number')], { gap: 6, x: -92, y: -58 }),
  okButton('buttonSupply', '补货', { width: 132, height: 46, x: 56, y: -58 }),
  tag('nodeTagHot', '热卖'),
  tag('nodeTagGoodsLess', '快没了'),
  tag('nodeTagSellOver', '卖光了'),
  group(
    'nodeLock',
    area(size, [
      bubble('cardOff', [], { ...size, padding: 0, x: 0, y: 0 }),
      column([icon('locked', 40), text('labelLock', 'label', { width: 240, textAlign: 'center', color: color.ink2 })], { gap: 8, x: 0, y: 0 }),
    ]),
    { x: 0, y: 0, hidden: true },
  ),
]);
