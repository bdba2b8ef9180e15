import { badge } from '@/kit/controls';
import { area, bubble, group, text, touchable } from '@/kit/words';
import { partSlot } from '../parts/partSlot';

export default touchable(
  'buttonItem',
  area({ width: 76, height: 76 }, [
    partSlot('Part', 72),
    group('nodeSelect', bubble('slotOn', [], { width: 76, height: 76 }), { x: 0, y: 0, hidden: true }),
    text('labelAmount', 'number', { size: 15, x: 18, y: -24, outline: { color: 0xffffff, width: 4 } }),
    group('nodeSelectCount', badge('labelSelectCount'), { x: 28, y: 27, hidden: true }),
  ]),
);
