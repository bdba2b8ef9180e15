import { here } from '@/kit/here';
import { area, bubble, chosen, spot, touchable } from '@/kit/words';

const size = { width: 81, height: 81 } as const;

export default touchable('buttonItem', area(size, [bubble('card', [], { ...size, ...here }), chosen(size), spot('nodeJade', here)]));
