/** A person in the New Year street. `says`: answers to the player. `mutters`: words in passing, at most 16 characters. */
export interface YearFolk {
  name: string;
  says: readonly string[];
  mutters: readonly string[];
  /** Map units a second. */
  moveSpeed: number;
}

/** People who walk from stall to stall. Their figures are `yearFolk1` and so on. */
export const yearFolk: readonly YearFolk[] = [
  {
    name: '举糖葫芦的大哥',
    says: ['/happy 山楂的，草莓的，还有一串是我自己咬过的，半价。', '这根草把子扛了二十年，肩膀上现在有个糖印。'],
    mutters: ['糖葫芦！不粘牙！粘我！', '谁家孩子跟着我走？'],
    moveSpeed: 60,
  },
  {
    name: '写福字的先生',
    says: ['/smile 福字倒着贴，是到了。有一年我把自己名字也贴倒了，那年确实哪儿都到了。', '墨冻住了，在怀里捂一会儿。你也站近点，暖墨。'],
    mutters: ['再写一个，写圆一点。', '墨……墨呢？哦，袖子上。'],
    moveSpeed: 50,
  },
  {
    name: '舞龙尾的小伙',
    says: ['/tired 龙头往左，尾巴三秒以后才知道。我这三年，一直在追去年的动作。', '/happy 今年龙木够的话，能加三节。加在我前面，我又远了。'],
    mutters: ['左！……哦，是刚才的左。', '让一让！尾巴来了！'],
    moveSpeed: 105,
  },
  {
    name: '数灯笼的小姑娘',
    says: ['/happy 一共八十六个灯笼！有一个是月亮，我数完才发现。', '/wow 你别动！你站的地方我还没数！'],
    mutters: ['三十一，三十二……又忘了。', '红的，红的，还是红的！'],
    moveSpeed: 85,
  },
  {
    name: '炒栗子的大婶',
    says: ['/smile 开口的好吃。人也一样，有话就说，别闷着。', '栗子要翻，一锅翻三百下。我右胳膊过年，左胳膊不过。'],
    mutters: ['烫！……好吃，烫！', '栗子开口了，你也开个口？'],
    moveSpeed: 62,
  },
  {
    name: '看了六十年灯的奶奶',
    says: ['/smile 头一回来，是我妈背着。今年是我自己走来的，慢一点，看得全。', '烟花不用追，它看见你了，就在你头顶上开。'],
    mutters: ['还是那几盏，越看越好看。', '慢点走，灯不关。'],
    moveSpeed: 42,
  },
];
export const folkTag = (i: number): string => `yearFolk${i + 1}`;
