/*
 * Builds a 90 by 50 button from a card, a selection mark and a name.
 */
import { here } from '@/kit/here';
import { area, bubble, chosen, text, touchable } from '@/kit/words';

const size = { width: 90, height: 50 } as const;

export default touchable('buttonType', area(size, [bubble('card', [], { ...size, ...here }), chosen(size), text('labelName', 'title', here)]));
