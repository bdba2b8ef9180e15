/*
 * One tappable card with the picture above the name and the comfort at the bottom. The badge for
 * the cottage in use sits at the upper right.
 */
import { area, bubble, card, group, image, say, text, touchable } from '@/kit/words';

/**
 * Shared by the tap area and the card, so both keep the same size.
 */
const whole = { width: 128, height: 124 } as const;
export default touchable(
  'buttonItem',
  area(whole, [
    group('nodeBg', card([], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 104, height: 76 }, { x: 0, y: 20 }),
    text('labelName', 'title', { x: 0, y: -30, width: 120, textAlign: 'center', overflow: 'shrink' }),
    group('nodeUsed', bubble('badge', [say('住着', 'note', { color: 0xffffff })], { padding: { left: 8, right: 8, top: 3, bottom: 3 } }), {
      x: 38,
      y: 48,
    }),
    text('labelProsperity', 'note', { x: 0, y: -49, width: 120, textAlign: 'center' }),
  ]),
);
