/*
 * Lays out the fish book as two pages side by side: a grid of fish on the left and the chosen fish
 * on the right. Three cells of 96 take 288 of the list's 312, which leaves 24 for spacing.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { bubble, column, image, inset, rule, say, text } from '@/kit/words';

export default windowDialog(
  { title: '鱼类图鉴', keeper: { who: 'NPCFishMan', says: '空着那格？我见过，九斤。' }, width: 660, height: 440, row: true, items: 'start', gap: 16 },
  [
    list('nodeList', { width: 312, height: 366, cell: [96, 88], columns: 3 }),
    inset(
      [
        bubble('insetLight', [image('spriteFish', 84)], { width: 120, height: 108, padding: 12 }),
        text('labelName', 'name'),
        text('labelDesc', 'label', { width: 250, textAlign: 'center' }),
        rule(),
        column([say('习性', 'note'), text('labelHabit', 'label', { width: 250, textAlign: 'center' })], { gap: 4 }),
      ],
      { width: 294, height: 366, gap: 10 },
    ),
  ],
);
