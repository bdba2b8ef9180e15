import { area, chosen, text, touchable } from '@/kit/words';

const size = { width: 136, height: 48 };
export default touchable('buttonItem', area(size, [chosen(size), text('labelName', 'title', { x: 0, y: 0 })]));
