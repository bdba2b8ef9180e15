import { input } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { blueButton, column, mainButton, plainButton, row, say } from '@/kit/words';

/** For developers: sends a letter with compensation. */
export default windowDialog({ title: '补偿邮件', width: 640, gap: 12 }, [
  plainButton('buttonAccount', '点击输入对方邮政编码', { width: 420, height: 48, label: 'labelAccount', numeric: true }),
  row(
    [
      column([say('物品idx', 'note'), input('editboxItemIdx', { width: 150, height: 46 })], { gap: 3 }),
      column([say('数量', 'note'), input('editboxItemCount', { width: 150, height: 46 })], { gap: 3 }),
      blueButton('buttonItemAdd', '添加', { width: 120, height: 48 }),
    ],
    { gap: 12, items: 'end' },
  ),
  list('nodeLayout', { width: 560, height: 190, cell: [540, 46], gap: 4 }),
  mainButton('buttonSend', '寄出', { width: 200, height: 54 }),
]);
