/*
 * Tells the story of the cottage and wires it up: task steps, the menu at its door, the dialogues
 * and texts, and the way in. The town's star opens the first step, which sends the player to the
 * office for the `KEY` talk. Each later step waits for a message, and its reward is often what the
 * next step needs: shovels before clearing land, the statue before placing it, the brick table
 * before setting it up. So steps can't be reordered without moving their rewards.
 */
import { BRICK_TABLE, buildings, DINING_TABLE, LOOK_AT, RED_ROOF, STAND_BY, STATUE, storyOf } from '#content/goods/manor';
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, type Reply, tellWith } from '#content/goods/talk';
import type { Offers } from '#content/wayIn';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';

/**
 * Adds the speaker `director`, whose lines then begin with `director/` and a mood.
 */
const story = tellWith({ director: ['方主任', 'Director'] });

/**
 * Item ids for `rewardItems`, where each pair is an id and an amount: `[GOLD, 300]`.
 */
const [GOLD, COIN, SHOVEL] = [2, 115_000_002, 115_000_003];
const [OFFICE, LAND] = ['BuildingConvenienceCenter', 'ManorHouse'];
/**
 * Both the id of the first step and the one that `manorBegins` offers, so the two can't drift
 * apart.
 */
const INVITED = 215_103_010;
/** After this step the family lives in the cottage: nights, the parents' talks and gloves depend on it. */
const HOMESTEAD = 19_028_500;
/**
 * The deed of the `HOMESTEAD` step compares with this story id, so hearing the story at the door
 * completes that step.
 */
const COTTAGE = 19_004_350;
const KEY = 315_103_010;
const AWAITED = 315_103_090;

/** The story of the cottage, from a key without a door to a table with four chairs. It begins when the town has chosen its star. */
export const manor: Told = series(615_103_010, BRANCH, [
  {
    id: INVITED,
    preTitle: '家园：',
    title: '一把没有门的钥匙',
    shortDesc: '去便民中心找方主任',
    desc: '方主任的抽屉里有把钥匙，响了三天。她翻遍了登记簿，说是找你的。',
    ...talkAt(OFFICE, '钥匙在叫我？', KEY),
  },
  {
    id: HOMESTEAD,
    preTitle: '家园：',
    title: '门在这儿',
    shortDesc: '去家园，敲敲小屋的门',
    desc: '钥匙揣进口袋就不响了。走到岔路口，它又响了一声：左边。',
    tip: '家园在新区西边。顺着林子边的小路进去，绕到小屋门前，点“进入小屋”。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', COTTAGE],
    receiveTaskPathPointId: LAND,
    rewardItems: [
      [RED_ROOF, 1],
      [SHOVEL, 2],
      [GOLD, 300],
    ],
  },
  {
    id: 215_103_020,
    preTitle: '家园：',
    title: '请树挪一挪',
    shortDesc: '开一块地',
    desc: '妈妈站在门口，用手比了一张饭桌。比到一半，碰着一棵树。树说，抱歉。',
    tip: '在小屋门前点“布置家园”，再点“开地”，点一块有铲子牌的林子。三乘三，九格。',
    deed: ['MSG_MANOR_CHANGE_FOUNDATION', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: LAND,
    rewardItems: [[STATUE, 1]],
  },
  {
    id: 215_103_030,
    preTitle: '家园：',
    title: '给他找个地方站',
    shortDesc: '立起打工人雕像',
    desc: '镇上送来一座雕像。爸爸说像你，小禾说像爸爸，妈妈说，像还没吃饭。',
    tip: '“布置家园”里把雕像往上拉，放在空地上，打勾。放错了还能挪。',
    deed: ['MSG_MANOR_PUT_WORKER_STATUE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: LAND,
    rewardItems: [[BRICK_TABLE, 1]],
  },
  {
    id: 215_103_040,
    preTitle: '家园：',
    title: '桌腿认得你',
    shortDesc: '放好搬砖桌',
    desc: '雷叔用你第一天搬的砖垒了两条桌腿。他说，那天你摔了三块，他都记着呢，垫在底下了。',
    tip: '桌子过几个钟头织好一副手套，关了游戏也在织。走到跟前点“看看”，就能收。',
    deed: ['MSG_MANOR_PUT_BRICK_TABLE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: LAND,
    rewardItems: [[DINING_TABLE, 1]],
  },
  {
    id: 215_103_050,
    preTitle: '家园：',
    title: '屋里也要有人坐',
    shortDesc: '给小屋添 %c/%m 件家具',
    desc: '饭桌放外面，那里面呢？小禾在地上画了一张床、一个柜子，自己先躺上去试了试。',
    tip: '在小屋门前点“装修”。家具店里的、家里带来的，都能摆。住得越舒服，存钱罐响得越勤。',
    deed: ['MSG_MANOR_HOUSE_PUT_FUNITURE', '', 'ACCUMULATE', 3, 'early'],
    receiveTaskPathPointId: LAND,
    rewardItems: [[COIN, 30]],
  },
]);
/** The story begins once the town has its star, after step 19028007 of the flood's stories. Then the lane to the land is free. */
const manorBegins = asks(INVITED, [8, 17], 'PLOTTASK(19028007)>2');

/** Options at the door of the cottage: id, text on the button, the player's words, and effects. */
const door: readonly (readonly [id: number, name: string, says: string, effects: OptionRow['effects'], does?: OptionRow['does']])[] = [
  [515_103_010, '进屋', '我回来了。', [opens('vHouseNewBrowsingDialog', { houseId: 1 })]],
  [515_103_020, '装修', '这柜子，再往左一点。', [opens('vHouseNewDecorationDialog', { houseId: 1 })], ['MSG_MANOR_HOUSE_PUT_FUNITURE']],
  [
    515_103_030,
    '布置家园',
    '出去看看地。',
    [{ do: 'scene', name: 'vManorScene' }],
    ['MSG_MANOR_CHANGE_FOUNDATION', 'MSG_MANOR_PUT_WORKER_STATUE', 'MSG_MANOR_PUT_BRICK_TABLE'],
  ],
  [515_103_040, '存钱罐', '罐子，响一声。', [opens('vManorHouseCoinDialog')]],
  [515_103_050, '核心工坊', '动动手。', [opens('vManorCoreDialog')]],
];
/**
 * The player's words are skipped here, because the `COTTAGE` story uses them in its replies.
 * Spreading an undefined `does` adds no key, so options without messages stay free of it. The
 * messages must match the deeds of the steps letter for letter, odd spellings included. `LOOK_AT`
 * stands apart since it belongs to the buildings, not to the door.
 */
const manorOptions: readonly OptionRow[] = [
  ...door.map(([id, name, , effects, does]) => ({ id, name, effects, ...(does && { does }) })),
  { id: LOOK_AT, name: '看看', effects: [opens('vManorBuildingUpgradeDialog')] },
];
/** Option at the player's own statue. */
export const standBy: Offers[string] = { id: STAND_BY, name: '陪他站一会儿', feelNum: 3, needMins: 10, once: 'day' };

/** Texts about the buildings on the land, by the name of their drawing. */
const seen: Readonly<Record<string, string>> = {
  coop: '母鸡看了你一眼，往旁边挪了挪，露出一个还热着的地方。',
  onions: '小葱站成两排，最矮的那根踮着脚。',
  mushroomLog: '木头上的蘑菇挤了挤，给你让了个座。太小了，谢谢。',
  woodpile: '柴垛码得整整齐齐。最上面那根是爸爸放的，它歪着。',
  lotusPond: '青蛙咽下一句话，假装自己是荷叶。',
  hives: '蜜蜂进进出出，黄箱的和蓝箱的在半路上点了点头。',
  toolShed: '墙上画着铲子的影子，一把一个，有两个影子空着。',
  brickTable: '茶还是温的。桌上有一副手套，手指头朝着你。',
  statue: '他举着砖，笑着。鸟在他头上住下了，也交了租，一根羽毛。',
};
/**
 * The replies at the cottage come from `door` too, and each ends with the id of its option, so a
 * new entry there shows up in both the menu and the options. The last reply has no id and merely
 * leaves. Each building gets a story whose text is found by its drawing; the `!` only quiets the
 * type checker, so a building added to `buildings` needs a text in `seen` as well.
 */
const manorStories: StoryRow[] = [
  ...story(KEY, [
    ['director/talk', '新区西边有间小屋。发大水那天它自己漂上了坡，停得很正，脚垫都没湿。'],
    ['role/wow', '自己漂上去的？'],
    ['director/smile', '我登记了三遍：无主，无损，有烟囱。第四遍，我写了你家的名字。'],
    ['>sad', '你看着那一行字。这一年你填过很多张表，“住址”那一栏，从来没用过钢笔。'],
    [
      'director/smile',
      '拿好。屋后头是林子，要地就跟树商量，带把铲子，别带斧头。',
      [asked('跟树商量？', '铲一下地，它们就懂了。这儿的树，见过世面。'), asked('我爸妈知道吗？', '在路上了。你妈只问了一句：放不放得下饭桌？')],
    ],
  ]),
  ...story(COTTAGE, [
    [
      null,
      '小屋的烟囱冒着一点烟，门虚掩着，像刚说完“进来吧”。',
      [...door.map(([id, name, says]): Reply => [name, says, undefined, id]), ['下次再来', '我就看看它还在不在。']],
    ],
  ]),
  ...story(AWAITED, [[null, '屋里的人听出了你的脚步，把门开了一条缝。']]),
  ...buildings.map(([id, , look]): StoryRow => ({ id: storyOf(id), narrator: seen[look]! })),
];

/**
 * The story has an opening in his life only. The thanks hang on the id of the last step, so they
 * must move if another step is added after it.
 */
export default wayIn({
  asksHim: [manorBegins(140)],
  series: [manor],
  stories: manorStories,
  options: manorOptions,
  thanks: [[215_103_050, 'mother/happy', '都坐下了。谁还站着？来，坐我边上。']],
});
