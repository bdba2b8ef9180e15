import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, flat, group, image, panel, pill, plainButton, row, say, spot, text } from '@/kit/words';

const STEP = 56;
/** One of the four stages, with a mark when it is done. */
const step = <const N extends 1 | 2 | 3 | 4>(n: N, says: string) =>
  area({ width: STEP, height: 56, x: (n - 2.5) * STEP, y: 0 }, [
    image(`spriteStep${n}` as const, 34, { x: 0, y: 12 }),
    say(says, 'note', { x: 0, y: -18 }),
  ]);

/** The state of the project, shown in all stages: money at the top, people and stages at the left. */
export default area({ width: 1024, height: 576 }, [
  sign('八楼工作室', { ...at(104, 36), anchor: 'LL' }),
  pill('labelBudget', 'money-bag', { width: 206, ...at(311, 35), anchor: 'LL' }),
  pill('labelInput', 'outbox-tray', { width: 206, ...at(526, 35), anchor: 'LL' }),
  pill('labelIncome', 'coin', { width: 186, ...at(731, 35), anchor: 'LL' }),
  plainButton('buttonReview', '回顾', { width: 112, height: 44, icon: 'scroll', ...at(890, 36), anchor: 'LR' }),
  group(
    'nodeWay',
    area({ width: 238, height: 78 }, [
      panel([], { width: 238, height: 78, x: 0, y: 0 }),
      flat(color.edge, { width: 3 * STEP, height: 5, x: 0, y: 12 }),
      step(1, '招聘'),
      step(2, '研发'),
      step(3, '测试'),
      step(4, '上线'),
    ]),
    { ...at(133, 106), anchor: 'LL' },
  ),
  group(
    'nodeCrew',
    panel(
      [
        group('nodePerson', row([text('labelProgrammer', 'label'), text('labelPainter', 'label'), text('labelDesigner', 'label')], { gap: 16 })),
        text('labelType', 'label'),
        text('labelTheme', 'label'),
      ],
      { width: 238, gap: 4, padding: { left: 10, right: 10, top: 10, bottom: 12 } },
    ),
    { ...at(133, 264), anchor: 'LL' },
  ),
  spot('nodeTips', { x: 0, y: 0 }),
]);
