import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { trayPlace } from '@/kit/tray';
import { area, bubble, color, group, mainButton, okButton, panel, picture, say, spot, touchable } from '@/kit/words';

const PLACE = { width: 68, height: 68 } as const;
const slot = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  trayPlace(n, bubble('slot', [], { ...PLACE, x: 0, y: 0 }), PLACE, { x: -114 + (n - 1) * 76, y: -104 });

export default fullScreenDialog({ title: '加工厂', ground: 'scene/warehouse', money: 'page-facing-up', gap: 12 }, [
  panel([say('背 包', 'title'), list('nodeMaterialsList', { width: 204, height: 424, cell: [92, 92], columns: 2, gap: 8 })], {
    width: 230,
    height: 488,
    padding: 12,
  }),
  area({ width: 304, height: 488 }, [
    touchable('nodeBg', area({ width: 304, height: 488 }, []), { x: 0, y: 0 }),
    standing('keeper', { who: 'NPCBrickWorker4', says: '放进去，关上门，剩下的归它。', face: 'smile' }, { width: 88, widest: 200, x: -116, y: 156 }),
    group(
      'nodeMachine',
      area({ width: 300, height: 236 }, [
        picture('game/plant/machine', { x: 0, y: 0 }),
        group(
          'nodeMouth',
          area({ width: 136, height: 68 }, [
            group('nodeDoorLeft', picture('game/plant/door'), { x: -34, y: 0 }),
            group('nodeDoorRight', picture('game/plant/door'), { x: 34, y: 0 }),
          ]),
          { x: 0, y: -24 },
        ),
        spot('nodeSteam', { x: 0, y: 118 }),
      ]),
      { x: 0, y: 54 },
    ),
    slot(1),
    slot(2),
    slot(3),
    slot(4),
    bubble('toast', [say('至少需要放入两种材料', 'note', { color: color.white })], {
      padding: { left: 14, right: 14, top: 4, bottom: 7 },
      x: 0,
      y: -154,
    }),
    mainButton('buttonMerge', '合 成', { width: 136, height: 56, x: -72, y: -204 }),
    okButton('buttonManyMerge', '合 成 10 个', { width: 140, height: 56, x: 76, y: -204 }),
  ]),
  panel([list('nodeMergeItemList', { width: 406, height: 458, cell: [196, 164], columns: 2, gap: 8 })], { width: 426, height: 488, padding: 12 }),
]);
