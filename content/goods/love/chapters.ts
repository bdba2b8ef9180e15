import type { LoveEventPoolRow, LoveEventRow, LoveFriendCycleShowRow, LoveProgressRow } from '@/game/love/rows';
import type { StoryRow, Wait } from '@/game/story/rows';
import { BRANCH, type Deed, join, placeFor, type Step, series, type Told } from '../series/series';
import { people } from '../talk';
import { atTable } from './meetings';
import { type Heroine, type Line, tell } from './tell';

/** What she shows to her friends: words, a picture, and what may be written under it. */
export type Post = readonly [content: string, picture: string, ...comments: [says: string, reply: string][]];

/** What comes of it: something to do, after which one goes back to her; or somebody else to speak to. */
interface After {
  title: string;
  short: string;
  desc: string;
  /** Left out: to speak with `tag`. With both, `tag` is asked when it is done. */
  deed?: Deed;
  /** The place, if it isn't hers or the usual one for such things, with the person to speak to there. */
  at?: string;
  tag?: string;
  /** It is spoken of at home, wherever the family lives. */
  bAtHome?: true;
  /** On the button that begins the talk. */
  ask: string;
  waits?: readonly Wait[];
  /** What the talk takes. */
  price?: number;
  minutes?: number;
  says: readonly Line[];
  gives?: [itemId: number, amount: number][];
}
/** The weather or hour that it needs, and the words for coming too early. */
export const [DRY, BY_DAY, EVENING]: readonly [Wait, Wait, Wait] = [
  ['RAIN==0', '等雨停了再来'],
  ['DARK==0', '天亮着的时候再来'],
  ['HOUR>=17', '17:00以后再来', 17],
];
/** His mother is in town, and not on the hill. */
export const PARENTS_BACK: Wait = ['FAMILY!=3', '等爸妈从山上回来'];
/** Where two are married, in its hours. Whoever was engaged before the water reads what has to stand again, and who has to be back. */
export const REGISTRY: readonly Wait[] = [
  ['RUINED(11)==0', '先去便民中心修好登记处'],
  PARENTS_BACK,
  ['HOUR>=9&&HOUR<18', '登记处: 每天 9:00-18:00', 9],
];
const waitsFor = (waits: readonly Wait[] = []) => (waits.length > 0 ? { condition: waits.map(([until]) => until).join('&&'), waits } : {});

/** Something that two live together: she tells, and something comes of it. */
export interface Chapter {
  title: string;
  short: string;
  desc: string;
  ask: string;
  waits?: readonly Wait[];
  says: readonly Line[];
  after: After;
  /** The evening costs money; else it takes time. */
  bMoney?: true;
  /** Somebody is given his name, or is met for the first time. */
  bNews?: true;
  category?: LoveEventRow['category'];
  /** How likely it is when she is angry, happy, as always, sad. */
  moods?: readonly [angry: number, happy: number, normal: number, sad: number];
  post?: Post;
}

/** One step of a line. Without a chapter of its own it is an everyday one. */
export interface StepOfLine {
  chapter?: Chapter;
  /** What she says when one comes by without a reason. */
  hello: string;
  /** When that is true, such as what his mother does these days. */
  baseCondition?: string;
  /** Days until something new may happen. */
  days: number;
  meets?: readonly number[];
  condition?: string;
  bUnique?: true;
  tag?: LoveProgressRow['tag'];
}
export interface LineOfLove extends Heroine {
  /** Where she is found. */
  tag: string;
  at: string;
  /** Block of her stories and tasks. */
  block: number;
  /** Stage → steps. */
  stages: readonly (readonly StepOfLine[])[];
  /** Things to do with a friend or partner on any day. */
  friends: readonly Chapter[];
  lovers: readonly Chapter[];
}
export interface ToldLine {
  steps: LoveProgressRow[];
  pools: LoveEventPoolRow[];
  events: LoveEventRow[];
  posts: LoveFriendCycleShowRow[];
  tasks: Told;
  stories: StoryRow[];
}

/** Each chapter has room for so many turns: what she tells, what comes of it, and her greeting. */
const TURNS = 30;
const SECOND = 14;
const HELLO = 29;
/** Everyday chapters stand behind all others. */
const EVERYDAY = 60;
const ALWAYS = [1, 3, 4, 1] as const;
/** From this stage on two belong together. */
const TOGETHER = 5;

/**
 * The line of somebody whom the player may love (`yuyan.ts`, `qiyue.ts`, `tinger.ts`): stages, steps, and for each step a chapter: what she tells,
 * what comes of it (`deed`: something to do, else somebody to speak to), what she posts. A step without a chapter is an everyday one. Numbers
 * count on from hers: a chapter keeps its number when others are added behind it.
 * @piece stories
 */
export function lineOfLove(line: LineOfLove): ToldLine {
  const { npcId, block, stages, friends, lovers } = line;
  const steps = stages.flatMap((list, stage) => list.map((step, i) => ({ ...step, stageId: stage + 1, progress: i + 1 })));
  const numberOf = (n: number): number => 100 * npcId + n;
  const own = steps.map((step, i) => ({ chapter: step.chapter, n: i + 1, type: step.stageId < TOGETHER ? 1 : 2 }));
  const everyday = [...friends.map((chapter) => ({ chapter, type: 1 })), ...lovers.map((chapter) => ({ chapter, type: 2 }))].map((one, i) => ({
    ...one,
    n: EVERYDAY + i,
  }));
  const told = [...own, ...everyday].flatMap(({ chapter, n, type }) => (chapter ? [{ chapter, n, type }] : []));
  const first = (n: number): number => 314_000_000 + 1000 * block + TURNS * n;

  const pool = (poolId: number, of: typeof told): LoveEventPoolRow[] =>
    of.map(({ chapter: { moods: [angryWeight, happyWeight, normalWeight, sadWeight] = ALWAYS }, n, type }) => ({
      id: 100 * poolId + n,
      poolId,
      eventId: numberOf(n),
      weight: 2,
      loveEventPlotType: type,
      angryWeight,
      happyWeight,
      normalWeight,
      sadWeight,
    }));
  return {
    steps: steps.map(({ chapter: _chapter, hello: _hello, days, meets = [], ...step }, i) => ({
      id: numberOf(i + 1),
      npcId,
      eventPool: numberOf(i + 1),
      refreshType: 'DAY',
      refreshParam: days,
      meetEventIds: [...meets, ...(step.stageId > 1 ? [atTable(npcId)] : [])],
      baseStoryId: first(i + 1) + HELLO,
      ...step,
    })),
    // Where the next step may be long in coming, one goes on from day to day.
    pools: steps.flatMap((step, i) => {
      const ownOnes = told.filter(({ n }) => n === i + 1);
      const next = steps[i + 1];
      const others =
        ownOnes.length === 0 || !next || next.condition
          ? told.filter(({ n, type }) => n >= EVERYDAY && type === (step.stageId < TOGETHER ? 1 : 2))
          : [];
      return pool(numberOf(i + 1), [...ownOnes, ...others]);
    }),
    events: told.map(({ chapter, n }) => ({
      id: numberOf(n),
      type: chapter.bMoney ? 'CONSUME' : 'ACCOMPANY',
      plotTaskId: 214_000_000 + 1000 * block + 10 * n,
      afterFriendCycleShow: chapter.post ? numberOf(n) : 0,
      ...(n < EVERYDAY && { bOnce: true }),
      ...(chapter.bNews && { bNews: true }),
      ...(chapter.after.deed?.[0] === 'MSG_FINISH_MARRY_REGISTER' && { bRegistry: true }),
      ...(chapter.category && { category: chapter.category }),
    })),
    posts: told.flatMap(({ chapter: { post }, n }) => {
      if (!post) return [];
      const [content, picture, ...comment] = post;
      return [{ id: numberOf(n), content, picture, likeAmountRange: [3 + (n % 5), 12 + n] as [number, number], comment }];
    }),
    tasks: join(...told.map(({ chapter, n }) => tasksOf(line, chapter, n, first(n)))),
    stories: [
      ...told.flatMap(({ chapter, n }) => [...tell(first(n), line, chapter.says), ...tell(first(n) + SECOND, line, chapter.after.says)]),
      ...steps.flatMap(({ hello }, i) => tell(first(i + 1) + HELLO, line, [hello])),
    ],
  };
}

function tasksOf({ who, tag, at, block }: LineOfLove, { title, short, desc, ask, waits, after }: Chapter, n: number, storyId: number): Told {
  const preTitle = `${people[who][0]}：`;
  const id = 214_000_000 + 1000 * block + 10 * n;
  const { deed, price, minutes } = after;
  const toTell = (story: number, npcTag: string, executeTitle: string): Partial<Step> & Pick<Step, 'deed'> => ({
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', story],
    executeTaskNpcTag: npcTag,
    executeTitle,
    executeTaskStoryId: story,
  });
  const second = storyId + SECOND;
  return series(614_000_000 + 1000 * block + 20 * n, BRANCH, [
    { id, preTitle, title, shortDesc: short, desc, ...waitsFor(waits), receiveTaskPathPointId: at, ...toTell(storyId, tag, ask) },
    {
      id: id + 1,
      preTitle,
      title: after.title,
      shortDesc: after.short,
      desc: after.desc,
      ...waitsFor(after.waits),
      ...(after.bAtHome && { bAtHome: true }),
      ...(price && { price }),
      ...(minutes && { minutes }),
      ...(after.gives && { rewardItems: after.gives }),
      receiveTaskPathPointId: deed && after.tag ? placeFor(deed) : (after.at ?? (deed && placeFor(deed)) ?? at),
      ...(deed
        ? {
            deed,
            finisTaskNpcTag: after.tag ?? tag,
            finishTaskPathPoint: (after.tag && after.at) ?? at,
            finishTitle: after.ask,
            finisTaskStoryId: second,
          }
        : toTell(second, after.tag ?? tag, after.ask)),
    },
  ]);
}
