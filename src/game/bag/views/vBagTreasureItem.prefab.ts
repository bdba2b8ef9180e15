/*
 * A plain cell without badges, which takes taps as a whole.
 */
import { area, touchable } from '@/kit/words';
import { slotParts } from '../slotParts';

export default touchable('buttonItem', area({ width: 82, height: 82 }, slotParts(82, 54, 16)));
