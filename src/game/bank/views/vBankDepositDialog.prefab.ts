import { windowDialog } from '@/kit/screens';
import { bubble, column, mainButton, row, say, text, touchable } from '@/kit/words';

const line = { width: 380, spread: true } as const;

export default windowDialog({ title: '存款', width: 460, gap: 14, keeper: { who: 'BankClerk', face: 'smile', says: '' } }, [
  column(
    [
      text('labelPrompt', 'title', { width: 380 }),
      touchable(
        'buttonNumBoard',
        bubble('input', [text('labelInput', 'bigNumber', { first: '0', width: 340, textAlign: 'center', overflow: 'shrink' })], {
          width: 380,
          height: 58,
          padding: 12,
        }),
      ),
    ],
    { gap: 8, items: 'start' },
  ),
  row([say('年利率:', 'label'), text('labelRate', 'number')], line),
  row([say('当前账户余额:', 'label'), text('labelBalance', 'number')], line),
  mainButton('buttonSure', '确定', { width: 220, height: 58 }),
]);
