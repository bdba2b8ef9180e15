/*
 * Draws one card of the workshop's list as a button; the highlight has the same size as the plain
 * card, so it covers it exactly.
 */
import { area, bubble, card, group, image, text, touchable } from '@/kit/words';

const whole = { width: 108, height: 110 } as const;
export default touchable(
  'buttonItem',
  area({ width: 112, height: 114 }, [
    card([], { ...whole, x: 0, y: 0 }),
    group('nodeActive', bubble('cardOn', [], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 76, height: 64 }, { x: 0, y: 13 }),
    text('labelName', 'label', { x: 0, y: -37, width: 100, textAlign: 'center', overflow: 'shrink' }),
  ]),
);
