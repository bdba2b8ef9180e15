/** Talents of farmhands, by their id in `farm_worker_talent_db`. */
export const TALENT = {
  seeds: 1,
  bareHoe: 2,
  bareWater: 3,
  bareSpray: 4,
  spareHoe: 5,
  spareCan: 6,
  spareSpray: 7,
  longDay: 8,
  cheap: 9,
  focus: 10,
  manure: 11,
  spareManure: 12,
  // Talents of the wardens
  longerDays: 21,
  lowerWages: 22,
  allEars: 23,
  presents: 24,
} as const;
/**
 * Farmhands name their talents by key, so a misspelt one fails to compile, and `TALENT` gives the
 * number. The type also admits the wardens' talents; none of the people below has one, and the
 * compiler wouldn't object if somebody did.
 */
type Talent = keyof typeof TALENT;

/**
 * Shared by the people who can be won and by the parents, who go without `emblem` and `talks`. The
 * order of `talents` matters, since each place belongs to a star: person 301 starts with
 * `longDay`, gets `cheap` at the third star and `focus` at the fifth. The type doesn't fix the
 * length of that list; the farmhands have three talents each and the parents one. The first place
 * in `farmhands` matters too, because `FIRST_HAND` reads its id from there.
 */
export interface Farmhand {
  /**
   * Unique across both lists: the parents have 1 and 2, the farmhands 301 to 310. The tag and the
   * item ids of the fragments and the card are all computed from this number, so changing it
   * changes those as well. Keep new ids below 500, or the fragments of one person can get the id
   * of another person's card.
   */
  id: number;
  name: string;
  /** At most five characters. */
  identity: string;
  /** Picture on the fragments and on the card of this person. */
  emblem: string;
  /** Name of the figure in the town. */
  figure: string;
  /** Hours between which the person begins to work. */
  begins: [from: number, to: number];
  /** Values at the first level: hours of work a day, percent that the person is faster, and focus out of 100. */
  hours: number;
  /**
   * A percentage on top of the normal speed, so 0 is a valid value and means no bonus. The lists
   * range from 0 to 24.
   */
  capability: number;
  /**
   * The lists range from 4 to 84. The quickest person, with a `capability` of 24, has a focus of
   * just 8, so look at both values together when balancing somebody new.
   */
  focus: number;
  /** Talents that come with the first, the third and the fifth star. */
  talents: readonly Talent[];
  /**
   * Name of an animation that suits the `lazy` lines in `says`: person 303 has `sit_idle` and
   * mutters about his chair. Several people may share one. It is a plain string, so the compiler
   * doesn't catch a misspelt name.
   */
  lazyAnim: string;
  /** Description of the person. */
  about: string;
  /** Replies when the player speaks to the person. */
  talks: readonly string[];
  /** Lines on the fields, at most 16 characters each. */
  says: { work: string[]; lazy: string[]; stroll: string[] };
}

/** The son's parents. They join through their own story and can't be won in a draw. */
export const parents: Omit<Farmhand, 'emblem' | 'talks'>[] = [
  {
    id: 1,
    name: '爸爸',
    identity: '修得比种得多',
    figure: 'NPCFather',
    begins: [7.5, 8],
    hours: 8,
    capability: 6,
    focus: 60,
    talents: ['spareHoe'],
    lazyAnim: 'sit_idle',
    about: '地没坏，我也想修一修。',
    says: {
      work: ['这垄歪了一指。', '锄头我磨过了。', '嗯。'],
      lazy: ['腿说歇会儿。', '我看看这个篱笆。'],
      stroll: ['这个桶，能修。', '……没坏。可惜。'],
    },
  },
  {
    id: 2,
    name: '妈妈',
    identity: '先问吃了没',
    figure: 'NPCMother',
    begins: [8, 9],
    hours: 7.5,
    capability: 10,
    focus: 50,
    talents: ['cheap'],
    lazyAnim: 'idle2',
    about: '菜吃饱了没？你呢？',
    says: {
      work: ['多喝点，别客气。', '这棵瘦了。', '你吃了没？'],
      lazy: ['我算算晚上做什么。', '歇口气，就一口。'],
      stroll: ['这把葱炒蛋正好。', '天黑前都回家啊。'],
    },
  },
];

/** People whom the player can win at the farm centre. New ones go to the end, because saves remember the numbers. */
export const farmhands: Farmhand[] = [
  {
    id: 301,
    name: '黎家女婿',
    identity: '人老实',
    emblem: 'snail',
    figure: 'farmhand1',
    begins: [9.5, 10.5],
    hours: 8,
    capability: 0,
    focus: 60,
    talents: ['longDay', 'cheap', 'focus'],
    lazyAnim: 'idle2',
    about: '黎大妈的女婿。约三点，来的是四点，来的时候带着笑。',
    talks: ['/smile 我妈说我慢。我在想怎么答，她已经走了。', '/shy 白菜也慢，可是没人说白菜。'],
    says: {
      work: ['不急……它也不急。', '这棵……种好了。', '快了，快了。'],
      lazy: ['我想一想先迈哪只脚。', '手比我先累。'],
      stroll: ['没活了？我才热身。', '别告诉我妈。'],
    },
  },
  {
    id: 302,
    name: '黎大妈',
    identity: '嘴快手快',
    emblem: 'loudspeaker',
    figure: 'farmhand2',
    begins: [7.5, 9],
    hours: 7,
    capability: 24,
    focus: 8,
    talents: ['bareWater', 'spareCan', 'longDay'],
    lazyAnim: 'talk',
    about: '手上没停过，嘴上也没停过。聊起女婿来，两样都停不下。',
    talks: ['/happy 你这地种得好！你成家了没？我先问问，不是我，是我侄女。', '我家女婿在你这儿吧？他要是站着不动，那是在干活。'],
    says: {
      work: ['喝水喝水，都有份！', '白菜白，像我女婿。', '这行完了，下行呢？'],
      lazy: ['哎你听说没有……', '我就说两句，二十分钟。'],
      stroll: ['衣服收了没有？', '谁家烟囱冒烟了？'],
    },
  },
  {
    id: 303,
    name: '廖大爷',
    identity: '“我那会儿”',
    emblem: 'teapot',
    figure: 'farmhand3',
    begins: [7.5, 8],
    hours: 6.5,
    capability: 8,
    focus: 30,
    talents: ['bareHoe', 'focus', 'spareHoe'],
    lazyAnim: 'sit_idle',
    about: '他那会儿地自己会翻。现在的地不会了，得他喊两声。',
    talks: ['我那会儿不用锄头。往地头一站，土自己就翻过去了，怕我。', '/tired 我那会儿也睡午觉，睡着睡着菜就熟了。现在？现在也睡。'],
    says: {
      work: ['翻！……看，翻了。', '我那会儿一手拔两棵。', '土认得我。'],
      lazy: ['我那会儿的椅子……', '我闭目，不是睡觉。'],
      stroll: ['我那会儿这儿是河。', '现在的鸟，没礼貌。'],
    },
  },
  {
    id: 304,
    name: '梁会计',
    identity: '一粒不少',
    emblem: 'abacus',
    figure: 'farmhand4',
    begins: [8, 8.5],
    hours: 8,
    capability: 4,
    focus: 48,
    talents: ['spareHoe', 'spareSpray', 'cheap'],
    lazyAnim: 'think',
    about: '种下去四十粒，出来四十棵。少一棵，他能找到半夜。',
    talks: ['你这块地有蚯蚓一百零七条。早上是一百零六，恭喜。', '/smile 锄头每天磨掉两分钱，我下手轻一点，能省八厘。'],
    says: {
      work: ['第十七粒，入座。', '浇水三百毫升，整。', '账平，土也平。'],
      lazy: ['数乱了，从头来。', '我对一下影子。'],
      stroll: ['多出来一只蝴蝶。', '今天笑了四次。'],
    },
  },
  {
    id: 305,
    name: '廖大力',
    identity: '吃得多',
    emblem: 'ox',
    figure: 'farmhand5',
    begins: [8, 10],
    hours: 8,
    capability: 20,
    focus: 20,
    talents: ['bareHoe', 'longDay', 'manure'],
    lazyAnim: 'hungry',
    about: '一顿八个馒头，一锄头两垄地。两件事都很认真。',
    talks: ['/happy 地硬不硬？硬好，软的我怕把它翻穿了。', '/shy 你有馒头吗？我不饿，我就问问它在哪儿。'],
    says: {
      work: ['嘿！……哎呀，深了。', '这萝卜比我还犟。', '八个馒头在使劲。'],
      lazy: ['肚子先下班了。', '闻到谁家的饭了。'],
      stroll: ['还有什么能搬的？', '那块石头归我。'],
    },
  },
  {
    id: 306,
    name: '梁小妹',
    identity: '怕虫',
    emblem: 'lady-beetle',
    figure: 'farmhand6',
    begins: [8.5, 10],
    hours: 7.5,
    capability: 12,
    focus: 26,
    talents: ['bareSpray', 'spareSpray', 'seeds'],
    lazyAnim: 'cry',
    about: '怕虫，所以喊。虫怕她喊，所以搬家。全村的虫都认得她。',
    talks: ['/wow 你别动！……哦，是片叶子。……它刚才动了！', '/shy 我不怕虫，我只是先打声招呼，打得响一点。'],
    says: {
      work: ['啊——！……它走了。', '你不过来，我不过去。', '闭着眼睛浇的。'],
      lazy: ['让我先缓一缓。', '它还在看我……'],
      stroll: ['那是虫还是土？', '我唱歌，虫不爱听。'],
    },
  },
  {
    id: 307,
    name: '黎诗人',
    identity: '有感而发',
    emblem: 'feather',
    figure: 'farmhand7',
    begins: [10, 12],
    hours: 7,
    capability: 6,
    focus: 4,
    talents: ['seeds', 'focus', 'cheap'],
    lazyAnim: 'point',
    about: '口袋里一半是种子，一半是诗。种错过一次，长出来四句。',
    talks: ['/happy 《地》：你躺着。我也想。', '/sad 锄头举起来的时候，我想到了一句。锄头落下来，它没了。'],
    says: {
      work: ['啊，土。啊，又是土。', '种一粒，押一韵。', '此处应有白菜。'],
      lazy: ['别说话，第二句来了。', '云走得像请假条。'],
      stroll: ['《没活干》，第三稿。', '蝴蝶，你署个名。'],
    },
  },
  {
    id: 308,
    name: '廖双喜',
    identity: '一个顶俩',
    emblem: 'two-hearts',
    figure: 'farmhand8',
    begins: [7.5, 11],
    hours: 9,
    capability: 16,
    focus: 18,
    talents: ['longDay', 'spareCan', 'focus'],
    lazyAnim: 'phone',
    about: '双胞胎，轮着来，领一份工钱。到底来的是谁，她们自己也商量。',
    talks: ['/smile 我是双喜。刚才那个？也是双喜。下午那个是喜双。', '/happy 你昨天夸的是我姐，今天得再夸一遍。'],
    says: {
      work: ['姐，这行你种过没？', '我们俩手快，我一个。', '换班不用喊。'],
      lazy: ['等一下，她该来了。', '我替她歇会儿。'],
      stroll: ['谁在学我走路？', '水里那个也是我。'],
    },
  },
  {
    id: 309,
    name: '梁不语',
    identity: '话少',
    emblem: 'turtle',
    figure: 'farmhand9',
    begins: [8, 9],
    hours: 8.5,
    capability: 10,
    focus: 84,
    talents: ['focus', 'spareManure', 'bareWater'],
    lazyAnim: 'idle',
    about: '……嗯。',
    talks: ['……嗯。', '（他指了指白菜。白菜长得很好。他点了点头。）'],
    says: { work: ['……', '嗯。', '……嗯。'], lazy: ['……？', '……。'], stroll: ['……风大。', '……'] },
  },
  {
    id: 310,
    name: '黎早早',
    identity: '比鸡早',
    emblem: 'bell',
    figure: 'farmhand10',
    begins: [7.5, 7.6],
    hours: 9,
    capability: 14,
    focus: 36,
    talents: ['bareWater', 'longDay', 'seeds'],
    lazyAnim: 'sleep',
    about: '五点起床，叫醒鸡，再叫醒菜。下午三点以后，谁也叫不醒她。',
    talks: ['/happy 早！你的早，是我的晌午。我的一天快过完了。', '露水不要钱，起得早就是你的。鸡？鸡是我叫起来的。'],
    says: {
      work: ['早，小白！早，大力！', '露水还热着呢。', '太阳，你迟到了。'],
      lazy: ['我明天的觉先睡了。', '现在几点？算晚上吧。'],
      stroll: ['明天的活在哪儿？', '鸡！立正！'],
    },
  },
];
/** The first farmhand, who joins through a story. */
export const FIRST_HAND = farmhands[0]!.id;

/**
 * Takes the bare id, unlike the two functions for items below, which take the person. Person 301
 * gets `farmWorker_301`.
 */
export const tagOfHand = (id: number): string => `farmWorker_${id}`;
/**
 * Start of the item ids for people. Fragments lie directly above it by the person's id, and cards
 * lie 500 higher, so neither needs a table of its own.
 */
const ITEM = 111_020_000;
/**
 * Person 301 has the fragments 111_020_301. The parameter asks for nothing but an `id`, so an
 * entry of either list fits, and so does any other object that carries the person's id.
 */
export const fragmentOf = ({ id }: { id: number }): number => ITEM + id;
/**
 * Person 301 has the card 111_020_801, exactly 500 above the fragments. With the present ids,
 * fragments end in 301 to 310 and cards in 801 to 810, so they can't meet. A person with the id
 * 801 would break this, as their fragments would get the number of this card.
 */
export const cardOf = ({ id }: { id: number }): number => ITEM + 500 + id;
