/*
 * Builds the rows for events in the district and the spoken lines for fights. Events are written
 * in a short form, in which each ending is a pair of an effect and a text. `told` turns an effect
 * into column values, `good` and `bad` put them under the numbered column names of an answer, and
 * `districtEvents` merges everything into one flat row per event. Openings, shouts and the
 * player's own words become separate tables. Numbers of rows come from places in the lists, so
 * reordering a list renumbers its rows.
 */
import type { PortraitFace } from '#art/people/portraits';
import { FLOUR } from '#content/goods/groceries';
import {
  type BuildMapEnvironRow,
  type Cost,
  MAP_EVENT_EFFECT_TYPE as EFFECT,
  type EventFightingDialogueRow,
  type EventFightingSelfdialogueRow,
  type EventFightPreDialogueRow,
  MAP_EVENT_OPTION as OPTION,
} from '@/game/district/rows';

/**
 * Items that `told` hands out for the effects `gold` and `coupon`.
 */
const [GOLD, COUPON] = [2, 115000001];
/**
 * Items that events ask for in `needs`, besides flour.
 */
const [PLANKS, PIPE, CEMENT, BATTERY, PENCIL, THREAD] = [104003302, 104003307, 104003308, 104003013, 104003122, 104003111];

/** Effect of an ending: percent more or fewer guests or takings for a day, or an amount of something for the bag. */
type Does = readonly ['flow' | 'income', number] | readonly ['coupon' | 'gold', number];
/**
 * The text tells what happened and leaves out the numbers, because `told` writes the sentence
 * about the effect.
 */
type End = readonly [does: Does, says: string];
/**
 * An event in its short form. `districtEvents` spreads it over the columns of one row.
 */
interface Happening {
  name: string;
  /**
   * Name of the drawing without its folder: `dove` becomes `icon/dove`.
   */
  icon: string;
  /** The person who tells the player about the event on the phone. */
  who: string;
  /**
   * Used for the first message, as in `portrait/xiaolan/tired`. The endings take the faces `happy`
   * and `sad` of the same person whatever stands here, so those two portraits are needed as well.
   */
  face: PortraitFace;
  says: string;
  /**
   * The two answers of the player: the words on the button, a good and a bad ending, and the chance of the good one in tenths. If the player has what
   * `needs` asks for, the first answer always ends well.
   */
  first: readonly [says: string, good: End, bad: End, luck?: number];
  /**
   * Its chance counts whether or not the player has the items in `needs`, because this answer is
   * always marked as free.
   */
  second: readonly [says: string, good: End, bad: End, luck?: number];
  /**
   * Pairs of item and amount. Events with this list leave out the chance in `first`, which then
   * counts as ten tenths; the bad ending still has to be written, because the tuple and the row
   * have a place for it.
   */
  needs?: readonly Cost[];
  /**
   * Ending for a player who lets the event pass. Its row columns hold type, number and texts but
   * no item list, so the effect should be `flow` or `income`.
   */
  late: End;
}

/** Happy events. Ignoring them costs little. */
const chances: readonly Happening[] = [
  {
    name: '走错的旅行团',
    icon: 'triangular-flag',
    who: 'xiaosheng',
    face: 'wow',
    says: '来了个旅行团！三十个人，一面旗，说要去海边。我没敢告诉他们，海在另一头。',
    first: [
      '这儿就是海边',
      [['flow', 15], '三十个人在店门口晒太阳，都说这海水闻着像糖水。'],
      [['flow', -6], '有人换好了泳裤，才问海在哪儿。场面有点凉。'],
      6,
    ],
    second: [
      '给他们指路',
      [['gold', 30], '导游把小费塞给你。三十个人回头挥手，旗子也挥。'],
      [['flow', -4], '你指反了。他们现在在养猪场，玩得很好，就是不在你街上。'],
      8,
    ],
    late: [['flow', -4], '旅行团自己找着海了。走之前给这条街打了三颗星，扣的两颗是海。'],
  },
  {
    name: '阿澈开唱',
    icon: 'microphone',
    who: 'NPCSinger',
    face: 'smile',
    says: '我想在你街上唱一首。观众我自己带了，一位，是只猫。',
    first: [
      '唱首高兴的',
      [['flow', 14], '整条街都在抖腿。收银的也抖，多按了两个零，又笑着删了。'],
      [['flow', -6], '高兴的那首有十一段。唱到第四段，大家高兴地回家了。'],
      6,
    ],
    second: ['唱首伤心的', [['income', 12], '听得人人想家，一样东西买两份，一份带回去。'], [['income', -5], '哭得太厉害，钱包都湿了，数不开。'], 7],
    late: [['flow', -4], '阿澈等不到回话，对着井盖唱完了。井盖和了两句。'],
  },
  {
    name: '小叶来探店',
    icon: 'television',
    who: 'NPCxiaoye',
    face: 'happy',
    says: '我是电视里那个小叶！今天拍你们街，只要三分钟。葱葱说他不走了。',
    first: [
      '请她看后厨',
      [['flow', 18], '镜头一转，锅里正好冒泡。全城的人都咽了一下。'],
      [['flow', -8], '镜头一转，老板正好在偷吃。片名叫《他自己也爱吃》，没人信。'],
      6,
    ],
    second: [
      '请她先尝一口',
      [['income', 10], '她尝完三分钟没说话。这三分钟，一秒都没剪。'],
      [['income', -5], '她尝了一口，又尝了一口。节目没拍成，东西倒是尝完了。'],
      8,
    ],
    late: [['flow', -5], '小叶去拍隔壁街了。隔壁街在镜头里挥手，挥得很用力。'],
  },
  {
    name: '三米长的糖龙',
    icon: 'dragon',
    who: 'NPCTangRen',
    face: 'smile',
    says: '我熬了一夜，熬出一条三米的糖龙。家里门只有两米。借两块板，给它搭个窝？',
    needs: [[PLANKS, 2]],
    first: [
      '给它搭台子',
      [['flow', 20], '糖龙往台子上一趴，孩子排到街尾，每人舔一眼。用眼睛舔。'],
      [['flow', -4], '台子搭歪了，龙也歪，看着像喝多了。'],
    ],
    second: [
      '敲碎了分给大家',
      [['income', 8], '一锤下去，满街甜渣。吃了甜的，手就松。'],
      [['flow', -5], '一锤下去，没碎。锤子碎了。唐老爹说这叫火候。'],
      6,
    ],
    late: [['flow', -4], '太阳出来了。糖龙现在是一条三米的糖河。'],
  },
  {
    name: '一张老板凳',
    icon: 'chair',
    who: 'NPCGodizhulaotou',
    face: 'talk',
    says: '这张板凳我坐了四十年！今天在你街口拍卖，起拍价，一块！',
    first: [
      '出两块',
      [['gold', 35], '板凳归你。翻过来，底下粘着三十五块私房钱。老爷子喊：要不起！'],
      [['income', -4], '他自己加到三块，自己又加到四块。客人都在看他，没人看货。'],
      6,
    ],
    second: [
      '请他坐下歇歇',
      [['flow', 12], '他坐在板凳上讲了一下午。听的人越来越多，都得买点什么垫着听。'],
      [['flow', -5], '他坐下就睡着了，呼噜打得路人绕着走。'],
      7,
    ],
    late: [['income', -4], '没人出价。他抱着板凳回家，路过每家店都叹一口气，叹得挺贵。'],
  },
  {
    name: '街上有大明星',
    icon: 'sunglasses',
    who: 'Toilet',
    face: 'happy',
    says: '听说你街上藏着个大明星！我没往外说。我就跟四个人说了，一块钱一个。',
    first: [
      '再说给四个人',
      [['flow', 16], '四个变十六个，十六个变满街。人人都觉得别人是明星，互相签了名。'],
      [['flow', -7], '传到最后，变成“那条街上有大猩猩”。'],
      6,
    ],
    second: [
      '告诉她那是小盛',
      [['income', 9], '小盛戴上墨镜站了一天。跟他合影，要先买东西。'],
      [['income', -4], '小盛当真了。他现在说话要先咳一声，卖货慢了一半。'],
      7,
    ],
    late: [['flow', -4], '翟姨改口了：明星走了，嫌这儿没人理。'],
  },
  {
    name: '三十个小画家',
    icon: 'artist-palette',
    who: 'NPCTeacher',
    face: 'smile',
    says: '我带了三十个孩子来写生，题目叫《我最想进的店》。铅笔只有二十五支。',
    needs: [[PENCIL, 5]],
    first: ['补上五支铅笔', [['flow', 16], '画贴满了橱窗。家长们来找自己家的，找着找着就饿了。'], [['flow', -4], '铅笔太硬，全班画了一上午的黑夜。']],
    second: [
      '没笔的当模特',
      [['income', 8], '五个模特坐得笔直，每人要一碗糖水才肯不动。'],
      [['flow', -5], '五个模特坐不住，二十五个画家只好追着画。'],
      6,
    ],
    late: [['flow', -4], '孩子们去画了隔壁街。画得真好，连缺点都画没了。'],
  },
  {
    name: '二十份外卖',
    icon: 'motor-scooter',
    who: 'DeliveryPerson',
    face: 'wow',
    says: '楼上公司一口气点了二十份！可我只有一辆车，两只手，和一个正在掉的头盔。',
    first: [
      '用绳子串起来',
      [['income', 14], '二十份挂成一串，像一条龙。楼上的人先鼓掌，后加单。'],
      [['income', -6], '转弯的时候，龙尾先到了。龙尾是汤。'],
      6,
    ],
    second: [
      '让楼上自己下来',
      [['flow', 12], '四十个人下来吃，发现楼下有太阳。今天没人想回楼上。'],
      [['flow', -4], '电梯坏了。他们在楼梯上想通了：不饿。'],
      7,
    ],
    late: [['income', -5], '楼上公司改吃饼干了。小飞从窗户外看见的，碎渣很多。'],
  },
];

/** Trouble, which doesn't go away by itself. */
const troubles: readonly Happening[] = [
  {
    name: '鸽子开大会',
    icon: 'dove',
    who: 'xiaolan',
    face: 'tired',
    says: '三十只鸽子坐在招牌上开会，下面没人敢走。我数过了，有两只在打瞌睡。',
    needs: [[FLOUR, 2]],
    first: [
      '请它们吃早饭',
      [['flow', 14], '撒了两把面粉。它们吃完排队飞走，留下一群看鸽子的人。'],
      [['flow', -4], '它们吃完，决定以后都在这儿开会。'],
    ],
    second: [
      '宣布散会',
      [['flow', 6], '你一拍手，全体起立。会议圆满结束，街上又敢走人了。'],
      [['flow', -9], '它们表决了一下，二十九票反对，一票在睡。'],
      5,
    ],
    late: [['flow', -8], '会开完了。会议纪要留在地上，白色的，很多。'],
  },
  {
    name: '路灯罢工',
    icon: 'light-bulb',
    who: 'xiaosheng',
    face: 'sad',
    says: '天一黑，路灯就闭眼。我跟它谈过了，它一句话没说，应该是没电。',
    needs: [[BATTERY, 3]],
    first: [
      '给它换电池',
      [['income', 16], '灯一亮，橱窗也跟着亮。每样东西看着都贵了一点，也值了一点。'],
      [['income', -4], '电池装反了。现在它白天亮。'],
    ],
    second: [
      '办个摸黑夜市',
      [['flow', 12], '谁也看不清谁，反倒都敢说话了。三对相亲的当场成了。'],
      [['income', -8], '摸黑收钱，收到两颗纽扣和一张电影票。'],
      5,
    ],
    late: [['income', -8], '灯还黑着。昨晚有人推门进店，逛了半天，是邮筒。'],
  },
  {
    name: '一只左脚',
    icon: 'footprints',
    who: 'NPCBrickWorker1',
    face: 'angry',
    says: '新抹的水泥地上多了一串脚印，四十三码，全是左脚！我先声明，我两只都有。',
    needs: [[CEMENT, 1]],
    first: ['重新抹平', [['flow', 13], '地平得能照镜子。姑娘们走过都要慢半拍。'], [['flow', -4], '刚抹平，又来了一串。这回是右脚。']],
    second: [
      '说是名人踩的',
      [['flow', 15], '排队来比脚的人绕了街一圈。名人是谁，没人问。'],
      [['flow', -8], '有个人一脚放进去，正好。他单脚跳着跑了。'],
      5,
    ],
    late: [['flow', -7], '水泥干了。大家走到这儿都不由自主地单脚跳，跳过了店门口。'],
  },
  {
    name: '隔壁街大减价',
    icon: 'megaphone',
    who: 'NPCEstateAgency',
    face: 'shy',
    says: '隔壁街今天全场半价！我只是路过。手里这六袋，是朋友的。',
    first: [
      '我们喊得更响',
      [['flow', 14], '小盛喊破了音，破得很真诚。隔壁街的人都过来看他有没有事。'],
      [['flow', -8], '喊太响，隔壁借了咱们的喇叭去。'],
      5,
    ],
    second: [
      '悄悄涨五毛',
      [['income', 13], '客人说，敢涨价的，一定是好东西。洪经理的朋友也来买了两袋。'],
      [['income', -7], '五毛没人出，倒是出了一条评论：老板算术很好。'],
      6,
    ],
    late: [['flow', -8], '减价减了一天。咱们街上最热闹的，是风。'],
  },
  {
    name: '长椅上的鹅',
    icon: 'goose',
    who: 'NPCGoBangGenius',
    face: 'wow',
    says: '有一只鹅坐在长椅上，谁来它看谁。我跟它下了三盘，它赢了两盘。',
    first: [
      '请它当保安',
      [['income', 13], '没人敢不排队，没人敢不付钱。有人多付了，说不用找。'],
      [['flow', -9], '它太敬业了。今天进店的，一个也没放进去。'],
      5,
    ],
    second: [
      '给它让个座',
      [['flow', 9], '它往左挪了挪。原来它只是在占座。现在那椅子天天有人坐。'],
      [['flow', -5], '它叫来了一家子。长椅现在是它们的客厅。'],
      7,
    ],
    late: [['flow', -7], '鹅坐了一天，走了。椅子上留了一根毛，大家还是不敢坐。'],
  },
  {
    name: '三米高的喷泉',
    icon: 'sweat-droplets',
    who: 'NPCFishMan',
    face: 'happy',
    says: '你街上的水管破了，喷得三米高！……好，两米八。孩子们高兴坏了，老板们湿坏了。',
    needs: [[PIPE, 1]],
    first: ['换根水管', [['income', 15], '水回到管子里，客人回到店里。鞋湿的那几位，顺便泡了个脚。'], [['income', -4], '换上去了。另一头开始喷。']],
    second: ['叫它音乐喷泉', [['flow', 14], '小羽在旁边吹口哨，喷泉居然跟上了拍子。'], [['income', -8], '音乐停了它没停。价签都泡成了一元。'], 5],
    late: [['income', -8], '水停了。街上多了个池子，池子里多了一条鱼，没人知道是谁的。'],
  },
  {
    name: '价签吹乱了',
    icon: 'wind-face',
    who: 'NPCBadmintonBoy',
    face: 'talk',
    says: '刚才一阵风，把全街的价签都吹换了位置！现在一碗馄饨八千，一座木马五块！',
    needs: [[THREAD, 2]],
    first: [
      '用线缝回去',
      [['income', 14], '一针一针缝得整整齐齐。有客人问，这价签卖不卖。'],
      [['income', -4], '缝得太牢。连老板的袖子一起缝上去了。'],
    ],
    second: [
      '今天就按这个卖',
      [['flow', 16], '人人都来碰运气。买馄饨的叹气，骑木马的大笑。'],
      [['income', -9], '木马五块，真有人牵走。它自己转着圈跟去的。'],
      5,
    ],
    late: [['income', -7], '一天下来，没人知道自己花了多少。小兰知道，她坐下了。'],
  },
];

/**
 * Label of the first answer in every fight. `districtEvents` gives that answer the effect
 * `OPTION.fight`.
 */
const STEP_IN = '过去看看';
/** Fights between two people. The player learns the cause on the spot, and decides how it ends. */
const fights: readonly Happening[] = [
  {
    name: '又客气起来了',
    icon: 'handshake',
    who: 'Toilet',
    face: 'wow',
    says: '新区有两位在互相客气，声音都传到我这儿了。我在两公里外！',
    first: [
      STEP_IN,
      [['income', 14], '两位握着手走的，走之前把两边的账都结了，结了两遍。'],
      [['flow', -8], '他们约好明天继续客气。今天围观的人，都学会了。'],
    ],
    second: [
      '托邢队去一趟',
      [['flow', 6], '邢队吹了声哨子，说：都有理，都散了。他们向哨子道了谢。'],
      [['income', -6], '邢队去了也被客气住了。他们请他先说，他请他们先说。'],
      6,
    ],
    late: [['flow', -8], '他们客气到天黑。最后谁也没走成，因为谁也不肯先走。'],
  },
  {
    name: '您先，您先',
    icon: 'door',
    who: 'xiaolan',
    face: 'tired',
    says: '步行街口堵住了。两个人互相让路，让了二十分钟，后面排了六家人。',
    first: [STEP_IN, [['flow', 16], '路通了。六家人一拥而入，见店就进，憋坏了。'], [['flow', -9], '他们让到了马路对面，还在让。六家人跟过去看了。']],
    second: ['把路加宽一点', [['flow', 7], '小盛拿粉笔画了第二条路。两人各走一条，含泪告别。'], [['flow', -5], '路宽了，他们让得更开阔了。'], 6],
    late: [['flow', -9], '六家人绕到隔壁街去了。那两位还在原地，说：您看，人家都走了，您先。'],
  },
  {
    name: '小声一点',
    icon: 'shushing-face',
    who: 'NPCChessCommunicationPart',
    face: 'talk',
    says: '有两位在你街上吵架，用词非常讲究。我记了三页。可是年轻人，他们开始卷袖子了。',
    first: [
      STEP_IN,
      [['income', 15], '他们和好了，还请全街听了一段相声。原来就是相声。'],
      [['income', -8], '吵到最后一句成语，谁也没接上。大家散场，钱包也合上了。'],
    ],
    second: [
      '请段老师评理',
      [['income', 7], '段老师判了平局。两位都不服，又都觉得有面子，各买了一份礼。'],
      [['flow', -6], '段老师从先秦讲起。人，是慢慢走光的。'],
      6,
    ],
    late: [['income', -8], '他们吵累了，靠在你店门上睡着了。门，打不开。'],
  },
];

/**
 * The place of a list here sets its `refreshRound`, counted from 1, and the hundreds in the
 * numbers of its events. The first list also gets a different `typeTip` from the other two.
 */
const ROUNDS = [chances, troubles, fights] as const;
/**
 * Round of the fights, counted from 1. It must follow `fights` if that list moves within `ROUNDS`.
 */
const FIGHTS = 3;
/**
 * Shared `duration` of all events, whichever round they belong to.
 */
const WAITS = 24;

/**
 * Words for the last return of `told`: `flow` with 15 becomes “全街客流 +n%，管一天”.
 */
const said = { flow: '客流', income: '收入', gold: '', coupon: '加速券' } as const;
/**
 * An effect split into the values that the good, bad and bypass columns share.
 */
interface Told {
  type: number;
  /**
   * Percent for `flow` and `income`, where it may be negative, or the number of items for `gold`
   * and `coupon`.
   */
  parma: number;
  effect: string;
  /**
   * Empty for effects on the whole street, which put nothing in the bag.
   */
  items: readonly Cost[];
}
/** Returns the columns for an effect. The letter n in its text stands for the number. */
function told([what, amount]: Does): Told {
  // The amount appears twice, as the number for the text and in the item list: `['gold', 30]`
  // gives `parma` 30 and `items` `[[2, 30]]`.
  if (what === 'gold') return { type: EFFECT.items, parma: amount, effect: '拿到 n 元', items: [[GOLD, amount]] };
  if (what === 'coupon') return { type: EFFECT.items, parma: amount, effect: `拿到加速券 n 张`, items: [[COUPON, amount]] };
  // The effect's name doubles as the key in `EFFECT` and `said`, so both need an entry for it. A
  // plus is written for gains because a positive number has no sign; for a loss such as -6 the
  // minus is already part of `parma`.
  return { type: EFFECT[what], parma: amount, effect: `全街${said[what]} ${amount > 0 ? '+' : ''}n%，管一天`, items: [] };
}
/** The columns for one of the endings. */
type Columns<Name extends string> = Pick<BuildMapEnvironRow, Extract<keyof BuildMapEnvironRow, Name>>;
/**
 * Columns for the good ending of answer `k`. The `const` type parameter keeps 1 and 2 apart in the
 * result's type, so the spreads for both answers together cover both sets of columns. The cast is
 * needed because computed keys lose their exact names, which also means that the compiler won't
 * notice a misspelt or forgotten column.
 */
const good = <const K extends 1 | 2>(k: K, who: string, [does, says]: End) => {
  const { type, parma, effect, items } = told(does);
  // The keys end in the number of the answer: for `k` 1 they are `goodRewardType1`, `goodParma1`
  // and so on. `itemReward` is filled here but has no counterpart among the bad columns.
  return {
    [`goodRewardType${k}`]: type,
    [`goodEffectBuildType${k}`]: 0,
    [`goodParma${k}`]: parma,
    [`goodDesc${k}`]: says,
    [`goodEffectDesc${k}`]: effect,
    [`goodPhoto${k}`]: `portrait/${who}/happy`,
    [`itemReward${k}`]: items,
  } as Columns<`good${string}${K}` | `itemReward${K}`>;
};
/**
 * Counterpart of `good` for the bad ending, with the same cast and the same need for care with
 * names: the text column is `badDes`, whereas the good one is `goodDesc`.
 */
const bad = <const K extends 1 | 2>(k: K, who: string, [does, says]: End) => {
  // `items` is left out because the row has no item column for a bad ending. Bad endings therefore
  // use `flow` or `income`.
  const { type, parma, effect } = told(does);
  return {
    [`badPunishType${k}`]: type,
    [`badEffectBuildType${k}`]: 0,
    [`badParma${k}`]: parma,
    [`badDes${k}`]: says,
    [`badEffectDesc${k}`]: effect,
    [`badPhoto${k}`]: `portrait/${who}/sad`,
    [`eliminateEffect${k}`]: 1,
  } as Columns<`bad${string}${K}` | `eliminateEffect${K}`>;
};

/**
 * The number of an event is made of its round and its place: the third of the `troubles` gets
 * 715003000 + 200 + 2 = 715003202. A round has room for 100 events before its numbers run into
 * those of the next, and new events at the end of a list leave the other numbers unchanged.
 */
export const districtEvents: readonly BuildMapEnvironRow[] = ROUNDS.flatMap((round, r) =>
  round.map(({ name, icon, who, face, says, first, second, needs = [], late }, i) => {
    // A missing chance means 10 of 10. The four places in the weights follow the order good 1,
    // good 2, bad 1, bad 2, so a first answer with 6 gives `[6, 0, 4, 0]`, and one without a
    // chance gives `[10, 0, 0, 0]`.
    const [option1, good1, bad1, luck1 = 10] = first;
    // The second answer fills the other two places: 8 gives `[0, 8, 0, 2]`. Both lists add up to
    // 10 as long as the chance stays between 0 and 10.
    const [option2, good2, bad2, luck2 = 10] = second;
    // Values for the `bypass` columns, which describe what happens if the player doesn't answer.
    const missed = told(late[0]);
    // `r` counts from 0, but the rows and `FIGHTS` count from 1.
    const refreshRound = r + 1;
    // Whether `needs` is empty decides `compose`, `bAdGetItems` and the kind of the first answer
    // together. For that answer the fight is tested first, so a fight with `needs` would still
    // lead to the fight and not to handing over items.
    return {
      id: 715_003_000 + 100 * refreshRound + i,
      name,
      icon: `icon/${icon}`,
      refreshRound,
      refreshWeight: 10,
      duration: WAITS,
      eventDesc: says,
      eventPhoto: `portrait/${who}/${face}`,
      compose: needs.length > 0 ? 2 : 3,
      typeTip: r === 0 ? 1 : 2,
      itemNeed: needs,
      bAdGetItems: needs.length > 0,
      option1,
      option2,
      option1Effect: refreshRound === FIGHTS ? OPTION.fight : needs.length > 0 ? OPTION.items : OPTION.free,
      option2Effect: OPTION.free,
      weight1: [luck1, 0, 10 - luck1, 0],
      weight2: [0, luck2, 0, 10 - luck2],
      ...good(1, who, good1),
      ...good(2, who, good2),
      ...bad(1, who, bad1),
      ...bad(2, who, bad2),
      bypassType: missed.type,
      bypassBuildType: 0,
      bypassParma: missed.parma,
      bypassDesc: late[1],
      bypassEffectDesc: missed.effect,
    };
  }),
);

// ——— the fight itself

/** Dialogs before a fight. Two people speak in turn, the left one first, and each line is a little ruder in its politeness. */
const openings: readonly (readonly string[])[] = [
  ['这顿我来！', '哪能呢，我来！', '您上次就来过了！', '所以我熟！', '您再客气，我可生气了！', '我早就生气了！'],
  ['您先请。', '您年纪大，您先。', '我哪儿大了？', '您看着就……很稳重！', '你才稳重！你全家都稳重！'],
  ['最后一把伞，您拿着。', '我不怕雨，您拿着。', '我淋惯了！', '我淋得比您久！', '您这是跟我比命苦？'],
  ['这个座位给您留的。', '我站着舒服。', '您坐下我才舒服！', '那我偏不能让您不舒服……您坐！', '坐！'],
  ['您这件衣服真好看。', '没您的好看。', '您的贵！', '您的更贵！', '您敢说我乱花钱？'],
];
/**
 * Chains the lines of each dialog through `nextId`, where 0 marks the end. The third line of the
 * second dialog has number 22, position 1 and next number 23; the fifth and last, 24, has 0. A
 * dialog may have at most ten lines, or its numbers would meet those of the next one. The first
 * line waits half as long as the others.
 */
export const fightOpenings: readonly EventFightPreDialogueRow[] = openings.flatMap((lines, t) =>
  lines.map((dialogue, i) => ({
    id: 10 * (t + 1) + i,
    templateId: t + 1,
    bFirst: i === 0,
    delay: i === 0 ? 0.8 : 1.6,
    playerPos: i % 2 === 0 ? 1 : 2,
    dialogue,
    nextId: i + 1 < lines.length ? 10 * (t + 1) + i + 1 : 0,
  })),
);

/** Shouts during a fight, by moment: before the player steps in; stopped; not stopped; egged on with a good result; egged on for nothing. */
const shouts: readonly (readonly string[])[] = [
  [
    '让我付！',
    '松手！那是我的钱包！',
    '您踩着我的诚意了！',
    '别拦我！我要对他好！',
    '我请！我连你下个月的都请！',
    '哎哟，您没事吧？……看招！',
    '谁的鞋？先放放！',
  ],
  ['那……一人一半？', '您手劲真好。练过客气？', '算了，下回您先。', '他一说，我也觉得怪累的。'],
  ['您别劝，劝了也得您先！', '这是我们俩的情分！', '等我让赢了再说！', '您也想付？排队！'],
  ['两份！我们各付了两份！', '我赢了！我比他客气！', '他哭了！……我也是。', '掌柜的，不用找了！'],
  ['你们怎么光看不让？', '打了半天，单还没买。', '他的钱包是空的！我的也是！', '散了吧，菜凉了。'],
];
/**
 * `type` is the place of the moment in `shouts`, counted from 1, so the order of the five lists
 * carries meaning. The second shout for “not stopped” gets type 3 and number 301. Unlike the
 * openings, shouts have no link to a next line.
 */
export const fightShouts: readonly EventFightingDialogueRow[] = shouts.flatMap((lines, t) =>
  lines.map((dialogue, i) => ({ id: 100 * (t + 1) + i, type: t + 1, dialogue })),
);
/**
 * What the player shouts, by kind: 1 eggs the two on, 2 tries to calm them. These kinds are
 * numbered separately from the moments in `shouts`.
 */
const own: Readonly<Record<1 | 2, readonly string[]>> = {
  1: ['使劲让！让他没法还手！', '左边那位，您还不够客气！', '我出一块，赌谁也付不成！'],
  2: ['两位，要不……我来付？', '都坐下！菜听了都想走了！', '别让了，再让就让到隔壁街了！'],
};
/**
 * The kinds are listed by hand because `Object.keys` would return strings, while `type` must be
 * the number 1 or 2. The numbers run from 10 to 12 and from 20 to 22, which leaves room for ten
 * lines of the first kind.
 */
export const ownWords: readonly EventFightingSelfdialogueRow[] = ([1, 2] as const).flatMap((type) =>
  own[type].map((dialogue, i) => ({ id: 10 * type + i, type, dialogue })),
);
