import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, row, say, text } from '@/kit/words';

const fact = <const N extends string>(says: string, field: N) =>
  row([say(says, 'label'), text(field, 'label', { width: 150, textAlign: 'left', overflow: 'shrink' })], { gap: 2 });
/** A medal on the player's chest, drawn large. */
const pinned = <const N extends 1 | 2 | 3>(n: N, x: number, y: number, size: number) =>
  group(`nodePinned${n}`, image(`spritePinned${n}`, size), { x, y, hidden: true });

const keeper = { who: 'Director', says: '别针有点歪。人是正的。', face: 'smile' } as const;

export default windowDialog({ title: '我的勋章', keeper, width: 820, height: 460, padding: { left: 20, right: 20, top: 42, bottom: 18 } }, [
  area({ width: 780, height: 396 }, [
    bubble('insetLight', [], { width: 270, height: 392, x: -254, y: 0 }),
    figure('nodeRole', 0.78, { x: -254, y: -40, right: true }),
    pinned(1, -246, 30, 84),
    pinned(2, -296, 8, 66),
    pinned(3, -204, -4, 66),
    column(
      [
        fact('身高：', 'labelHeight'),
        fact('体重：', 'labelWeight'),
        fact('邮箱编码：', 'labelAccount'),
        fact('影响力：', 'labelEnfluence'),
        row([say('当前已获得勋章：', 'title'), text('labelHaveMedalNum', 'number')], { gap: 2 }),
      ],
      { gap: 3, items: 'start', x: -250, y: -122 },
    ),
    list('nodeList', { width: 494, height: 390, x: 138, y: 0, cell: [486, 86], gap: 8 }),
  ]),
]);
