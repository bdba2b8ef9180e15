/*
 * Lays out a narrow window without a close button: a centred text, an empty spot and one button.
 */
import { windowDialog } from '@/kit/screens';
import { mainButton, spot, text } from '@/kit/words';

export default windowDialog({ title: '事件', width: 440, gap: 16, closable: false }, [
  text('labelDesc', 'body', { width: 380, textAlign: 'center' }),
  spot('nodeItem', { width: 380, height: 84 }),
  mainButton('buttonOk', '收下', { width: 190, height: 58 }),
]);
