/*
 * Builds the notebook window: four tabs on the left, and a heading with four lists in the same
 * column on the right. The view shows one list at a time.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, group, plainButton, row, text } from '@/kit/words';

/**
 * A cell of 600 and the padding of 3 on both sides fit into the width of 610.
 */
const notes = { width: 610, height: 330, cell: [600, 74], columns: 1, gap: 6, padding: 3 } as const;
const tab = { width: 110, height: 54, size: 18 } as const;
/**
 * The view fades the outer node and receives taps from the button inside.
 */
const choose = <const N extends 1 | 2 | 3 | 4>(n: N, says: string) => group(`nodeTab${n}`, plainButton(`buttonChoose${n}`, says, tab));

/** The notebook of 小叶, with four pages. */
export default windowDialog({ title: '小叶的本子', width: 800, keeper: { who: 'NPCxiaoye', says: '别念出声，还没播。' } }, [
  row(
    [
      column([choose(1, '要做的'), choose(2, '身边的'), choose(3, '机会'), choose(4, '上一卷')], { gap: 8 }),
      column(
        [
          text('labelTime', 'title'),
          list('nodeTaskList', notes),
          list('nodeFamilyList', notes),
          list('nodeTimesList', notes),
          list('nodeTimeBackList', notes),
        ],
        { gap: 6 },
      ),
    ],
    { gap: 16, items: 'start' },
  ),
]);
