/*
 * Tells the pig farm story as a chain of quest steps, the talks that go with them, and the options
 * that act on the game. Two steps are finished by a talk through `talkAt`; the others wait for a
 * game message named in `deed`, usually counted up to 1. Shared number constants hold the parts
 * together: a step names a talk's id, a line in that talk carries an option's id, and `offers`
 * gives that option its effect. The default export bundles the start conditions, steps, talks and
 * options for `wayIn`.
 */
import { BRAN, CORN, SILAGE } from '#content/goods/pigs';
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, type Reply, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * Item id used as the first number of a reward pair, so `[GOLD, 40]` gives 40 of item 2.
 */
const GOLD = 2;
/**
 * Ids of quest steps. Names and numbers pair up by position, so a name added in the middle needs
 * its number at the same place. `COME` is both the id of the first step and the one `pigsBegin`
 * asks about, which ties the call to the start of the chain.
 */
const [COME, AGREE, BOX, NEIGHBOUR, ORDER] = [19_030_002, 19_030_003, 19_030_004, 19_030_053, 19_030_054] as const;
/**
 * Ids of talks. `BUS` and `KNOCKS` are handed to `talkAt` by their steps, while `AGREEMENT` is the
 * value that the 合伙 step compares with `EQUAL`: finishing a different talk does not complete it.
 * The same constants key the lines in `pigStories`.
 */
const [BUS, AGREEMENT, BOXES, ROAD, KNOCKS] = [319_040_010, 19_030_010, 19_030_030, 19_030_035, 319_040_050] as const;
/** Ids of the options in these talks. */
export const CHOOSE_BOX = 519_040_020;
/**
 * These two appear both in the replies made by `does` and in `offers` at the end. The ids must
 * agree, or choosing the reply would not reach its effect.
 */
const [GO_HOME, GET_ON] = [519_040_060, 519_040_070] as const;
/**
 * `STOP` is the place of the first talk and also the path point of the next two steps, so the
 * player stays around the bus stop until the box is opened.
 */
const [HEAD, STOP] = ['NPCVillageHead', 'BuildingBusStop'] as const;

/**
 * Makes a reply that triggers an option: the label on the button is also what is said, and
 * `effect` is an option id such as `GET_ON`. Replies written as a plain pair, like 等会儿再去, carry no
 * effect and just continue the talk.
 */
const does = (says: string, effect: number): Reply => [says, says, 0, effect];

/** How the player gets a pig farm, from the first call of 马村长 to the first orders. */
const pigs: Told = series(619_040_010, BRANCH, [
  {
    id: COME,
    preTitle: '白马村：',
    title: '村长来电话',
    shortDesc: '去火车站坐白马村班车',
    desc: '马村长在电话里喊：回来！有好事！他一直以为电话也是喇叭。对面楼的人也知道了。',
    ...talkAt(STOP, '这车回村吗？', BUS),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: AGREE,
    preTitle: '白马村：',
    title: '合伙',
    shortDesc: '与村长达成合作',
    desc: '村里空着一排猪舍，对联年年贴，就是没人住。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', AGREEMENT],
    receiveTaskPathPointId: STOP,
    rewardItems: [[GOLD, 40]],
  },
  {
    id: BOX,
    preTitle: '白马村：',
    title: '会哼的箱子',
    shortDesc: '开个盲盒',
    desc: '三只箱子，三种哼法。村长说哪只都一样，说完自己先挑了半天。',
    deed: ['MSG_PIG_OPEN_BOX', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: STOP,
    // Exactly the best recipe: a player who cooks all of it at once gets the best feed without knowing why.
    rewardItems: [
      [CORN, 30],
      [SILAGE, 18],
      [BRAN, 12],
    ],
  },
  {
    id: 219_040_010,
    preTitle: '猪场：',
    title: '第一锅',
    shortDesc: '在大锅里煮一锅猪食',
    desc: '锅比你还大。方子没人说，只说以前有人煮对过一次，全村的猪都飘起来了。',
    tip: '把三样都放进去试试。篱笆后头的鼻子会告诉你对不对。',
    deed: ['MSG_PIG_MAKE_FOODS', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmPan',
    rewardItems: [[GOLD, 60]],
  },
  {
    id: 219_040_020,
    preTitle: '猪场：',
    title: '敲锣之前',
    shortDesc: '往食槽里倒猪食',
    desc: '先倒食，再敲锣。反过来的人，被二十双眼睛看过。',
    tip: '早上九点前、傍晚五点后，锣就是开饭。别的时候它们只是过来看看你。',
    deed: ['MSG_PIG_PUT_FOODS', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmThough',
    rewardItems: [[GOLD, 60]],
  },
  {
    id: NEIGHBOUR,
    preTitle: '猪场：',
    title: '有人敲门',
    shortDesc: '找马村长问问谁来了',
    desc: '猪场有门了，第二天就有人敲。敲门的人说他只是路过，手里拿着绳子。',
    ...talkAt(HEAD, '谁在敲门？', KNOCKS),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: ORDER,
    preTitle: '猪场：',
    title: '两头猪崽',
    shortDesc: '把猪崽装上邻居的车',
    desc: '邻居家院子太安静，他想要两头猪崽。村长说，这叫缺什么补什么。',
    tip: '在猪场的牌子上接单，再去装车。闸抬起来上车，放下去回家。',
    deed: ['MSG_PIG_FINISH_ORDER', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmSign',
    rewardItems: [[GOLD, 120]],
  },
  {
    id: 219_040_030,
    preTitle: '猪场：',
    title: '一人一张床',
    shortDesc: '再盖一间猪舍',
    desc: '昨晚有一头坐在门口，假装在看月亮。',
    tip: '没床的猪，会有几头半夜走掉。走到空地基前就能盖。',
    deed: ['MSG_PIG_BUILD_HOUSE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmSign',
    rewardItems: [[CORN, 40]],
  },
  {
    id: 219_040_040,
    preTitle: '猪场：',
    title: '花是谁送的',
    shortDesc: '在爱心猪舍配一对猪',
    desc: '她叼着一朵花站了半天，谁路过都递一下，递给你的时候有点勉强。',
    tip: '公猪在猪场的牌子上买。头上冒爱心的，就是愿意见客的。',
    deed: ['MSG_PIG_MATING', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmBreed',
    rewardItems: [[GOLD, 200]],
  },
  {
    id: 219_040_050,
    preTitle: '猪场：',
    title: '一窝哼哼',
    shortDesc: '到爱心猪舍抱出小猪',
    desc: '门里先是一声哼，然后是五声。村长说他听见的是六声，他把自己也算了。',
    deed: ['MSG_PIG_OUT_CHILD', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'PigFarmBreed',
    rewardItems: [[GOLD, 300]],
  },
]);
/** The story begins when 马村长, the village head, calls during the day. The player must have enough money to lose some. */
const pigsBegin = asks(COME, [7, 17]);

/**
 * `story` returns a list for each talk, spread here into one flat array. A line is a speaker with
 * a mood and a text, and `null` marks narration without a speaker. The optional third element
 * holds replies: `does` attaches an effect, a pair only speaks, and `asked` adds an answer from
 * the named speaker. In `AGREEMENT` the way home is offered on the first line, before the deal is
 * struck.
 */
const pigStories: StoryRow[] = [
  ...story(BUS, [
    [null, '班车停在站前，车门开着，里面坐着三个人和一只鹅。'],
    ['ma/happy', '喂！喂喂！后面的听得见吗！'],
    ['role/wow', '……村长，我就在您旁边。'],
    ['ma/smile', '哦。那我小点声！上车！村里有好事，路上不能说，鹅听得懂！', [does('上车', GET_ON), ['等会儿再去', '等会儿再去']]],
  ]),
  ...story(AGREEMENT, [
    ['ma/happy', '看见没有！六间猪舍！对联是我写的，横批也是我写的！', [does('今天先回家', GO_HOME), ['猪舍不错', '猪舍不错。']]],
    ['role/talk', '猪呢？'],
    ['ma/sad', '……对联写得太好，没人舍得住。'],
    [null, '风吹过六扇小门，六条布帘一起点头。'],
    [
      'ma/talk',
      '你出力，我出嗓子。卖的钱归你，热闹归村里。干不干！',
      [asked('干', '好！！（隔壁村的狗叫了。）', 'ma'), asked('我不会养猪', '它们会！你在旁边学！', 'ma'), asked('您先小点声', '这就是小声！', 'ma')],
    ],
    ['ma/smile', '成了！头一窝猪我都备好了，就在箱子里。我没看，看了就不灵。'],
  ]),
  ...story(BOXES, [
    [null, '三只箱子在草地上挪来挪去，其中一只正在往家走。'],
    ['ma/happy', '盲盒！城里人都这么买东西，我从广播里学的！'],
    ['role/wow', '它们在动。'],
    ['ma/talk', '动就对了！不动的我退回去了！', [does('挑一只', CHOOSE_BOX), ['我再听听', '我再听听'], does('今天先回家', GO_HOME)]],
  ]),
  ...story(ROAD, [
    ['ma/smile', '它认得你了。你走一步，它哼一声。'],
    ['role/smile', '那怎么带它去猪场？'],
    ['ma/happy', '坐车！我给它留了靠窗的位子！'],
    [null, '它上车的时候看了你一眼，意思是：你坐后面。'],
  ]),
  ...story(KNOCKS, [
    ['ma/happy', '隔壁的！来三趟了！头一趟借盐，第二趟还盐，第三趟说实话！'],
    ['role/talk', '什么实话？'],
    ['ma/talk', '他家院子太静，夜里听得见自己想事。想要两头猪崽，吵一吵。'],
    [
      'role/smile',
      '那……卖给他？',
      [asked('它们舍得吗？', '就隔一道篱笆！它们天天过去，现在算搬家！', 'ma'), asked('他给多少？', '比集上多！他说那是给自己买觉睡！', 'ma')],
    ],
    ['ma/smile', '单子贴牌子上了。你接了，车就来。闸门是我新漆的，别撞。'],
  ]),
];

/**
 * Both heroes get the same opening call and differ just in the number passed to `pigsBegin`, 59
 * and 66. The names in `offers` repeat the labels used in the talks, so change them together.
 * `firstRide` performs an action, while `leaveVillage` sends a message. `thanks` is tied to
 * 219_040_050, the last step of the chain.
 */
export default wayIn({
  asksHim: [pigsBegin(59)],
  asksHer: [pigsBegin(66)],
  offers: {
    firstRide: { id: GET_ON, name: '上车', effects: [{ do: 'act', verb: 'pig.village' }] },
    leaveVillage: { id: GO_HOME, name: '今天先回家', effects: [{ do: 'send', message: 'CLOSE_PIG_STORY' }] },
  },
  series: [pigs],
  stories: pigStories,
  thanks: [[219_040_050, 'ma/happy', '喂！喂！添丁啦！全村都听见没有？我先哼一声！']],
});
