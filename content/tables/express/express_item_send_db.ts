/*
 * Lists the things customers want to send, in one list that may go and one that may not. Both
 * become rows of the same shape, and only the type tells them apart.
 */
import { rows } from '@/cfg';
import type { ExpressItemSendRow } from '@/game/express/rows';

/** The customer's words about the parcel, and the reason why it may be sent or not. */
type Line = readonly [icon: string, desc: string, why: string];

/**
 * Some of these only sound forbidden: the chick is a plush toy, and of the old moon cakes just the
 * box is left.
 */
const mayGo: readonly Line[] = [
  ['books', '五本书，都只看到第三页。', '书不怕颠，能寄'],
  ['scarf', '给我爸织的，第一条，有点三角。', '围巾只怕没人戴，能寄'],
  ['teddy-bear', '它说它想去看海。', '小熊不占座，能寄'],
  ['cookie', '我数过的，路上别少。', '饼干包紧点就行'],
  ['moon-cake', '去年的？不，是前年的……盒子。', '只剩盒子了，能寄'],
  ['framed-picture', '全家福，缺的那个人就是收件人。', '相框垫层纸就行'],
  ['love-letter', '别看，地址可以看。', '信本来就是寄的'],
  ['hot-pepper', '我妈晒的，隔着纸都能流泪。', '干辣椒不坏，能寄'],
  ['guitar', '弦断了一根，人也搬走了一个。', '吉他装箱就能走'],
  ['yarn', '一团毛线，那头的猫已经在等了。', '毛线不咬人，能寄'],
  ['kite', '寄给山上的朋友，他那儿风大。', '风筝折起来就能走'],
  ['toothbrush', '他走得急，只带了牙膏。', '牙刷当然能寄'],
  ['umbrella', '借的，那边今天下雨，要快。', '伞收着寄，没事'],
  ['baby-chick', '毛绒的！你捏，它不叫。', '是毛绒的，能寄'],
];
/**
 * The customer's words may mislead while the icon shows the truth, as with the bomb that is called
 * a watermelon.
 */
const mayNot: readonly Line[] = [
  ['rooster', '它会打鸣，路上不用叫司机起床。', '活鸡不能进包裹'],
  ['fireworks', '只有一点点响，真的。', '烟花会炸，不能寄'],
  ['bomb', '这是西瓜，圆的，带根绳子。', '西瓜可没有引线'],
  ['snowman', '他说他不怕热。', '雪人半路就化了'],
  ['honeybee', '一箱，我数着呢，都在……大概。', '活蜜蜂不能进包裹'],
  ['fish', '活的，你路上给它换换水。', '活鱼路上没人换水'],
  ['oil-drum', '半桶，晃得厉害，别抽烟。', '汽油会着火，不能寄'],
  ['kitchen-knife', '没包，包了就不锋利了。', '刀不包好，会伤人'],
  ['candle', '点着的，到了正好许愿。', '点着的蜡烛会烧车'],
  ['snake', '这是皮带。它刚吃饱。', '皮带不用吃饭，这是蛇'],
  ['coin', '一罐硬币，你别数，我信你。', '钱不走快递，走银行'],
  ['hedgehog', '易碎，也易扎。', '活刺猬不能进包裹'],
  ['ghost', '空的？你再看看，他害羞。', '说不清是什么的，不寄'],
  ['soft-ice-cream', '走慢点没事，它不着急。', '冰淇淋到了就是汤'],
];

/**
 * Ids follow the place in the list: books is 709_005_001 and rooster 709_005_101. The first list
 * may grow to 100 entries before its ids run into the second.
 */
const lines = (list: readonly Line[], type: 1 | 2, first: number): ExpressItemSendRow[] =>
  list.map(([icon, desc, why], i) => ({ id: first + i, icon: `icon/${icon}`, desc, why, type }));

export default rows('express_item_send_db', 'screens', [...lines(mayGo, 1, 709_005_001), ...lines(mayNot, 2, 709_005_101)]);
