/*
 * Lays out the window for a single unpacked item: rays turning behind its picture, then name and
 * amount side by side. It can't be closed except through the button.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '拆开了', width: 340, closable: false, gap: 12, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  area({ width: 200, height: 140 }, [turning(image('spriteLight', 200, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 110, here)]),
  row([text('labelName', 'name'), text('labelAmount', 'bigNumber')], { gap: 8 }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
