import { windowDialog } from '@/kit/screens';
import { area, column, dangerButton, deco, group, icon, image, okButton, row, say, spot } from '@/kit/words';

const right = <const N extends string>(field: N) => group(field, icon('check-mark-button', 44), { x: 0, y: 0 });
const wrong = <const N extends string>(field: N) => group(field, icon('cross-mark', 44), { x: 0, y: 0 });

/** What somebody wants to send, and whether it may go. */
export default windowDialog(
  { title: '寄快递', width: 660, closable: false, row: true, gap: 20, padding: { left: 24, right: 24, top: 40, bottom: 24 } },
  [
    spot('nodeNpc', { width: 230, height: 300 }),
    column(
      [
        area({ width: 190, height: 170 }, [
          group('nodeLight', deco('rays', { x: 0, y: 0 }), { x: 0, y: 0 }),
          image('spriteIcon', 130, { x: 0, y: 0 }),
        ]),
        say('能寄吗？', 'title'),
        row(
          [
            column([
              okButton('button1', '收下寄走', { width: 158, height: 54 }),
              area({ width: 48, height: 46 }, [right('nodeRight1'), wrong('nodeWrong1')]),
            ]),
            column([
              dangerButton('button2', '这个不能寄', { width: 158, height: 54 }),
              area({ width: 48, height: 46 }, [right('nodeRight2'), wrong('nodeWrong2')]),
            ]),
          ],
          { gap: 14 },
        ),
      ],
      { gap: 8 },
    ),
  ],
);
