import { windowDialog } from '@/kit/screens';
import { area, column, dangerButton, deco, group, icon, image, inset, okButton, row, spot, text } from '@/kit/words';

const right = <const N extends string>(field: N) => group(field, icon('check-mark-button', 48), { x: 0, y: 0 });
const wrong = <const N extends string>(field: N) => group(field, icon('cross-mark', 48), { x: 0, y: 0 });
/** Size of a button, and of the mark that replaces it after the answer. */
const place = { width: 158, height: 56 };
const button = { ...place, x: 0, y: 0 };

/** Something that a customer wants to send, with the question whether it may be sent. */
export default windowDialog(
  { title: '寄快递', width: 706, closable: false, row: true, gap: 20, padding: { left: 24, right: 24, top: 40, bottom: 26 } },
  [
    inset([spot('nodeNpc', { width: 262, height: 280 })], { padding: 8 }),
    column(
      [
        area({ width: 200, height: 180 }, [
          group('nodeLight', deco('rays', { x: 0, y: 0 }), { x: 0, y: 0 }),
          image('spriteIcon', 130, { x: 0, y: 0 }),
        ]),
        text('labelAsk', 'name', { width: 330, textAlign: 'center' }),
        row(
          [
            area(place, [okButton('button1', '收下寄走', button), right('nodeRight1'), wrong('nodeWrong1')]),
            area(place, [dangerButton('button2', '这个不能寄', button), right('nodeRight2'), wrong('nodeWrong2')]),
          ],
          { gap: 14 },
        ),
      ],
      { gap: 10 },
    ),
  ],
);
