/*
 * Lays out one reward card: a title, two reward slots, and a bottom row that holds two buttons and
 * a note. The buttonReceive and nodeTaken parts start hidden, and the view switches between the
 * three by task state.
 */
import { card, column, group, image, inset, okButton, row, say, text } from '@/kit/words';

/**
 * For 2 this makes nodeReward2, spriteIcon2 and labelAmount2, the same names that the view builds
 * from its own slot numbers.
 */
const slot = <const I extends 1 | 2>(i: I) =>
  group(`nodeReward${i}`, column([image(`spriteIcon${i}`, 48), text(`labelAmount${i}`, 'number')], { gap: 2 }));

export default card(
  [
    text('labelTitle', 'title', { width: 144, textAlign: 'center', overflow: 'shrink' }),
    inset([slot(1), slot(2)], { row: true, width: 144, height: 104, gap: 12, padding: 8, justify: 'center' }),
    row(
      [
        okButton('buttonInvite', '邀请', { width: 130 }),
        okButton('buttonReceive', '领取', { width: 130, hidden: true }),
        group('nodeTaken', say('已领取', 'label'), { hidden: true }),
      ],
      { height: 46, justify: 'center' },
    ),
  ],
  { width: 164, height: 240, gap: 12, padding: 10, justify: 'center' },
);
