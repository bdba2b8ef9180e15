import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, inset, picture, row, say, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '仓库', width: 680, height: 500, gap: 8, padding: { left: 18, right: 18, top: 40, bottom: 20 } }, [
    row(
      [
        area({ width: 70, height: 50 }, [
          group('nodeShut', picture('game/farmhands/barn'), { x: 0, y: 0 }),
          group('nodeOpen', picture('game/farmhands/barnOpen'), { x: 0, y: 0, hidden: true }),
        ]),
        text('labelField', 'name', { width: 96 }),
        tabs('tabsPage', {
          tabWidth: 120,
          tabs: [
            { says: '种子农具', button: 'buttonSeed' },
            { says: '收成', button: 'buttonCrop' },
          ],
        }),
      ],
      { width: 620, gap: 14, height: 52 },
    ),
    inset([list('nodeWarehouseList', { width: 606, height: 206, cell: [144, 98], rows: 2, gap: 6, padding: 4 })], {
      width: 632,
      height: 222,
      padding: 8,
    }),
    column([say('往上拖是放进去，往下拖是拿出来。', 'note')], { height: 22 }),
    bubble('card', [list('nodeBagList', { width: 606, height: 108, cell: [96, 100], rows: 1, gap: 6, padding: 4 })], {
      width: 632,
      height: 122,
      padding: 7,
    }),
  ]),
]);
