import { color } from '@/kit/style';
import { area, bubble, group, image, okButton, row, say, text } from '@/kit/words';

const size = { width: 192, height: 210 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 64, { x: 0, y: 54 }),
  image('spriteItemLevel', { width: 48, height: 24 }, { x: -66, y: 86 }),
  text('labelItemLevel', 'name', { size: 16, color: color.white, x: -66, y: 87 }),
  group('nodeDiscount', bubble('ribbon', [text('labelDiscount', 'note', { color: color.white })], { height: 24, padding: { left: 9, right: 9 } }), {
    x: -62,
    y: 86,
    hidden: true,
  }),
  text('labelLeft', 'note', { x: 68, y: 86 }),
  text('labelItemName', 'title', { width: 176, textAlign: 'center', overflow: 'shrink', x: 0, y: 8 }),
  text('labelPriceRange', 'note', { x: 0, y: -14 }),
  text('labelPrice', 'number', { color: color.tomatoDark, x: 0, y: -36 }),
  okButton('buttonBuy', '买一件', { width: 130, height: 44, size: 18, x: 0, y: -74 }),
  group('nodeBuyed', row([say('已售罄', 'title', { color: color.ink2 })], { height: 44 }), { x: 0, y: -74, hidden: true }),
]);
