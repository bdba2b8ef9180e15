/** A regular bidder of the auctions. */
interface Bidder {
  id: number;
  name: string;
  /** 元 in the purse: no higher bid is made. */
  purse: number;
  /** Factor on the chance of a bid: 1 is ordinary. */
  nerve: number;
  /** Chinese characters: the bidder loves every thing whose name contains one of them. */
  loves: string;
  /** Lines during the first three bids: about a loved thing, about a stone, and about anything else. */
  wants: Lines;
  stone: Lines;
  early: Lines;
  /** `dear`: lines from the third bid on. `out`: lines of a bidder who has given up. */
  dear: Lines;
  out: Lines;
}
type Lines = readonly string[];

export const bidders: readonly Bidder[] = [
  {
    ...{ id: 33, name: '老七', purse: 900, nerve: 0.8, loves: '表钥匙算盘灯' },
    wants: ['这个我以前有三个。', '它认得我，我不认它。'],
    stone: ['石头不骗人，人骗石头。', '我那间铺子，就是这么没的。'],
    early: ['先看，看又不要钱。', '第一口价，是试水温。', '牌子举高，腰包就低。'],
    dear: ['贵的不是它，是面子。', '再加，就是给别人看了。', '钱出门容易，回来没路费。'],
    out: ['我替你们心疼。', '这钱够开半间铺子。', '我开过铺子，劝你别。'],
  },
  {
    ...{ id: 35, name: '金富贵', purse: 90_000, nerve: 1.3, loves: '王冠金大套娃琴' },
    wants: ['这个热闹，摆家里有伴。', '买了它，你们来看吗？'],
    stone: ['切的时候，都来我家看！', '石头好，石头不走。'],
    early: ['别急，多坐一会儿嘛。', '人真多，真好。', '谁坐我旁边？'],
    dear: ['贵点好，贵了散得慢。', '我加价，你们别走。', '钱有的是，人没几个。'],
    out: ['让给你，你陪我喝茶。', '好，轮到我鼓掌了。', '输了，也有人说话。'],
  },
  {
    ...{ id: 47, name: '葛老爷子', purse: 3200, nerve: 1.15, loves: '算盘牌棋钱铜' },
    wants: ['留着，凑一对！', '这张我等半天了！'],
    stone: ['好石头，像张大王！', '摸一张，是块石头！'],
    early: ['过。', '先出小的！', '我看看手里几张。'],
    dear: ['管上！……我再想想。', '你这是对二？', '炸弹留着呢。'],
    out: ['要不起！', '要不起，真要不起！', '你们打，我看牌。'],
  },
  {
    ...{ id: 31, name: '鲁伯', purse: 2600, nerve: 0.95, loves: '罗盘船铃鱼瓶壶' },
    wants: ['这个得放在船上。', '我捞过它的表弟。'],
    stone: ['压舱正好，开了更好。', '水里的石头，比它老实。'],
    early: ['这话有三斤水分。', '起价嘛，先撇沫子。', '风还没起呢。'],
    dear: ['五斤水分，拧不干。', '再加就翻船了。', '这浪有点高。'],
    out: ['收网。', '鱼大了，网破了。', '十斤水分，听饱了。'],
  },
  {
    ...{ id: 44, name: '翟姨', purse: 1100, nerve: 1.05, loves: '镜信匣套娃相' },
    wants: ['我知道它原来是谁的！', '这里头有故事，一块钱。'],
    stone: ['里头有没有，我先不说。', '这石头，有人退过货！'],
    early: ['别停我这儿！', '我就挠个头。', '谁举的？我记一下。'],
    dear: ['加这么多，家里知道吗？', '这价，明天全街都知道。', '他家装修还欠着呢。'],
    out: ['我不买，我讲给人听。', '值了，够讲三天。', '谁买的？我先问一句。'],
  },
  {
    ...{ id: 13, name: '宋姐', purse: 3800, nerve: 0.95, loves: '钥匙钟灯瓶罐沙漏' },
    wants: ['放前台，正好。', '摆二楼，客人不走了。'],
    stone: ['开了空的，也能垫桌脚。', '这块压床单，不跑。'],
    early: ['举不举？不举也坐。', '先坐稳，再举手。', '这椅子比我那儿的硬。'],
    dear: ['这钱够住一个月了。', '再加，我得涨房价。', '三晚了……四晚了……'],
    out: ['不举了，坐着。', '让你了，回头来住。', '我还是买床单吧。'],
  },
  {
    ...{ id: 32, name: '托尼老师', purse: 2400, nerve: 1.2, loves: '镜剪梳冠花' },
    wants: ['相信我，它缺个发型。', '它衬我店里的灯。'],
    stone: ['相信我，切开有层次。', '这皮，得从侧面剪。'],
    early: ['我只是理一下刘海。', '相信我，会降的。', '这边再短一点……价。'],
    dear: ['相信我，这价有层次。', '再加就剪秃了。', '手别抖，手别抖。'],
    out: ['相信我，我不要了。', '剪到这儿，正好。', '我举手，是在比长短。'],
  },
  {
    ...{ id: 36, name: '洪经理', purse: 16_000, nerve: 1.1, loves: '石瓷罐琴球' },
    wants: ['这裂纹，就是窗景！', '采光好，通透！'],
    stone: ['外墙旧，里面精装！', '一石一户，南北通透！'],
    early: ['起步价，等于没价。', '现在上车，来得及。', '位置好，正对着我。'],
    dear: ['还会涨的，信我。', '贵？贵是一种视野。', '这叫升值空间。'],
    out: ['我看好，我不买。', '让客户先上车。', '资金……在装修。'],
  },
  {
    ...{ id: 34, name: '沈伯', purse: 45_000, nerve: 0.9, loves: '表琴冠瓶玉镜' },
    wants: ['书房里正缺这么一件。', '恕我直言，它很体面。'],
    stone: ['它比老爷话少，很好。', '恐怕它比地板结实。'],
    early: ['抱歉，是手套滑了。', '容我先向它问好。', '屋里似乎有只苍蝇。'],
    dear: ['很遗憾，预算着火了。', '恐怕又涨了，节哀。', '账房先生要晕倒了。'],
    out: ['恕不能奉陪。', '请容我体面地放下。', '老爷会理解的，大概。'],
  },
  {
    ...{ id: 45, name: '梅姐', purse: 8000, nerve: 0.9, loves: '玉镜花瓶漆' },
    wants: ['它的肩膀，我想捏捏。', '你也喜欢，我看出来了。'],
    stone: ['皮这么紧，里头有心事。', '石头也会累的。'],
    early: ['别绷着，肩膀先举了。', '那位手心出汗了。', '喘口气再举。'],
    dear: ['你心跳快了，他也快了。', '脖子硬的人，价都高。', '再加，晚上睡不着。'],
    out: ['放下，人就松了。', '我松手，你也松松。', '买完来找我，你腰疼。'],
  },
  {
    ...{ id: 29, name: '柴婶', purse: 1900, nerve: 1, loves: '铜铁铃锅钱' },
    wants: ['铜的！按斤也亏不了。', '回去一称，准有赚。'],
    stone: ['沉！沉就是好货。', '论斤我在行，石头也行。'],
    early: ['凑个整，好算。', '零头我给抹上去。', '这叫旧货？这叫存货。'],
    dear: ['又加？那再凑个整。', '论斤，才几块钱。', '一斤，顶一车纸壳。'],
    out: ['不要了，零头归你。', '老柴该骂我了。', '我回去收纸壳。'],
  },
  {
    ...{ id: 23, name: '白先生', purse: 24_000, nerve: 0.85, loves: '瓷瓶罐砚玉陶壶' },
    wants: ['这一件，倒是……', '当年我也有一只，后来……'],
    stone: ['这皮壳，看着像……', '灯下看石，最怕……'],
    early: ['东西嘛……', '不急，再……', '灯若是近一点……'],
    dear: ['这个价，就有点……', '若是真的，那……', '若是假的，那……'],
    out: ['算了，我还是……', '我那儿也有一件，不过……', '留给年轻人，毕竟……'],
  },
];

/** Chance that an ordinary bidder makes the next bid, by the number of bids so far. It falls quickly, so most auctions end after three or four. */
const BID_CHANCES = [0.5, 0.42, 0.33, 0.24, 0.15, 0.08, 0.05] as const;
/** Factors on the chance of a bid, for things without interest and for loved ones. */
const [PLAIN_FACTOR, LOVED_FACTOR] = [0.9, 1.35] as const;
const MOOD = { wants: 0, stone: 1, early: 2, dear: 3, out: 4 } as const;
type Mood = keyof typeof MOOD;
/** Number of bids on which bidders comment. They say nothing about later bids. */
const COMMENTED_BIDS = 9;
/** Empty lines for each spoken one, because most bidders say nothing most of the time. */
const SILENT_LINES = 2;

const SILENCE_ID = 1;
const wordId = (bidder: number, mood: Mood, line: number): number => 20 * (bidder + 1) + 4 * MOOD[mood] + line;
/** All lines of the bidders, and an empty one for silence. */
export const words = [
  { id: SILENCE_ID, content: '' },
  ...bidders.flatMap((bidder, i) =>
    (Object.keys(MOOD) as Mood[]).flatMap((mood) => bidder[mood].map((content, j) => ({ id: wordId(i, mood, j), content }))),
  ),
];

/** Returns the chances and lines of each bidder for a thing with this name. */
export function bidsFor(thing: string, bStone = false) {
  return bidders.map((bidder, i) => {
    const bLoved = [...bidder.loves].some((sign) => thing.includes(sign));
    const length = BID_CHANCES.length - (bLoved ? 0 : bidder.nerve > 1 ? 1 : 2);
    const moodAt = (count: number): Mood => {
      if (count >= length) return 'out';
      if (count >= 3) return 'dear';
      if (bStone && (bLoved || count === 0)) return 'stone';
      return bLoved ? 'wants' : 'early';
    };
    return {
      npcId: bidder.id,
      npcName: bidder.name,
      purse: bidder.purse,
      ratios: BID_CHANCES.slice(0, length).map((chance) => Math.round(100 * chance * bidder.nerve * (bLoved ? LOVED_FACTOR : PLAIN_FACTOR)) / 100),
      notAddWordIds: Array.from({ length: COMMENTED_BIDS }, (_, count) => {
        const mood = moodAt(count);
        const lines = bidder[mood].map((_line, j) => wordId(i, mood, j));
        return [...lines, ...Array.from({ length: SILENT_LINES * lines.length }, () => SILENCE_ID)];
      }),
    };
  });
}
