/*
 * Lays out a narrow window with the icon, name and effect of one buff above the button that closes
 * it.
 */
import { windowDialog } from '@/kit/screens';
import { image, mainButton, richText, text } from '@/kit/words';

export default windowDialog({ title: '好兆头', width: 340, closable: false, gap: 12, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  image('spriteIcon', 96),
  text('labelName', 'name'),
  richText('richTextDesc', 'label', { width: 270 }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
