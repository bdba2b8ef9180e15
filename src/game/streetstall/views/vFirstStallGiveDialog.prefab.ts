import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, say } from '@/kit/words';

export default windowDialog(
  {
    title: '头一包货',
    keeper: { who: 'role', says: '都……都归我？', face: 'wow' },
    width: 844,
    gap: 14,
    closable: false,
    padding: { left: 24, right: 24, top: 46, bottom: 28 },
  },
  [
    say('布一打开，里头滚出这些小东西。卖了全是你的，牌上的进价不用你付。', 'body'),
    list('nodeList', { width: 786, height: 134, cell: [104, 128], rows: 1, middle: true }),
    mainButton('buttonOk', '摆起来', { width: 180, height: 56 }),
  ],
);
