import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { saying } from '@/kit/saying';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, flat, group, mainButton, picture, row, say, spot, text } from '@/kit/words';
import { feedList, feedPanel } from '../feedPanel';

/** Width of the bar for the whole mix. */
const WHOLE = 280;
const share = <const N extends string, const P extends string>(field: N, percent: P, paint: number) =>
  group(
    field,
    area({ width: WHOLE, height: 34 }, [
      flat(paint, { width: WHOLE, height: 34, x: 0, y: 0 }),
      text(percent, 'number', { color: color.white, outline: { color: 0x7a5020, width: 2.4 }, x: 0, y: 0 }),
    ]),
    {
      x: 0,
      y: 0,
      hidden: true,
    },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/pigs/kitchen', { x: 0, y: 0 }),
  area({ x: 0, y: 0 }, [
    figure('figureNose1', 0.42, { x: -146, y: -42, right: true }),
    figure('figureNose2', 0.42, { x: 124, y: -42 }),
    figure('figureNose3', 0.3, { x: -40, y: -36, right: true }),
    figure('figureNose4', 0.36, { x: 30, y: -44 }),
  ]),
  spot('nodeSpineSmoke', { x: -66, y: -20, hidden: true }),
  area({ x: 0, y: 0 }, [spot('nodeCook', { x: -242, y: -146 })]),
  group(
    'nodeSpineGuo',
    area({ width: 440, height: 210 }, [
      picture('game/pigs/greatPot', { x: 0, y: 0 }),
      group('nodeFire', picture('game/pigs/fire'), { x: -4, y: -48 }),
      spot('nodeSoup', { x: -4, y: 46 }),
    ]),
    { x: -62, y: -137 },
  ),
  group('nodePaddle', picture('game/pigs/paddle'), { x: -150, y: -96 }),
  group('nodeHead', area({ width: 60, height: 130 }, [figure('figureHead', 0.5, { x: 0, y: 0 }), saying('nodeWords', 'labelWords', 158)]), {
    x: 172,
    y: -226,
  }),
  group('nodeTitle', sign('大锅', {}), { x: -405, y: 246, anchor: 'LLT' }),
  feedList,
  group('nodeDetail', feedPanel('加进锅里'), { x: 347, y: 2, anchor: 'LR' }),
  mainButton('buttonOkAll', '开煮', { width: 286, height: 68, size: 30, x: 347, y: -242, anchor: 'LR' }),
  bubble(
    'panel',
    [
      row(
        [
          say('锅里', 'name', { size: 20 }),
          group(
            'nodeFoodsProgress',
            area({ width: WHOLE, height: 34 }, [
              share('nodeItemYuMi', 'percentYuMi', 0xffc53a),
              share('nodeItemQinChu', 'percentQinChu', 0x8cc05a),
              share('nodeItemMaiFu', 'percentMaiFu', 0xc98d52),
            ]),
          ),
          text('labelEmpty', 'note', { first: '还是一锅热水' }),
        ],
        { gap: 16 },
      ),
    ],
    { x: -66, y: -248, padding: { left: 22, right: 18, top: 10, bottom: 16 } },
  ),
  group(
    'nodeTip',
    bubble('toast', [text('labelTip', 'title', { color: color.white }), bar('progressBarTip', { width: 192, fill: color.food })], { gap: 5 }),
    {
      x: -66,
      y: 196,
      hidden: true,
    },
  ),
  closeButton('buttonClose', { x: 468, y: 244, anchor: 'LRT' }),
]);
