import { area, card, touchable } from '@/kit/words';

const size = { width: 104, height: 112 };
export default touchable('buttonItem', area(size, [card([], { ...size, x: 0, y: 0 })]));
