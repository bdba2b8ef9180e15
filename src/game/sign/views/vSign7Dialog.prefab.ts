import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, plainButton, row, say } from '@/kit/words';

export default windowDialog(
  { title: '七日签到', width: 960, height: 494, keeper: { who: 'NPCBaozi', says: '每天一笼，来晚了也给你留着。' }, gap: 6 },
  [
    row(
      [
        list('nodeList', { width: 780, height: 432, cell: [110, 410], rows: 1, gap: 1, padding: 2 }),
        column(
          [
            say('累积领取高级奖励可额外获得大奖', 'note', { width: 128 }),
            list('nodeExtraList', { width: 130, height: 300, cell: [128, 120], columns: 1, gap: 6, padding: 1 }),
            plainButton('buttonSubscribe', '次日提醒我', { width: 128, height: 44, size: 16, hidden: true }),
          ],
          { gap: 6 },
        ),
      ],
      { gap: 6 },
    ),
  ],
);
