import { type AnyPiece, type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, picture, row, say, text, touchable } from '@/kit/words';

/** A part with a name, by which its row finds it. The three rows use the same names. */
const called = (name: string, inner: AnyPiece): Piece =>
  piece(() => {
    const node = inner.build();
    node.name = name;
    return node;
  });

/** The badge of a type of task. */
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
/** What kind a task is, on the card and on the map. */
export const badges = {
  taskTip: sign('taskTip', '主', color.tomato),
  spriteBranch: sign('spriteBranch', '支', color.plate),
  spriteTrust: sign('spriteTrust', '托', color.leaf),
  spriteDeed: sign('spriteDeed', '事', color.sunDark),
} as const;
/** A word for what a tap does. Its letters take no more room than they need, so that the text beside them keeps its own. */
const mark = (name: string, words: string, ink: number): Piece => called(name, say(words, 'note', { size: 14, color: ink, inLine: false }));
/** Below what a tap does: how long one walks, where that is long. */
const far = piece(() => {
  const node = say('', 'note', { size: 13 }).build();
  node.name = 'far';
  node.active = false;
  return node;
});

/** The name of the story and of its step, on one line. A long one shrinks. */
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
      // Where there is nothing to take.
      mark('goOn', '继续', color.tomatoDark),
      // As wide as the others: a longer word would push a short line over its badge.
      mark('over', '做完', color.leafDark),
      mark('later', '等等', color.ink),
      far,
    ],
    { gap: 0 },
  ),
);

/** What he is about: its name, and below it the step. */
const line = <const N extends string>(field: N) =>
  group(
    field,
    column([row([...Object.values(badges), names], { gap: 5 }), row([step(174), state], { width: 206, spread: true, gap: 4 })], {
      items: 'start',
      gap: 3,
      padding: { left: 0, right: 0, top: 2, bottom: 2 },
    }),
  );
/** What else there is: the step alone. Its name stands in the list. */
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
/** Where the player's guest would like to eat, what this evening will bring, a bill or what else is to come, the next day of the main story, what is missing for the first debt, and for whoever lacks money what pays best. */
const lastLines = [
  lastLine('nodeGuest', 'labelGuest', 'steaming-bowl', '前往'),
  lastLine('nodeTonight', 'labelTonight', 'crescent-moon', '查看'),
  lastLine('nodeComing', 'labelComing', 'sunrise', '查看'),
  plainLine('nodeTomorrow', 'labelTomorrow', badges.taskTip, '', 174),
  // While his own story rests, this sum is what the day is about, and bears its sign.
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

/** Up to three tasks at the left edge. The panel can be pushed out of the way. */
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
