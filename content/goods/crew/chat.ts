import type { WorkerChatRow } from '@/game/contractor/rows';

/** An answer of the player: the text of its button, the message, the worker's reply, and the loyalty that it adds. */
export type Answer = readonly [title: string, message: string, reply?: string | readonly string[], loyalty?: number, more?: Partial<WorkerChatRow>];
interface Photo {
  picture: string;
  size: [width: number, height: number];
}
export const photo = (name: string): Photo => ({ picture: `game/workerChat/${name}`, size: [132, 84] });
/** A message or photo of the worker, or the player's possible answers. */
export type Turn = string | Photo | readonly Answer[];

interface When {
  /** Nights that must have passed since the last message. */
  days?: number;
  /** Range of loyalty in which the talk can begin. 0 means no limit on that side. */
  loyal?: [from: number, to: number];
  Condition?: string;
  /** Whether the talk continues the worker's story. It can begin only after the previous part of the story. */
  follows?: true;
  /** Whether the worker never begins this talk by himself. Other code starts it, for example when he wants to leave. */
  bBanAutoTrigger?: true;
  /** Plot task that must be finished before the message at this index of `turns` is sent. */
  waits?: { task: number; turn: number };
}
export type Talk = readonly [turns: readonly Turn[], when?: When];

/** Ids for each talk, with room to grow. */
const IDS_PER_TALK = 20;
/** Returns the seconds for which the worker types a message, at most 4. */
const typing = (message: string): number => Math.min(4, 1 + Math.round(message.length / 12));

function rowsOf(workerId: number, group: number, before: number, [turns, when = {}]: Talk): WorkerChatRow[] {
  const rows: WorkerChatRow[] = [];
  /** Messages that the next message follows: more than one after a choice, because each answer has its own reply. */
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

/** Returns all talks with a worker. Each talk has a group of its own, so that it comes only once. */
export const talksWith = (workerId: number, talks: readonly Talk[]): WorkerChatRow[] => {
  const idOf = (i: number): number => 408_000_000 + 10_000 * workerId + IDS_PER_TALK * i;
  /** Returns the talk before this one that belongs to the worker's story. Questions of the player and talks about the weather don't. */
  const before = (i: number): number => talks.slice(0, i).findLastIndex(([, when], j) => j === 0 || when?.follows);
  return talks.flatMap((talk, i) => rowsOf(workerId, idOf(i), idOf(before(i)), talk));
};

/** Returns the id of the option that brings a worker back. */
export const takesBack = (workerId: number): number => 508_001_000 + workerId;

/** The talk with a worker who wants to leave: his words, and two possible answers of the player. */
interface Parting {
  leaves: readonly string[];
  sorry: readonly [title: string, message: string, reply: string];
  bye: readonly [title: string, message: string, reply: string];
  /** The player's invitation after the worker has left, and his reply. */
  comeBack: readonly [title: string, message: string, reply: string];
}
/** 元 that the player must have in the purse to invite a worker to dinner. */
const DINNER_PRICE = 60;
/** Returns the talks in which a worker leaves and comes back. They have the last ids of the worker, so that other talks can be added. */
export function parting(workerId: number, { leaves, sorry, bye, comeBack }: Parting): WorkerChatRow[] {
  const last = 408_000_000 + 10_000 * workerId + 9950;
  const back = { effectOptionId: takesBack(workerId) };
  const asked = rowsOf(workerId, last, 0, [
    [[[comeBack[0], comeBack[1], comeBack[2], 0, { cost: DINNER_PRICE }]]],
    { Condition: `GONE(${workerId})>0` },
  ]);
  const left = rowsOf(workerId, last + 40, 0, [[...leaves, [sorry, bye]], { bBanAutoTrigger: true }]);
  Object.assign(asked.at(-1)!, back);
  Object.assign(left.find(({ content }) => content === sorry[2])!, back);
  // These talks have no group, because a worker can leave and come back more than once.
  for (const row of [asked[0]!, left[0]!]) delete row.mutexGroup;
  return [...asked, ...left];
}
