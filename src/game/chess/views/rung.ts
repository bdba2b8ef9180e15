/*
 * Lays out one prize of a ladder and the dialog whose list holds a row of them. The three discs
 * lie on the same spot and differ in field name or colour, so the code that fills a prize shows
 * the fitting one by switching nodes. The padding of EDGE - STEP / 2 puts the middle of the first
 * cell at EDGE, since half a cell adds STEP / 2.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, color, group, icon, image, picture, say, text, touchable } from '@/kit/words';
import { EDGE, STEP } from '../ladder';

const disc = <const N extends string>(field: N, kind: 'main' | 'plain') => group(field, picture(`2d/ui/kit/round104-${kind}`), { x: 0, y: 40 });

/** A prize in a row of prizes, and the number of boards or games that it needs. */
export const rung = area({ width: STEP, height: 210 }, [
  disc('nodeCanTake', 'main'),
  disc('nodeCanNotTake', 'plain'),
  disc('nodeGeted', 'plain'),
  touchable(
    'buttonTake',
    area({ width: 108, height: 108 }, [
      image('spriteIcon', 58, { x: 0, y: 4 }),
      text('labelRewardAmount', 'number', { x: 28, y: -28, outline: { color: color.white, width: 3 } }),
    ]),
    { x: 0, y: 40 },
  ),
  group('nodeGeted1', icon('check-mark-button', 34), { x: 36, y: 76 }),
  text('labelCondition', 'bigNumber', { size: 22, x: 0, y: -84 }),
]);

/** A dialog with a row of prizes. */
export const ladderDialog = (title: string, who: string, says: string, counts: string) =>
  windowDialog({ title, width: 880, keeper: { who, says }, gap: 6 }, [
    list('nodeContent', { width: 830, height: 214, cell: [STEP, 210], rows: 1, gap: 0, padding: EDGE - STEP / 2 }),
    say(counts, 'note'),
  ]);
