import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, mainButton, text } from '@/kit/words';

/** From the train somebody waves. */
export default windowDialog(
  { title: '有人投诉', width: 560, closable: false, row: true, gap: 18, padding: { left: 24, right: 24, top: 46, bottom: 24 } },
  [
    area({ width: 170, height: 230 }, [
      bubble('inset', [], { width: 170, height: 230, x: 0, y: 0 }),
      figure('figureEscaped', 0.74, { x: 0, y: -100 }),
    ]),
    column([text('labelDesc', 'body', { width: 300 }), text('labelFine', 'number'), mainButton('buttonSure', '记住了', { width: 190, height: 56 })], {
      gap: 16,
    }),
  ],
);
