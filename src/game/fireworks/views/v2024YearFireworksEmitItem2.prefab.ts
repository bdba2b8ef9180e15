/*
 * Lays out one slot as a single button with an icon.
 */
import { area, bubble, image, touchable } from '@/kit/words';

const size = { width: 66, height: 66 } as const;

export default touchable('buttonItem', area(size, [bubble('slot', [], { ...size, x: 0, y: 0 }), image('spriteIcon', 52, { x: 0, y: 2 })]));
