import { windowDialog } from '@/kit/screens';
import { bubble, column, icon, mainButton, row, say, text, touchable } from '@/kit/words';

const line = { width: 380, spread: true } as const;

/** The savings jar of the player and 婷儿. */
export default windowDialog({ title: '存钱罐', width: 460, gap: 12, keeper: { who: 'NPCTingEr', says: '它只吃。等我们订婚那天，它才张嘴。' } }, [
  row([icon('jar-coin', 64), column([say('我们一起攒了', 'label'), text('labelCurDepositAnount', 'bigNumber')], { gap: 2, items: 'start' })], {
    gap: 16,
    width: 380,
  }),
  row([say('她每天放进去', 'label'), text('labelGirlFriendDeposit', 'number')], line),
  row([say('你昨天放进去', 'label'), text('labelYesterdayDeposit', 'number')], line),
  touchable(
    'buttonDeposit',
    bubble('input', [row([say('今天放', 'label'), text('labelPlayerDepositAnount', 'bigNumber', { first: '0' })], { width: 350, spread: true })], {
      width: 380,
      height: 58,
      padding: 12,
    }),
  ),
  mainButton('buttonDepositEnsure', '放进去', { width: 220, height: 58 }),
]);
