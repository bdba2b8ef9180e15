/*
 * Lays out a message card that is one single button: icon on the left, name and text on the right.
 */
import { area, bubble, image, text, touchable } from '@/kit/words';

/**
 * Same size as `refreshMessages` in vPhoneDialog.ts sets on each card.
 */
const size = { width: 268, height: 84 } as const;

export default touchable(
  'buttonMessage',
  area(size, [
    bubble('panel', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 52, { x: -94, y: 2 }),
    text('labelName', 'title', { width: 170, x: 30, y: 18 }),
    text('labelMessage', 'note', { width: 170, height: 40, x: 30, y: -12, overflow: 'clamp' }),
  ]),
);
