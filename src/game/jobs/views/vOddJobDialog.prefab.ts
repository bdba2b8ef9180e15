import { figure } from '@/kit/figure';
import { color } from '@/kit/style';
import { area, bubble, group, icon, picture, spot, text } from '@/kit/words';

/** The workplace, the time and the guests. */
export default area({ width: 1024, height: 576 }, [
  spot('nodePlace', { x: 0, y: 0 }),
  group('nodeMud', area({}, [picture('game/flood/patch', { x: -330, y: -196 }), picture('game/flood/asleep', { x: -372, y: -168 })]), {
    hidden: true,
  }),
  figure('figureGuest3', 0.82, { x: 340, y: -196 }),
  figure('figureGuest2', 0.82, { x: 212, y: -202 }),
  figure('figureGuest1', 0.82, { x: 84, y: -208 }),
  figure('figureRole', 0.86, { x: -214, y: -214, right: true }),
  group(
    'nodeAdvice',
    bubble('pill', [text('labelAdvice', 'label')], {
      height: 32,
      padding: { left: 16, right: 16, top: 0, bottom: 0 },
    }),
    { x: 0, y: 191, anchor: 'LT' },
  ),
  group(
    'nodeClock',
    bubble(
      'pill',
      [icon('alarm-clock', 26), text('labelTime', 'number', { color: color.ink, width: 58 }), icon('coin', 26), text('labelTips', 'number')],
      {
        row: true,
        height: 40,
        gap: 7,
        padding: { left: 10, right: 14, top: 0, bottom: 0 },
      },
    ),
    { x: -400, y: 248, anchor: 'LLT' },
  ),
]);
