/*
 * Lays out a drawer cell for an ornament, with the picture above the name and amount, and all of
 * it inside one button area.
 */
import { area, card, group, image, text, touchable } from '@/kit/words';

const whole = { width: 128, height: 124 } as const;
export default touchable(
  'buttonItem',
  area(whole, [
    group('nodeBg', card([], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 80, height: 68 }, { x: 0, y: 22 }),
    text('labelName', 'title', { x: 0, y: -26, width: 120, textAlign: 'center', overflow: 'shrink' }),
    text('labelAmount', 'number', { x: 0, y: -47, width: 120, textAlign: 'center' }),
  ]),
);
