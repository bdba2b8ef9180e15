import type { LoveEventPoolRow, LoveEventRow, LoveFriendCycleShowRow, LoveProgressRow } from '@/game/love/rows';
import type { StoryRow, Wait } from '@/game/story/rows';
import { BRANCH, type Deed, join, placeFor, type Step, series, type Told } from '../series/series';
import { people } from '../talk';
import { atTable } from './meetings';
import { type Heroine, type Line, tell } from './tell';

/** A post of the heroine: words, a picture, and the comments that the player can write, each with her reply. */
export type Post = readonly [content: string, picture: string, ...comments: [says: string, reply: string][]];

/** The second half of a chapter: something to do and then a talk with the heroine, or a talk with somebody else. */
interface After {
  title: string;
  short: string;
  desc: string;
  /** Action that the player does before the talk. Without it they only speak with `tag`. */
  deed?: Deed;
  /** `at`: place, if it isn't that of the heroine or the usual one for the action. `tag`: person for the talk, if it isn't the heroine. */
  at?: string;
  tag?: string;
  /** The talk takes place at home, wherever the family lives. */
  bAtHome?: true;
  /** Text on the button that begins the talk. */
  ask: string;
  waits?: readonly Wait[];
  /** 元 and game minutes that the talk takes. */
  price?: number;
  minutes?: number;
  says: readonly Line[];
  gives?: [itemId: number, amount: number][];
}
/** Weather or hour that a chapter can need, each with the words for a player who comes too early. */
export const [DRY, BY_DAY, EVENING]: readonly [Wait, Wait, Wait] = [
  ['RAIN==0', '等雨停了再来'],
  ['DARK==0', '天亮着的时候再来'],
  ['HOUR>=17', '17:00以后再来', 17],
];
/** The player's parents are in town, and not on the hill. */
export const PARENTS_BACK: Wait = ['FAMILY!=3', '等爸妈从山上回来'];
/** Conditions for marrying at the registry office. After the flood they tell the player what must be rebuilt, and who must be back. */
export const REGISTRY: readonly Wait[] = [
  ['RUINED(11)==0', '先去便民中心修好登记处'],
  PARENTS_BACK,
  ['HOUR>=9&&HOUR<18', '登记处: 每天 9:00-18:00', 9],
];
const waitsFor = (waits: readonly Wait[] = []) => (waits.length > 0 ? { condition: waits.map(([until]) => until).join('&&'), waits } : {});

/** A chapter of the player's time with a heroine, in two parts: she tells the player something, then `after` follows. */
export interface Chapter {
  title: string;
  short: string;
  desc: string;
  ask: string;
  waits?: readonly Wait[];
  says: readonly Line[];
  after: After;
  /** Whether the chapter costs money. Otherwise it takes time. */
  bMoney?: true;
  /** Whether something in the chapter can happen only once, such as a new name. The chapter then isn't repeated. */
  bNews?: true;
  category?: LoveEventRow['category'];
  /** Weights in the draw, by the heroine's mood. */
  moods?: readonly [angry: number, happy: number, normal: number, sad: number];
  post?: Post;
}

/** A step in the player's story with a heroine. If it has no chapter of its own, an everyday chapter is played. */
export interface StepOfLine {
  chapter?: Chapter;
  /** The heroine's words if the player comes without a reason. */
  hello: string;
  /** Condition under which `hello` is true. */
  baseCondition?: string;
  /** Days until a new event can come. */
  days: number;
  meets?: readonly number[];
  condition?: string;
  bUnique?: true;
  tag?: LoveProgressRow['tag'];
}
export interface LineOfLove extends Heroine {
  /** The heroine's name on the map, and the path point to her. */
  tag: string;
  at: string;
  /** Number of the block for the ids of her stories and tasks. */
  block: number;
  /** The steps of each stage. */
  stages: readonly (readonly StepOfLine[])[];
  /** Everyday chapters: as long as the heroine is a friend, and once the two are a couple. */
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

/** Each chapter has `TURNS` ids for its talks. The second talk begins at `SECOND`, and the heroine's greeting is at `HELLO`. */
const TURNS = 30;
const SECOND = 14;
const HELLO = 29;
/** Number of the first everyday chapter, after all others. */
const EVERYDAY = 60;
const ALWAYS = [1, 3, 4, 1] as const;
/** Stage from which the player and the heroine are a couple. */
const TOGETHER = 5;

/**
 * Returns all rows of a heroine's line: its stages and steps, with a chapter for each step. A step without one gets an everyday chapter. Ids follow
 * from the heroine's number and the place of the step, so new steps go to the end.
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
    // If the next step has a condition, the player may have to wait for it, so everyday chapters are played meanwhile.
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
