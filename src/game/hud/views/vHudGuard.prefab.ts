import { color } from '@/kit/style';
import { area, bubble, column, group, roundButton, row, say, text } from '@/kit/words';

/** A plate with the kind of task, what it is and what it pays. */
const task = <const G extends string, const D extends string, const R extends string>(field: G, kind: string, ink: number, desc: D, reward: R) =>
  group(
    field,
    column(
      [
        row([say(kind, 'title', { size: 16, color: ink }), text(reward, 'number', { size: 15 })], { width: 206, spread: true }),
        text(desc, 'note', { size: 14, width: 206 }),
      ],
      { items: 'start', gap: 1 },
    ),
  );

export default area({ width: 1024, height: 576 }, [
  group(
    'nodePlace',
    area({ width: 230, height: 10 }, [
      group(
        'nodeSGTask',
        bubble(
          'panelSmall',
          [
            task('nodeSGTask1', '紧急任务', color.tomato, 'labelDesc1', 'labelReward1'),
            task('nodeSGTask2', '普通任务', color.plate, 'labelDesc2', 'labelReward2'),
          ],
          { width: 230, gap: 8, padding: { left: 12, right: 12, top: 8, bottom: 12 } },
        ),
      ),
    ]),
    { x: -377, y: 188, anchor: 'LLT' },
  ),
  roundButton('buttonSGPhone', 'telephone-receiver', '对讲', { x: 332, y: -232, anchor: 'LRB' }),
  group('nodeSGSpecialTaskTip', bubble('badge', [say('!', 'number', { color: color.white })], { width: 28, height: 28, padding: 0 }), {
    x: 360,
    y: -204,
    anchor: 'LRB',
    hidden: true,
  }),
]);
