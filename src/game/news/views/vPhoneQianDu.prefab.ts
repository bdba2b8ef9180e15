/*
 * Lays out the encyclopedia page: the open entry with its icon, name and three facts in a
 * scrolling box, and below it the grid of entries to choose from. `vPhoneQianDu` fills both.
 */
import { scroll } from '@/kit/fields';
import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { bubble, column, image, inset, row, say, text } from '@/kit/words';

const WIDTH = 252;
const fact = <const N extends string>(says: string, name: N) =>
  column([say(says, 'note', { color: color.plate }), text(name, 'note', { width: WIDTH, color: color.ink })], { gap: 1, items: 'start' });

/**
 * Four cells fit side by side: 4 × 68 + 3 × 4 = 284 of 288.
 */
export default phonePage({ title: '万事通', tint: 0x9ad8c2 }, [
  inset(
    [
      scroll('scrollViewInfoLayout', { width: 268, height: 218, gap: 7, padding: { left: 6, bottom: 6 } }, [
        row([bubble('insetLight', [image('spriteItem', 40)], { padding: 5 }), text('labelItemName', 'name', { width: 176 })], { gap: 12 }),
        fact('是什么', 'labelItemIntro'),
        fact('有什么用', 'labelItemUse'),
        fact('哪里有', 'labelItemSource'),
      ]),
    ],
    { width: 288, height: 232, padding: { left: 8, right: 8, top: 8, bottom: 6 } },
  ),
  list('scrollViewItem', { width: 288, height: 150, cell: [68, 70], columns: 4, gap: 4 }),
]);
