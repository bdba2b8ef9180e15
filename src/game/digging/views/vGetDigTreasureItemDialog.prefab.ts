/*
 * Lays out the window for a find received, with its icon before turning rays and a single button
 * as the way out. The class fills the named parts; the amount starts hidden.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '挖到宝了', closable: false, width: 460, gap: 12 }, [
  area({ width: 200, height: 160 }, [turning(image('spriteLight', 200, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 110, here)]),
  text('labelName', 'name'),
  text('labelAmount', 'number', { hidden: true }),
  text('labelDesc', 'body', { width: 390, textAlign: 'center' }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
