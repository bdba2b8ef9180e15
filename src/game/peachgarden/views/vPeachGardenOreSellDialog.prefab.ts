/*
 * Lays out the bill: a list of ore types, the total and one button. closable is false, so that
 * button is the way out.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, price, row, say } from '@/kit/words';

export default windowDialog(
  { title: '过秤', width: 520, closable: false, gap: 12, keeper: { who: 'NPCRecycleWife', says: '同志，工作很出色，再接再厉！' } },
  [
    list('nodeTypes', { width: 446, height: 228, cell: [436, 66], gap: 10 }),
    row([say('出售总价:', 'title'), price('labelTotalPrice', { big: true })], { gap: 12 }),
    mainButton('buttonSell', '出 售', { width: 190, height: 56 }),
  ],
);
