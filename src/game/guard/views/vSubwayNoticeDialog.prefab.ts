import { windowDialog } from '@/kit/screens';
import { column, mainButton, text } from '@/kit/words';
import { fullLength } from '../fullLength';

/** A complaint, with the figure of the person it is about. */
export default windowDialog(
  { title: '有人投诉', width: 560, closable: false, row: true, gap: 18, padding: { left: 24, right: 24, top: 46, bottom: 24 } },
  [
    fullLength('figureEscaped'),
    column([text('labelDesc', 'body', { width: 300 }), text('labelFine', 'number'), mainButton('buttonSure', '记住了', { width: 190, height: 56 })], {
      gap: 16,
    }),
  ],
);
