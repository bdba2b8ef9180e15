/*
 * A window with a line of text, one row of gift cells and the button that accepts them; `closable:
 * false` makes that button the intended way out.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, say } from '@/kit/words';

export default windowDialog(
  { title: '列车收工了', keeper: { who: 'StationMaster', says: '下车别忘东西，我替你拎着呢。' }, width: 560, closable: false },
  [
    say('还在车上的，都给你送下来了。', 'body'),
    list('nodeList', { width: 500, height: 92, cell: [74, 86], rows: 1, middle: true, gap: 6, padding: 6 }),
    mainButton('buttonOk', '收下', { width: 160 }),
  ],
);
