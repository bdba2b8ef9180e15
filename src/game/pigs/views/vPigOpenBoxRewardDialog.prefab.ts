/*
 * Lays out the result window with the pig in front of a sun on the left, and its name, price,
 * weight and description on the right. It isn't closable, so the button is the way out for the
 * player.
 */
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, inset, mainButton, row, say, text } from '@/kit/words';

/**
 * The field name stays a literal type, which lets the view reach the number on each line by name.
 */
const line = <const N extends string>(which: string, says: string, field: N) =>
  row([icon(which, 28), say(says, 'label'), text(field, 'number')], { gap: 8, width: 250 });

export default windowDialog({ title: '是一家子！', closable: false, width: 600, row: true, gap: 22 }, [
  area({ width: 230, height: 230 }, [group('spriteLight', icon('sun', 190), { x: 0, y: 6 }), figure('nodeSpine', 1.05, { x: 4, y: -66 })]),
  column(
    [
      text('labelName', 'name'),
      inset([line('coin', '价钱', 'labelPrice'), line('balance-scale', '最重', 'labelWeight')], { gap: 6, padding: 12 }),
      text('labelDesc', 'label', { width: 274 }),
      mainButton('buttonSure', '跟我回家', { width: 190, height: 56 }),
    ],
    { gap: 12, items: 'start' },
  ),
]);
