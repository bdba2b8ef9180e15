/*
 * Lays out the briefing before a subway shift: a label for the order of the day, three fixed tips
 * and one button. The label is empty here, and the dialog fills it and gives the keeper a new line
 * when it loads.
 */
import type { AnyPiece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { bubble, column, icon, mainButton, row, say, text } from '@/kit/words';

/**
 * Equal widths and left alignment put the icons of the tips in one column.
 */
const tag = (sign: AnyPiece, says: string) =>
  bubble('inset', [row([sign, say(says, 'label', { width: 340, textAlign: 'left' })], { gap: 10 })], {
    padding: { left: 12, right: 14, top: 8, bottom: 8 },
  });

export default windowDialog(
  { title: '交接班', width: 560, closable: false, gap: 14, keeper: { who: 'StationMaster', says: '小心脚下的缝。', face: 'talk' } },
  [
    text('labelToday', 'body', { width: 470, textAlign: 'center' }),
    column(
      [
        tag(icon('police-car-light', 26), '门响了：跑过去盘问，再检查'),
        tag(icon('goose', 26), '屏幕上不对劲：问问包是谁的'),
        tag(icon('banana', 26), '地上有东西：数到零之前捡起来'),
      ],
      { gap: 8 },
    ),
    mainButton('buttonSure', '上岗', { width: 190, height: 58 }),
  ],
);
