/*
 * Lays out one 80 by 80 cell as a touchable card with frame and icon.
 */
import { here } from '@/kit/here';
import { area, bubble, chosen, image, touchable } from '@/kit/words';

const size = { width: 80, height: 80 } as const;

export default touchable('buttonItem', area(size, [bubble('card', [], { ...size, ...here }), chosen(size), image('spriteIcon', 62, here)]));
