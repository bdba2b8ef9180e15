import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, okButton, picture, row, say, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';

/** A wooden board with a level number. */
const board = <const N extends string, const L extends string>(field: N, label: L) =>
  group(field, area({ width: 132, height: 120 }, [picture('game/farm/level', { x: 0, y: 0 }), text(label, 'bigNumber', { size: 34, x: 0, y: -6 })]));

export default windowDialog({ title: '种地的手艺', keeper: { who: AGRONOMIST, says: '', face: 'happy' }, width: 680, gap: 14 }, [
  row(
    [
      board('nodeCurLevel', 'labelCurLevel'),
      column(
        [
          bar('progressBarExp', { width: 250, height: 17 }),
          row([icon('seedling', 22), text('labelCurExp', 'number'), say('/', 'number'), text('labelNeedExp', 'number')], { gap: 4 }),
        ],
        { gap: 6 },
      ),
      group('nodeUpgrade', icon('right-arrow', 44)),
      board('nodeNextLevel', 'labelNextLevel'),
    ],
    { gap: 18, height: 124 },
  ),
  group('nodeMaxLvNotice', row([icon('trophy', 56), say('地里没有不认识你的了。再往上，得问太阳。', 'title')], { gap: 12 })),
  group('nodeLayout', row([], { gap: 8, height: 104 })),
  group('nodeByOrders', say('开过大会了：地里收的都记在勋章上，往后交订单才长手艺。', 'note')),
  okButton('buttonBack', '回地里去', { width: 180, height: 54 }),
]);
