import type { LoveTreatDialogueRow, LoveTreatFavorityRow } from '@/game/love/rows';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import type { ViewName } from '@/zvframework/view/view';
import { type Heroine, type Reply, tell } from './tell';

const GO_HOME = 514_003_100;

/**
 * Places where the player can invite a heroine. `price`: 元 for both. `feel`: mood. `full`: fullness, where the two eat on the spot; without it they
 * sit down and order. `greets`: the keeper's words.
 */
const places = [
  { tag: 'NPCNoodles', price: 16, minutes: 40, feel: 6, full: 30, greets: 'tang：/smile 两位。加不加辣，我已经替你们想好了。' },
  { tag: 'NPCSweetPotate', price: 8, minutes: 20, feel: 5, full: 14, greets: 'nuan：/happy 先伸手。……两双啊？那得挑个大的。' },
  { tag: 'NPCTangRen', price: 6, minutes: 20, feel: 6, full: 3, greets: '~ 唐老爹看了看你们俩，一口气吹了两只小马，尾巴连着。' },
  { tag: 'NPCGuokui', price: 8, minutes: 20, feel: 4, full: 15, greets: 'qiu：/happy （啪！）锅盔，两个！（啪！）不许分着吃，分着吃掉渣！' },
  { tag: 'NPCBaomihua', price: 4, minutes: 15, feel: 5, full: 5, greets: 'hua：/wow 啊？两位要结账？……要两包？捂耳朵！' },
  { tag: 'BuildingRestaurantChina', price: 60, minutes: 60, feel: 10, greets: '~ 一锅永兴，靠窗的桌子刚擦过，锅在中间冒着热气。' },
  { tag: 'BuildingNightMarket', price: 30, minutes: 45, feel: 8, greets: 'maimaiti：/happy 炭火听见你们来了，它跳起来了！坐，坐这边，烟往那边走！' },
  { tag: 'BuildingRestaurantWest', price: 110, minutes: 60, feel: 14, greets: '~ 刀叉西餐，桌上有一支蜡烛。跑堂的装作没在看。' },
  { tag: 'NPCBaozi', price: 6, minutes: 15, feel: 4, full: 10, greets: 'yuan：/happy 哟，两位！一人一个肉的，破皮那个算我的！' },
  { tag: 'BuildingMilkTea', price: 24, minutes: 20, feel: 6, full: 14, greets: '~ 奶茶铺，两根吸管已经插好了，脑袋碰着脑袋。' },
  { tag: 'BuildingPastry', price: 20, minutes: 20, feel: 6, full: 22, greets: '~ 糕点铺的门一开，桂花先出来打招呼。' },
  { tag: 'BuildingBreakfast', price: 8, minutes: 20, feel: 4, full: 14, greets: '~ 早餐摊的炉子还温着。蒋婶从锅底翻出两张饼。' },
] as const;
type Place = (typeof places)[number]['tag'];

/** The heroine's words about a place: if she agrees to eat there, if she doesn't, and after the meal. Talks at the table are in `dinner.ts`. */
type Taste = readonly [yes: string, no: string, eaten: string];
interface Tastes extends Heroine {
  block: number;
  about: Readonly<Record<Place, Taste>>;
  /** The heroine's favourite places by mood. From the second stage on, the restaurant with candles comes before them. */
  likes: Readonly<Record<LoveTreatFavorityRow['mood'], readonly Place[]>>;
}

const all: readonly Tastes[] = [
  {
    who: 'yuyan',
    npcId: 18,
    block: 15,
    about: {
      NPCNoodles: ['好！我要大碗的！', '昨天吃过了。……没吃。', '/happy 汤都喝完了！……碗底那朵花，我以前没见过。'],
      NPCSweetPotate: ['闻见了！走！', '太烫了，跑着不好拿。', '/smile 大的一半给你。……另外那一半大。'],
      NPCTangRen: ['会化的，快！', '舍不得吃，拿着累。', '/shy 我的马，吃到尾巴了。你的呢？……那就先连着。'],
      NPCGuokui: ['能边跑边吃！', '掉渣，跟我一路。', '/happy 你看，渣掉了一路！鸟跟上来了！'],
      NPCBaomihua: ['走！我不怕响！', '今天耳朵累了。', '/happy 砰！……你刚才抓我袖子了。我没说什么呀。'],
      BuildingRestaurantChina: ['能坐下吃？真的？', '太贵了。……太贵了。', '/happy 锅底我也捞了！……最后那一口是我吃的。我承认。'],
      BuildingNightMarket: ['我要不辣的。……辣的。', '烟大，传单会有味。', '/happy 吃饱了！能一口气跑到江边！……你慢慢走，我等你。'],
      BuildingRestaurantWest: ['我……鞋擦过了！', '今天没穿那双鞋。', '/shy 蜡烛那么短，我坐了那么久。……下回，鞋我擦两遍。'],
      NPCBaozi: ['包子！跑着也能吃！', '破皮的卖完了，贵。', '/happy 十八个褶，我数的！……咬完才想起来要数。'],
      BuildingMilkTea: ['喝的也算！边走边喝！', '吸管要找半天，算了。', '/happy 珍珠数了，十九颗！……你那杯二十？分我一颗。'],
      BuildingPastry: ['甜的跑得快！', '太好看，舍不得咬。', '/happy 桂花的！……纸我留着，能包三张传单。'],
      BuildingBreakfast: ['早饭晚饭，都是饭！', '早上才在这儿吃过。', '/happy 饼！两张！……你那张也给我？那我不客气了！'],
    },
    likes: {
      ANGRY: ['NPCNoodles', 'BuildingNightMarket', 'NPCBaomihua'],
      HAPPY: ['BuildingRestaurantChina', 'NPCGuokui', 'NPCNoodles'],
      NORMAL: ['NPCNoodles', 'NPCGuokui', 'NPCSweetPotate'],
      SAD: ['NPCSweetPotate', 'NPCTangRen', 'NPCNoodles'],
    },
  },
  {
    who: 'qiyue',
    npcId: 4,
    block: 25,
    about: {
      NPCNoodles: ['面，现擀的。可以。', '今天的汤，才一个钟头。', '/smile 盐，准。葱，今早的。对面那位，吃相真实。'],
      NPCSweetPotate: ['丑的甜。去。', '这一炉，火急了。', '/smile 皮裂了三道。裂了才好，里面什么样都看得见。'],
      NPCTangRen: ['去看看手艺。', '太完整，下不了口。', '/smile 马，糖，今天。缺一条腿，你吃的。我不追究。'],
      NPCGuokui: ['听声音，是好饼。', '今天摔得没有底气。', '外焦，内韧，四块。像某个人三块五的时候。'],
      NPCBaomihua: ['响声是真的。', '太响，假话都听不见。', '/happy 每一粒都是裂开的。这一锅，全是真品。'],
      BuildingRestaurantChina: ['碗是老的，去。', '菜单是新的，价也是。', '/smile 锅，老的。热气，真的。今天这顿，不用鉴定。'],
      BuildingNightMarket: ['炭是果木，行。', '签子用了三回。', '/smile 炭，果木的。你请的，也是真的。我记下了。'],
      BuildingRestaurantWest: ['牛排，我想看背面。', '叉子太亮，擦过的。', '/smile 背面看了，跟正面一样。难得。谢谢。'],
      NPCBaozi: ['有没有馅，咬了才知。', '皮太白，像新刷的。', '/smile 肉，真的。褶，十八。这口热气，装不出来。'],
      BuildingMilkTea: ['茶是茶，奶是奶，去。', '封口太紧，有事瞒人。', '/smile 奶，真的。茶，真的。珍珠，不是珍珠。写清楚了，我原谅它。'],
      BuildingPastry: ['方子是老的，去。', '今天的模子，刻浅了。', '/smile 绿豆，手磨的。花纹，歪了半分。歪的最好，你一半。'],
      BuildingBreakfast: ['最后一张饼，最真。', '炉子凉了，不勉强它。', '/smile 饼，今早的。凉了，不装热。我喜欢。'],
    },
    likes: {
      ANGRY: ['NPCBaomihua', 'NPCGuokui', 'NPCNoodles'],
      HAPPY: ['BuildingRestaurantChina', 'NPCTangRen', 'BuildingNightMarket'],
      NORMAL: ['NPCNoodles', 'NPCSweetPotate', 'BuildingRestaurantChina'],
      SAD: ['NPCSweetPotate', 'NPCNoodles', 'NPCTangRen'],
    },
  },
  {
    who: 'tinger',
    npcId: 11,
    block: 35,
    about: {
      NPCNoodles: ['筷子是轻的，好！', '碗沉，手说不想端。', '/happy 香菜在汤里游泳！……我把它们都救上来了。吃了。'],
      NPCSweetPotate: ['捂手！捂完再吃！', '今天手是热的。', '/smile 手腕睡着了。它说，这个枕头好。'],
      NPCTangRen: ['会动的！去看！', '它在看我，吃不了。', '/shy 我没舍得咬。它化在手上了，像在跟我握手。'],
      NPCGuokui: ['听，背都直了！', '啪一下，我心跳一下。', '/happy 邱师傅摔面的时候，左肩比右肩高。下回给他带枝郁金香。'],
      NPCBaomihua: ['轻！最轻的饭！', '花爷耳朵疼，别吵他。', '/happy 有一粒没开！……我种下去，看它长不长爆米花。'],
      BuildingRestaurantChina: ['锅会唱歌，走！', '人多，脖子太多了。', '/happy 锅咕嘟了一句，肚子也咕嘟了一句。它们聊完了！'],
      BuildingNightMarket: ['他一唱，肉就开花！', '烟熏花，花会咳嗽。', '/happy 辣椒在舌头上跳舞！……脚也想跳。它们说谢谢你。'],
      BuildingRestaurantWest: ['蜡烛也是花。去。', '椅子太软，腰不认得。', '/shy 蜡烛低着头听我们说话。……它听见的，不许告诉花爷。'],
      NPCBaozi: ['褶像花！闻见了！', '它脖子上褶太多了。', '/happy 它胖胖的，一捏就笑！……我没捏，它自己笑的。'],
      BuildingMilkTea: ['杯子暖，手要抱它。', '冰的，牙说它不去。', '/happy 珍珠从吸管里排队上来！……有一颗插队了，我没说它。'],
      BuildingPastry: ['桂花在里面，快！', '它们在睡午觉，嘘。', '/shy 它一咬就松开了。我按过那么多肩膀，没见过这么听话的。'],
      BuildingBreakfast: ['锅还暖着，去抱抱！', '炉子累了，让它歇。', '/happy 饼软软的，像刚按完的肩膀！'],
    },
    likes: {
      ANGRY: ['NPCTangRen', 'NPCBaomihua', 'NPCNoodles'],
      HAPPY: ['BuildingNightMarket', 'NPCBaomihua', 'BuildingRestaurantChina'],
      NORMAL: ['NPCSweetPotate', 'NPCNoodles', 'NPCTangRen'],
      SAD: ['NPCSweetPotate', 'BuildingRestaurantChina', 'NPCNoodles'],
    },
  },
];

const mealOf = (i: number): number => 514_003_001 + i;
/** Places with a table, where the two order and pay afterwards: the dialog, and the row of `restaurant_db`. */
const tables: Partial<Record<Place, readonly [view: ViewName, restaurantId: number]>> = {
  BuildingRestaurantChina: ['vRestaurantDateDialog', 1],
  BuildingRestaurantWest: ['vRestaurantDate2Dialog', 2],
  BuildingNightMarket: ['vRestaurantDate3Dialog', 3],
};
/** The reserved table at the window, for couples. */
const AT_WINDOW = { option: 514_003_020, turn: 19, price: 110, greets: '~ 刀叉西餐，窗边那桌立着牌子：留座。跑堂的把牌子收进了袖子。' } as const;
const sitDown = (id: number, price: number, feelNum: number, [view, restaurantId]: readonly [ViewName, number]): OptionRow => ({
  id,
  name: '进去坐坐',
  Condition: `GOLD>=${price}`,
  feelNum,
  effects: [{ do: 'act', verb: 'love.dinner', view, restaurantId }],
});
/** Options with which the player pays the meal for both, or goes home without one. */
export const meals: readonly OptionRow[] = [
  ...places.map((place, i): OptionRow => {
    const { tag, price, minutes, feel } = place;
    if (!('full' in place)) return sitDown(mealOf(i), price, feel, tables[tag]!);
    return {
      id: mealOf(i),
      name: '我请你',
      Condition: `GOLD>=${price}`,
      needCoin: price,
      feelNum: feel,
      needMins: minutes,
      effects: [{ do: 'act', verb: 'love.eat', full: place.full, favour: 3 }],
    };
  }),
  sitDown(AT_WINDOW.option, AT_WINDOW.price, 14, ['vRestaurantDate4Dialog', 4]),
  { id: GO_HOME, name: '改天吧', effects: [{ do: 'act', verb: 'love.goHome' }] },
];

const TURNS = 10;
const STAGES = [1, 2, 3, 4, 5, 6];
const CANDLE = 'BuildingRestaurantWest';
const CANDLE_STAGE = 2;
const TOGETHER = 5;
const indexOf = (tag: Place): number => places.findIndex((place) => place.tag === tag);
const lineId = (npcId: number, i: number, no: 0 | 1): number => 100 * npcId + 2 * i + no + 1;
const storyId = (block: number, i: number): number => 314_000_000 + 1000 * block + TURNS * (i + 1);

const another: Reply = ['改天再来', '先走走，改天再吃，行吗？', '/smile 行。走一走，也算一顿。', 0, GO_HOME];
/** The player's answer to put the meal off for a while. The heroine goes on walking with them. */
const soon: Reply = ['再逛逛', '先走走，待会儿再来吃。'];
const sits = (option: number, price: number): Reply => [`坐下，约${price}块`, '今天我请，坐下慢慢点。', undefined, 0, option];
/** Row of the heroine's thanks after a meal at a table. It uses an id that the talk at the door leaves free. */
const THANKS = 9;
/** Returns the first line of each heroine's thanks after a meal at this place. */
export const thanksAfter = (tag: Place): Record<number, number> =>
  Object.fromEntries(all.map(({ npcId, block }) => [npcId, storyId(block, indexOf(tag)) + THANKS]));
export const mealStories: readonly StoryRow[] = all.flatMap((her) => [
  ...places.flatMap(({ tag, price, greets }, i) => {
    const [yes, , eaten] = her.about[tag];
    const asks = (bill: Reply) => tell(storyId(her.block, i), her, [greets, yes, [bill, soon, another]]);
    if (!tables[tag]) return asks(['我请', '今天我请。', eaten, 0, mealOf(i)]);
    return [...asks(sits(mealOf(i), price)), ...tell(storyId(her.block, i) + THANKS, her, [eaten])];
  }),
  ...tell(storyId(her.block, AT_WINDOW.turn), her, [
    AT_WINDOW.greets,
    her.about[CANDLE][0],
    [sits(AT_WINDOW.option, AT_WINDOW.price), soon, another],
  ]),
]);
const LOLLIPOP = 104001303;
/** Words of a heroine as the two set out for the meal. With the last line she gives the player something sweet. */
const setOut: readonly [npcId: number, ...lines: [string, string, gives: string]][] = [
  [4, '带路。', '路过吃的，问我一声。', '给。棒棒糖，一根，真的。'],
  [11, '脚说好，我也说好。', '闻见什么，就问问我。', '这根糖说，它想跟你走！'],
  [18, '走！你带路！', '路过吃的，问我两遍！', '糖给你。……不许塞回来。'],
];
/** Id of the heroine's words if it gets too late for the meal. */
const GIVES_UP = 95;
const givesUp: readonly LoveTreatDialogueRow[] = (
  [
    [4, '没吃成。改天，我记着。'],
    [11, '肚子先睡了。改天再叫醒它！'],
    [18, '太晚啦，我先回！改天还算数！'],
  ] as const
).map(([npcId, dialogue]) => ({ id: 100 * npcId + GIVES_UP, player: 1, dialogue, nextDelay: 4, effect: ['END_TREAT'] }));
const settingOut = setOut.flatMap(([npcId, ...lines]) =>
  lines.map((dialogue, i): LoveTreatDialogueRow => {
    const id = 100 * npcId + 90 + i;
    const bLast = i === lines.length - 1;
    return { id, player: 1, dialogue, ...(bLast ? { effect: ['ADD_ITEM'], effectParam: [[String(LOLLIPOP), '1']] } : { nextIds: [id + 1] }) };
  }),
);
const askedAbout: readonly LoveTreatDialogueRow[] = all.flatMap(({ npcId, about }) =>
  places.flatMap(({ tag }, i) => ([0, 1] as const).map((no) => ({ id: lineId(npcId, i, no), player: 1, dialogue: about[tag][no] }))),
);
/** Chance that the heroine agrees to a favourite place, by its position in the list. */
const FAVOURITE_CHANCES = [0.7, 0.5, 0.4, 0.5] as const;
/** Chance that the heroine agrees to any other place. */
const OTHER_CHANCE = 0.3;
export const favourites: readonly LoveTreatFavorityRow[] = all.flatMap(({ npcId, block, likes }) =>
  STAGES.flatMap((stage) =>
    Object.entries(likes).flatMap(([mood, liked], m) => {
      const best: Place[] = [...(stage >= CANDLE_STAGE ? [CANDLE as Place] : []), ...liked];
      return [...new Set([...best, ...places.map(({ tag }) => tag)])].map((favority, k): LoveTreatFavorityRow => {
        const i = indexOf(favority);
        return {
          id: 100_000 * npcId + 1000 * stage + 100 * m + k,
          npcId,
          stage,
          mood: mood as LoveTreatFavorityRow['mood'],
          favority,
          price: places[i]!.price,
          ratio: k < best.length ? FAVOURITE_CHANCES[k]! : OTHER_CHANCE,
          enquireLikeDialogueId: lineId(npcId, i, 0),
          enquireUnlikeDialogueId: lineId(npcId, i, 1),
          storyId: storyId(block, favority === CANDLE && stage >= TOGETHER ? AT_WINDOW.turn : i),
        };
      });
    }),
  ),
);
export const outToEat: readonly LoveTreatDialogueRow[] = [...settingOut, ...askedAbout, ...givesUp];
