import { area, bubble, group, spot, touchable } from '@/kit/words';

const size = { width: 81, height: 81 } as const;
const here = { x: 0, y: 0 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    group('nodeSelect', bubble('cardOn', [], size), { ...here, hidden: true }),
    spot('nodeJade', here),
  ]),
);
