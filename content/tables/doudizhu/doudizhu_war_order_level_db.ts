import { rows } from '@/cfg';
import type { DoudizhuWarOrderLevelRow } from '@/game/doudizhu/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = 2;
const POINTS = ItemConst.ITEM_ID_LOYALTY;
const NOTHING = [0, 0] as const;
type Gift = readonly [itemId: number, amount: number];

// Levels of the washing line, on which 葛老爷子 hangs the prizes for won card games: wins for the next level, the free prize, and the prize for a video.
// A level brings as much as half an hour of work, and every fifth one something to keep; a video adds twenty minutes. A player who wins all four
// endings of each day is through in four weeks.
const line: readonly (readonly [needExp: number, normal: Gift, ad: Gift])[] = [
  [2, NOTHING, NOTHING],
  [2, [104001010, 4], [104001304, 2]], // 茶叶蛋, 花生米
  [3, [104001304, 3], [POINTS, 8]],
  [3, [GOLD, 10], [104001207, 2]], // 糖炒栗子
  [4, [104001207, 2], [POINTS, 8]],
  [4, [104002209, 1], [104001401, 3]], // 折扇, 桃酥
  [4, [104001014, 1], [POINTS, 8]], // 汤面
  [5, [GOLD, 12], [104001010, 5]],
  [5, [104001402, 3], [POINTS, 9]], // 绿豆糕
  [5, [104002112, 3], [104001008, 3]], // 骰子, 烤红薯
  [5, [104003115, 1], [POINTS, 9]], // 保温杯
  [6, [104001008, 4], [104001304, 3]],
  [6, [GOLD, 12], [POINTS, 9]],
  [6, [104001016, 1], [104001204, 2]], // 盒饭, 羊肉串
  [6, [104001401, 4], [POINTS, 10]],
  [7, [104002202, 1], [104001014, 1]], // 毛线手套
  [7, [104001204, 3], [POINTS, 10]],
  [7, [GOLD, 15], [104001402, 2]],
  [8, [104002111, 1], [POINTS, 10]], // 跳棋
  [8, [104001014, 2], [104001207, 2]],
  [8, [104003117, 1], [POINTS, 12]], // 收音机
];

export default rows(
  'doudizhu_war_order_level_db',
  'common',
  line.map(
    ([needExp, [itemId, amount], [adItemId, adAmount]], level): DoudizhuWarOrderLevelRow => ({
      id: level,
      level,
      needExp,
      normalRewards: [[itemId, amount]],
      adRewards: [[adItemId, adAmount]],
    }),
  ),
);
