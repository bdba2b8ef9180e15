import { windowDialog } from '@/kit/screens';
import { icon, mainButton, price, row, say } from '@/kit/words';

export default windowDialog({ title: '一个信封', keeper: { who: 'FactoryHead', says: '（看天）今天云真多。' }, width: 440, gap: 16 }, [
  row([icon('envelope', 84), price('labelRebates', { big: true })], { gap: 18 }),
  say('信封上写着：辛苦费。里面没写。', 'body'),
  mainButton('buttonOk', '收好', { width: 180, height: 56 }),
]);
