/*
 * Builds an 84 by 84 card with an icon in the middle.
 */
import { here } from '@/kit/here';
import { area, bubble, image } from '@/kit/words';

export default area({ width: 84, height: 84 }, [bubble('card', [], { width: 82, height: 82, ...here }), image('spriteIcon', 60, here)]);
