import { color } from '@/kit/style';
import { area, bubble, group, say, text } from '@/kit/words';

const size = { width: 280, height: 74 } as const;
const tag = { width: 46, height: 26, padding: 2, x: -108, y: 16 } as const;

export default area(size, [
  group('nodeBgBuy', bubble('card', [], size), { x: 0, y: 0 }),
  group('nodeBgSale', bubble('cardOn', [], size), { x: 0, y: 0 }),
  group('nodeTagBuy', bubble('badge', [say('买入', 'note', { color: color.white, size: 14 })], tag)),
  group('nodeTagSale', bubble('tabOn', [say('卖出', 'note', { color: color.white, size: 14 })], tag)),
  text('labelName', 'title', { width: 120, overflow: 'shrink', x: -18, y: 16 }),
  text('labelTime', 'note', { width: 160, size: 14, x: -50, y: -16 }),
  group('nodeTagTransacting', say('等三点', 'note', { color: color.sunDark }), { x: 96, y: 16 }),
  group('nodeTagFinished', say('成交了', 'note', { color: color.leafDark }), { x: 96, y: 16 }),
  text('labelMoney', 'number', { width: 104, textAlign: 'right', overflow: 'shrink', x: 76, y: -16 }),
]);
