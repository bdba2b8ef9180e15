/*
 * Lays out the dialog at the end of a shift: gain or loss, a few lines of text, and one button, as
 * closable is off.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '收工结账', width: 460, closable: false, gap: 12 }, [
  row([text('labelWhat', 'title'), icon('coin', 44), text('labelEarned', 'bigNumber', { size: 44, lineHeight: 52 })], { gap: 10 }),
  text('labelAlso', 'body', { width: 400, textAlign: 'center' }),
  mainButton('buttonOk', '摘头盔', { width: 190, height: 58 }),
]);
