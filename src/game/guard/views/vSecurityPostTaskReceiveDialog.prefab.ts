/*
 * Lays out the announcement before a guard shift: the task, two fixed tips, a line for the pay and
 * one button. labelPay has no text here, because the dialog writes the configured amounts into it
 * when it loads.
 */
import type { AnyPiece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { bubble, column, group, icon, mainButton, row, say, text } from '@/kit/words';

/**
 * The const type parameter keeps the field's name as a literal type, so the name isn't widened to
 * string. The pay line is built without this helper, since its text is a named label and not fixed
 * words.
 */
const tag = <const N extends string>(field: N, sign: AnyPiece, says: string) =>
  group(field, bubble('inset', [row([sign, say(says, 'label')], { gap: 8 })], { padding: { left: 12, right: 14, top: 8, bottom: 8 } }));

export default windowDialog(
  { title: '今日任务', width: 560, closable: false, gap: 16, keeper: { who: 'GuardChief', says: '帽子扶正，开工。', face: 'talk' } },
  [
    text('labelContent', 'body', { first: '负责检查进出小区的npc，抓出其中有问题的人', width: 480, textAlign: 'center' }),
    column(
      [
        tag('nodeTagRepeat', icon('identification-card', 26), '走近了问，证和人对着看'),
        tag('nodeTagSpecial', icon('eyes', 26), '走得急的、念叨的，先问'),
        bubble('inset', [row([icon('coin', 26), text('labelPay', 'label')], { gap: 8 })], { padding: { left: 12, right: 14, top: 8, bottom: 8 } }),
      ],
      {
        gap: 8,
      },
    ),
    mainButton('buttonSure', '接受任务', { width: 190, height: 58 }),
  ],
);
