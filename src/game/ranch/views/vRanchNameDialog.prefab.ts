/*
 * Lays out the naming window: the animal in its stall, a line of text, an input for at most six
 * characters with a button for another name beside it, and the button that confirms.
 */
import { input } from '@/kit/fields';
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, mainButton, picture, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '它叫什么', width: 440, gap: 10 }, [
  area({ width: 264, height: 220 }, [picture('game/ranch/stall', { x: 0, y: 0 }), figure('figureCattle', 0.86, { x: 8, y: -92, right: true })]),
  text('labelDesc', 'label', { width: 380, textAlign: 'center' }),
  row([input('editboxName', { width: 200, most: 6, hint: '最多六个字' }), plainButton('buttonOther', '换一个', { width: 110, height: 46 })], {
    gap: 10,
  }),
  mainButton('buttonSure', '就叫这个', { width: 200, height: 56 }),
]);
