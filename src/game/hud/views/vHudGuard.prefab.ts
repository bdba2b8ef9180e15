import { eye } from '@/engine/text/legible';
import { piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, roundButton, row, say, text } from '@/kit/words';

/** Width of the card, and what is added on a small screen, whose letters are larger. */
const [CARD, WIDER] = [230, 70] as const;

/** A task of the patrol: kind, pay and description. */
const task = <const N extends 1 | 2>(n: N, kind: string, ink: number, width: number) =>
  group(
    `nodeSGTask${n}`,
    column(
      [
        row([say(kind, 'title', { size: 16, color: ink }), text(`labelReward${n}`, 'number', { size: 15 })], { width, spread: true }),
        text(`labelDesc${n}`, 'note', { size: 14, width }),
        row([text(`labelCall${n}`, 'note', { size: 14, color: ink }), group(`nodeGo${n}`, say('前往', 'note', { size: 14, color: color.plate }))], {
          width,
          spread: true,
        }),
      ],
      { items: 'start', gap: 1 },
    ),
  );

const card = (width: number) =>
  group(
    'nodeSGTask',
    bubble('panelSmall', [task(1, '紧急任务', color.tomato, width - 24), task(2, '普通任务', color.plate, width - 24)], {
      width,
      gap: 8,
      padding: { left: 12, right: 12, top: 8, bottom: 12 },
    }),
  );
const tasks: ReturnType<typeof card> = piece(() => card(CARD + (eye.wants > 0 ? WIDER : 0)).build());

export default area({ width: 1024, height: 576 }, [
  group('nodePlace', area({ width: CARD, height: 10 }, [tasks]), { x: -377, y: 188, anchor: 'LLT' }),
  roundButton('buttonSGPhone', 'telephone-receiver', '对讲', { x: 332, y: -232, anchor: 'LRB' }),
  roundButton('buttonSGEnd', 'door', '收工', { size: 60, x: 256, y: -240, anchor: 'LRB' }),
  group('nodeSGSpecialTaskTip', bubble('badge', [say('!', 'number', { color: color.white })], { width: 28, height: 28, padding: 0 }), {
    x: 360,
    y: -204,
    anchor: 'LRB',
    hidden: true,
  }),
]);
