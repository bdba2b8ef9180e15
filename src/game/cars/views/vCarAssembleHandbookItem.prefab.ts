import { area, bubble, group, icon, say, text, touchable } from '@/kit/words';
import { partSlot } from '../parts/partSlot';

export default touchable(
  'buttonItem',
  area({ width: 122, height: 113 }, [
    group('nodeActive', bubble('cardOn', [], { width: 120, height: 110 }), { x: 0, y: 0, hidden: true }),
    group('nodePart', area({ width: 76, height: 76 }, [partSlot('Part', 74)]), { x: 0, y: 14 }),
    text('labelName', 'note', { size: 15, width: 112, textAlign: 'center', overflow: 'shrink', x: 0, y: -40 }),
    group('nodeLock', icon('locked', 30), { x: 26, y: -8 }),
    group('nodeNew', bubble('ribbon', [say('新', 'note', { size: 14, color: 0xffffff })], { width: 34, height: 24, padding: 0 }), { x: 38, y: 42 }),
  ]),
);
