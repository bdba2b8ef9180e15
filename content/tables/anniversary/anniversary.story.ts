import { opens } from '#content/goods/opens';
import { asksAtFeast, BRANCH, series, type Told, talkAt, work } from '#content/goods/series/series';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const WORK_TICKET = Item.ITEM_ID_ANNIVERSARY_WORK_TICKET;
const GOOD_TICKET = Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
const OFFICE = 'BuildingConvenienceCenter';

/** Ids of the festival's talks. Their speakers stand in `tables/anniversary/wayIn.ts`. */
const TALKS = {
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
/** During this step the festival's litter lies in the park. */
export const CLEANING = 42_871;

/** 方主任 has bought a television for the whole town, and it speaks of the player. */
const television: Told = series(629_021_310, BRANCH, [
  {
    id: FIRST,
    preTitle: '永兴节：',
    title: '电视里说的是你',
    shortDesc: '去便民中心看电视',
    desc: '便民中心新装了一台电视，全镇的人挤着看。方主任托人来喊你：快点，马上说到你了。',
    ...talkAt(OFFICE, '电视里说什么？', TALKS.television),
    rewardItems: [[WORK_TICKET, 10]],
    brachStartIds: [42_863],
    brachCondition: ['FEAST(anniversary)==1'],
  },
]);
const televisionBegins = asksAtFeast(FIRST, 'anniversary');

const tryIt: Told = series(629_021_330, BRANCH, [
  {
    id: 42_863,
    preTitle: '永兴节：',
    title: '你是棋子',
    shortDesc: '在大富翁上掷一回骰子',
    desc: '孩子们用纸板剪了一座永兴，差一颗棋子。他们看了你一圈，说：大小正好。',
    tip: '点右上角的“永兴节”，翻到“大富翁”。两颗骰子里挑一颗走。',
    deed: ['MSG_ANNIVERSARY_ROLL', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'anniversary',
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
/** Stories that open one after the other during the festival. */
const litter: Told = series(629_021_410, BRANCH, [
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
const album: Told = series(629_021_430, BRANCH, [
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
const cueCard: Told = series(629_021_450, BRANCH, [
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
const oneChair: Told = series(629_021_470, BRANCH, [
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

const SEE_TV = 529_021_010;
const story = tellWith({ director: ['方主任', 'Director'], leader: ['领操的奶奶', 'ParkLeader'] });

export default wayIn({
  asksHim: [televisionBegins(8)],
  asksHer: [televisionBegins(8)],
  series: [television, tryIt, litter, album, cueCard, oneChair],
  options: [{ id: SEE_TV, name: '坐下看电视', effects: [opens('vTvDialog', { groupId: 1 })] }],
  stories: [
    ...story(TALKS.television, [
      ['director/happy', '来了！给你留了个座，第一排。小贾坐了三回，我赶了三回。'],
      ['role/wow', '电视里怎么会说到我？'],
      ['director/smile', '今年的永兴节，谢的是外头来的人。我拿本子一个一个记，谁搬过砖，谁送过饭，谁半夜扶过垃圾桶。'],
      ['role/shy', '垃圾桶那回……是我撞倒的。'],
      ['director/talk', '扶起来了就算。嘘，开始了。', [['坐下看', '（你坐下了。后面四十个人往左边挪了挪，好看见你的后脑勺。）', undefined, SEE_TV]]],
    ]),
    ...story(TALKS.lost, [
      ['leader/smile', '这根筷子，是唐老爹的。他边吃边比划，比划完找不着了，就拿糖人夹菜。'],
      ['role/happy', '那半只风筝呢？'],
      ['leader/talk', '两个孩子抢，一人一半。明早他们会各拿半只来，谁也飞不起来，就和好了。别替他们粘。'],
      ['role/talk', '手套怎么还在招手？'],
      ['leader/smile', '那是我挂的。天黑了，总得有个人送送大家。'],
    ]),
    ...story(TALKS.picture, [
      ['su/talk', '全镇二百一十四个人，照片二百一十三张。靠近一点，你看，每张合影都有，每张都少一个。'],
      ['role/talk', '少谁？'],
      [
        'su/smile',
        '拍照的那个。每回一喊“谁来按一下”，就是你跑过去。',
        [
          asked('我拍得挺好的。', '是挺好。就是手指头张张都在角上。我把十一根手指头拼了拼，还是看不出你长什么样。'),
          asked('我不上相。', '我拍过不上相的。没拍过不在相里的。'),
        ],
      ],
      [null, '她没让你站好，也没数三二一。等你转头去找自己的包，咔嚓。'],
      ['su/happy', '就这张。你在找东西，别人都是这么认识你的。'],
    ]),
    ...story(TALKS.below, [
      ['lei/angry', '催什么催！写字不是搬砖！搬砖有数！'],
      ['role/smile', '您写到第几个字了？'],
      ['lei/shy', '……第四个。前三天写的都太好听，不像我说的，撕了。'],
      [null, '他把纸往你手里一塞，转身去骂一堆沙子。纸上写着：“干活的。来了。”'],
      ['role/happy', '就这个？'],
      ['lei/talk', '前头三个字是我夸你。后头两个字……是我等了半天，你来了。'],
    ]),
    ...story(TALKS.card, [
      ['xiaoye/sad', '他的词都在卡上。卡飞了，他就只剩“接下来”。'],
      ['role/wow', '四分钟，没有人说话？'],
      ['xiaoye/smile', '观众来信说，那四分钟最好看。有人给他织了条围巾，怕他站着冷。'],
      ['xiaoye/talk', '风往包子摊去了。你帮我问问……小声点问，袁嫂以为那是她的菜单。'],
    ]),
    ...story(TALKS.buns, [
      ['yuan/happy', '有字！怎么没字！这纸可灵了，垫上它，包子个个不破！'],
      [null, '第三笼底下，油浸透的卡片上写着：“接下来，请大家休息，你们今年辛苦了。”'],
      ['role/shy', '……这是电视台葱葱的下一句。'],
      ['yuan/wow', '哎呀！那他站那儿四分钟，是让我们休息啊？我真歇了！我就说那天腰不疼！'],
      ['yuan/smile', '卡你拿走。这笼也拿走，给他。站四分钟，饿的。'],
    ]),
    ...story(TALKS.chair, [
      ['director/tired', '数了三遍。桌子没错，名字没错，椅子多一把。我又把自己数了一遍，也没多。'],
      ['role/talk', '搬走一把不就行了？'],
      ['director/talk', '搬过。早上又在那儿了，擦得比别的都亮。'],
      ['director/smile', '腿上有字，“好再来 13”。我不敢问。宋姐那儿没有十三号房，有十三号我就得去查消防。'],
    ]),
    ...story(TALKS.whose, [
      ['song/smile', '我的。每年都搬。方主任搬走一回，我搬回来一回，今年手劲见长。'],
      ['role/talk', '给谁坐的？'],
      [
        'song/talk',
        '末班车八点四十到。总有人今天才来，提着一个包，站在路灯底下，听见这边热闹，不好意思过来。',
        [asked('我来那天也是。', '我记得。你在门口站了半根烟的工夫，你又不抽烟。'), asked('要是没人来呢？', '那就放包。包也累了一天。')],
      ],
      ['song/smile', '有把椅子空着，人就知道，不是走错了。'],
    ]),
  ],
  thanks: [[42_865, 'ge/happy', '六张！要不起，真要不起！拿走！下回再来！']],
});
