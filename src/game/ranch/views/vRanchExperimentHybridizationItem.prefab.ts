/*
 * Lays out a small touchable card with a crop's icon and the amount held.
 */
import { area, card, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 82, height: 82 }, [
    card([], { width: 82, height: 82, x: 0, y: 0 }),
    image('spriteItmeIcon', 52, { x: 0, y: 4 }),
    text('labelHaveAmount', 'number', { x: 22, y: -26 }),
  ]),
);
