import type { FeastName } from '#content/town/feasts';
import { type PlotMainTaskRow, type TaskTriggerConditionRow, TRIGGER } from '@/game/story/rows';
import type { BaseTaskRow, PlotMainTaskTriggerRow, PlotMainToTaskProgressRow } from '@/game/tasks/rows';
import { TASK_TYPE } from '@/zvframework/Const';

/**
 * Ways to count the action of a step. `early`: also what was done before the step began. `each`: every tree, neighbour or thing counts once; with a
 * list only those on it. `daily`: once a day. `only`: only the thing with this id. Three different trees are `['MSG_SHAKE_TREE', '', 'ACCUMULATE', 3,
 * 'each']`. The event names the thing as the fourth argument of `commitData`.
 * @piece stories
 */
type Counting = 'early' | 'each' | 'daily' | readonly string[] | { only: number };
/** An action that finishes a step: event, its subject, comparison, number, and ways to count. */
export type Deed = readonly [
  exeMsg: BaseTaskRow['exeMsg'],
  param: string,
  symbol: BaseTaskRow['symbol'],
  exeValue: number,
  ...counting: readonly Counting[],
];
/** Returns the columns of the base task that counts this action. */
export function countedAs([exeMsg, param, symbol, exeValue, ...counting]: Deed): Omit<BaseTaskRow, 'id'> {
  const list = counting.find((one) => Array.isArray(one)) as readonly string[] | undefined;
  const single = counting.find((one) => typeof one === 'object' && 'only' in one);
  return {
    exeMsg,
    param,
    symbol,
    exeValue,
    ...(counting.includes('early') && { bDefaultUnlcok: 1 }),
    ...((list || counting.includes('each')) && { each: list ?? 'any' }),
    ...(single && { only: String(single.only) }),
    ...(counting.includes('daily') && { bDaily: 1 }),
  };
}

/** Path points for actions that are possible in many places. Each leads to the nearest place. */
const anywhere: Readonly<Partial<Record<BaseTaskRow['exeMsg'], string>>> = {
  MSG_FINISH_SHIFT: 'work',
  MSG_SHAKE_TREE: 'tree',
  MSG_TAKE_GARBAGE: 'litter',
  MSG_TAKE_APPOINT_GARBAGE: 'cardboard',
  MSG_SLEEP_INDOORS: 'ownBed',
};
/**
 * Returns the path point for an action that is possible in many places, such as the nearest tree.
 * @piece stories
 */
export const placeFor = ([exeMsg]: Deed): string | undefined => anywhere[exeMsg];

export interface Step extends Omit<PlotMainTaskRow, 'nextId' | 'taskType'> {
  deed: Deed;
  /** Set if code knows the base task by its id. */
  baseTaskId?: number;
}
export interface Told {
  plot: PlotMainTaskRow[];
  base: BaseTaskRow[];
  /** Condition under which the series begins. */
  when?: string;
}

export const { main: MAIN, branch: BRANCH, deed: DEED } = TASK_TYPE;

/** Returns steps that end on this day at the latest, so that a call on that day doesn't have to wait for them. */
export const untilDay = (day: number, steps: readonly Step[]): Step[] => steps.map((step) => ({ over: `DAY>=${day}`, ...step }));

/** Returns the columns for a talk at this place, which finishes the step. */
export const talkAt = (at: string, executeTitle: string, storyId: number) => ({
  deed: ['MSG_FINISH_STROY', '', 'EQUAL', storyId] satisfies Deed,
  receiveTaskPathPointId: at,
  executeTaskNpcTag: at,
  executeTitle,
  executeTaskStoryId: storyId,
});
/** Conditions for school days, and for the hours of class. Then the teachers, the children and 小满, the sister's little brother, are at the school. */
export const SCHOOL_DAY = 'WEEKDAY>0&&WEEKDAY<6';
export const IN_CLASS = `${SCHOOL_DAY}&&HOUR<16`;
export const noClass = [SCHOOL_DAY, '周末不上课，周一再来'] as const;
export const duringClass = { condition: IN_CLASS, waits: [noClass, ['HOUR<16', '放学了，上课的时候再来']] } as const;
/** Returns a talk with the teachers or children at the school. If the player is invited to it, the invitation needs `IN_CLASS`, too. */
export const inClass = (executeTitle: string, storyId: number) => ({ ...talkAt('BuildingSchool', executeTitle, storyId), ...duringClass });
/** 元 from which the task card leads to well-paid jobs, because simple ones would take too long. */
const LARGE_SUM = 1000;
/** Returns a step in which the player must have this many 元 in purse and bank together. */
export const save = (amount: number) => ({
  deed: ['MSG_SAVED_NUM', '', 'GREATOREQUAL', amount] satisfies Deed,
  ...(amount < LARGE_SUM
    ? { receiveTaskPathPointId: 'work' }
    : { receiveTaskPathPointId: 'wellPaidWork', tip: '看看苗姐的招工栏：挣得多的贴在前头，带队的活亮着。' }),
});
export const work = (times: number) => ({
  deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', times] satisfies Deed,
  receiveTaskPathPointId: 'work',
  tip: '哪样活都算：干完一班、结了账，就是一份，长短都一样，空手收工不算。',
});
/** Returns a step that waits for some nights. */
export const nights = (count: number) => ({ deed: ['MSG_START_NEW_DAY', '', 'ACCUMULATE', count] satisfies Deed });
/** A step that waits for an evening call about money. */
export const theCall = {
  deed: ['MSG_PAY_LOAN', '', 'NONE', 1] satisfies Deed,
  tip: '钱不够能宽限七天，头一回要多还一成。手里先留着，别在那天早上买东西。',
};

/**
 * Returns the trigger for an invitation: somebody asks the player to come along between these hours, while `when` holds. The storyline gives the
 * first day: `asksHim: [begins(12)]`.
 */
export const asks =
  (id: number, [from, to]: readonly [from: number, to: number], when = '') =>
  (day: number): TaskTriggerConditionRow => ({
    id,
    type: TRIGGER.question,
    Condition: `DAY>=${day}&&HOUR>=${from}&&HOUR<${to}${when && `&&${when}`}`,
  });

/** 小禾, the son's sister, lives in town, and not on the hill. Only then somebody can lead the player home to her. */
export const SISTER_HERE = 'FAMILY==2&&SISTER==1';

/** Returns the trigger of a festival. It comes on the first quiet morning, before all other invitations. */
export const asksAtFeast =
  (id: number, feast: FeastName) =>
  (day: number): TaskTriggerConditionRow => ({
    ...asks(id, [7, 12], `QUIET==1&&FEAST(${feast})==1`)(day),
    bFestival: true,
  });

/** Returns the first ids of ten talks in a long line. */
export const storyIds = (first: number) => {
  const at = (i: number): number => first + 20 * i;
  return [at(0), at(1), at(2), at(3), at(4), at(5), at(6), at(7), at(8), at(9)] as const;
};

/** Returns a series of steps. Its base task ids grow in tens from `baseId`, so that a step can be added between two others. */
export function series(baseId: number, taskType: number, steps: readonly Step[]): Told {
  const idOf = (i: number): number => steps[i]!.baseTaskId ?? baseId + 10 * i;
  return {
    plot: steps.map(({ deed, receiveTaskPathPointId: at = placeFor(deed), ...row }, i) => ({
      ...(at && { receiveTaskPathPointId: at }),
      ...row,
      taskType,
      baseTaskId: idOf(i),
      ...(steps[i + 1] && { nextId: steps[i + 1]!.id }),
    })),
    base: steps.map(({ deed, seeksBrother }, i) => ({
      id: idOf(i),
      ...countedAs(deed),
      ...(seeksBrother === 'along' && { when: 'BROTHER==1||BROTHER==3' }),
    })),
  };
}
/**
 * Ends a series when the flood comes, because its subject is over then. It can't begin afterwards. Talks with the family wait by themselves while the
 * family is on the hill.
 * @piece stories
 */
export const untilFlood = (told: Told): Told => ({ ...told, plot: told.plot.map((row) => ({ ...row, bDry: true })) });
/**
 * Ends a series with its festival. A step that is done by then is still rewarded, the others leave the task card.
 * @piece stories
 */
export const whileIn = (feast: string, told: Told): Told => ({ ...told, plot: told.plot.map((row) => ({ ...row, over: `${feast}==0` })) });
/** Returns steps that are inserted into a line. Their base tasks have ids of their own, as in `series`. */
export const between = (baseId: number, preTitle: string, steps: readonly Step[]): readonly Step[] =>
  steps.map((step, i) => ({ baseTaskId: baseId + 10 * i, ...step, preTitle }));
export const join = (...told: readonly Told[]): Told => ({ plot: told.flatMap(({ plot }) => plot), base: told.flatMap(({ base }) => base) });

/** Returns the place of each step in the main lines. */
export const onLine = (lines: readonly Told[]): PlotMainToTaskProgressRow[] =>
  lines.flatMap(({ plot }, line) => plot.map(({ id }, step) => ({ id, taskLine: line + 1, taskProgress: step + 1 })));

/** Returns triggers for series that follow each other, a day apart. Each waits for the end of the one before. */
export const follow = (lines: readonly Told[]): PlotMainTaskTriggerRow[] =>
  lines.map(({ plot, when }, i) => ({
    id: i + 1,
    banCondition: `PLOTTASK(${plot[0]!.id})>1`,
    startCondition: [i > 0 && `PLOTTASK(${lines[i - 1]!.plot.at(-1)!.id})>2`, when].filter(Boolean).join('&&'),
    startTaskId: plot[0]!.id,
  }));
