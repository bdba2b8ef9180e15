import { windowDialog } from '@/kit/screens';
import { color, icon, mainButton, plainButton, row, say } from '@/kit/words';

export default windowDialog(
  { title: '提示', keeper: { who: 'RanchOwner', says: '我来喊，你歇着。', face: 'smile' }, width: 460, closable: false, gap: 14 },
  [
    say('一键操作当前牧场所有事务需要消耗\n以下金钱，确定需要操作吗?', 'body', { width: 400, textAlign: 'center' }),
    row([icon('coin', 34), say('-200', 'bigNumber', { color: color.tomatoDark })], { gap: 8 }),
    row([plainButton('buttonClose', '不了', { width: 150, height: 54 }), mainButton('buttonEnsureDoAll', '确定', { width: 170, height: 54 })], {
      gap: 14,
    }),
  ],
);
