import { ItemConst as Item } from '@/zvframework/ItemConst';
import { asksAtFeast, BRANCH, series, type Told, talkAt, work } from '../series/series';

const WORK_TICKET = Item.ITEM_ID_ANNIVERSARY_WORK_TICKET;
const GOOD_TICKET = Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
const OFFICE = 'BuildingConvenienceCenter';

/** Who says what: see `tables/anniversary/wayIn.ts`. */
export const TALKS = {
  television: 329_021_010,
  lost: 329_021_030,
  picture: 329_021_050,
  below: 329_021_070,
  card: 329_021_090,
  buns: 329_021_110,
  chair: 329_021_130,
  whose: 329_021_150,
} as const;

const FIRST = 42_862;
/** While this one is under way, the festival's litter lies in the park. */
export const CLEANING = 42_871;

/** 方主任 has bought a television for the whole town, and it speaks of the player. */
export const television: Told = series(629_021_310, BRANCH, [
  {
    id: FIRST,
    preTitle: '永兴节：',
    title: '电视里说的是你',
    shortDesc: '去便民中心看电视',
    desc: '便民中心新装了一台电视，全镇的人挤着看。方主任托人来喊你：快点，马上说到你了。',
    ...talkAt(OFFICE, '电视里说什么？', TALKS.television),
    rewardItems: [[WORK_TICKET, 10]],
    brachStartIds: [42_863],
    brachCondition: [''],
  },
]);
export const televisionBegins = asksAtFeast(FIRST, 'anniversary');

export const tryIt: Told = series(629_021_330, BRANCH, [
  {
    id: 42_863,
    preTitle: '永兴节：',
    title: '你是棋子',
    shortDesc: '在大富翁上掷一回骰子',
    desc: '孩子们用纸板剪了一座永兴，差一颗棋子。他们看了你一圈，说：大小正好。',
    tip: '点右上角的“永兴节”，翻到“大富翁”。两颗骰子里挑一颗走。',
    deed: ['MSG_ANNIVERSARY_ROLL', '', 'ACCUMULATE', 1, 'early'],
    rewardItems: [[WORK_TICKET, 5]],
  },
  {
    id: 42_864,
    preTitle: '永兴节：',
    title: '出力也算过节',
    shortDesc: '干完一份活',
    desc: '打工券是干活长出来的。搬过的砖、送过的饭，永兴节都替你记着。',
    ...work(1),
    rewardItems: [[WORK_TICKET, 5]],
  },
  {
    id: 42_865,
    preTitle: '永兴节：',
    title: '公园里有人不服',
    shortDesc: '赢 %c/%m 张永兴节券',
    desc: '葛老爷子、小枰、段老师，三个人在公园支了三个摊。赢他们一盘，他们数券给你，数得很慢。',
    tip: '永兴公园里的摊子，一个摊一天赢一回。',
    deed: ['MSG_GOT_ITEM', String(GOOD_TICKET), 'ACCUMULATE', 6, 'early'],
    receiveTaskPathPointId: 'NPCGodizhulaotouPark',
    rewardItems: [[GOOD_TICKET, 6]],
  },
]);

const PARK = 'parkGarbage1';
/** Stories that open during the month, one after the other. */
export const litter: Told = series(629_021_410, BRANCH, [
  {
    id: CLEANING,
    preTitle: '永兴节：',
    title: '公园昨晚笑了一夜',
    shortDesc: '把永兴公园捡干净',
    desc: '昨晚开了头一场游园会。早上人散了，留下一根筷子、半只风筝、一只还在招手的手套。',
    tip: '走近地上的东西，点“清理垃圾”。一共十二件，每件底下都压着点好处。',
    deed: ['MSG_CLEAN_OVER_PARK', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: PARK,
    rewardItems: [[GOOD_TICKET, 5]],
  },
  {
    id: 42_872,
    preTitle: '永兴节：',
    title: '筷子该还给谁',
    shortDesc: '问问领操的奶奶',
    desc: '捡来的东西摆了一排。领操的奶奶看了一眼，说：别扔，它们都有下半句。',
    ...talkAt('ParkLeader', '这些东西归谁？', TALKS.lost),
    rewardItems: [[WORK_TICKET, 5]],
  },
]);
export const album: Told = series(629_021_430, BRANCH, [
  {
    id: 42_874,
    preTitle: '永兴节：',
    title: '纪念册缺一页',
    shortDesc: '去找苏姐',
    desc: '苏姐给全镇的人拍照，要做一本街坊纪念册。每个人一页，数来数去，少了一页。',
    ...talkAt('NPChunsha', '少了谁？', TALKS.picture),
    rewardItems: [[WORK_TICKET, 5]],
  },
  {
    id: 42_875,
    preTitle: '永兴节：',
    title: '照片底下那行字',
    shortDesc: '去工地找雷叔',
    desc: '每张照片底下都有别人写的一行字。你那页归雷叔写。他写了三天，废了一本子纸。',
    ...talkAt('NPCGongtou', '您写好了没有？', TALKS.below),
    rewardItems: [[GOOD_TICKET, 5]],
  },
]);
export const cueCard: Told = series(629_021_450, BRANCH, [
  {
    id: 42_877,
    preTitle: '永兴节：',
    title: '葱葱没有下一句',
    shortDesc: '去找小叶',
    desc: '永兴节的晚间节目今天停了一下。葱葱说完“接下来”，对着镜头站了四分钟。',
    ...talkAt('NPCxiaoye', '接下来是什么？', TALKS.card),
    rewardItems: [[WORK_TICKET, 5]],
  },
  {
    id: 42_878,
    preTitle: '永兴节：',
    title: '馅是台词',
    shortDesc: '去包子摊找袁嫂',
    desc: '提词卡让风吹走了。小叶说，风是往包子摊那边去的，有人看见它垫在第三笼底下。',
    ...talkAt('NPCBaozi', '您笼屉底下有字吗？', TALKS.buns),
    rewardItems: [[GOOD_TICKET, 5]],
  },
]);
export const oneChair: Told = series(629_021_470, BRANCH, [
  {
    id: 42_880,
    preTitle: '永兴节：',
    title: '多出来的椅子',
    shortDesc: '去便民中心找方主任',
    desc: '长桌摆好了，名字也贴好了。方主任数了三遍：椅子比名字多一把。',
    ...talkAt(OFFICE, '是不是数错了？', TALKS.chair),
    rewardItems: [[WORK_TICKET, 5]],
  },
  {
    id: 42_881,
    preTitle: '永兴节：',
    title: '椅子腿上的号码',
    shortDesc: '去好再来宾馆找宋姐',
    desc: '那把椅子的腿上写着“好再来 13”。宾馆没有十三号房。',
    ...talkAt('NPCHotel', '十三号的椅子是谁的？', TALKS.whose),
    rewardItems: [[GOOD_TICKET, 5]],
  },
]);
export const stories = [litter, album, cueCard, oneChair];
