import { area, bubble, group, say, text } from '@/kit/words';
import { partSlot } from '../parts/partSlot';

const size = { width: 228, height: 62 } as const;

export default area({ width: 228, height: 66 }, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  group('nodeNew', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
  group('nodePart', area({ width: 54, height: 54 }, [partSlot('Part', 52)]), { x: -82, y: 0 }),
  text('labelName', 'title', { size: 17, width: 154, overflow: 'shrink', x: 30, y: 12 }),
  text('labelEff', 'note', { size: 14, width: 154, overflow: 'shrink', x: 30, y: -12 }),
  group('nodeFresh', bubble('ribbon', [say('刚装', 'note', { size: 14, color: 0xffffff })], { width: 48, height: 24, padding: 0 }), {
    x: 86,
    y: 24,
    hidden: true,
  }),
]);
