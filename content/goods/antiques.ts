import type { AntiqueFlawRow, AntiqueItemRow } from '@/game/antiques/rows';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { TreasureIdentificationItemRow } from '@/game/salvage/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { goods } from './goods';
import { advicesByLevel, BID, lookCosts } from './treasures';

/** 元 that the player pays before asking about a thing, by the thing's level. */
const FEES = [80, 300, 900, 2500, 6000] as const;
/**
 * Drawing of an antique from behind, in `art/games/antiques.ts`. `bottom`: colour of its underside, which is shown then. Without it the picture shows
 * the other side.
 */
interface Look {
  /** A mark that the thing always has, usually on the back, where the player has to look for it. */
  own: keyof typeof MARKS;
  bottom?: string;
  /** Part of the picture's width and height in which marks can lie: 1 for all of it. */
  wide?: number;
  high?: number;
}
type Old = readonly [name: string, icon: string, level: number, look: Look, bossSay: string, desc: string];

/** Antiques that the dealer 白先生 sells. He never lies, and never ends a sentence. */
const olds: readonly Old[] = [
  ['青花瓶', 'porcelain-vase', 1, { own: 'oven' }, '这只瓶子，插过花，也插过……', '插过花，插过伞，插过一只手。手后来出来了。'],
  ['胖茶壶', 'violet-clay-teapot', 1, { own: 'socket', bottom: '#6a4a8a' }, '倒得出茶。就是有时候，倒出……', '茶还没倒，它先叹了口气。'],
  ['大铜钱', 'old-coin', 1, { own: 'price' }, '当年买得起一头牛。如今，买得起……', '面值太大，一次也没花出去。'],
  ['笑木鱼', 'wooden-fish', 1, { own: 'duck', bottom: '#a8563a', high: 0.8 }, '敲一下，心静。敲两下，隔壁就……', '庙里嫌它太乐观。'],
  ['老实镜', 'bronze-mirror', 2, { own: 'code', bottom: '#7f9a6a' }, '照过三百年的脸。没有一张说……', '谁照都不显瘦，所以保存得很好。'],
  ['大喇叭', 'gold-home-gramophone', 2, { own: 'socket', wide: 0.9 }, '只会一首。唱完了，它自己……', '唱到一半会咳嗽。听久了，只等那一声。'],
  ['贴金扇', 'gold-folding-hand-fan', 2, { own: 'poem', high: 0.8 }, '扇出来的风，有点……', '扇面写着“唐伯虎没画过”。写得很老实。'],
  ['半块玉', 'half-jade', 3, { own: 'mend', wide: 0.8 }, '另一半，找了四百年。找到的是……', '另一半找到过一次，是把钥匙。'],
  ['县官印', 'seal', 3, { own: 'seal', bottom: '#c8d2c0', wide: 0.7 }, '盖下去的，都得算……', '字是反的。刻的人说，是案子反了。'],
  ['将军算盘', 'red-abacus', 3, { own: 'pawn', wide: 0.95 }, '打过十八仗，没打对过……', '打仗没输过，对账没赢过。'],
  ['三足鼎', 'bronze-tripod', 4, { own: 'tea', bottom: '#6f8f78' }, '煮过羊，煮过鹿。最后一次，煮的是……', '三千年前的火锅。锅底还在。'],
  ['宫灯', 'red-paper-lantern', 4, { own: 'abroad', bottom: '#d3452f', wide: 0.85 }, '照过皇上。皇上那天在找……', '照过皇上找鞋。左脚那只。'],
  ['看门石人', 'green-moai', 5, { own: 'sign', wide: 0.75 }, '他不爱说话。我们俩，常常……', '从没眨过眼。跟他打赌的人都输了。'],
  ['无字天书', 'violet-scroll', 5, { own: 'net', wide: 0.9 }, '一个字也没有。所以一个错字也……', '合上的时候，好像有人翻了一页。'],
  ['过河卒', 'blue-chess-pawn', 5, { own: 'chip', bottom: '#4a4058', wide: 0.7 }, '整副棋，就剩它。它说它……', '过了河，没回过头。对岸是古玩店。'],
];
const [THING, KIND, FLAW] = [127_005_001, 727_002_001, 727_003_001];

export const antiqueThings: ItemTemplateRow[] = goods(
  'keepsake',
  '古玩店',
  olds.map(([name, icon, , , , desc], i) => [THING + i, name, icon, 0, desc, { flag: Item.ITEM_FLAG_TREASURE_IDENTIFICATION }]),
);

/** Qualities that an antique can turn out to have: the weight in the draw, then the least and the greatest worth as factors on the fee. */
const worth: readonly (readonly [weight: number, least: number, most: number])[] = [
  [16, 0.5, 0.8],
  [26, 0.8, 1.1],
  [27, 1.1, 1.4],
  [17, 1.5, 2],
  [6, 2.1, 2.6],
  [8, 0.25, 0.45],
];
/** The weight is 0 because antiques are never found in iron boxes. */
export const antiqueTreasures: TreasureIdentificationItemRow[] = olds.map(([name, icon, level, , , desc], i) => {
  const fee = FEES[level - 1]!;
  const [least, most] = [Math.round(0.4 * fee), Math.round(1.4 * fee)];
  return {
    id: KIND + i,
    name,
    desc,
    itemId: THING + i,
    icon: `icon/${icon}`,
    weight: 0,
    priceRange: [least, most],
    levelWeight: worth.map(([weight], k) => [k + 1, weight]),
    advices: advicesByLevel,
    identifyPrices: worth.map(([, from, to]) => [Math.round(fee * from), Math.round(fee * to)]),
    identificationCost: lookCosts(least, most),
    markupRatio: BID,
  };
});

/** Six places for marks on each side, in design units from the middle of the picture: far enough apart for a thumb. */
const SIDE: readonly (readonly [x: number, y: number])[] = [
  [-84, 66],
  [80, 74],
  [0, 10],
  [-78, -58],
  [84, -50],
  [2, -92],
];
/** `BOTTOM`: places on a round bottom. `LYING`: places on the vase, which lies on its side with its bottom at the left. */
const BOTTOM = SIDE.map(([x, y]) => [Math.round(x * 0.94), Math.round(y * 0.94)] as const);
const LYING = {
  front: SIDE.map(([x, y]) => [Math.round(x * 0.86) + 24, Math.round(y * 0.86) - 4] as const),
  back: SIDE.map(([x, y]) => [Math.round(x * 0.86) - 50, Math.round(y * 0.9)] as const),
};
const posesOf = ({ bottom, wide = 1, high = 1 }: Look, icon: string): [number, number][] => {
  if (icon === 'porcelain-vase') return [...LYING.front, ...LYING.back].map(([x, y]) => [x, y]);
  const side = SIDE.map(([x, y]): [number, number] => [Math.round(x * wide), Math.round(y * high)]);
  return [...side, ...(bottom ? BOTTOM.map(([x, y]): [number, number] => [x, y]) : side.map(([x, y]): [number, number] => [-x, y]))];
};
const hasBack = (icon: string, { bottom }: Look): boolean => icon === 'porcelain-vase' || bottom !== undefined;
/** Icon and look of each thing, for the drawings in `art/games/antiques.ts`. */
export const antiqueLooks = olds.map(([, icon, , look]) => ({ icon, ...look }));

interface Mark {
  title: string;
  bGood: boolean;
  asks: [string, string];
  /** `good`, `bad`: answers of 白先生 when the mark is a good or a bad sign on this thing. `back`: the player's reply to them. */
  good: [string, string];
  bad: [string, string];
  back: [good: string, bad: string];
  /** Amount that mending the mark adds to the price: percent for type 1, 元 for type 2. */
  adds: [1 | 2, number];
}
/** Marks that can be seen on antiques, by the name of their drawing. */
export const MARKS = {
  seal: {
    title: '款识',
    bGood: true,
    asks: ['“永兴年制”。那年有永兴吗？', '底下这个章，谁盖的？'],
    good: ['有。就是路，还没……', '盖章的人手稳，心也……'],
    bad: ['章是老章。盖是昨天才……', '字没错。错的是那个……'],
    back: ['那我爷爷可能见过它。', '墨还没干，蹭我手上了。'],
    adds: [1, 60],
  },
  sheen: {
    title: '包浆',
    bGood: true,
    asks: ['这么亮，得摸多少年？', '它是不是比我洗得勤？'],
    good: ['三代人，天天摸。摸到后来，人都……', '手养出来的光，灯是照不……'],
    bad: ['亮是亮。就是有股……', '鞋也能这么亮，看你用什么……'],
    back: ['我也想被人这么惦记。', '……鞋油味。'],
    adds: [1, 20],
  },
  mend: {
    title: '金缮',
    bGood: true,
    asks: ['碎过？拿金子补的？', '这道金线，是花还是伤疤？'],
    good: ['摔它的人哭了三天。补它的人，用了……', '舍得拿金子补的，一定是……'],
    bad: ['是巧克力外头那种……', '补得很用心。补上去那块，是……'],
    back: ['有人舍不得它。', '难怪有点甜。'],
    adds: [1, 90],
  },
  poem: {
    title: '题诗',
    bGood: true,
    asks: ['这首诗写给谁的？', '怎么没有最后一句？'],
    good: ['写给一个没来的人。后来，他……', '高手都是写到一半，就……'],
    bad: ['前两句是诗。后两句，是洗衣……', '抄的。抄的人，还抄漏了……'],
    back: ['您跟他是亲戚吧。', '“不伤手”那句，写得挺好。'],
    adds: [1, 60],
  },
  gilt: {
    title: '描金',
    bGood: true,
    asks: ['这圈金边是真的？', '金子怎么少了一段？'],
    good: ['真的。当年一两金，换三亩……', '喝茶喝掉的。有钱人的胃……'],
    bad: ['黄是真黄。就是不……', '掉的那段，粘在我……'],
    back: ['那我轻点儿拿。', '您袖子上亮晶晶的。'],
    adds: [1, 30],
  },
  glaze: {
    title: '窑变',
    bGood: true,
    asks: ['这颜色是流下来的？', '这片云，是谁画的？'],
    good: ['火画的。人求不……', '一窑三百件，就这一件自己……'],
    bad: ['晾的时候，隔壁在刷……', '是云。也是上礼拜的菜……'],
    back: ['火画得比我好。', '番茄炒蛋那片云。'],
    adds: [1, 90],
  },
  pawn: {
    title: '当票',
    bGood: true,
    asks: ['怎么还贴着当票？', '它进过当铺？'],
    good: ['当了三回，赎了三回。你说他多……', '当铺看东西，比我还……'],
    bad: ['票是真的。是隔壁那件的……', '上头写着：破……'],
    back: ['那家人后来发财了吧。', '“破烂一件”。写得很客观。'],
    adds: [1, 40],
  },
  net: {
    title: '开片',
    bGood: true,
    asks: ['这些细纹，是裂了吗？', '它像我奶奶的手。'],
    good: ['自己开的。夜里叮一声，好像在……', '那就对了。一百年，才长得出……'],
    bad: ['暖气太足。前天夜里，它……', '不是开片。是开……'],
    back: ['它晚上也说一半？', '开裂。我替您说了。'],
    adds: [1, 140],
  },
  sign: {
    title: '画押',
    bGood: true,
    asks: ['谁在这儿画了个圈？', '这个签名，您认得？'],
    good: ['大师傅画的。他不识字，手艺却……', '他一辈子，只签过三……'],
    bad: ['认得。是送快……', '那天笔没水，试了……'],
    back: ['下回签名，我也画圈。', '“已签收”。'],
    adds: [1, 40],
  },
  oven: {
    title: '可用微波炉',
    bGood: false,
    asks: ['“可用微波炉”？', '古人热什么？'],
    good: ['烧过三遍窑，什么炉子都……', '写给后人看的。它真的……'],
    bad: ['那是后人……', '古人热心。后人热……'],
    back: ['那它比我耐热。', '后人也热饭？'],
    adds: [1, 60],
  },
  chip: {
    title: '磕口',
    bGood: false,
    asks: ['缺的那块呢？', '这儿磕过？'],
    good: ['缺口都磨圆了。缺得比你爷爷还……', '缺的那块，在省里的……'],
    bad: ['吃饭的时候，找过。没……', '我磕的。那天，电话……'],
    back: ['它们俩还写信吗？', '您不会是吃下去了吧。'],
    adds: [1, 40],
  },
  glue: {
    title: '胶印',
    bGood: false,
    asks: ['这一圈是胶水？', '它是拼起来的吗？'],
    good: ['鱼鳔熬的胶。会熬的人，都……', '老胶。新胶哪有这么……'],
    bad: ['粘得很牢。我的手，也……', '两件拼的。另一件是……'],
    back: ['闻着是有点像晚饭。', '难怪它走起来一瘸一拐。'],
    adds: [1, 30],
  },
  price: {
    title: '价签',
    bGood: false,
    asks: ['“九块九包邮”？', '价签忘撕了吧？'],
    good: ['你看那个“块”，说的是银……', '老铺子的价签。如今这张纸，比……'],
    bad: ['包邮。所以它来的时候，是……', '撕过。一撕，漆就……'],
    back: ['银元？！', '您还给了好评。'],
    adds: [2, 120],
  },
  duck: {
    title: '像鸭的龙',
    bGood: false,
    asks: ['这是龙，还是鸭子？', '龙怎么在吃面包？'],
    good: ['龙有九个儿子，这是不爱……', '那时候的龙，都还……'],
    bad: ['画的人属鸡。他说，差不……', '原来是龙。后来，颜料不……'],
    back: ['还小。长大就吓人了。', '它嘎了一声。'],
    adds: [1, 60],
  },
  code: {
    title: '二维码',
    bGood: false,
    asks: ['古代有二维码？', '这个方块能扫吗？'],
    good: ['是回字纹。巧就巧在，它……', '织锦上的老花样，看久了会……'],
    bad: ['扫过。是一家烤……', '能扫。扫完，我就成了会……'],
    back: ['看久了头晕。是真的。', '烤鱼几折？'],
    adds: [1, 30],
  },
  abroad: {
    title: '洋文',
    bGood: false,
    asks: ['这行洋文写的什么？', '底下怎么有英文？'],
    good: ['坐船出去一百年，又坐船……', '是个洋人写的。他说他舍不……'],
    bad: ['我查了字典。它说，它是塑……', '写的是：请勿放进洗……'],
    back: ['它比我走得远。', '……料？'],
    adds: [1, 40],
  },
  tea: {
    title: '茶渍',
    bGood: false,
    asks: ['这一圈黄的是什么？', '它泡过面？'],
    good: ['三十年的普洱，才养得出这样一……', '喝茶的人走了。茶印，还……'],
    bad: ['泡过。那天下雨，我又没带……', '红烧的。我记得，因为……'],
    back: ['那我不洗它。', '香吗？'],
    adds: [1, 20],
  },
  socket: {
    title: '插孔',
    bGood: false,
    asks: ['这儿怎么有个插孔？', '它……要充电？'],
    good: ['老油灯走线的孔。点上，满屋都……', '是气孔。没有它，当年早就……'],
    bad: ['冬天插上，它会……', '充满了，能唱生日……'],
    back: ['那我晚上试试。', '祝它生日快乐。'],
    adds: [1, 90],
  },
} as const satisfies Record<string, Mark>;

/** In five of six cases a mark is as good or bad as `bGood` says. Asking about a bad mark lowers the price by more than a good one raises it. */
export const antiqueFlaws: AntiqueFlawRow[] = Object.entries<Mark>(MARKS).map(([drawing, { title, bGood, asks, good, bad, back, adds }], i) => ({
  id: FLAW + i,
  title,
  icon: `game/antiques/mark-${drawing}`,
  bGood,
  bGoodRatio: bGood ? 0.84 : 0.16,
  priceRatioRange: [1, 6],
  priceRatioRange2: [-10, -2],
  askSay: asks,
  bossSay: good,
  bossSay2: bad,
  roleSay: back,
  incomeRange: [2, 8],
  repairAdd: adds,
}));

export const antiques: AntiqueItemRow[] = olds.map(([, icon, level, look, bossSay], i) => {
  const fee = FEES[level - 1]!;
  return {
    id: KIND + i,
    level,
    bossPriceRange: [Math.round(fee * 0.85), Math.round(fee * 1.15)],
    icon: `game/antiques/${icon}`,
    backIcon: hasBack(icon, look) ? `game/antiques/${icon}-back` : '',
    poses: posesOf(look, icon),
    bossSay,
    goodNum: [2, 5],
    ownFlawId: FLAW + Object.keys(MARKS).indexOf(look.own),
  };
});
