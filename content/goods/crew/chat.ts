import type { WorkerChatRow } from '@/game/contractor/rows';

/** What the player may say: the words on the button, the message, what the other answers, and what it does for his loyalty. */
export type Answer = readonly [title: string, message: string, reply?: string | readonly string[], loyalty?: number, more?: Partial<WorkerChatRow>];
/** A photograph, by its picture and size. */
interface Photo {
  picture: string;
  size: [width: number, height: number];
}
export const photo = (name: string): Photo => ({ picture: `game/workerChat/${name}`, size: [132, 84] });
/** A message of his, a photograph, or what may be answered. */
export type Turn = string | Photo | readonly Answer[];

interface When {
  /** Nights since the last line. */
  days?: number;
  /** Loyalty, where 0 leaves a side open. */
  loyal?: [from: number, to: number];
  Condition?: string;
  /** Goes on with his story: it comes only after the talk before it that does. */
  follows?: true;
  /** Only rules send it. */
  bBanAutoTrigger?: true;
  /** Plot task that must be finished before he tells the rest, from his so manieth message on. */
  waits?: { task: number; turn: number };
}
export type Talk = readonly [turns: readonly Turn[], when?: When];

/** Ids from the beginning of one talk to that of the next: talks may grow. */
const ROOM = 20;
/** Seconds: long messages take longer. */
const typing = (message: string): number => Math.min(4, 1 + Math.round(message.length / 12));

function rowsOf(workerId: number, group: number, before: number, [turns, when = {}]: Talk): WorkerChatRow[] {
  const rows: WorkerChatRow[] = [];
  /** Messages that what is added next follows. */
  let ends: WorkerChatRow[] = [];
  const add = (after: readonly WorkerChatRow[], row: Partial<WorkerChatRow>): WorkerChatRow => {
    const one: WorkerChatRow = { id: group + rows.length, workerId, nextIds: [], ...row };
    rows.push(one);
    for (const previous of after) previous.nextIds.push(one.id);
    return one;
  };
  const says = (after: readonly WorkerChatRow[], said: string | Photo): WorkerChatRow =>
    add(after, {
      ...(typeof said === 'string' ? { content: said } : { picture: said.picture, pictureSize: said.size }),
      ...(after.length && { inputDelay: typeof said === 'string' ? typing(said) : 2 }),
    });
  for (const [i, turn] of turns.entries()) {
    const previous = ends;
    if (!Array.isArray(turn)) ends = [says(previous, turn as string | Photo)];
    else
      ends = (turn as readonly Answer[]).map(([title, content, reply = [], addFavorability = 0, more]) => {
        const mine = add(previous, { bPlayer: true, title, content, ...(addFavorability && { addFavorability }), ...more });
        return [reply].flat().reduce((last, line) => says([last], line), mine);
      });
    if (when.waits?.turn === i) for (const end of ends) end.preMainTaskId = when.waits.task;
  }
  const { days, loyal, Condition, follows, bBanAutoTrigger } = when;
  Object.assign(rows[0]!, {
    bFirst: true,
    mutexGroup: group,
    ...(days && { daysLater: days }),
    ...(loyal && { favorabilityRange: loyal }),
    ...(Condition && { Condition }),
    ...(follows && { afterGroup: before }),
    ...(bBanAutoTrigger && { bBanAutoTrigger }),
  });
  return rows;
}

/** All talks with one of the men. The first message of a talk is also its group, so that it is had once. */
export const talksWith = (workerId: number, talks: readonly Talk[]): WorkerChatRow[] => {
  const idOf = (i: number): number => 408_000_000 + 10_000 * workerId + ROOM * i;
  /** His story begins with the first talk; what one may ask him, and what only the weather brings, is not part of it. */
  const before = (i: number): number => talks.slice(0, i).findLastIndex(([, when], j) => j === 0 || when?.follows);
  return talks.flatMap((talk, i) => rowsOf(workerId, idOf(i), idOf(before(i)), talk));
};

/** Options behind lines: the man comes back. */
export const takesBack = (workerId: number): number => 508_001_000 + workerId;

/** The talk with a man who wants to leave: his words, and the player's answers then and later. */
interface Parting {
  leaves: readonly string[];
  sorry: readonly [title: string, message: string, reply: string];
  bye: readonly [title: string, message: string, reply: string];
  /** The first words after a silence, and what he says to them. */
  comeBack: readonly [title: string, message: string, reply: string];
}
/** 元 that one needs on oneself to ask a man to dinner. */
const DINNER = 60;
/** At the end of a man's ids, so that talks may become more. */
export function parting(workerId: number, { leaves, sorry, bye, comeBack }: Parting): WorkerChatRow[] {
  const last = 408_000_000 + 10_000 * workerId + 9950;
  const back = { effectOptionId: takesBack(workerId) };
  const asked = rowsOf(workerId, last, 0, [[[[comeBack[0], comeBack[1], comeBack[2], 0, { cost: DINNER }]]], { Condition: `GONE(${workerId})>0` }]);
  const left = rowsOf(workerId, last + 40, 0, [[...leaves, [sorry, bye]], { bBanAutoTrigger: true }]);
  Object.assign(asked.at(-1)!, back);
  Object.assign(left.find(({ content }) => content === sorry[2])!, back);
  // A quarrel can come to this again, and be mended again: these talks have no group.
  for (const row of [asked[0]!, left[0]!]) delete row.mutexGroup;
  return [...asked, ...left];
}
