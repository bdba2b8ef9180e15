/** A chapter of a fighter's life, which can be read from this level on. */
type Chapter = readonly [level: number, title: string, text: string];
/**
 * One fighter's numbers and wording, kept side by side. The type doesn't tie the sentence from
 * `does` to the range in `strength`, so a change to one of them means checking the other.
 */
export interface Fighter {
  /** Also the id of the fighter's item. */
  id: number;
  name: string;
  /** Figure on the board. `zhujue` is the player, in the clothes that they wear. */
  figure: string;
  /**
   * Repeats `figure` for the neighbours, but the player has `role` here and `zhujue` there, so
   * neither field can stand in for the other.
   */
  portrait: string;
  /**
   * Each fighter in the list has a different number from 1 to 6, and these don't follow the order
   * of the list.
   */
  mood: number;
  skill: number;
  /** `strength`: effect at the first and the tenth level, from 0 to 1. `does`: text about it. */
  strength: readonly [first: number, last: number];
  /**
   * The number goes into the sentence as it comes, without scaling or rounding. A strength of 0.08
   * must therefore arrive as 8, and a long fraction would be shown with all its digits.
   */
  does: (percent: number) => string;
  /**
   * Chapters stand in rising order of level. Each fighter has four, at levels 1, 3, 6 and 9, so
   * the first can be read from the start.
   */
  life: readonly Chapter[];
}

/** The player's fighters, with chapters about why they argue. */
export const fighters: readonly Fighter[] = [
  {
    ...{ id: 1, name: '自己上', figure: 'zhujue', portrait: 'role', mood: 1, skill: 101, strength: [0.08, 0.35] },
    does: (n) => `人数不到五十的城堡，长得快${n}%`,
    life: [
      [1, '一个包', '下车那天，全部家当是一个包。包带断了一根，你打了个结，到现在也没换。有人问结实吗，你说：结实，它自己选的这条路。'],
      [3, '第一次顶嘴', '有个人插队，你说：后面排。说完自己先愣了。他去后面排了，你回去的路上把这句话又说了三遍。'],
      [6, '声音', '在家里，饭桌上说话要等大人说完。在这张沙盘边上没有人说完，你就学会了接着说。'],
      [9, '输了以后', '吵输那次，对面给你盛了一碗他的豆花。你吃完，还是觉得自己对。但是你把碗洗了。'],
    ],
  },
  {
    ...{ id: 132000002, name: '汤婶', figure: 'NPCNoodles', portrait: 'NPCNoodles', mood: 3, skill: 102, strength: [0.06, 0.3] },
    does: (n) => `${n}%的人吃了辣，个子大一倍`,
    life: [
      [1, '第一锅', '第一天开张，一锅面卖给了三个人。第三个是她自己。她说咸了，当场给自己退了钱。'],
      [3, '不问了', '从前她每碗都问：加不加辣？有个小工想了太久，面坨了，蹲在路边吃完，没吭声。第二天起她不问了，先放，放得不多。'],
      [6, '蒸汽', '冬天灶台边最暖和。扫街的、送奶的都来站一会儿，不买面。她嘴上说：挡着门了。锅盖却总是敞着。'],
      [9, '小工回来', '那个小工后来当了厨子，回来吃面，说还是这个味。汤婶说瞎说，我换过三回辣椒。转身多给他捞了一筷子。'],
    ],
  },
  {
    ...{ id: 132000003, name: '花爷', figure: 'NPCBaomihua', portrait: 'NPCBaomihua', mood: 2, skill: 103, strength: [0.002, 0.006] },
    // Counts in a thousand, unlike the other fighters: a strength of 0.002 means 2 people and
    // 0.006 means 6. The sentence is true only if `n` is the share times 1000, since as a
    // percentage the same share would be 0.2.
    does: (n) => `每倒下一千个人，有${n}个会“嘭”一声`,
    life: [
      [1, '嘭', '响了四十年，左耳先听不见，右耳跟着也懒了。他说不亏：吵架听不见，夸他的话看嘴型就行。'],
      [3, '答错的题', '问他几点了，他说两块。问他身体好吗，他说没糖了。有人专门来跟他聊天，说聊完心里松快，也不知道聊了什么。'],
      [6, '小孩捂耳朵', '每次拉炉子以前，他看一圈，等最小的那个把耳朵捂好。四十年，他没有漏过一个。'],
      [9, '其实', '有一天炉子没响，是哑炮。全街静了一下。花爷说：咦，我听见了。'],
    ],
  },
  {
    ...{ id: 132000004, name: '小枰', figure: 'NPCGoBangGenius', portrait: 'NPCGoBangGenius', mood: 5, skill: 104, strength: [0.1, 0.5] },
    does: (n) => `城堡里多坐得下${n}%的人`,
    life: [
      [1, '围巾', '黑白围巾是奶奶织的。她不会下棋，问他：哪个颜色赢？他说都能赢。她就一样织了一半。'],
      [3, '第四颗子', '他前三步都说“您先请”。第四步不说了。不是忘了，是再请就输了。'],
      [6, '门禁', '八点回家。有一盘下到七点五十，对面是个伤心的人。他数了数，能赢，下了一步不该下的。八点整到家，妈妈问赢了吗，他说：挺好的一盘。'],
      [9, '悔棋', '他从来不悔棋，只悔过一回：同桌转学那天，他说了再见，应该说“明天见”的。'],
    ],
  },
  {
    ...{ id: 132000005, name: '雷叔', figure: 'NPCGongtou', portrait: 'NPCGongtou', mood: 4, skill: 105, strength: [0.1, 0.45] },
    does: (n) => `全队走得快${n}%`,
    life: [
      [1, '嗓子', '工地上机器响，他就比机器响。回了家也这么说话，老婆说：关一下。'],
      [3, '四十块', '他第一天上工，工头算错账，少给了他四块。他没敢说。后来他自己当了工头，头一班的人，一律保底四十。'],
      [6, '那面墙', '城里有一面墙是他二十岁时砌的，歪了一指。每次路过他都绕着走。前年要拆，他去看了一天，拆的人说：真结实。'],
      [9, '小声', '他也会小声说话。有人第一次发了工钱，坐在砖上数了两遍，他走过去，小声说：给家里打个电话。'],
    ],
  },
  {
    ...{ id: 132000006, name: '白先生', figure: 'NPCantiquerian', portrait: 'NPCantiquerian', mood: 6, skill: 106, strength: [0.02, 0.08] },
    // A chance for each meeting, not a share of a crowd: 2 at the first level and 8 at the tenth.
    does: (n) => `对面的人碰见他，有${n}%的可能跟他走`,
    life: [
      [1, '半句', '年轻时他说话说得完。有一回说完了，把一只真碗说成了假的，人家当场摔了。从那以后，他每句话留一半，给自己反悔用。'],
      [
        3,
        '不说谎',
        '问他这是不是真的，他说：这个嘛……问他是不是假的，他说：也不能……懂的人听到这里就走了，不懂的人听到这里就买了。他追出去，把钱退了。',
      ],
      [6, '那只碗', '摔碎的碗他捡了回来，锔了十一个钉，摆在柜台最里面。不卖。有人出过大价钱，他说：它……'],
      [9, '一整句', '七月小时候问他：白先生，旧东西会难过吗？他想了很久，说：有人记得就不会。那天铺子里的人都停下来了。他说完了一整句。'],
    ],
  },
];
