import { cropOf } from '#content/goods/crops';
import { toolOf } from '#content/goods/farmTools';
import { opens } from '#content/goods/opens';
import { asks, BRANCH, MAIN, nights, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, type Reply, tellWith } from '#content/goods/talk';
import { CARRYING, WASHING } from '#content/goods/townWork';
import type { Offers } from '#content/wayIn';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';
import { play_method } from '@/zvframework/Const';

const director = ['方主任', 'Director'] as const;
const story = tellWith({ director });

const GOLD = 2;
/** Item id of the director's slip: once it is used, the town asks for a fifth less. */
const SLIP = 116_103_010;
/** The ticket that skips father's operation, so that the player needn't save for it any more. */
const SLEEP_OVER_IT = 10_002_537;
const [BUN, NOODLES, CONGEE, GINGER] = [104_001_001, 104_001_014, 104_001_104, 104_001_605];
const [CLINIC, PIER, PARK, STATION, OFFICE, HOSPITAL, TOWER, FIELDS] = [
  'Buildinglinic',
  'NPCFishMan',
  'BuildingPark',
  'BuildingTrainStation',
  'BuildingConvenienceCenter',
  'BuildingHospital',
  'BuildingZhongLou',
  'BuildingAgriculturalCenter',
];
/** Path point: the nearest of the player's garden beds that needs work. */
const BEDS = 'ownBeds';
const talk = (n: number): number => 316_101_000 + 20 * n;
const wet = '有水的梦：';

/**
 * A step that asks for the materials of a survey stage. The talk with the doctor afterwards is the next step; `STEP` in the rules relies on these
 * ids.
 */
const survey = (stage: number, title: string, desc: string): Step => ({
  id: 216_101_010 + 20 * stage - 10,
  preTitle: wet,
  title,
  shortDesc: '去街坊诊所交齐清单上的东西',
  desc,
  tip: '在街坊诊所点“噩梦调查”。一样一样交，交一样，领一样谢礼。缺什么，小贾的后货架上多半有。',
  deed: ['MSG_FINISH_NIGHTMARE_STAGE', '', 'EQUAL', stage, 'early'],
  receiveTaskPathPointId: CLINIC,
});
const after = (stage: number, step: Omit<Step, 'id' | 'preTitle'>): Step => ({ id: 216_101_010 + 20 * stage, preTitle: wet, ...step });

const DREAM = 216_101_010;
/** The nightmares: everybody in town dreams the same. */
export const dreams: Told = series(616_101_010, BRANCH, [
  {
    id: DREAM,
    preTitle: wet,
    title: '醒来摸了摸床单',
    shortDesc: '去街坊诊所找陆医生',
    desc: '你梦见水从门缝里进来，很有礼貌，先换了鞋。醒来床单是干的，拖鞋朝着门外。',
    ...talkAt(CLINIC, '我梦到水了', talk(0)),
  },
  survey(1, '做梦要用的东西', '陆医生说，梦到什么就带什么来。他要看看，是梦像东西，还是东西像梦。'),
  after(1, {
    title: '再睡一次',
    shortDesc: '睡一觉，记住梦',
    desc: '陆医生给你一个本子，封面写着“别给病人看”。枕头底下还有一支笔，笔也睡不着。',
    ...nights(1),
  }),
  survey(2, '第二张单子', '第二张单子短一点，字更抖。陆医生说是墨水抖，不是手。'),
  after(2, {
    title: '问问不做梦的人',
    shortDesc: '去永河码头找鲁伯',
    desc: '全镇只有鲁伯说他没做梦。他三天没合眼了。',
    ...talkAt(PIER, '您没梦到水？', talk(1)),
  }),
  survey(3, '第三张单子', '候诊的长椅坐满了。大家都说陪别人来的，别人也这么说。'),
  after(3, { title: '全镇早睡', shortDesc: '睡一觉', desc: '陆医生贴了张通知：今晚全镇早睡，谁先醒谁烧水。水壶表示不想参加。', ...nights(1) }),
  survey(4, '第四张单子', '单子背面画着一条线，从诊所的窗台画到药柜第三格。他说是随手画的。'),
  after(4, {
    title: '线画到哪儿',
    shortDesc: '去街心公园问问老人家',
    desc: '葛老爷子看了看那条线，把牌放下了。他这辈子没在出牌的时候放下过牌。',
    ...talkAt(PARK, '这条线是什么？', talk(2)),
  }),
  survey(5, '最后一张单子', '最后一张单子上，他把“调查”两个字划掉了，写上“准备”。'),
  after(5, {
    title: '别告诉病人',
    shortDesc: '去街坊诊所听结果',
    desc: '陆医生把五张单子叠在一起，对着灯。五条线连成了一条河。',
    ...talkAt(CLINIC, '结果怎么样？', talk(3)),
    rewardItems: [[GOLD, 260]],
  }),
  {
    id: 216_102_010,
    preTitle: '涨水：',
    title: '河换了件衣服',
    shortDesc: '去永河码头看水',
    desc: '早上的永河是黄的。它从来不穿黄的。',
    tip: '超市的东西在涨价，先把碗柜填满。住得高的人家，门都开着。',
    ...talkAt(PIER, '它怎么黄了？', talk(4)),
    rewardItems: [[GOLD, 120]],
  },
]);
const dreamsBegin = asks(DREAM, [8, 17], 'FLOODSTAGE==0');

const GOODBYE = 216_102_110;
/** The parents leave for higher ground. */
export const goodbye: Told = series(616_102_110, BRANCH, [
  {
    id: GOODBYE,
    preTitle: '涨水：',
    title: '锅也要去',
    shortDesc: '去永兴站送爸妈和小禾',
    desc: '姨妈家在山上，窗户外面是云。妈妈说就住几天。她带了锅，带锅就不是几天。',
    ...talkAt(STATION, '我送你们上车', talk(5)),
    rewardItems: [[NOODLES, 2]],
  },
  // This step isn't on the task card. The parents are back after a week, unless the flood comes first.
  { id: 216_102_120, title: '', ...nights(7) },
]);
// Waits until the family has come to town and its debts are paid, because that story is told in a dry town.
const goodbyeBegins = asks(GOODBYE, [16, 20], 'FLOODSTAGE==2&&PLOTTASK(216102010)>2&&PLOTTASK(20504)>2');

const ASK = 19_020_750;
/** The question whether the flood may come. Without a yes the town stays dry, and the story stays at this step. */
export const lastBag: Told = series(616_102_210, BRANCH, [
  {
    id: ASK,
    preTitle: '涨水：',
    title: '最后一个沙袋',
    shortDesc: '去便民中心，想好了再答应方主任',
    desc: '方主任手里有一张表，最后一栏空着，写着你的名字。她说不急，河也说不急。',
    tip: '在便民中心点“打开闸门”。答应了，今天就到这儿，明早七点起往高处搬，晚上七点水来。房租会退，钱和东西都在你身上；车要修，房子要大家一起盖。不答应，日子照旧过。',
    deed: ['MSG_AGREE_ENTER_CATA3', '', 'NONE', 1],
    receiveTaskPathPointId: OFFICE,
  },
]);
const lastBagBegins = asks(ASK, [8, 18], 'FLOODSTAGE==2&&PLOTTASK(216102110)>2');

const AWAKE = 19_020_200;
const [anew, fed] = ['重建：', '温饱：'];
const radish = cropOf('萝卜');
/** Radishes that the town's kitchen asks for. The player is given three, and three garden beds bring the others, even with a small harvest. */
const RADISHES = 12;
/** In summer no radishes grow, and the story goes on without them. */
const SUMMER = 'DAY>=150&&DAY<243';
/** The talk that gives three beds of the farm to a player without land. */
const TAKE_LAND = 511_001_010;
const houses = (id: number, count: number, title: string, desc: string, rewardItems: Step['rewardItems']): Step => ({
  id,
  preTitle: anew,
  title,
  shortDesc: '修好 %c/%m 栋房子',
  desc,
  tip: '点右上角的“重建”，挑一栋：洗掉门口的泥，交齐材料，它就站起来了。洗街、搬砖、炼钢、锯木，镇上当场给工钱，带回来的料归你，交给哪家，哪家谢你。建材店也卖，贵。',
  deed: ['MSG_REBUILT_NUM', '', 'GREATOREQUAL', count, 'early'],
  receiveTaskPathPointId: OFFICE,
  rewardItems: rewardItems!,
});
/** Tip for the later houses: by then the button for the rebuilding is called 温饱, because the town lacks food. */
const STILL_MUDDY = '点右上角的“温饱”，翻到“灾后重建”，挑一栋。还是老办法：洗泥，交料，它就站起来。';
/** From the hospital to the medal ceremony, and on to food for the rebuilt town. */
export const rebuilding: Told = series(616_103_010, MAIN, [
  {
    id: AWAKE,
    preTitle: anew,
    title: '天花板是陌生人',
    shortDesc: '在永兴医院醒过来',
    desc: '天花板是白的，被子是白的，陆医生的脸也是。他说你睡了一整天，打呼噜，全病房都放心了。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', AWAKE, 'early'],
    receiveTaskPathPointId: HOSPITAL,
    rewardItems: [
      [GOLD, 200],
      [CONGEE, 4],
    ],
  },
  {
    id: 216_103_010,
    preTitle: anew,
    title: '名单上的你',
    shortDesc: '去便民中心报个到',
    desc: '方主任站在门口点名，点一个，应一声。点到你那儿，她点了三遍。',
    ...talkAt(OFFICE, '叫我？', talk(7)),
    rewardItems: [
      [BUN, 6],
      [GINGER, 4],
    ],
  },
  {
    id: 216_103_020,
    preTitle: anew,
    title: '还给街一个颜色',
    shortDesc: '清洁街道一次',
    desc: '泥把整条街涂成了一个颜色。方主任递给你一把水枪：底下的颜色还在，叫它们出来。',
    tip: '在便民中心点“清洁街道”。左边开车，右边瞄准，松手省水。',
    deed: ['MSG_FINISH_CLEAN_STREET', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: OFFICE,
    rewardItems: [[GOLD, 80]],
  },
  houses(216_103_030, 1, '第一扇门', '一栋房子先有门，才有人敲。街坊们商量好了，谁家先修好，大家先去谁家吃饭。', [[GOLD, 100]]),
  {
    id: 19_022_002,
    preTitle: anew,
    title: '喂喂，听得见吗',
    shortDesc: '去永兴钟楼听葱葱试音',
    desc: '葱葱把天线架在钟楼上。第一句话全镇都听见了，因为她忘了关喇叭。',
    ...talkAt(TOWER, '我来听试音', talk(8)),
    rewardItems: [[GOLD, 60]],
  },
  houses(216_103_040, 4, '四扇亮着的窗', '晚上从帐篷里往外数，亮着的窗户一只手数得过来。现在差一根手指。', [
    [GOLD, 120],
    [SLIP, 1],
  ]),
  {
    id: 19_022_103,
    preTitle: anew,
    title: '地里有人咳嗽',
    shortDesc: '去助农中心看看谁回来了',
    desc: '水退到田埂下面，田埂上坐着一排人。谷技术员说他们没约好，就是都早醒了。',
    ...talkAt(FIELDS, '你们都回来啦？', talk(9)),
    rewardItems: [[GOLD, 80]],
  },
  { ...houses(216_103_050, 8, '一条街的样子', '八栋房子站在一起，就会互相问好。雷叔说那是风。', [[GOLD, 160]]), tells: talk(15) },
  {
    id: 216_103_090,
    preTitle: anew,
    title: '台子是门板搭的',
    shortDesc: '去便民中心门口的大会',
    desc: '通知上写着：请穿干净的鞋。后面补了一行：没有也来。',
    tip: '在便民中心点“去开大会”。',
    deed: ['MSG_FINISH_CATA_AWARDS', '', 'NONE', 1],
    receiveTaskPathPointId: OFFICE,
    rewardItems: [[GOLD, 200]],
    tells: talk(16),
  },
  {
    id: 216_103_100,
    over: SUMMER,
    preTitle: fed,
    title: '锅开了，没有菜',
    shortDesc: '去助农中心问问菜在哪儿',
    desc: '会开完了，门板各回各家。汤婶的大锅还架在街上，水开着，里面只有她自己的脸。',
    ...talkAt(FIELDS, '锅开了，菜呢？', talk(13)),
    rewardItems: [
      [radish.seedId, 6],
      [radish.itemId, 3],
      [toolOf('锄头'), 1],
    ],
  },
  {
    id: 216_103_110,
    over: SUMMER,
    preTitle: fed,
    title: '明天的汤，今天种',
    shortDesc: '在自家地里播种 %c/%m 块',
    desc: '谷技术员说，萝卜夜里长个儿，白天装作没长。五点前种下，明早就能拔。',
    tip: '点锄头翻土，再点“种子”里的萝卜，右边点“播种”。三块地就够，下午五点前种下，明早来拔。',
    deed: ['MSG_DO_SEEDING', '', 'ACCUMULATE', 3],
    receiveTaskPathPointId: BEDS,
    rewardItems: [[BUN, 2]],
  },
  {
    id: 216_103_120,
    over: SUMMER,
    preTitle: fed,
    title: '十二个萝卜进城',
    shortDesc: '给镇上送一样菜',
    desc: '早上去地里，先说声早，再拔。它们拽得紧，是因为没进过城。',
    tip: '熟了的萝卜站上去点“收获”。凑齐十二个，到便民中心点“给大锅送菜”。',
    deed: ['MSG_TOWN_FED_NUM', '', 'GREATOREQUAL', 1, 'early'],
    needs: [[radish.itemId, RADISHES]],
    source: BEDS,
    receiveTaskPathPointId: OFFICE,
    rewardItems: [[NOODLES, 2]],
  },
  {
    ...houses(216_103_130, 12, '吃饱了有力气', '锅边排着队，一半的人端着碗，没有桌子。雷叔说先有墙，桌子就有地方靠。', [[GOLD, 200]]),
    tip: STILL_MUDDY,
  },
  {
    ...houses(216_103_140, 20, '帐篷街搬家', '二号帐篷搬走了，三号也在叠被子。剩下的人夜里把话说得响一点，好让街显得满。', [[GOLD, 300]]),
    tip: STILL_MUDDY,
  },
]);

const STAR = 19_028_001;
const famous = '影响之星：';
/** The contest for the star of the town, which lasts fifteen days. */
export const star: Told = series(616_104_010, MAIN, [
  {
    id: STAR,
    preTitle: famous,
    title: '你被提名了',
    shortDesc: '去便民中心问问是谁提的',
    desc: '墙上贴着红纸，第一个名字是你的。字写得很丑，全镇都认得是雷叔的。',
    ...talkAt(OFFICE, '谁写的我？', talk(10)),
    rewardItems: [[GOLD, 100]],
  },
  {
    id: 19_028_002,
    preTitle: famous,
    title: '十五天照常过',
    shortDesc: '等评选结束',
    desc: '方主任说，拉票没有用。大家看的是你不知道有人在看的时候。',
    tip: '“影响力”里写着街坊们记得你什么。便民中心的“限时提交”，交一样，大家多记一样。',
    deed: ['MSG_INFLUENCE_STAR_OVER', '', 'NONE', 1],
  },
  {
    id: 19_028_003,
    preTitle: famous,
    title: '票数出来了',
    shortDesc: '去便民中心领结果',
    desc: '票箱是米缸改的。倒出来的票里有三粒米，也算数。',
    tip: '在便民中心点“影响力结算”。',
    // This step ends when the player takes the result of the last round. Unread results of earlier rounds are shown first.
    deed: ['MSG_RECEIVE_INFLUENCE_STAR_REWARD', '3', 'NONE', 1, 'early'],
    receiveTaskPathPointId: OFFICE,
  },
  {
    id: 19_028_007,
    preTitle: famous,
    title: '路障搬开了',
    shortDesc: '去便民中心听方主任说一句话',
    desc: '新区西边那条小路，路障不见了。有人看见它自己走的，那人是老七。',
    ...talkAt(OFFICE, '什么话？', talk(11)),
    rewardItems: [[GOLD, 300]],
  },
]);
const starBegins = asks(STAR, [8, 17], 'FLOODSTAGE==4&&SINCEFLOOD>=22');

const forTown = (method: number, [clumsy, hour]: readonly [number, number]) => ({ from: 7, to: 18, method, clumsy, hour });
const floodOffers = {
  cleanStreet: {
    id: 516_111_010,
    name: '清洁街道',
    // Offered only while there is mud: farm and ranch have none, so the streets may be clean before the whole town is rebuilt.
    Condition: 'SINCEFLOOD>=1&&MUDDY==1',
    work: forTown(play_method.clean, WASHING),
    // In the evening a player with a load for a house is led to hand that in, and not to wash.
    does: ['MSG_FINISH_CLEAN_STREET', ['MSG_REBUILT_NUM', 'TOWASH==1&&[HOUR<18||HASLOAD==0]']],
    effects: [opens('vWorkStartDialog', { playMethodId: 1 })],
  },
  bricksForTown: {
    id: 516_111_020,
    name: '为重建搬砖',
    Condition: 'SINCEFLOOD>=1&&TOREBUILD==1',
    work: forTown(play_method.moveBrick, CARRYING),
    effects: [opens('vWorkStartDialog', { playMethodId: 2 })],
  },
  nightmares: { id: 516_101_010, name: '噩梦调查', Condition: 'FLOODSTAGE>=1&&FLOODSTAGE<=2&&SURVEY<=5', effects: [opens('vNightmareSurveyDialog')] },
  backShelf: {
    id: 516_101_020,
    name: '看看后货架',
    Condition: 'FLOODSTAGE>=1',
    effects: [opens('vGeneralShopDialog', { type: 20 })],
  },
  // For a player who is still saving for father's operation.
  operation: {
    id: 516_101_030,
    name: '手术还没攒够',
    Condition: 'FLOODSTAGE>=1&&PLOTTASK(20000100)>2&&PLOTTASK(20000150)<3',
    once: 'save',
    effects: [{ do: 'story', id: talk(12), after: [{ do: 'items', list: [[SLEEP_OVER_IT, 1]] }] }],
  },
  openGates: {
    id: 516_102_010,
    name: '打开闸门',
    Condition: `PLOTTASK(${ASK})==2&&WARNED==0`,
    effects: [{ do: 'story', id: talk(6), after: [{ do: 'act', verb: 'flood.ask' }] }],
  },
  ceremony: {
    id: 516_103_010,
    name: '去开大会',
    Condition: 'PLOTTASK(216103090)==2',
    effects: [{ do: 'story', id: talk(14), after: [opens('vCataclysm3AnimDialog')] }],
  },
  feedTown: {
    id: 516_103_030,
    name: '给大锅送菜',
    Condition: 'PLOTTASK(216103120)==2',
    does: ['MSG_TOWN_FED_NUM'],
    effects: [opens('vCataclysm3FACDialog')],
  },
  rebuild: {
    id: 516_103_020,
    name: '重建永兴',
    Condition: 'SINCEFLOOD>=1',
    does: ['MSG_REBUILT_NUM'],
    effects: [opens('vCataclysm2RebuildingDialog')],
  },
  barter: { id: 516_105_010, name: '以物换物', Condition: 'SINCEFLOOD>=1', hours: { from: 9, to: 20 }, effects: [opens('vCataclysm2BarterDialog')] },
} satisfies Offers;

const BARTER = 216_105_010;
const scales: Told = series(616_105_010, BRANCH, [
  {
    id: BARTER,
    preTitle: anew,
    title: '秤比钱老',
    shortDesc: '去老街夜市找柴婶换一样东西',
    desc: '钱泡过水，粘在一起，数不清。柴婶把老秤搬了出来：那就不数了。',
    tip: '在老街夜市点“以物换物”。挑包里多的换，别拿下一栋房子要用的。',
    deed: ['MSG_FINISH_BARTER', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingNightMarket',
    rewardItems: [[GOLD, 60]],
  },
]);
const scalesBegin = asks(BARTER, [8, 18], 'SINCEFLOOD>=5');

const sows = ([title, says, jump, , hears]: Reply): Reply => [title, says, jump, TAKE_LAND, hears];
const floodStories: StoryRow[] = [
  ...story(talk(0), [
    ['role/tired', '陆医生，我昨晚梦到……'],
    ['lu/tired', '水。从门缝进来，换了鞋。'],
    ['role/wow', '您怎么知道？'],
    ['lu/tired', '你是今天第十四个。我是第一个，五点就坐在这儿等自己看病了。'],
    [
      'lu/talk',
      '我想做个调查。每人梦里缺什么，就带什么来。别问有没有用，做了，手就不抖。',
      [asked('行，我带。', '好。交一样，我包一样给你。看病的都喜欢拿点什么走。'), asked('这能治噩梦？', '治不了。不过你会忙得忘了做。')],
    ],
  ]),
  ...story(talk(1), [
    ['role/smile', '鲁伯，全镇就您没做梦？'],
    ['lubo/tired', '梦要睡着了才有。我盯着它呢。'],
    ['role/wow', '盯着谁？'],
    ['lubo/sad', '它。它夜里说话。以前说的是鱼，这几天说的是上游。'],
  ]),
  ...story(talk(2), [
    ['ge/sad', '这条线，我认得。我家老屋门框上有一条，一样高。'],
    ['role/wow', '谁画的？'],
    ['ge/sad', '水画的。那年我八岁，站在桌子上，桌子站在床上。'],
    ['ge/smile', '该怎么过还怎么过。就是打牌的时候，椅子摆高一点。'],
  ]),
  ...story(talk(3), [
    ['lu/tired', '你看，五张单子。缺的都是能浮起来的东西。'],
    ['role/sad', '所以会来？'],
    ['lu/talk', '梦是不是真的，我不知道。我只知道全镇的人一起梦，从来不白梦。'],
    ['lu/smile', '去码头看看吧。回来别告诉病人。……算了，病人就是全镇。'],
  ]),
  ...story(talk(4), [
    ['lubo/sad', '早上五点，它换了颜色。我跟它说了三十年话，它今天没回我。'],
    ['role/wow', '那怎么办？'],
    ['lubo/talk', '别慌。水是慢慢来的，人是一下子慌的。慌比水深。'],
    [null, '黄水推着一截栅栏、一只木盆，和一把朝上的伞，慢慢过去。伞里坐着一只鸭子，它看了看你。'],
  ]),
  ...story(
    talk(5),
    [
      ['mother/sad', '碗柜第二格有面。灯绳要拉两下。门口的水，进来了就让它进来，你往上走。'],
      ['role/smile', '妈，就几天。'],
      ['father/smile', '就几天。（他把一把旧锁塞给你。）锁不锁都行，拿着。'],
      ['sister/talk', '哥，我把高的地方都画在你门后面了。第一名是钟楼，第二名是你自己。'],
      [null, '火车开的时候，锅在行李架上响了一声。妈妈在窗户里挥手，挥的是锅盖。'],
    ],
    { place: 'platform' },
  ),
  ...story(AWAKE, [
    [null, '先是安静。然后有人把勺子掉在地上。你想，原来天上也有勺子。'],
    ['lu/happy', '醒了！他醒了！……大家可以接着打呼噜了。'],
    ['role/tired', '陆医生……大家呢？'],
    ['lu/smile', '都在。少了一面墙、两条街、全部的袜子。人，一个没少。我点了四遍。'],
    ['role/cry', '我没跑赢它。'],
    ['lu/talk', '没人跑赢。老七坐在浴缸里漂到的医院，自己走进来的，说水有点凉了。'],
    ['lu/smile', '方主任在便民中心点名。宾馆门口给你留了顶帐篷。去吧，鞋在床底下，两只都是左脚，先凑合。'],
  ]),
  // Told before the question, because a yes ends the day at once.
  ...story(talk(6), [
    ['director/talk', '你点了头，今天就到这儿了。再睁眼就是明早七点，喇叭响，全镇往高处搬。'],
    ['role/sad', '水几点来？'],
    ['director/sad', '晚上七点。我跟河对过表。……它走得比我准。'],
  ]),
  ...story(talk(7), [
    ['director/angry', '最后一个！……到！'],
    ['role/smile', '到。'],
    ['director/cry', '大声点！'],
    ['role/happy', '到！'],
    ['director/smile', '好。齐了。（她把名单叠起来，叠了很多下。）'],
    ['director/talk', '听着：晚上有帐篷，锅里有粥，活有的是。餐厅、外卖都开着，给钱；给镇上干活，给材料，给手艺，也给饭。房子一栋一栋来。'],
  ]),
  ...story(talk(8), [
    [null, '喇叭先咳了一声，全镇的鸽子都飞了起来。'],
    ['>happy', '“喂——这里是永兴广播。今天的新闻是：我们还在。天气，晴。再播一遍，晴。”'],
    ['role/happy', '听得见！'],
    [null, '钟楼上有人喊回来：不用喊！我有喇叭！'],
  ]),
  ...story(talk(9), [
    ['gu/happy', '来来来，认一下：这是泥，这也是泥，那个是老赵，刚从泥里站起来。'],
    ['role/smile', '地还能种吗？'],
    ['gu/smile', '水走的时候留了一层肥。它大概也觉得不好意思。'],
    ['gu/talk', '帮手们都回来了。你的地，还是你的。就是田埂短了一截，我们猜它出去走走。'],
  ]),
  ...story(talk(10), [
    ['role/shy', '方主任，这红纸……'],
    ['director/smile', '十五天。镇上每个人心里记一笔，你帮过谁，你修过哪扇门，你喂过谁家的猫。'],
    ['role/wow', '猫也算？'],
    ['director/talk', '猫投两票。它们眼睛亮。'],
  ]),
  ...story(talk(12), [
    ['lu/tired', '还差多少？……算了，别说。你一说，我又要梦到数字。'],
    ['role/sad', '我每天都在攒。'],
    ['lu/talk', '县医院主刀的，跟我同屋四年，打呼。我一次都没说过他。'],
    ['lu/smile', '这张给你。你什么时候用，他什么时候还我这个人情。放在包里，别垫桌脚。'],
  ]),
  ...story(talk(13), [
    ['gu/happy', '菜在这儿！……在这个袋子里。'],
    ['role/wow', '这是种子。'],
    ['gu/smile', '对，它们还没起床。五点前种下，明早就是菜。汤婶那锅水，让它多开一晚上。'],
    [
      'gu/talk',
      '先种萝卜。它脾气好，泥厚泥薄都不挑。',
      [
        sows(asked('要种多少？', '十二个。三块地少说九个，我兜里还有三个，凑上。')),
        sows(asked('牛奶和毛线呢？', '得等牧场修好。牛说了，没有篱笆，不谈奶。')),
      ],
    ],
  ]),
  ...story(talk(14), [
    ['director/talk', '台子是门板搭的。修好一家，借一扇。门上写着名字，散会各回各家。'],
    ['tang/happy', '讲短点！门还回去，我锅才好开！'],
    ['lei/talk', '我主持。词是广播站写的，一个字不许我改。它说修好了“大部分”，我念到那儿，先咳两声。'],
    ['director/smile', '没修的接着修。可街上有了门，锅里还是空的：往后得种地，得下海。'],
    ['director/smile', '你站中间那两扇，都是你修的，踩不坏。待会儿要你讲两句，词也写好了，照着念。你自己的话，留到散会。'],
  ]),
  // Before this, on the stage, the player has read a prepared text.
  ...story(talk(16), [
    ['@openDoors', '词念完了，掌也鼓完了，谁都没走。底下有人喊：“刚才那是广播站的！他自己的呢？”'],
    [
      'director/smile',
      '问得对。你自己想说什么？',
      [
        asked('谢谢大家', '（没人接话。过了一会儿，底下有人小声说：这句该我们说的。）'),
        asked('我饿了', '听见了！全镇都听见了！锅开着呢，就差菜！', 'tang'),
        asked('能不说吗？', '能！刚才那遍掌是给词的，这遍给你！', 'lei'),
      ],
    ],
    ['director/smile', '散会。门板各回各家，哪块是你修的，我记着呢。'],
  ]),
  // The people who live in the eight rebuilt houses stand before them.
  ...story(talk(15), [
    ['@openDoors', '门一扇一扇开了。出来的人谁也没说话，都先看看隔壁在不在。'],
    ['lei/happy', '八栋！站一排，这就叫街了！……哎，你们倒是吭一声啊！'],
    [null, '第一家喊：“在家吗？”第二家喊：“在！”一家一家喊过去，喊到第八家，大家都转过来看你。'],
    [
      'lei/smile',
      '问你呢。',
      [
        asked('在！', '（八扇门里一齐答应。隔壁街的狗也答应了。）'),
        asked('哪扇是我的？', '（八家人都把门又推开了一点。）'),
        asked('您不是说那是风？', '是风。……风把我眼睛也吹了，你别看。'),
      ],
    ],
  ]),
  ...story(talk(11), [
    ['director/talk', '就一句话。我练了三天。'],
    ['role/smile', '您说。'],
    ['director/cry', '……忘了。'],
    ['director/smile', '大概意思是，这儿是你的地方了。西边那条小路也开了，过几天来找我，我抽屉里有把钥匙老在响。'],
  ]),
];

export default wayIn({
  speakers: { director },
  offers: floodOffers,
  asksHim: [dreamsBegin(73), goodbyeBegins(93), lastBagBegins(94), scalesBegin(96), starBegins(116)],
  series: [dreams, goodbye, lastBag, rebuilding, scales, star],
  stories: floodStories,
  thanks: [
    [19_020_750, 'director/sad', '名字写上了。……河也听见了。'],
    [216_103_120, 'tang/happy', '十二个！锅盖盖不上了。正好，盖子是隔壁的，该还了。'],
    [216_103_140, 'lei/happy', '二十扇门！我一扇一扇踹……敲过！都没倒！'],
    [216_105_010, 'chaishen/happy', '两样东西，都觉得自己赚了。这就叫公道，零头我给你进上去。'],
  ],
});
