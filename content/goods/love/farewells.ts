/*
 * Holds the scenes in which two heroines say goodbye to the neighbours, and the dreams in which
 * the player hears what was left unsaid. Scenes are written as short lines under their story id
 * and become rows in `farewellStories`: those without the player go through `throughHerEyes`, the
 * dreams, in which `我：` speaks, through `told`. A line without a name is the heroine's, and `~`
 * marks narration. The texts for the dark screen aren't part of these rows; they are kept apart
 * under small numbers of their own, so a change to a scene may need a matching change there.
 */
import type { StoryRow } from '@/game/story/rows';
import { type Heroine, type Line, throughHerEyes, told } from './tell';

/**
 * The number is the one that 雨烟 has in the tables of answers and dinners too. The helpers are
 * given the heroine because a scene names only the other speakers: `nuan：/smile 先伸手，暖了再说话。` is the
 * neighbour's, while `/smile 我不冷。……冷。` has no name and is hers.
 */
const yuyan: Heroine = { who: 'yuyan', npcId: 18 };
/**
 * Belongs with `accounts` and `dreamt.qiyue`. Nothing in those records says whose they are, so if
 * they were passed with the other heroine, the types would still fit and the unnamed lines would
 * go to the wrong one.
 */
const qiyue: Heroine = { who: 'qiyue', npcId: 4 };

/**
 * 雨烟, a heroine, says goodbye to the neighbours on the morning after the bridge has gone. She says everything twice, as always. The player sleeps
 * through her goodbye.
 */
const hers: Readonly<Record<number, readonly Line[]>> = {
  19023300: [
    'yuan：/smile 这么早？破了皮的两个，拿着。',
    '/smile 谢谢，我吃过了。',
    '~ 咕——',
    '/shy ……没吃。能再要一个吗？给一个还没醒的人。醒了，您替我递一下。',
    'yuan：/talk 你自己递呀，走两步就到。',
    '/smile 我今天……跑得有点远。',
    'yuan：/cry 那多拿两个，热的。……蒸汽大，我没哭。',
  ],
  19023320: [
    'nuan：/smile 先伸手，暖了再说话。',
    '/smile 我不冷。……冷。',
    'nuan：/talk 你那把黑伞，还在炉子上当屋顶。今天收回去？',
    '/smile 不收。它在这儿有工作。',
    '/sad ……您记着，它是借的。借的，就还得见一面。',
    'nuan：/sad 我活了六十年，头一回听人这么说再见。',
  ],
  19023330: [
    'teacher：/smile 左边第二扇窗，今晚给你留着？',
    '/smile 留着，我下了班就来。',
    '/sad ……留几天。留久一点，行吗？',
    'teacher：/talk 留到你回来。要不要带点作业走？',
    '/happy 要！有作业的人，一定得回来交。',
    'teacher：/cry 题目是：什么叫信用。不限字数。……当面交。',
  ],
  19023340: [
    'xie：/talk （咚咚）站住。左脚底那朵云，磨掉一半了。',
    '/smile 没事，平路，好走。',
    '/shy ……山路。还有水。',
    'xie：/talk 那得加一层。坐下，抬脚。',
    '~ 他剪了一小块橡皮。这回剪的不是云，是一只鸟。',
    'xie：/smile 云会散，鸟认得路。包三年，坏了，本人回来修。',
  ],
  19023350: [
    'song：/smile 住不住？不住也坐。',
    '/smile 不坐了，赶时间。',
    '~ 她坐下了。',
    '/sad 有个人睡觉，手老伸在被子外面。您的热水，能多烧半个钟头吗？',
    'song：/talk 这话，你怎么不自己说去？',
    '/cry 说了，我就走不了了。',
    'song：/cry 水我烧。你的钥匙挂最上面一格，谁来也不给。',
  ],
  19023360: [
    'zhai：/happy 一块钱一条！谁家漏雨，谁家吵架，刚出锅的！',
    '/smile 今天不买。我卖一条。',
    '/sad ……我要走了。您别告诉别人。',
    'zhai：/wow 这条……这条多少钱？',
    '/smile 不要钱。您替我存着。',
    'zhai：/cry 我卖了一辈子消息，头一条，舍不得出手。',
  ],
  19023370: [
    'jin：/happy 谢谢！……怎么样？练了一个月，现在张嘴就是！',
    '/happy 特别好！我听得出来，是真的。',
    'jin：/talk 这么早，上哪儿？坐我的车，有十一辆。',
    '/smile 那条路，车过不去。',
    'jin：/sad 那我还有什么……伞！头一把自己买的。借你，不是送！',
    '/cry 您也学会了。……借的，我一定回来还。',
  ],
  19023380: [
    'feng：/talk 我摇摇。……干衣服，药，一包糖。寄家里的。',
    '/smile 栖云乡，加急。',
    'feng：/sad 停收了。水过了桥，飞鸟也飞不过去。',
    '/smile 没关系，那我改天再寄。',
    '~ 她把包裹抱了回来。抱得很紧，像抱着一个人。',
    '/sad ……改天就晚了。我自己送。我跑得快。',
    'feng：/talk 那在这儿签个字。送出去的件，得有人回来销单。',
    '/cry 好。……我回来销。',
  ],
};

/**
 * 七月, a heroine, says goodbye to seven neighbours before she flies away, as if she settled accounts. She doesn't wake the player, so one account
 * stays open.
 */
const accounts: Readonly<Record<number, readonly Line[]>> = {
  19025700: [
    'bai：/smile 这么早。你手里这张票……',
    '/>sad 机票，单程，今天的。真品。可惜。',
    'bai：/sad 我那把壶，你十二岁说三块五。你这一走，往后谁来告诉我，它到底……',
    '/smile 三块五。我兜里一直是三块五。',
    '~ 她摸了摸脖子上的绳子。绳子在，放大镜不在。',
    'bai：/talk 放大镜呢？留给了……',
    '/shy 那个人不会看。可是看得久。',
    'bai：/cry 七月啊，你可要早点……',
    '/cry 这句我替您说完：回来。',
  ],
  19025750: [
    'chaishen：/happy 丫头！这口锅，我一粒灰都没擦！',
    '灰，四十天，连个指印都没有。保存得好。',
    'chaishen：/smile 那你今天抱走？',
    '先寄存。别擦。',
    'chaishen：/talk 存到什么时候？',
    '/smile 存到灰厚得能写字。我来写。',
    'chaishen：/cry ……那我往后少开窗。',
  ],
  19025760: [
    'jia：/happy 贵客！刚到的古镜，祖传十八代！',
    '/smile 镜子，去年。背面有条形码。',
    'jia：/shy 还是你厉害。……往后，没有人拆穿我了？',
    '你自己翻过来看。看背面，不用学。',
    '昨天你给孔奶奶找钱，多找了五毛，装作数错了。那个是真的。',
    'jia：/cry 这句话……值多少钱？',
    '/smile 非卖品。',
  ],
  19025740: [
    'song：/smile 住不住？不住也坐。',
    '还你。热汤一碗，利息一毛。',
    'song：/angry 第九回了！我不收！',
    '~ 七月把钱压到盐罐子底下。底下已经有一张纸：“寄存，乔七月，随时来取。”',
    '/wow 这是我的字。……仿的。',
    'song：/smile 练了一个晚上。像不像？',
    '/cry 不像。比真的好。',
  ],
  19025720: [
    'ge：/happy 丫头，来一把？三缺一！',
    '不来了。今天抓了一手烂牌。',
    'ge：/talk 烂牌怎么了？好牌看牌，烂牌看人！',
    '/smile 这句，七十二年，包浆厚。我收了。',
    'ge：/sad 那这个位子……撤了？要不起，这个我真要不起。',
    '/shy 别撤。写上我的名字。用铅笔，铅笔不褪色。',
  ],
  19025730: [
    'sister：/talk 七月姐，你给我哥开的第四十号收据，加错了。',
    '/wow 不可能。',
    'sister：/smile “三十块，又一个笑。”笑不能加在钱里。',
    '/shy ……那一栏叫“其他”。',
    'sister：/talk>sad 你的箱子有十四斤。你要去哪儿？',
    '/sad 去还一笔旧账。你哥要是问起来……',
    'sister：/sad 我不会说谎。我只会少说一个数。',
    '/cry 够了。少一个就够了。',
  ],
  19025770: [
    'lu：/talk>sad 你父亲得养很久。处方开好了：睡觉。也有你的一张。',
    '我这张，开早了。',
    'lu：/smile 飞机上也能睡。',
    '/sad 要是有人醒了来问我，您就说，我进货去了。',
    'lu：/talk 会信？',
    '/cry 不会。那双眼睛看东西，比我准。……可是会点头。',
  ],
  19025780: [
    'an：/talk 去机场的头班车。当心脚下，当心缝隙。',
    '缝隙我不怕。裂了才好，里面什么样都看得见。',
    'an：/talk>sad 那您怎么不上车？',
    '/sad 有个人，还没验过票。……还在睡觉。',
    'an：/smile 往回走，十分钟。这趟车，我替您压三分钟。',
    '~ 七月转过身，看了看来的路。从背面看。',
    '/cry 背面也是真的。……走吧。',
  ],
};
/** Words that 雨烟 and 七月 would have said to the player if they hadn't been asleep. The player hears them later in a dream. */
const dreamt = {
  yuyan: {
    19023390: [
      '我：/smile 你回来了。',
      '/smile 我路过。',
      '/sad ……不是路过。我来把第二遍说了。',
      '我：/talk 你说。我一直在听第二遍。',
      '/sad 那天早上，我站在你床边，说了一声再见。是客气的那一遍。',
      '/cry 真的那一遍是：我不想走。',
      '我：/cry 那就别走。',
      '/smile 你看你，手又伸在被子外面。……天快亮了，会凉的。',
      '~ 她想把被子盖好。碰到那只手的，是一滴雨。',
    ],
  },
  qiyue: {
    19025200: [
      '我：/smile 收据本，我一页都没撕。',
      '梦，一个，今晚的，做工粗糙。你扣子上的线是白的。',
      '我：/talk 白的不对？',
      '/smile 你缝的是蓝线。天黑，舍不得开灯。……仿的人，不知道这个。',
      '我：/sad 那你还看这么久？',
      '/shy 笑的时候，左边先笑。这一处，仿不出来。',
      '我：/cry 你走的时候，怎么不叫醒我？',
      '/sad 叫醒了要写收据。一个写，一个收。我怕你不收。',
      '/cry 这句是真的。没有年份，你收着。',
    ],
  },
} satisfies Record<string, Readonly<Record<number, readonly Line[]>>>;
/**
 * The keys of the records are the story ids. JavaScript lists such integer keys in ascending
 * order, whatever their order in the source: `accounts` is written as 19025700, 19025750,
 * 19025760, but its keys are listed as 19025700, 19025720, 19025730. Joining the four lists
 * doesn't merge equal ids, so an id must not be used in two records. `dreamt` is checked with
 * `satisfies` and keeps its exact keys, so a misspelt heroine here is a type error.
 */
export const farewellStories: readonly StoryRow[] = [
  ...throughHerEyes(yuyan, hers),
  ...throughHerEyes(qiyue, accounts),
  ...told(yuyan, dreamt.yuyan),
  ...told(qiyue, dreamt.qiyue),
];

/** Narration on a dark screen: before and after these scenes, and at night when the player dreams. */
export const farewellNarrations: Readonly<Record<number, string>> = {
  4: '最后一页的墨水洇开了。\n那天早上，雨刚停了一半。',
  7: '她没有走大路。\n大路上，会有人叫她的名字。',
  2: '本子合上了。\n你手里还有一张传单，背面画着包子。',
  8: '只有这一天，她没有写收据。\n四月十一日，晴，有风。',
  6: '机票是真的。\n她验了四遍，希望有一遍是假的。',
  10: '最后一张收据，还是空着。\n角上有半个指印。',
  12: '半夜，头顶上有雨声。\n天没有下雨。',
  3: '门后面还是那条街。\n这一次，走路的是她。',
  13: '半夜，有人在翻一本收据。\n沙，沙。停了。',
  9: '门后面是同一条街。\n这一次，先看背面。',
  14: '她数到最后一张。\n空的。',
};
