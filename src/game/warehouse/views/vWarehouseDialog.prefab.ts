import { kindButton } from '@/kit/kindButton';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, inset, okButton, plainButton, row, say, space, text } from '@/kit/words';

const grid = { width: 358, height: 284, cell: [80, 80], columns: 4, gap: 8 } as const;
const side = { width: 382, height: 420, gap: 10, padding: 12 } as const;

const keeper = { who: 'MoverChief', says: '冰箱站着放，沙发躺着放。' };

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '大件仓库', keeper, width: 924, height: 488, row: true, items: 'start', gap: 10 }, [
    list('nodeBagTagList', { width: 90, height: 420, cell: [84, 64], columns: 1, gap: 6 }),
    inset(
      [
        row([say('背包', 'title'), space(), kindButton('tabPaper', 140)], { width: 358, height: 44 }),
        list('nodeItems', grid),
        row(
          [
            plainButton('buttonMutipleBagSelect', '批量选择', { height: 46 }),
            group('nodeInBagSelect', okButton('buttonMoveToWarehouse', '确定转移', { height: 46 })),
          ],
          { gap: 10 },
        ),
      ],
      side,
    ),
    inset(
      [
        row([text('labelWarehouseTitle', 'title')], { width: 358, height: 44, justify: 'start' }),
        list('nodeWarehouseItems', grid),
        say('拖过去，或者点一下。', 'note'),
      ],
      side,
    ),
  ]),
  group(
    'nodeAllItemAttri',
    bubble('panelSmall', [list('nodeAllList', { width: 138, height: 250, cell: [132, 44], columns: 1, gap: 4 })], { padding: 12 }),
    {
      x: -50,
      y: -16,
      hidden: true,
    },
  ),
]);
