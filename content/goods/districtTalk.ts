import type { PortraitFace } from '#art/people/portraits';
import { opens } from '#content/goods/opens';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import type { ViewName } from '@/zvframework/view/view';

/** Returns an option at the door of the player's own shop. */
const does = (number: number, name: string, view: ViewName): OptionRow => ({ id: 515_002_000 + number, name, effects: [opens(view)] });
export const doorOffers: readonly OptionRow[] = [
  does(10, '上货', 'vMapBuildGoodsDialog'),
  does(20, '收钱', 'vMapBuildIncomeDialog'),
  does(30, '账本', 'vMapBuildIncomeDetailDialog'),
  does(40, '特色', 'vMapBuildParticularDialog'),
  does(50, '说明', 'vMapBuildExplainDialog'),
];

type Keeper = readonly [name: string, look: string, face: PortraitFace, says: string];
/** Keepers of the player's shops, by the number of the shop. */
const keepers: Readonly<Record<number, Keeper>> = {
  1: ['潘婶', 'NPCNoodles', 'happy', '老板来啦！先吃一碗再看账，空着肚子看，数都是小的。'],
  2: ['彭小甜', 'FlowerShop', 'smile', '今天的糖水我尝过了。又尝了一遍。所以少了两碗。'],
  3: ['蒲一线', 'p8', 'happy', '刚才飞走三只，回来四只。多的那只，先算咱们的。'],
  4: ['潘咔嚓', 'p18', 'talk', '三，二——你又眨眼了。老板也不行，重来。'],
  5: ['彭阿针', 'p12', 'sad', '昨天卖了阿福。……阿福是那只蓝的。它去了个好人家，我问过了。'],
  6: ['蒲转转', 'p16', 'happy', '第三匹马说它想退休！我给它换了个位子，它说再干两年。'],
  7: ['潘老雨', 'p4', 'smile', '晴天修伞的人，都是想得远的人。也有的是刚想起来。'],
  8: ['彭泡泡', 'p21', 'happy', '水热着，鸭子齐了！二十只，我点了名，有一只装没听见。'],
};
/** Returns the story with the keeper's words. Keepers have a story of their own, because other people with the same faces have other names. */
export const wordOf = (shopId: number): number => 315_002_000 + 10 * shopId;
export const keeperStories: StoryRow[] = Object.entries(keepers).map(([shopId, [talker, look, face, conversation]]) => ({
  id: wordOf(Number(shopId)),
  talker,
  iconHead: `portrait/${look}/${face}`,
  conversation,
}));

/** Lines of people in the queue, by the number of the shop. */
export const queues: Readonly<Record<number, readonly string[]>> = {
  1: [
    '我吃十二个，她吃十二个，汤是公家的。',
    '加辣。……再加。……行了，我要哭了，再加。',
    '他说来看馄饨，其实看的是那个勺子，真大。',
    '我妈包的好吃。这家第二。别告诉我妈。',
    '排队不累，闻着累。',
  ],
  2: [
    '少糖。……那个，再来一碗正常的。',
    '分手了，来一碗。和好了，来两碗。',
    '医生让我少吃甜的，没说少喝。',
    '冰粉会跑，你按住它，我拿勺子。',
    '我就尝一口。你的。',
  ],
  3: [
    '有没有不用跑的风筝？',
    '我那只挂在树上三年了，我来给它买个伴。',
    '线要长的，我有话想跟上面说。',
    '小时候买不起，今天买两个，一个给小时候。',
    '风呢？你们这儿管不管风？',
  ],
  4: [
    '能把我拍高一点吗？就一点，二十公分。',
    '我不笑，我笑起来像要借钱。',
    '拍我左边，右边还没睡醒。',
    '一家五口，狗也算。狗最上相。',
    '上次那张我妈贴冰箱上了，菜都不敢坏。',
  ],
  5: [
    '这只在看我。……你看，还在看。',
    '买给孩子的。……孩子三十二了。',
    '它会不会怕黑？那我开着灯。',
    '有没有长得像我们经理的？我想捏一捏。',
    '抱一下不买，它会不会难过？',
  ],
  6: [
    '我坐那匹白的！它认识我！',
    '大人半价？那我坐一圈，算两个半价。',
    '转三圈了，我家孩子呢？哦，是我在转。',
    '排队的时候马在休息，马排不排队？',
    '我不是怕，我是抓得紧。',
  ],
  7: [
    '伞没坏，我就是想听您说说它。',
    '这把伞是她的。修好了，我好有理由还。',
    '昨天修的，今天晴了。退钱吗？',
    '我有七把伞，下雨的时候一把也找不着。',
    '骨头断了三根。伞的。我也差不多。',
  ],
  8: [
    '搓轻点。……再轻点。……你在搓吗？',
    '我跟那只鸭子是一块儿来的。',
    '泡到手指起皱，就算把这星期还清了。',
    '里面谁在唱？……哦，是鸭子。',
    '洗完出来，全街都亮了一点。',
  ],
};
