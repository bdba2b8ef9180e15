/*
 * Lays out the window for thank-you gifts, a single centred row of cells. It is not closable, so
 * the player leaves by `buttonSure`.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, say } from '@/kit/words';

export default windowDialog(
  { title: '谢礼', width: 500, gap: 14, closable: false, keeper: { who: 'Supermarket', says: '你帮过的人，放我这儿的。' } },
  [
    say('上回搭把手，人家都记着呢：', 'body'),
    list('nodeList', { width: 440, height: 136, cell: [104, 128], rows: 1, middle: true, gap: 6 }),
    mainButton('buttonSure', '收下', { width: 180, height: 56 }),
  ],
);
