import type { FeastName } from '#content/town/feasts';
import { type PlotMainTaskRow, type TaskTriggerConditionRow, TRIGGER } from '@/game/story/rows';
import type { BaseTaskRow, PlotMainTaskTriggerRow, PlotMainToTaskProgressRow } from '@/game/tasks/rows';
import { TASK_TYPE } from '@/zvframework/Const';

/**
 * How the deed of a step is counted. `early`: what was done before the step began counts, too. `each`: every tree, neighbour or thing counts once,
 * of a list only those on it. `daily`: once a day. `only`: this one, and no other. So three trees are three different
 * ones: `['MSG_SHAKE_TREE', '', 'ACCUMULATE', 3, 'each']`; the event names the thing as the fourth word of `commitData`.
 * @piece stories
 */
type Counting = 'early' | 'each' | 'daily' | readonly string[] | { only: number };
/** What has to happen, to what, and how it is counted. */
export type Deed = readonly [
  exeMsg: BaseTaskRow['exeMsg'],
  param: string,
  symbol: BaseTaskRow['symbol'],
  exeValue: number,
  ...counting: readonly Counting[],
];
/** The columns of its base task. */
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

/** Where something is done that can be done at many places: at the nearest. */
const anywhere: Readonly<Partial<Record<BaseTaskRow['exeMsg'], string>>> = {
  MSG_FINISH_SHIFT: 'work',
  MSG_SHAKE_TREE: 'tree',
  MSG_TAKE_GARBAGE: 'litter',
  MSG_TAKE_APPOINT_GARBAGE: 'cardboard',
  MSG_SLEEP_INDOORS: 'ownBed',
};
/**
 * Where the card leads for a deed that names no place and can be done at many: to the nearest tree, litter or work.
 * @piece stories
 */
export const placeFor = ([exeMsg]: Deed): string | undefined => anywhere[exeMsg];

export interface Step extends Omit<PlotMainTaskRow, 'nextId' | 'taskType'> {
  deed: Deed;
  /** Where rules know it by a number of its own. */
  baseTaskId?: number;
}
export interface Told {
  plot: PlotMainTaskRow[];
  base: BaseTaskRow[];
  /** What else must hold for it to begin. */
  when?: string;
}

export const { main: MAIN, branch: BRANCH, deed: DEED } = TASK_TYPE;

/** Steps that a line goes on without from this day on: nobody's call waits for them. */
export const untilDay = (day: number, steps: readonly Step[]): Step[] => steps.map((step) => ({ over: `DAY>=${day}`, ...step }));

/** A talk somewhere, that takes the step with it. */
export const talkAt = (at: string, executeTitle: string, storyId: number) => ({
  deed: ['MSG_FINISH_STROY', '', 'EQUAL', storyId] satisfies Deed,
  receiveTaskPathPointId: at,
  executeTaskNpcTag: at,
  executeTitle,
  executeTaskStoryId: storyId,
});
/** Days with class, and the hours of it: then teacher and children are at school, and 小满 is nowhere else. */
export const SCHOOL_DAY = 'WEEKDAY>0&&WEEKDAY<6';
export const IN_CLASS = `${SCHOOL_DAY}&&HOUR<16`;
export const noClass = [SCHOOL_DAY, '周末不上课，周一再来'] as const;
export const duringClass = { condition: IN_CLASS, waits: [noClass, ['HOUR<16', '放学了，上课的时候再来']] } as const;
/** A talk with them there. Whoever is asked to it is asked `IN_CLASS`. */
export const inClass = (executeTitle: string, storyId: number) => ({ ...talkAt('BuildingSchool', executeTitle, storyId), ...duringClass });
/** From here on nobody saves it up with the next best hour of work. */
const LARGE = 1000;
/** The player has put aside so much at once, in his purse and in the bank. */
export const save = (amount: number) => ({
  deed: ['MSG_SAVED_NUM', '', 'GREATOREQUAL', amount] satisfies Deed,
  ...(amount < LARGE
    ? { receiveTaskPathPointId: 'work' }
    : { receiveTaskPathPointId: 'wellPaidWork', tip: '看看苗姐的招工栏：挣得多的贴在前头，带队的活亮着。' }),
});
export const work = (times: number) => ({
  deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', times] satisfies Deed,
  receiveTaskPathPointId: 'work',
  tip: '哪样活都算：干完一班、结了账，就是一份，长短都一样，空手收工不算。',
});
/** Some nights pass. */
export const nights = (count: number) => ({ deed: ['MSG_START_NEW_DAY', '', 'ACCUMULATE', count] satisfies Deed });
/** Somebody will call in the evening and ask for money. */
export const theCall = {
  deed: ['MSG_PAY_LOAN', '', 'NONE', 1] satisfies Deed,
  tip: '钱不够能宽限七天，头一回要多还一成。手里先留着，别在那天早上买东西。',
};

/** Somebody asks the player along, between these hours and as long as `when` holds. From which day on, its storyline says: `asksHim: [begins(12)]`. */
export const asks =
  (id: number, [from, to]: readonly [from: number, to: number], when = '') =>
  (day: number): TaskTriggerConditionRow => ({
    id,
    type: TRIGGER.question,
    Condition: `DAY>=${day}&&HOUR>=${from}&&HOUR<${to}${when && `&&${when}`}`,
  });

/** 小禾 lives in town, and does not wait on the hill: nobody else leads him home to her. */
export const SISTER_HERE = 'FAMILY==2&&SISTER==1';

/** A festival asks on the first quiet morning, and does not wait until everybody else has had his turn. */
export const asksAtFeast =
  (id: number, feast: FeastName) =>
  (day: number): TaskTriggerConditionRow => ({
    ...asks(id, [7, 12], `QUIET==1&&FEAST(${feast})==1`)(day),
    bFestival: true,
  });

/** The talks of a long line, one after the other. */
export const storyIds = (first: number) => {
  const at = (i: number): number => first + 20 * i;
  return [at(0), at(1), at(2), at(3), at(4), at(5), at(6), at(7), at(8), at(9)] as const;
};

/** Steps that follow each other. Their base tasks count on in tens from `baseId`, so that a step can come between. */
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
 * A series that speaks of what the flood ends, such as getting ready for it: it is over then, wherever it stands, and does not begin afterwards.
 * Talks with the family wait by themselves while it sits on the hill.
 * @piece stories
 */
export const untilFlood = (told: Told): Told => ({ ...told, plot: told.plot.map((row) => ({ ...row, bDry: true })) });
/**
 * A series that ends by date, with its festival: whoever has done a step by then is paid for it, and the others leave his card.
 * @piece stories
 */
export const whileIn = (feast: string, told: Told): Told => ({ ...told, plot: told.plot.map((row) => ({ ...row, over: `${feast}==0` })) });
/** Days that come into a line between others: their base tasks have numbers of their own, as `series` counts them. */
export const between = (baseId: number, preTitle: string, steps: readonly Step[]): readonly Step[] =>
  steps.map((step, i) => ({ baseTaskId: baseId + 10 * i, ...step, preTitle }));
export const join = (...told: readonly Told[]): Told => ({ plot: told.flatMap(({ plot }) => plot), base: told.flatMap(({ base }) => base) });

/** Where the main line stands while a step is the present one. */
export const onLine = (lines: readonly Told[]): PlotMainToTaskProgressRow[] =>
  lines.flatMap(({ plot }, line) => plot.map(({ id }, step) => ({ id, taskLine: line + 1, taskProgress: step + 1 })));

/** One series after the other, a day apart: each waits for the end of the one before. */
export const follow = (lines: readonly Told[]): PlotMainTaskTriggerRow[] =>
  lines.map(({ plot, when }, i) => ({
    id: i + 1,
    banCondition: `PLOTTASK(${plot[0]!.id})>1`,
    startCondition: [i > 0 && `PLOTTASK(${lines[i - 1]!.plot.at(-1)!.id})>2`, when].filter(Boolean).join('&&'),
    startTaskId: plot[0]!.id,
  }));
