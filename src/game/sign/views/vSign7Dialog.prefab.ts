import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, plainButton, row, say } from '@/kit/words';

export default windowDialog(
  { title: '七日签到', width: 960, height: 494, keeper: { who: 'NPCBaozi', says: '每天一笼，来晚了也给你留着。' }, gap: 6 },
  [
    row(
      [
        // The seventh day peeps out at the edge: there is more.
        list('nodeList', { width: 770, height: 416, cell: [117, 410], rows: 1, gap: 3, padding: 3 }),
        column(
          [
            say('累积领取高级奖励可额外获得大奖', 'note', { width: 132 }),
            list('nodeExtraList', { width: 136, height: 300, cell: [128, 120], columns: 1, gap: 6, padding: 3 }),
            plainButton('buttonSubscribe', '次日提醒我', { width: 132, height: 44, size: 16, hidden: true }),
          ],
          { gap: 6 },
        ),
      ],
      { gap: 10 },
    ),
  ],
);
