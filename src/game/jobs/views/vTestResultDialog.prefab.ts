/*
 * Lays out the result window: the score, a message and a row of buttons. The keeper's words and
 * both labels have no text here, because vTestResultDialog sets them from the score.
 */
import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog(
  {
    title: '考试成绩',
    keeper: { who: 'role', says: '' },
    width: 500,
    closable: false,
    gap: 16,
    padding: { left: 28, right: 28, top: 52, bottom: 28 },
  },
  [
    text('labelScore', 'bigNumber', { size: 32 }),
    text('labelTip', 'body', { width: 440, textAlign: 'center' }),
    row([plainButton('buttonAd', '免费测试', { hidden: true }), mainButton('buttonClose', '关 闭', { width: 160, label: 'labelClose' })], {
      gap: 14,
    }),
  ],
);
