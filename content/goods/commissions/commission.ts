import type { TrustNpcRow, TrustTaskRow } from '@/game/commissions/rows';
import type { OptionRow } from '@/game/options/rows';
import type { PlotMainTaskRow, StoryRow } from '@/game/story/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { TASK_TYPE } from '@/zvframework/Const';
import { countedAs, type Deed, placeFor } from '../series/series';
import { people, story, type Turn } from '../talk';

/** Neighbours who can be met in the street: their id in all tables, and their name on the map. */
const neighbours = {
  lei: [8, 'NPCGongtou'],
  shi: [10, 'NPCBrickWorker1'],
  gao: [12, 'NPCBrickWorker3'],
  song: [13, 'NPCHotel'],
  yuan: [16, 'NPCBaozi'],
  tang: [17, 'NPCNoodles'],
  qiu: [19, 'NPCGuokui'],
  nuan: [20, 'NPCSweetPotate'],
  tangdie: [21, 'NPCTangRen'],
  hua: [22, 'NPCBaomihua'],
  bai: [23, 'NPCantiquerian'],
  lu: [24, 'NPCYiSheng'],
  chai: [28, 'NPCRecycle'],
  chaishen: [29, 'NPCRecycleWife'],
  lubo: [31, 'NPCFishMan'],
  tony: [32, 'NPCTony'],
  laoqi: [33, 'NPCBeggar'],
  fugui: [35, 'NPCFugui'],
  xiaoye: [37, 'NPCxiaoye'],
  zhai: [44, 'NPCToilet'],
  ge: [47, 'NPCGodizhulaotou'],
  ping: [48, 'NPCGoBangGenius'],
  che: [50, 'NPCSinger'],
  duan: [71, 'NPCChessCommunicationPart'],
} as const satisfies Partial<Record<keyof typeof people, readonly [number, string]>>;
export type Neighbour = keyof typeof neighbours;
export const tagOf = (who: Neighbour): string => neighbours[who][1];

export type Items = [itemId: number, amount: number][];
/** `asks`: the words on the button that begins the talk. */
interface Talk {
  asks: string;
  says: readonly Turn[];
}
/**
 * Items to hand over in a talk. `opens`: the neighbour's question. `gives`: the player's answer with the items. `thanks`: what follows. `later`: the
 * reply to a player without the items.
 */
interface Errand {
  to: Neighbour;
  items: Items;
  asks: string;
  opens: Turn;
  gives: [title: string, says: string];
  thanks: readonly Turn[];
  later: string;
  /** Fullness that the player gains if the neighbour shares the food with them. */
  fills?: number;
}
interface Step {
  title: string;
  /** `%c` stands for the count so far, `%m` for the wanted one. */
  short: string;
  desc: string;
  tip?: string;
  /** An action that counts for this step wherever the player does it. Each step has an action, a talk, or items to bring. */
  deed?: Deed;
  /** Path point to which the task card leads the player for the action. */
  at?: string;
  talk?: Talk & { to: Neighbour };
  bring?: Errand;
  /** The talk in which the player reports to the neighbour who asked for the favour. Without it the player takes the reward on the task card. */
  back?: Talk;
  reward?: Items;
}
export interface Commission {
  /** Number from which the ids of the commission's tasks and talks follow. Never changes, because saves remember it. */
  no: number;
  who: Neighbour;
  desc: string;
  /** Whether the neighbour asks for this favour again on other days. All other favours are done once, and are offered first. */
  daily?: true;
  when?: string;
  feel: number;
  coin: number;
  steps: readonly Step[];
}

const TASKS = 206_003_000;
const BASES = 606_003_000;
const STORIES = 306_010_000;
const OPTIONS = 506_003_000;
const COMMISSIONS = 706_003_000;
/** Ids for the turns of one talk. The last one is the reply to a player without the items. */
const TURNS = 20;

interface Told {
  trust: TrustTaskRow;
  plot: PlotMainTaskRow[];
  base: BaseTaskRow[];
  stories: StoryRow[];
  options: OptionRow[];
}

/** Places where wanted items are sold. A player without the items is led there first. */
const soldAt: Readonly<Record<number, string>> = {
  104001001: 'NPCBaozi',
  104001002: 'NPCBaozi',
  104001007: 'NPCGuokui',
  104001016: 'BuildingTrainStation',
  104001201: 'NPCTangRen',
  104001202: 'NPCBaomihua',
  104001501: 'BuildingBreakfast',
  104001802: 'NPCYiSheng',
  104001803: 'NPCYiSheng',
  104001807: 'NPCYiSheng',
  104003012: 'NPCStore',
  104003013: 'NPCStore',
  104003105: 'NPCStore',
  104003124: 'NPCStore',
};
function sellerOf(items: Items): string {
  const itemId = items[0]![0];
  const seller = soldAt[itemId];
  if (!seller) throw new Error(`nobody knows where ${itemId} is sold: add it to soldAt in content/goods/commissions/commission.ts`);
  return seller;
}

/** Returns the last step of a commission, for conditions. */
export const endOf = ({ no, steps }: Commission): number => TASKS + 10 * no + steps.length - 1;

/** Data that a talk adds to its step: columns of the step's row, the action that ends the step, and rows for other tables. */
interface Spoken {
  row: Partial<PlotMainTaskRow>;
  deed?: Deed;
  stories: StoryRow[];
  options?: OptionRow[];
}
const talked = (storyId: number, { says }: Talk): Spoken => ({
  row: {},
  deed: ['MSG_FINISH_STROY', '', 'EQUAL', storyId],
  stories: story(storyId, says),
});
/**
 * Returns a talk in which items are handed over. One option both takes the items and finishes the task, so that a player who then leaves the talk
 * doesn't lose them.
 */
function brought(storyId: number, optionId: number, baseTaskId: number, { to, items, opens, gives, thanks, later, fills }: Errand): Spoken {
  const emptyHanded = storyId + TURNS - 1;
  const [speaker, line] = opens;
  const answers = [
    [...gives, undefined, optionId],
    ['还没有', '还没有，我再去找找。', emptyHanded],
  ];
  const told = story(storyId, [[speaker, line, answers] as unknown as Turn, ...thanks]);
  return {
    row: { executeTaskStoryEndId: told.at(-1)!.id, needs: items, source: sellerOf(items) },
    stories: [...told, ...story(emptyHanded, [[to, later]])],
    options: [
      {
        id: optionId,
        name: '',
        Condition: items.map(([itemId, amount]) => `ITEM(${itemId})>=${amount}`).join('&&'),
        effects: [
          { do: 'items', list: items.map(([itemId, amount]) => [itemId, -amount]) },
          { do: 'task', id: baseTaskId, to: 'finish' },
          ...(fills ? [{ do: 'state' as const, full: fills }] : []),
        ],
      },
    ],
  };
}

/** Returns all rows of one favour for a neighbour. */
export function tell({ no, who, desc, daily, when = '', feel, coin, steps }: Commission): Told {
  const [npcId, giver] = neighbours[who];
  const plot: PlotMainTaskRow[] = [];
  const base: BaseTaskRow[] = [];
  const stories: StoryRow[] = [];
  const options: OptionRow[] = [];
  let talks = 0;
  const nextStory = () => STORIES + 100 * no + TURNS * talks++;

  for (const [i, step] of steps.entries()) {
    const { talk, bring, back, deed } = step;
    const at = step.at ?? (deed && placeFor(deed));
    const id = TASKS + 10 * no + i;
    const baseTaskId = BASES + 10 * no + i;
    const row: PlotMainTaskRow = {
      id,
      baseTaskId,
      taskType: TASK_TYPE.commission,
      preTitle: `${people[who][0]}：`,
      title: step.title,
      shortDesc: step.short,
      desc: step.desc,
      ...(step.tip && { tip: step.tip }),
      ...(step.reward && { rewardItems: step.reward }),
      ...(at && { receiveTaskPathPointId: at }),
      ...(i + 1 < steps.length && { nextId: id + 1 }),
    };
    let spoken: Spoken | undefined;
    if (talk || bring) {
      const storyId = nextStory();
      const { to, asks } = (talk ?? bring)!;
      const tag = tagOf(to);
      spoken = talk ? talked(storyId, talk) : brought(storyId, OPTIONS + 10 * no + i, baseTaskId, bring!);
      Object.assign(row, {
        receiveTaskPathPointId: tag,
        executeTaskNpcTag: tag,
        executeTitle: asks,
        executeTaskStoryId: storyId,
        ...spoken.row,
      });
      stories.push(...spoken.stories);
      options.push(...(spoken.options ?? []));
    }
    if (back) {
      const storyId = nextStory();
      Object.assign(row, { finishTaskPathPoint: giver, finisTaskNpcTag: giver, finishTitle: back.asks, finisTaskStoryId: storyId });
      stories.push(...story(storyId, back.says));
    }
    plot.push(row);
    base.push({ id: baseTaskId, ...countedAs(spoken?.deed ?? deed ?? ['MSG_FINISH_EXECUTE_CONVERSATION', '*', 'EQUAL', id]) });
  }
  const trust: TrustTaskRow = {
    id: COMMISSIONS + no,
    npcId,
    priority: daily ? 1 : 2,
    weight: 1,
    condition: when,
    bRepeat: daily ?? false,
    startTaskId: plot[0]!.id,
    endTaskId: plot.at(-1)!.id,
    rewardFeel: feel,
    trustCoin: coin,
    giveUpReduceFeel: Math.ceil(feel / 3),
    desc,
  };
  return { trust, plot, base, stories, options };
}

/** Returns the neighbours who have favours to ask. */
export const givers = (commissions: readonly Commission[]): TrustNpcRow[] =>
  (Object.keys(neighbours) as Neighbour[])
    .filter((who) => commissions.some((commission) => commission.who === who))
    .map((who) => {
      const [name, portrait] = people[who];
      const [id, npcTag] = neighbours[who];
      return { id, npcTag, name, header: `portrait/${portrait}/face`, storyHeadIcon: `portrait/${portrait}/happy` };
    });
