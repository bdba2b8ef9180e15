import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { EGG, SCALLION } from '#content/goods/groceries';
import { rows } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import { type DragonBoatEventRow, OUTCOME } from '@/game/dragonboat/rows';

/** An answer, and what it may bring: the weight, what the player reads, and the items or 尺. */
interface Answer {
  says: string;
  items?: [weight: number, told: string, items: ItemAmount[]];
  back?: [weight: number, told: string, chi: number];
  nothing?: [weight: number, told: string];
  forward?: [weight: number, told: string, chi: number];
}
type Meeting = [who: string, motion: string, boat: string, says: string, first: Answer, second: Answer];

const [BAOZI, GUOKUI, POPCORN, SOUP, SUGAR, BREAD] = [104001002, 104001007, 104001202, 104001014, 104001201, 104001006];

// The first answer is careful: it brings little, but surely. The second may send the boat far on, or back.
const meetings: Meeting[] = [
  [
    'NPCFishMan',
    'wave',
    'boatTub',
    '听说你们的船靠吃的走？',
    { says: '让一让', items: [80, '鲁伯过去了。鸭子也过去了，留下三个蛋，算过路费。', [[EGG, 3]]], nothing: [20, '鲁伯说谢谢。鸭子没说。'] },
    {
      says: '比一比',
      forward: [60, '你们划赢了一只木盆。鸭子鼓了掌，是真的鼓掌。', 15],
      back: [40, '你们输给了一只木盆。鲁伯说不告诉别人，然后告诉了码头。', 10],
    },
  ],
  [
    'NPCNoodles',
    'talk',
    'boatPot',
    '锅我划出来了，汤还在里头！',
    { says: '帮她撒葱', items: [100, '汤婶盛了两碗，隔着水递过来，一滴没洒。', [[SOUP, 2]]] },
    {
      says: '问火在哪儿',
      forward: [60, '火在锅底下。水一下就开了，浪也开了，把你们推出去老远。', 18],
      back: [40, '汤婶低头去找火，锅打了个转，你们也跟着转了回去。', 8],
    },
  ],
  [
    'NPCGuokui',
    'angry',
    'boatDoor',
    '摔饼的时候，把门摔下来了。',
    { says: '接个锅盔', items: [100, '啪！接住了。啪！又接住了。你们的船沉了一寸。', [[GUOKUI, 2]]] },
    { says: '帮他推门', forward: [55, '门开了。门后面是风，顺风。', 20], back: [45, '门是往里开的。你们被关了回去。', 10] },
  ],
  [
    'NPCGongtou',
    'idle',
    'boatBath',
    '别说话，我在测水平！',
    { says: '说它很平', nothing: [40, '雷叔点点头，在本子上写：河，合格。'], items: [60, '雷叔高兴，把午饭分了你们一半。', [[BAOZI, 3]]] },
    { says: '说它不平', forward: [60, '雷叔一瞪眼，河自己往前斜了一点。', 20], back: [40, '雷叔让你们回去重新划，从不平的那段开始。', 12] },
  ],
  [
    'NPCHotel',
    'happy',
    'boatBath',
    '客人退房，把浴缸也退了。',
    { says: '问还有热水吗', items: [100, '没有热水，有早饭。宋姐说退房的客人没吃，你们吃。', [[BREAD, 3]]] },
    { says: '借她的泡泡', forward: [65, '龙打了个喷嚏。带泡泡的。船自己窜了出去。', 22], back: [35, '龙追着一个泡泡，往回追了一段。', 12] },
  ],
  [
    'NPCBaomihua',
    'wave',
    'boatPot',
    '都别动！要响了！',
    { says: '捂住耳朵', items: [100, '嘭！天上下了一场爆米花，一半落在你们船上。', [[POPCORN, 5]]] },
    { says: '捂住锅', forward: [60, '嘭！锅没动，你们动了。', 28], back: [40, '嘭！花爷问你们刚才说什么。你们已经在后面了。', 14] },
  ],
  [
    'NPCBeggar',
    'idle',
    'boatDoor',
    '我以前也有条船。别问。',
    {
      says: '不问',
      items: [70, '老七愣了半天，说你是第一个没问的，塞给你一把糯米。', [[STICKY_RICE, 4]]],
      nothing: [30, '你们并排漂了一会儿，谁也没问。挺好。'],
    },
    { says: '问', forward: [50, '故事很长，长得船都漂出去好远了，他还没说到船。', 25], back: [50, '听到伤心处，龙掉头回去找他的船。', 15] },
  ],
  [
    'NPCTony',
    'happy',
    'boatBath',
    '相信我，龙的刘海该剪了。',
    {
      says: '让龙自己选',
      nothing: [50, '龙选了粽子。托尼老师说，那不是一个发型。'],
      items: [50, '托尼老师说，有想法。他送了龙一个糖人，像它。', [[SUGAR, 2]]],
    },
    { says: '相信他', forward: [65, '剪短了，风阻小了。相信他是对的，就这一回。', 28], back: [35, '龙照了照水面，捂着头就往回跑。', 15] },
  ],
  [
    'NPCYiSheng',
    'talk',
    'boatDoor',
    '糯米不消化。它吃了几个？',
    { says: '说实话', items: [100, '一个也没吃到。陆医生听完，摘了眼镜，给龙留了几个蛋。', [[EGG, 4]]] },
    {
      says: '指指猫',
      forward: [60, '陆医生去追猫。猫踩着船头跳上岸，船被它蹬出去一截。', 26],
      back: [40, '猫指了指你。你们停下来，张嘴，说啊。', 12],
    },
  ],
  [
    'NPCRecycle',
    'wave',
    'boatTub',
    '这盆漏，不过漏得很慢。',
    {
      says: '帮他舀水',
      items: [
        100,
        '舀出来半盆水，一把葱，和一捆粽叶。柴叔说水归河，别的归你。',
        [
          [SCALLION, 2],
          [LEAVES, 4],
        ],
      ],
    },
    {
      says: '帮他堵上',
      forward: [55, '用一团糯米堵上了，一滴不漏。柴叔推了你们一把，道谢用的是力气。', 28],
      back: [45, '拔错了塞子。河面低下去一点，你们退了回来。', 16],
    },
  ],
  [
    'NPCBaozi',
    'angry',
    'boatPot',
    '你们说，包子比粽子差哪儿？',
    { says: '说包子好', items: [100, '袁嫂笑了，一笼包子递过来。龙把头扭开了一秒钟。', [[BAOZI, 5]]] },
    {
      says: '说粽子好',
      forward: [60, '袁嫂拿擀面杖划着水追上来。你们从来没划得这么快。', 32],
      back: [40, '袁嫂说，那你们回去吃粽子。你们就回去了。', 18],
    },
  ],
  [
    'NPCGodizhulaotou',
    'think',
    'boatDoor',
    '一对四！……不是来打牌的？',
    {
      says: '要不起',
      nothing: [40, '葛老爷子把牌收好，说年轻人要学会要得起。'],
      items: [60, '他赢了，赢得很高兴，赏了你们一把爆米花。', [[POPCORN, 4]]],
    },
    { says: '炸他', forward: [60, '王炸。水花三丈高，船走了三十尺。', 30], back: [40, '他手里还有一个炸。他说一直留着呢，留了三十年。', 18] },
  ],
  [
    'NPCFishMan',
    'happy',
    'boatTub',
    '前头就到了。龙知道吗？',
    { says: '别告诉它', items: [100, '鲁伯把嘴捂上，又把鸭子的嘴捂上，一共塞给你三份封口的蛋。', [[EGG, 6]]] },
    { says: '告诉它', forward: [100, '龙听见了。后面的事，只有水花看清楚了。', 20] },
  ],
];

const weights = ({ items, back, nothing, forward }: Answer): DragonBoatEventRow['selectType1'] =>
  (
    [
      [OUTCOME.items, items?.[0] ?? 0],
      [OUTCOME.back, back?.[0] ?? 0],
      [OUTCOME.nothing, nothing?.[0] ?? 0],
      [OUTCOME.forward, forward?.[0] ?? 0],
    ] as const
  ).filter(([, weight]) => weight > 0);

export default rows(
  'dragon_boat_event_db',
  'later',
  meetings.map(([spineId, spineAnim, boat, says, a, b], i) => ({
    id: i + 1,
    distance: 60 * (i + 1),
    spineId,
    spineAnim,
    boat,
    says,
    choices: [a.says, b.says],
    selectType1: weights(a),
    selectType2: weights(b),
    typeParam1_1: a.items?.[2] ?? [],
    typeParam1_2: b.items?.[2] ?? [],
    typeParam2_1: a.back ? [[a.back[2]]] : [],
    typeParam2_2: b.back ? [[b.back[2]]] : [],
    typeParam4_1: a.forward ? [[a.forward[2]]] : [],
    typeParam4_2: b.forward ? [[b.forward[2]]] : [],
    typeDesc1: [a.items?.[1] ?? '', b.items?.[1] ?? ''],
    typeDesc2: [a.back?.[1] ?? '', b.back?.[1] ?? ''],
    typeDesc3: [a.nothing?.[1] ?? '', b.nothing?.[1] ?? ''],
    typeDesc4: [a.forward?.[1] ?? '', b.forward?.[1] ?? ''],
  })),
);
