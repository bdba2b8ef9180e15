import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, group, icon, image, picture, row, say, text } from '@/kit/words';
import { feedList, feedPanel } from '../feedPanel';

export default area({ width: 1024, height: 576 }, [
  picture('game/pigs/kitchen', { x: 0, y: 0 }),
  area({ x: 0, y: 0 }, [
    figure('figureEat1', 0.5, { x: -196, y: -66, right: true }),
    figure('figureEat2', 0.5, { x: 76, y: -66 }),
    figure('figureEat3', 0.56, { x: -212, y: -136, right: true }),
    figure('figureEat4', 0.56, { x: 92, y: -136 }),
  ]),
  image('spriteTrough', { width: 168, height: 343 }, { x: -60, y: -70 }),
  group('nodeTitle', sign('食槽', {}), { x: -405, y: 246, anchor: 'LLT' }),
  feedList,
  group('nodeDetail', feedPanel('倒进槽里'), { x: 347, y: 2, anchor: 'LR' }),
  bubble(
    'panel',
    [
      row([icon('pig-face', 30), text('labelPigNum', 'number'), say('一天要吃', 'label'), text('labelPigCost', 'number')], { gap: 8 }),
      row([bar('progressBarPut', { width: 190, height: 16, fill: color.food }), text('labelPut', 'number')], { gap: 10 }),
    ],
    { x: -60, y: 210, gap: 8, padding: { left: 20, right: 20, top: 12, bottom: 18 } },
  ),
  closeButton('buttonClose', { x: 468, y: 244, anchor: 'LRT' }),
]);
