import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { area, closeButton, column, group, inset, mainButton, panel, picture, row, text } from '@/kit/words';
import { prizeSlot } from './prizeSlot';

/** The tower as a list of floors. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/night', { x: 0, y: 0 }),
  group('nodeStairs', picture('game/robothall/stairs'), { x: -432, y: 0 }),
  figure('figureOwn', 0.95, { x: -434, y: -236, right: true }),
  list('nodeListTower', { width: 410, height: 560, cell: [390, 166], gap: 5, padding: 10, x: -150, y: 0 }),
  group(
    'nodePanel',
    panel(
      [
        text('labelTitle', 'name'),
        inset([text('labelDesc', 'body', { width: 290 })], { width: 330, padding: 14 }),
        group('nodeRewardLayout', row([prizeSlot(), prizeSlot(), prizeSlot()], { gap: 10 })),
        column([mainButton('buttonStart', '挑战', { width: 300, height: 66, label: 'labelBtn' })]),
      ],
      { width: 372, gap: 18, padding: { left: 20, right: 20, top: 42, bottom: 24 } },
    ),
    { x: 290, y: -20 },
  ),
  sign('筒子楼', { x: 216, y: 236 }),
  closeButton('buttonClose', { x: 474, y: 236 }),
]);
