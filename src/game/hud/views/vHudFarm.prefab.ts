import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { buttonInk } from '@/kit/skins';
import { color, hex } from '@/kit/style';
import { area, bubble, deco, group, image, row, text, touchable } from '@/kit/words';

const bar = area({ width: 590, height: 130 }, [
  row(
    [
      tabs('tabsMenu', { tabWidth: 72, tabs: [{ says: '工具' }, { says: '种子' }, { says: '基因' }] }),
      tabs('tabsSeason', { tabWidth: 50, tabs: [{ says: '全部' }, { says: '春' }, { says: '夏' }, { says: '秋' }, { says: '冬' }] }),
    ],
    { width: 500, spread: true, x: -38, y: 45 },
  ),
  touchable(
    'buttonDown',
    area({ width: 50, height: 44 }, [bubble('tab', [], { width: 50, height: 44, x: 0, y: 0 }), deco('arrowDown', { x: 0, y: 2 })]),
    {
      x: 260,
      y: 45,
    },
  ),
  touchable(
    'buttonUp',
    area({ width: 50, height: 44 }, [
      bubble('tab', [], { width: 50, height: 44, x: 0, y: 0 }),
      group('nodeArrowUp', deco('arrowDown'), { x: 0, y: 2 }),
    ]),
    { x: 260, y: 45, hidden: true },
  ),
  bubble('panelSmall', [list('nodeList', { width: 570, height: 72, cell: [66, 66], rows: 1, gap: 5, padding: 4 })], {
    width: 590,
    height: 86,
    padding: { left: 10, right: 10, top: 5, bottom: 9 },
    x: 0,
    y: -24,
  }),
  text('labelEmpty', 'label', { color: color.ink2, x: 0, y: -22 }),
]);

/** What is in the player's hands on the fields, and what it does there. */
export default area({ width: 1024, height: 576 }, [
  group('nodePlace', area({ width: 590, height: 130 }, [group('nodeFarm', bar, { x: 0, y: 0 })]), { x: -22, y: -222, anchor: 'LB' }),
  touchable(
    'buttonOperate',
    area({ width: 76, height: 76 }, [
      deco('round76-main', { x: 0, y: 0 }),
      image('spriteOperate', 38, { x: 0, y: 10 }),
      text('labelOperate', 'name', { size: 17, color: hex(buttonInk.main), x: 0, y: -19 }),
    ]),
    { x: 332, y: -232, anchor: 'LRB' },
  ),
]);
