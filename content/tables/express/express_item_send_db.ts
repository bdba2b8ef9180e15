import { rows } from '@/cfg';
import type { ExpressItemSendRow } from '@/game/express/rows';

type Line = readonly [icon: string, desc: string];

const mayGo: readonly Line[] = [
  ['books', '五本书，都只看到第三页。'],
  ['scarf', '给我爸织的，第一条，有点三角。'],
  ['teddy-bear', '它说它想去看海。'],
  ['cookie', '我数过的，路上别少。'],
  ['moon-cake', '去年的？不，是前年的……盒子。'],
  ['framed-picture', '全家福，缺的那个人就是收件人。'],
  ['love-letter', '别看，地址可以看。'],
  ['hot-pepper', '我妈晒的，隔着纸都能流泪。'],
  ['guitar', '弦断了一根，人也搬走了一个。'],
  ['yarn', '一团毛线，那头的猫已经在等了。'],
  ['kite', '寄给山上的朋友，他那儿风大。'],
  ['toothbrush', '他走得急，只带了牙膏。'],
  ['umbrella', '借的，那边今天下雨，要快。'],
  ['baby-chick', '毛绒的！你捏，它不叫。'],
];
const mayNot: readonly Line[] = [
  ['rooster', '它会打鸣，路上不用叫司机起床。'],
  ['fireworks', '只有一点点响，真的。'],
  ['bomb', '这是西瓜，圆的，带根绳子。'],
  ['snowman', '他说他不怕热。'],
  ['honeybee', '一箱，我数着呢，都在……大概。'],
  ['fish', '活的，你路上给它换换水。'],
  ['oil-drum', '半桶，晃得厉害，别抽烟。'],
  ['kitchen-knife', '没包，包了就不锋利了。'],
  ['candle', '点着的，到了正好许愿。'],
  ['snake', '这是皮带。它刚吃饱。'],
  ['coin', '一罐硬币，你别数，我信你。'],
  ['hedgehog', '易碎，也易扎。'],
  ['ghost', '空的？你再看看，他害羞。'],
  ['soft-ice-cream', '走慢点没事，它不着急。'],
];

const lines = (list: readonly Line[], type: 1 | 2, first: number): ExpressItemSendRow[] =>
  list.map(([icon, desc], i) => ({ id: first + i, icon: `icon/${icon}`, desc, type }));

export default rows('express_item_send_db', 'common', [...lines(mayGo, 1, 709_005_001), ...lines(mayNot, 2, 709_005_101)]);
