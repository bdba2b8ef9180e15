/*
 * Shows three oils side by side, each with its own button, and one button to leave below them.
 */
import { windowDialog } from '@/kit/screens';
import { image, okButton, panel, plainButton, row, text } from '@/kit/words';

/**
 * The number goes into the names, so that the dialog can reach a card's parts in a loop, as with
 * labelOilName2.
 */
const oil = <const N extends 1 | 2 | 3>(n: N) =>
  panel(
    [
      image(`spriteOilIcon${n}`, 72),
      text(`labelOilName${n}`, 'name'),
      text(`labelDesc${n}`, 'note', { width: 190, textAlign: 'center' }),
      text(`labelBuff${n}`, 'note', { width: 190, textAlign: 'center', color: 0x2f7d28 }),
      okButton(`buttonUse${n}`, '免费', { width: 170, height: 56, label: `labelUse${n}` }),
    ],
    { width: 220, height: 282, gap: 8, padding: 14 },
  );

export default windowDialog({ title: '选瓶精油', width: 760, closable: false, gap: 14, keeper: { who: 'Massage', says: '精油越贵, 效果越好哟!' } }, [
  row([oil(1), oil(2), oil(3)], { gap: 14 }),
  plainButton('buttonBack', '离开', { width: 140, height: 50 }),
]);
