import { windowDialog } from '@/kit/screens';
import { column, mainButton, say, text } from '@/kit/words';
import { fullLength } from '../fullLength';

/** An escaped impostor, who waves. */
export default windowDialog(
  { title: '溜走了', width: 560, closable: false, row: true, gap: 18, padding: { left: 24, right: 24, top: 46, bottom: 24 } },
  [
    fullLength('figureEscaped'),
    column(
      [
        text('labelSays', 'body', { width: 300 }),
        say('证件看都没看，或者看了也白看。', 'note', { width: 300 }),
        text('labelFine', 'number'),
        mainButton('buttonSure', '记住这张脸', { width: 190, height: 56 }),
      ],
      { gap: 14 },
    ),
  ],
);
