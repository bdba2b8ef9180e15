/*
 * Lays out the dialog for a single treasure: its picture in front of turning rays, then name,
 * amount, description and button. The amount starts hidden, so it takes no part unless a script
 * shows it.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '获得宝物', width: 400, closable: false, gap: 10, padding: { left: 26, right: 26, top: 46, bottom: 28 } }, [
  area({ width: 230, height: 160 }, [turning(image('spriteLight', 230, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 130, here)]),
  text('labelName', 'name'),
  text('labelAmount', 'bigNumber', { hidden: true }),
  text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
