import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, mainButton, price, row, say, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '发工钱', keeper: { who: 'Agronomist', says: '洗手！洗完手排队。' }, money: true, closable: false, width: 620, gap: 12 }, [
    list('nodeList', { width: 564, height: 188, cell: [180, 88], columns: 3, gap: 8 }),
    row([say('一共', 'title'), price('labelTotal', { big: true })], { gap: 10 }),
    group('nodeShort', bubble('insetLight', [text('labelShort', 'label')], { padding: { left: 16, right: 16, top: 6, bottom: 6 } })),
    mainButton('buttonPay', '发了', { width: 220, height: 60 }),
  ]),
]);
