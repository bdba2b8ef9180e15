import { area, color, image, row, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 120, height: 88 }, [
    image('spriteIcon', 50, { x: 0, y: 16 }),
    row([text('labelHave', 'number', { color: color.leafDark }), text('labelNeed', 'number')], { gap: 0, x: 0, y: -28 }),
  ]),
);
