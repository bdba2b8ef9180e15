/*
 * Lays out two service cards, massage and cupping, with a button to go back under them.
 */
import { windowDialog } from '@/kit/screens';
import { area, blueButton, column, image, panel, plainButton, row, say, text } from '@/kit/words';

/**
 * The number goes into the names, so that the dialog can address both cards in a loop; which picks
 * the picture, as in icon/jar for cupping.
 */
const service = <const N extends 1 | 2>(n: N, which: string, says: string) =>
  panel(
    [
      image(`spriteItem${n}`, 84, { path: `icon/${which}` }),
      text(`labelHint${n}`, 'note', { width: 200, textAlign: 'center' }),
      blueButton(`buttonItem${n}`, says, { width: 180, height: 58, label: `labelButton${n}` }),
    ],
    {
      width: 230,
      height: 240,
      gap: 14,
      padding: 14,
    },
  );

export default windowDialog({ title: '今天怎么松', keeper: { who: 'Massage', says: '哪儿硬？嘴硬不算。' }, width: 560, closable: false, gap: 16 }, [
  row([service(1, 'raised-hand', '按摩'), service(2, 'jar', '拔罐')], { gap: 20 }),
  column(
    [
      say('躺下以后就没有门了，只有毛巾。', 'note'),
      area({ width: 160, height: 52 }, [plainButton('buttonBack', '不躺了', { width: 150, height: 50, x: 0, y: 0 })]),
    ],
    { gap: 8 },
  ),
]);
