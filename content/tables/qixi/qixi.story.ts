/*
 * Builds the seven days of Qixi for three women: the tasks, the conversations and the table that
 * lays them out by day. Errands are written here once for all three, while the evenings come from
 * a list for each woman. Ids are computed from the day and the woman, so the series, the stories
 * and the day table meet without storing any links. The series and stories leave through wayIn,
 * and the day table and the carried items are exported separately.
 */
import { evenings } from '#content/goods/qixi/evenings';
import { BRANCH, type Deed, series, type Told, talkAt } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { QixiTaskRow, VegaId } from '@/game/qixi/rows';
import type { StoryRow } from '@/game/story/rows';

/**
 * The id picks the evenings and ends the column names; the tag finds both the woman to talk to and
 * her portrait.
 */
const women: readonly (readonly [id: VegaId, tag: string])[] = [
  [4, 'NPCqiaoqiyue'],
  [11, 'NPCTingEr'],
  [18, 'NPCGuDaVuz'],
];
/**
 * Every row of the day table gives this same amount.
 */
const HEARTS = 10;

const [ROSE, CHOCOLATE, POP, POTATO, SUGAR_FIGURE, UMBRELLA] = [104002001, 104001302, 104001503, 104001008, 104001201, 104003101];
/** Items that the player has to carry for some of the evenings. */
export const carried = [ROSE, CHOCOLATE, POP, POTATO, SUGAR_FIGURE, UMBRELLA];
/**
 * Asks for at least the amount, so carrying three potatoes also meets bring(POTATO, 2).
 */
const bring = (itemId: number, amount: number): Deed => ['MSG_HAVE_ITEM', String(itemId), 'GREATOREQUAL', amount];
const sweep = (pieces: number): Deed => ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', pieces];
const work: Deed = ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 1];

/** A task that the player does alone: before the evening together, or on the way home. */
type Errand = readonly [plan: string, after: string, short: string, desc: string, deed: Deed, at?: string];
/**
 * The position in this list is the day, starting with day 1, so moving a pair moves its day and
 * its ids. The plan and the after text end up in Desc columns, which checks.ts holds to 14
 * characters.
 */
const errands: readonly (readonly [before: Errand, late: Errand])[] = [
  [
    [
      '买一枝花，藏好',
      '藏在袖子里，都看见了',
      '身上带一枝玫瑰',
      '花店的人问你送谁。你说不送谁。她给你挑了最红的一枝。',
      bring(ROSE, 1),
      'BuildingFlowerShop',
    ],
    ['早点把活干完', '雷叔看着表，没吭声', '干完一份活', '今晚有事。谁问都说没事。走路的样子说了有事。', work],
  ],
  [
    ['把江边扫出一条路', '鞋底不黏了', '捡五件废品', '今晚要走江边。昨晚有人在那儿吃了一夜瓜子。', sweep(5)],
    [
      '带两个红薯暖手',
      '暖叔给了最丑的两个',
      '身上带两个烤红薯',
      '一个暖左手，一个暖右手。中间那两只手，不用暖。',
      bring(POTATO, 2),
      'NPCSweetPotate',
    ],
  ],
  [
    ['挣出一个晚上', '晚上是你的了', '干完一份活', '白天卖给了砖，晚上留着。', work],
    ['买两瓶汽水上屋顶', '有一瓶晃过了', '身上带两瓶汽水', '屋顶上没有小卖部。你看过了。', bring(POP, 2), 'BuildingSuperMarket'],
  ],
  [
    [
      '要一对糖人',
      '唐老爹捏得很像',
      '身上带两只糖人',
      '唐老爹问捏什么。你说随便。他捏了两个人，中间隔着一根竹签。',
      bring(SUGAR_FIGURE, 2),
      'NPCTangRen',
    ],
    ['捡回来时的路', '一路都是瓜子壳', '捡八件废品', '夜市散了，路还认得出来。捡一捡，明天更认得。', sweep(8)],
  ],
  [
    ['出门带把伞', '天阴得很是时候', '身上带一把雨伞', '七夕多半下雨。带伞的人，最怕它不下。', bring(UMBRELLA, 1), 'NPCStore'],
    ['淋湿了也把活干完', '湿的砖更沉，人更轻', '干完一份活', '雨里干活，没人看得出你在笑。', work],
  ],
  [
    [
      '买两块巧克力讲和',
      '还没吵，先买了',
      '身上带两块巧克力',
      '你觉得今天可能会吵架。准备一下，总没错。',
      bring(CHOCOLATE, 2),
      'BuildingSuperMarket',
    ],
    ['给喜鹊腾块地方', '它们看了看，坐下了', '捡五件废品', '明晚它们要集合。江边那棵树底下，得干净一点。', sweep(5)],
  ],
  [
    ['漂漂亮亮收工', '谁都说你今天利索', '干完一份活', '干完这份，去桥上。整座镇子好像都知道。', work],
    ['还是一枝玫瑰', '这回没有藏', '身上带一枝玫瑰', '花店的人没问你送谁。她把找的零钱，扎成了一朵花。', bring(ROSE, 1), 'BuildingFlowerShop'],
  ],
];

/**
 * Day 1 gives 229_041_020 before the evening and 229_041_030 after it; day 2 starts at
 * 229_041_040, so the two never meet.
 */
const errandId = (day: number, late: 0 | 1): number => 229_041_000 + 20 * day + 10 * late;
/**
 * Each woman has a block of 200 ids and seven days use up to 70 of it: woman 4 on day 1 is
 * 229_042_810.
 */
const eveningId = (npcId: VegaId, day: number): number => 229_042_000 + 200 * npcId + 10 * day;
/**
 * Used by the evening task and by the story itself, so the talk opens the right conversation.
 */
const storyOf = (npcId: VegaId, day: number): number => 329_042_000 + 200 * npcId + 20 * day;
const preTitle = '七夕：';

/**
 * Each errand becomes a series of its own with one task. The empty place in the pattern skips the
 * after text, which only the day table needs, and an errand without a place gets no path point.
 */
const errandSeries: Told[] = errands.flatMap((both, i) =>
  both.map(([plan, , shortDesc, desc, deed, at], late) =>
    series(629_041_000 + 20 * (i + 1) + 10 * late, BRANCH, [
      { id: errandId(i + 1, late as 0 | 1), preTitle, title: plan, shortDesc, desc, deed, ...(at && { receiveTaskPathPointId: at }) },
    ]),
  ),
);
/**
 * The index within a woman's evenings plus one is the day, as with the errands.
 */
const eveningSeries: Told[] = women.flatMap(([npcId, tag]) =>
  evenings[npcId].map(({ title, desc, ask }, i) =>
    series(629_042_000 + 200 * npcId + 10 * (i + 1), BRANCH, [
      {
        id: eveningId(npcId, i + 1),
        preTitle,
        title,
        shortDesc: '去找她',
        desc,
        ...talkAt(tag, ask, storyOf(npcId, i + 1)),
      },
    ]),
  ),
);
const qixiSeries: Told[] = [...errandSeries, ...eveningSeries];
const qixiStories: StoryRow[] = women.flatMap(([npcId]) => evenings[npcId].flatMap(({ says }, i) => story(storyOf(npcId, i + 1), says)));

/** Three plans for each day: a task before the evening, the evening together, and a task on the way home. */
export const qixiTasks: QixiTaskRow[] = errands.flatMap(([before, late], i) => {
  const day = i + 1;
  // Asks for the plan of each woman in turn and puts her id at the end of the column names, as in
  // taskId4. Object.fromEntries loses the exact names, so the cast is needed and the compiler will
  // not notice a missing column.
  const columns = (
    of: (npcId: VegaId, tag: string) => readonly [taskId: number, plan: string, after: string],
  ): Omit<QixiTaskRow, 'id' | 'day' | 'rewardNum'> =>
    Object.fromEntries(
      women.flatMap(([npcId, tag]) => {
        const [taskId, plan, after] = of(npcId, tag);
        return [
          [`taskId${npcId}`, taskId],
          [`iconHead${npcId}`, `portrait/${tag}/face`],
          [`taskExeingDesc${npcId}`, plan],
          [`taskEndDesc${npcId}`, after],
        ];
      }),
    ) as unknown as Omit<QixiTaskRow, 'id' | 'day' | 'rewardNum'>;
  // Day 3 gives the ids 31, 32 and 33.
  const row = (n: number, of: Parameters<typeof columns>[0]): QixiTaskRow => ({ id: 10 * day + n, day, rewardNum: HEARTS, ...columns(of) });
  // The errand rows ignore the woman and are the same for all three; only the middle row differs.
  // Every woman needs an evening for each day in errands, or reading its plan throws while the
  // module loads.
  return [
    row(1, () => [errandId(day, 0), before[0], before[1]]),
    row(2, (npcId) => [eveningId(npcId, day), evenings[npcId][i]!.plan, evenings[npcId][i]!.after]),
    row(3, () => [errandId(day, 1), late[0], late[1]]),
  ];
});

export default wayIn({
  series: qixiSeries,
  stories: qixiStories,
});
