import { type AnyPiece, type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, picture, row, say, text, touchable } from '@/kit/words';

/** Names a part of a row, so that the row can find it. All three rows use the same names. */
const called = (name: string, inner: AnyPiece): Piece =>
  piece(() => {
    const node = inner.build();
    node.name = name;
    return node;
  });

/** The coloured badge for a kind of task. */
const sign = (name: string, words: string, fill: number): Piece =>
  piece(() => {
    const node = bubble('chip', [say(words, 'note', { size: 14, color: color.white })], {
      row: true,
      height: 24,
      padding: { left: 6, right: 6, top: 0, bottom: 0 },
    }).build();
    node.name = name;
    node.color = fill;
    return node;
  });
/** Badges for the kinds of tasks, on the card and on the map. */
export const badges = {
  taskTip: sign('taskTip', '主', color.tomato),
  spriteBranch: sign('spriteBranch', '支', color.plate),
  spriteTrust: sign('spriteTrust', '托', color.leaf),
  spriteDeed: sign('spriteDeed', '事', color.sunDark),
} as const;
/** A word that says what a tap does. It is only as wide as its letters, to leave room for the text beside it. */
const mark = (name: string, words: string, ink: number): Piece => called(name, say(words, 'note', { size: 14, color: ink, inLine: false }));
/** The time of a long way, below that word. */
const far = piece(() => {
  const node = say('', 'note', { size: 13 }).build();
  node.name = 'far';
  node.active = false;
  return node;
});

/** Title of the story and its step on one line. Long ones are drawn smaller. */
const names = called('names', say('', 'label', { width: 175, overflow: 'shrink', textAlign: 'left' }));
const step = (width: number): Piece => called('desc', say('', 'note', { size: 14, width, textAlign: 'left', evenly: true }));
const state = called(
  'state',
  column(
    [
      mark('goGet', '前往', color.plate),
      mark('goSleep', '去睡', color.plate),
      mark('showDetail', '查看', color.plate),
      mark('goFinish', '去交', color.leafDark),
      mark('finish', '领取', color.tomatoDark),
      // For steps without a reward.
      mark('goOn', '继续', color.tomatoDark),
      // Short words, because a longer one would push the text over its badge.
      mark('over', '做完', color.leafDark),
      mark('later', '等等', color.ink),
      far,
    ],
    { gap: 0 },
  ),
);

/** The first row: title, and the step below it. */
const line = <const N extends string>(field: N) =>
  group(
    field,
    column([row([...Object.values(badges), names], { gap: 5 }), row([step(174), state], { width: 206, spread: true, gap: 4 })], {
      items: 'start',
      gap: 3,
      padding: { left: 0, right: 0, top: 2, bottom: 2 },
    }),
  );
/** A lower row: only the step. Its title is in the task list. */
const shortLine = <const N extends string>(field: N) =>
  group(
    field,
    row([...Object.values(badges), step(144), state], {
      width: 206,
      spread: true,
      gap: 4,
      padding: { left: 0, right: 0, top: 4, bottom: 4 },
    }),
  );

const plainLine = <const N extends string, const L extends string>(field: N, label: L, sign: Piece, leads = '', width = leads ? 152 : 184) =>
  group(
    field,
    row(
      [
        row([sign, text(label, 'note', { size: 14, width, textAlign: 'left', evenly: true })], { gap: 4 }),
        column([mark('leads', leads, color.plate), far], { gap: 0 }),
      ],
      {
        width: 206,
        spread: true,
        gap: 4,
        padding: { left: 0, right: 0, top: 3, bottom: 3 },
      },
    ),
    { hidden: true },
  );
const lastLine = <const N extends string, const L extends string>(field: N, label: L, sign: string, leads?: string) =>
  plainLine(field, label, icon(sign, 18), leads);
/**
 * Lines below the tasks: where the player's company wants to eat, what this evening brings, the next bill or event, the main story's next day, the
 * sum to save, and the job that pays best.
 */
const lastLines = [
  lastLine('nodeGuest', 'labelGuest', 'steaming-bowl', '前往'),
  lastLine('nodeTonight', 'labelTonight', 'crescent-moon', '查看'),
  lastLine('nodeComing', 'labelComing', 'sunrise', '查看'),
  plainLine('nodeTomorrow', 'labelTomorrow', badges.taskTip, '', 174),
  // While the main story rests, this sum is the day's goal and has the main story's badge.
  plainLine('nodeOwed', 'labelOwed', row([called('coin', icon('coin', 18)), badges.taskTip]), '前往'),
  lastLine('nodeEarn', 'labelEarn', 'hammer', '前往'),
] as const;

const card = group(
  'nodeMainTaskBg',
  bubble('panelSmall', [line('nodeMainTask1'), shortLine('nodeMainTask2'), shortLine('nodeMainTask3'), ...lastLines], {
    width: 230,
    items: 'start',
    gap: 4,
    padding: { left: 12, right: 12, top: 8, bottom: 12 },
  }),
);

/** The task card at the left edge, with up to three tasks. It can be folded away. */
export const taskPanel = group(
  'nodeTaskPlace',
  area({ width: 230, height: 10 }, [
    group(
      'nodeMainTask',
      area({ width: 230, height: 10 }, [
        card,
        touchable('buttonHideMainTask', picture('2d/ui/hud/fold'), { x: 137, y: -30 }),
        touchable('buttonShowMainTask', picture('2d/ui/hud/unfold'), { x: -111, y: -30, hidden: true }),
      ]),
    ),
  ]),
  { x: -377, y: 188, anchor: 'LLT' },
);
