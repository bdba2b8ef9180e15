import type { SmallWishRow, StoryRow, ToldPlace } from '@/game/story/rows';
import { DEED, type Deed, duringClass, join, noClass, SCHOOL_DAY, type Step, series, type Told, talkAt } from '../series/series';
import { type Speakers, type Turn, tellWith, type Who } from '../talk';

const [PLOTS, STORIES, BASES] = [200_000_000, 300_000_000, 600_000_000];
/** A page is one day's part of a small story. Each has this many ids, and so at most as many turns in its talk. */
const IDS_PER_PAGE = 10;
/** Rewards. `FOOD`: for the first weeks, a bite that leaves the player hungry for dinner. `LATER`: money afterwards. */
const FOOD: Step['rewardItems'] = [[104_001_002, 1]];
export const LATER: Step['rewardItems'] = [[2, 20]];
/** For newcomers: a small sum, because they still buy their own dinner. */
export const COIN: Step['rewardItems'] = [[2, 2]];
/** Actions without a reward: the player gives something away, and is only thanked. */
const GIVEN = ['MSG_GIVE_ALMS_TO_BEGGAR', 'MSG_FEED_STRAY'];

interface Page {
  /** Number of the page among all pages of its life. The ids of the page follow from it, and it never changes, because saves remember it. */
  n: number;
  /** Name of the story to which the page belongs, shown before the title on the task card. Talks of one story come one after the other. */
  of: string;
  title: string;
  shortDesc: string;
  desc: string;
  /** Path point. */
  at?: string;
  when?: string;
  over?: string;
  bSoon?: boolean;
  bSameDay?: boolean;
  /** The only day of the week on which the page can come: 6 is Saturday. If the player misses it, it comes again a week later. */
  weekday?: number;
  /** The last game day on which the page can come. Such a page doesn't wait for the others of its story, and they don't wait for it. */
  lastDay?: number;
  gives?: Step['rewardItems'];
  /** Line about the page in the evening account: “发卡回家了。” */
  event: string;
}
/** A page on which the player visits somebody. `asks`: the player's first words, at most eight characters. */
export interface Visit<W extends string = Who> extends Page {
  at: string;
  asks: string;
  talk: readonly Turn<W>[];
  /** The place that the talk shows, if it isn't the one on the map. `''`: outside, at a house that would otherwise be shown from inside. */
  scene?: ToldPlace | '';
  /**
   * `price`: 元 that the visit costs. `minutes`: game minutes that it takes. `fills`: fullness that it adds. `seeksBrother`: whether 小满, the sister's
   * little brother, is there.
   */
  takes?: Pick<Step, 'price' | 'minutes' | 'fills' | 'seeksBrother'>;
}
/** A page on which the player has to do something, on the same day or the next. Then the page disappears. Other pages don't wait for it. */
export interface Doing extends Page {
  deed: Deed;
  tip: string;
  /** Set if 小满 does it together with his sister. */
  takes?: { seeksBrother: 'along' };
}
export interface Pages {
  told: Told;
  rows: SmallWishRow[];
  stories: StoryRow[];
}

const SCHOOL = 'BuildingSchool';
/** Returns when a visit is possible: at the school only on school days, and during class if 小禾, the son's sister, speaks. */
function hoursOf(page: Page): Pick<Step, 'condition' | 'waits'> {
  const { at, talk = [] } = page as Partial<Visit<string>>;
  if (at === SCHOOL && talk.some(([speaker]) => speaker?.startsWith('sister'))) return duringClass;
  return at === SCHOOL && talk.length > 0 ? { condition: SCHOOL_DAY, waits: [noClass] } : {};
}

/**
 * Returns the small stories of a life, which come one page a day. `{ n, of: '坛子：', title, at, asks, talk }` is a visit, `{ …, deed, tip }` something
 * to do. Add new ones at the end of a file, with the next free `n`.
 * `block`: number that their plot tasks, talks and base tasks share. `when`, `over`: conditions for all pages. `gift`: reward of pages that name
 * none.
 * @piece stories
 */
export function pages<S extends Speakers>(
  block: number,
  { when, over, speakers, gift = FOOD }: { when: string; over?: string; speakers: S; gift?: Step['rewardItems'] },
  list: readonly (Visit<Who | (keyof S & string)> | Doing)[],
): Pages {
  const story = tellWith(speakers);
  const idOf = ({ n }: Page): number => PLOTS + block + IDS_PER_PAGE * n;
  const both = (by: string, ...conditions: (string | 0 | false | undefined)[]) => conditions.filter(Boolean).join(by);
  const before = (page: Page): string | false | undefined => {
    const last = list.filter((one) => 'talk' in one && !one.lastDay && one.of === page.of && one.n < page.n).at(-1);
    return last && !page.lastDay && `PLOTTASK(${idOf(last)})>2`;
  };
  const stepOf = (page: (typeof list)[number]): Step => {
    const bGiven = 'talk' in page ? page.takes?.price || page.takes?.fills : GIVEN.includes(page.deed[0]);
    const { title, shortDesc, desc, of: preTitle, at, gives: rewardItems = bGiven ? [] : gift } = page;
    const step = { id: idOf(page), preTitle, title, shortDesc, desc, rewardItems };
    if ('talk' in page) {
      return { ...step, ...page.takes, ...talkAt(page.at, page.asks, STORIES + block + IDS_PER_PAGE * page.n), ...hoursOf(page) };
    }
    return { ...step, ...page.takes, deed: page.deed, tip: page.tip, ...(at && { receiveTaskPathPointId: at }) };
  };
  return {
    told: join(...list.map((page) => series(BASES + block + IDS_PER_PAGE * page.n, DEED, [stepOf(page)]))),
    rows: list.map((page) => ({
      id: idOf(page),
      bPage: true,
      when: both(
        '&&',
        when,
        before(page),
        hoursOf(page).condition,
        page.weekday !== undefined && `WEEKDAY==${page.weekday}`,
        page.when,
        page.lastDay && `DAY<=${page.lastDay}`,
      ),
      over: both('||', over, page.over, page.weekday !== undefined && `WEEKDAY!=${page.weekday}`, page.lastDay && `DAY>${page.lastDay}`),
      event: page.event,
      ...((page.bSoon || page.weekday !== undefined) && { bSoon: true }),
      ...(page.bSameDay && { bSameDay: true }),
      ...(page.weekday !== undefined ? { bDayOff: true, days: 1 } : !('talk' in page) && { days: 2 }),
    })),
    stories: list.flatMap((page) =>
      'talk' in page ? story(STORIES + block + IDS_PER_PAGE * page.n, page.talk, page.scene === undefined ? {} : { place: page.scene }) : [],
    ),
  };
}
