import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, deco, group, inset, mainButton, okButton, picture, plainButton, price, row, text } from '@/kit/words';
import { closeUp } from './staffFace';

/** Shows how the employee would take the new wage before it is paid. */
export default windowDialog({ title: '加点工资?', width: 330, closable: false, gap: 10, padding: { left: 18, right: 18, top: 40, bottom: 22 } }, [
  inset(
    [
      area({ width: 280, height: 168 }, [
        deco('rays', { x: -56, y: 0 }),
        closeUp('spriteHead', 150, 164, { x: -56, y: 0 }),
        group('nodeSays', bubble('speech', [text('labelSays', 'note', { width: 96, textAlign: 'center' })], { speaker: 'left', padding: 9 }), {
          x: 80,
          y: 34,
        }),
      ]),
    ],
    { padding: 0 },
  ),
  row(
    [
      picture('icon/pouting-face', { width: 32, height: 32 }),
      area({ width: 170, height: 26 }, [
        bar('progressBarSatisfaction', { width: 170, height: 17, x: 0, y: 0 }),
        group('nodeBefore', picture('2d/ui/kit/rule', { width: 5, height: 26 }), { x: 0, y: 0 }),
      ]),
      picture('icon/smiling-face-with-smiling-eyes', { width: 32, height: 32 }),
    ],
    {
      gap: 8,
    },
  ),
  text('labelSatisfaction', 'label'),
  row(
    [
      plainButton('buttonSub', '-', { width: 70, height: 52, label: 'labelSub', numeric: true }),
      column([price('labelWages', { big: true }), text('labelChange', 'note')], { gap: 0, width: 96 }),
      okButton('buttonAdd', '+', { width: 70, height: 52, label: 'labelAdd', numeric: true }),
    ],
    { gap: 8 },
  ),
  mainButton('buttonOk', '说定了', { width: 230, height: 54 }),
]);
