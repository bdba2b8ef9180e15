import type { SmallWishRow, StoryRow, ToldPlace } from '@/game/story/rows';
import { DEED, type Deed, duringClass, join, noClass, SCHOOL_DAY, type Step, series, type Told, talkAt } from '../series/series';
import { type Speakers, type Turn, tellWith, type Who } from '../talk';

const [PLOTS, STORIES, BASES] = [200_000_000, 300_000_000, 600_000_000];
/** Numbers between two pages: so many turns a talk may have. */
const GAP = 10;
/** What somebody in his first weeks is glad of, a bite that leaves him hungry for dinner, and what he is later on. */
const FOOD: Step['rewardItems'] = [[104_001_002, 1]];
export const LATER: Step['rewardItems'] = [[2, 20]];
/** Who has just come buys his dinner himself: a coin towards it. */
export const COIN: Step['rewardItems'] = [[2, 2]];
/** Who gives somebody a coin or a bone is thanked with words, and who is fed has had his gift. */
const GIVEN = ['MSG_GIVE_ALMS_TO_BEGGAR', 'MSG_FEED_STRAY'];

interface Page {
  /** Counts on within its life. Never changes: saves remember it. */
  n: number;
  /** The story it belongs to, as the card says it. Its talks come one after the other. */
  of: string;
  title: string;
  shortDesc: string;
  desc: string;
  /** Where: a path point. */
  at?: string;
  when?: string;
  over?: string;
  bSoon?: boolean;
  bSameDay?: boolean;
  /** The only day of the week on which its words are true: 6 is Saturday. Whoever misses it reads them a week later. */
  weekday?: number;
  /** The last day on which its words are true. It waits for no other page, and none waits for it. */
  lastDay?: number;
  gives?: Step['rewardItems'];
  /** What has happened, as the evening tells it: “发卡回家了。” */
  event: string;
}
/** Somebody to see, and what the player says to begin with: at most eight signs. */
export interface Visit<W extends string = Who> extends Page {
  at: string;
  asks: string;
  talk: readonly Turn<W>[];
  /** Where it happens, if the place on the map does not show it; `''`: outside, at a house whose inside is shown otherwise. */
  scene?: ToldPlace | '';
  /** What it takes, what is eaten there, and whether 小满 waits there. */
  takes?: Pick<Step, 'price' | 'minutes' | 'fills' | 'seeksBrother'>;
}
/** Something to do on the same day, or on the next one. Then it is over, and nobody waits for it. */
export interface Doing extends Page {
  deed: Deed;
  tip: string;
  /** He does it with her. */
  takes?: { seeksBrother: 'along' };
}
export interface Pages {
  told: Told;
  rows: SmallWishRow[];
  stories: StoryRow[];
}

const SCHOOL = 'BuildingSchool';
/** When it can be done: with the class or its teacher on school days, and with 小禾 while she has class. */
function hoursOf(page: Page): Pick<Step, 'condition' | 'waits'> {
  const { at, talk = [] } = page as Partial<Visit<string>>;
  if (at === SCHOOL && talk.some(([speaker]) => speaker?.startsWith('sister'))) return duringClass;
  return at === SCHOOL && talk.length > 0 ? { condition: SCHOOL_DAY, waits: [noClass] } : {};
}

/**
 * A life's own small stories, a page a day: `{ n, of: '坛子：', title, at, asks, talk }` is somebody to see, `{ …, deed, tip }` something to do. Add
 * at the end of a file, with the next free `n`. `block` is the number that their plot tasks, talks and base tasks share; `when` and `over` hold
 * for all of them, and `gift` is what those bring that name nothing.
 * @piece stories
 */
export function pages<S extends Speakers>(
  block: number,
  { when, over, speakers, gift = FOOD }: { when: string; over?: string; speakers: S; gift?: Step['rewardItems'] },
  list: readonly (Visit<Who | (keyof S & string)> | Doing)[],
): Pages {
  const story = tellWith(speakers);
  const idOf = ({ n }: Page): number => PLOTS + block + GAP * n;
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
      return { ...step, ...page.takes, ...talkAt(page.at, page.asks, STORIES + block + GAP * page.n), ...hoursOf(page) };
    }
    return { ...step, ...page.takes, deed: page.deed, tip: page.tip, ...(at && { receiveTaskPathPointId: at }) };
  };
  return {
    told: join(...list.map((page) => series(BASES + block + GAP * page.n, DEED, [stepOf(page)]))),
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
      'talk' in page ? story(STORIES + block + GAP * page.n, page.talk, page.scene === undefined ? {} : { place: page.scene }) : [],
    ),
  };
}
