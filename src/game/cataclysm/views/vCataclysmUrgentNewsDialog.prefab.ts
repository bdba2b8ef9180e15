import { windowDialog } from '@/kit/screens';
import { icon, mainButton, row, text } from '@/kit/words';

const keeper = { who: 'Congcong', says: '插播一条。', face: 'wow' } as const;

export default windowDialog({ title: '紧急新闻', keeper, red: true, width: 560, gap: 18, padding: { left: 28, right: 28, top: 46, bottom: 24 } }, [
  row([icon('newspaper', 72), text('labelNews', 'body', { width: 400 })], { gap: 18 }),
  mainButton('buttonOk', '知道了', { width: 180 }),
]);
