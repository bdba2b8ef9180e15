/*
 * Lays out one row of the task list as a tree of named nodes, placed around the middle of the row.
 * The view that fills the row sets the texts and switches the hidden nodes on.
 */
import { eye } from '@/engine/text/legible';
import { piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, chosen, deco, group, say, text, touchable } from '@/kit/words';

/** Returns the height of a row, which has room for two lines below the name. */
export const rowHeight = (): number => (eye.wants > 0 ? 88 : 74);
const tag = { height: 22, padding: { left: 7, right: 7 } } as const;

/**
 * The two tags share one place, because `fillData` shows exactly one of them.
 */
const taskRow = (height: number) => {
  const size = { width: 320, height, x: 0, y: 0 } as const;
  const y = height / 2 - 18;
  return touchable(
    'buttonTask',
    area(size, [
      bubble('card', [], size),
      chosen(size),
      group('nodeTaskTag1', bubble('chip', [text('labelKind', 'note', { size: 14 })], tag), { x: -129, y }),
      group('nodeTaskTag3', bubble('chip', [say('委托', 'note', { size: 14 })], tag), { x: -129, y, hidden: true }),
      text('labelTitle', 'title', { width: 190, x: -6, y, overflow: 'shrink' }),
      text('labelShotDesc', 'note', { width: 270, x: -16, y: -13, height: eye.wants > 0 ? 52 : 40, overflow: 'clamp' }),
      group('nodeTopTag', say('置顶', 'note', { size: 14, color: color.tomatoDark }), { x: 130, y, hidden: true }),
      group('nodeContinue', say('…', 'title'), { x: 138, y: -10, hidden: true }),
      group('nodeFinish', deco('checkOn', { width: 32, height: 29, x: 0, y: 0 }), { x: 134, y: -8, hidden: true }),
    ]),
  );
};

/**
 * The cast keeps the type of the row, from which the view knows its nodes by name.
 */
export default piece(() => taskRow(rowHeight()).build()) as ReturnType<typeof taskRow>;
