/*
 * Lays out the notice about spoiled goods: a sad remark by the player's character, an explanation,
 * one row of cells for the goods, and a button to confirm.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, say } from '@/kit/words';

export default windowDialog(
  {
    title: '过期了',
    keeper: { who: 'role', says: '昨天它们还好好的……', face: 'sad' },
    width: 480,
    gap: 14,
    padding: { left: 24, right: 24, top: 46, bottom: 28 },
  },
  [
    say('这些东西放过头了，只好扔掉。', 'body'),
    list('nodeList', { width: 432, height: 134, cell: [104, 128], rows: 1, middle: true }),
    mainButton('buttonSure', '知道了', { width: 160 }),
  ],
);
