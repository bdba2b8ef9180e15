/*
 * Lays out the testers' dialog in two columns: scrollable statistics with buttons for larger runs
 * and points on the left, and the choice of the next result on the right. The view finds each
 * button by its name, so a button renamed or added here needs the same name in its `choices`.
 */
import { scroll } from '@/kit/fields';
import { fullScreenDialog } from '@/kit/screens';
import { column, grid, group, plainButton, row, text } from '@/kit/words';

const small = { height: 44, size: 15, width: 64 } as const;
/**
 * Numbers the buttons from 1, so `numbers('buttonPattern', 8)` makes `buttonPattern1` to
 * `buttonPattern8`. Rows hold eight, so ten buttons take a second row. The constant type parameter
 * and the cast keep the names in the type of the prefab, which the view is typed by.
 */
const numbers = <const N extends string>(named: N, count: number) =>
  grid(
    Array.from({ length: count }, (_, i) => plainButton(`${named}${i + 1}` as `${N}${number}`, String(i + 1), { ...small, width: 44 })),
    { gap: 3, columns: 8 },
  );
/**
 * Two labels of this width stand side by side: 584 fits into the 596 of the scroll field.
 */
const counts = { width: 292, size: 14 } as const;

/** Statistics of ten thousand tickets, and the results that a tester can choose for the next ticket. */
export default fullScreenDialog({ title: '彩票统计' }, [
  column(
    [
      scroll('scrollCounts', { width: 596, height: 420 }, [
        group('nodeLottery1', row([text('label1Desc', 'note', counts), text('label2Desc', 'note', counts)], { items: 'start' })),
        group('nodeLottery2', row([text('label3Desc', 'note', counts), text('label4Desc', 'note', counts)], { items: 'start' })),
      ]),
      row(
        [
          plainButton('buttonLog100000', '十万次', { ...small, width: 80 }),
          plainButton('buttonLog1000000', '百万次', { ...small, width: 80 }),
          plainButton('buttonAddScore', '积分', small),
          ...([1, 10, 20, 50, 100, 88888] as const).map((points) =>
            plainButton(`button${points}`, String(points), { ...small, width: 56, size: 14 }),
          ),
        ],
        { gap: 3 },
      ),
    ],
    { width: 600 },
  ),
  column(
    [
      numbers('buttonPattern', 8),
      numbers('buttonWinNum', 8),
      numbers('buttonWinBs', 5),
      text('labelDesc', 'note', { width: 360, lineHeight: 17 }),
      numbers('buttonLottery2WinNum', 10),
      row([plainButton('buttonShowNum3', '星星', small), plainButton('buttonNotShowNum3', '无星', small), plainButton('buttonMax', '最大', small)], {
        gap: 4,
      }),
      text('labelDesc2', 'note', { width: 360, lineHeight: 17 }),
      row(
        [
          plainButton('buttonOpen', '开', small),
          plainButton('buttonOpen2', '开大', small),
          plainButton('buttonOpen2Normal', '随机', small),
          plainButton('buttonClose2', '关闭', small),
        ],
        { gap: 4 },
      ),
    ],
    { gap: 4, width: 374 },
  ),
]);
