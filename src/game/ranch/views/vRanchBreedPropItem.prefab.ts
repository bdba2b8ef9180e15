import { area, card, chosen, column, image, text, touchable } from '@/kit/words';

const size = { width: 240, height: 84 };
export default touchable(
  'buttonItem',
  area(size, [
    card([], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 54, { x: -82, y: 0 }),
    column([text('labelName', 'title'), text('labelDesc', 'note', { width: 150 })], { gap: 2, items: 'start', x: 34, y: 0 }),
  ]),
);
