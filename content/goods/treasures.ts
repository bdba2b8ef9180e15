import type { ItemTemplateRow } from '@/game/bag/rows';
import type { TreasureIdentificationAdviceRow, TreasureIdentificationItemRow } from '@/game/salvage/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { goods } from './goods';

type Old = readonly [name: string, icon: string, least: number, most: number, weight: number, desc: string];

/** Treasures from lost boxes. `least`, `most`: the first guess in 元, before anybody has examined them. */
const olds: readonly Old[] = [
  ['停了的怀表', 'watch', 16, 28, 14, '停在一个下午。表壳里刻着：别迟到，阿兰。'],
  ['铜铃', 'bell', 12, 20, 16, '摇一下，河对岸有条狗抬头。'],
  ['梅花镜', 'mirror', 12, 22, 15, '背面画着一枝梅花，正面画着你。'],
  ['旧相机', 'camera', 20, 34, 10, '还剩三张没拍。'],
  ['描金套娃', 'nesting-dolls', 14, 24, 14, '打开四个，第五个里面是一颗扣子。'],
  ['算盘', 'abacus', 12, 20, 14, '少了一颗珠子，所以从来没对过账。'],
  ['船长的罗盘', 'compass', 16, 26, 12, '指着家的方向。谁的家，不知道。'],
  ['沙漏', 'hourglass-done', 14, 22, 13, '漏完正好煮一个鸡蛋。'],
  ['陶罐', 'amphora', 22, 40, 8, '口沿缺了一块，缺得很好看。'],
  ['断弦提琴', 'violin', 28, 48, 5, '琴箱里有张纸条：“明天再练。”'],
  ['老钥匙', 'old-key', 12, 18, 16, '配得上它的门，可能已经没有了。'],
  ['一袋铜钱', 'coin', 24, 42, 7, '不能花，但是响。'],
  ['水晶球', 'crystal-ball', 20, 36, 8, '里面是倒过来的永兴。'],
  ['小王冠', 'crown', 36, 60, 3, '演戏用的？戴上的人都说不像是演戏用的。'],
];
const idOf = (i: number): number => 123002001 + i;

export const treasureThings: ItemTemplateRow[] = goods(
  'keepsake',
  '铁盒',
  olds.map(([name, icon, , , , desc], i) => [idOf(i), name, `brown-${icon}`, 0, desc, { flag: Item.ITEM_FLAG_TREASURE_IDENTIFICATION }]),
);

/** Qualities, from 1 (worthless) to 5 (splendid), and 6 for a good copy: weight in the draw, and the worth as parts of the first guess. */
const levels: readonly (readonly [weight: number, least: number, most: number])[] = [
  [26, 0.2, 0.5],
  [26, 0.5, 0.9],
  [20, 0.9, 1.3],
  [12, 1.6, 2.6],
  [4, 3.5, 6],
  [12, 0.2, 0.3],
];
/** Words of 七月 at the first look, before she is paid for examining the thing, by quality. */
const advices: readonly (readonly string[])[] = [
  ['第一眼，旧。第二眼，还是只有旧。', '它没骗你，它只是没什么可说的。'],
  ['用它的人很省，你看这儿磨的。', '过日子的东西。日子过得还行。'],
  ['手很稳。做它的人，那天没吵架。', '挑不出错。你让我再挑挑。'],
  ['等一下，灯给我。', '这一刀，现在没人舍得花时间刻了。'],
  ['……你先坐。别抱着它坐。', '我去洗个手，回来再碰它。'],
  ['太好了。好得像背过答案。', '旧得很听话。真的旧，没这么听话。'],
];
const ADVICE = 723002001;
export const treasureAdvices: TreasureIdentificationAdviceRow[] = advices.flat().map((content, i) => ({ id: ADVICE + i, content }));

export const advicesByLevel = advices.map((lines, level) => lines.map((_, j) => ADVICE + 2 * level + j));
/** Returns the 元 for examining a thing: a twentieth of the first guess. */
export const lookCosts = (least: number, most: number): number => Math.max(1, Math.round((least + most) / 40));
/** Part of the first price that each bid adds at an auction. */
export const BID = 0.08;

export const treasures: TreasureIdentificationItemRow[] = olds.map(([name, icon, least, most, weight, desc], i) => ({
  id: i + 1,
  name,
  desc,
  itemId: idOf(i),
  icon: `icon/brown-${icon}`,
  weight,
  priceRange: [least, most],
  levelWeight: levels.map(([share], level) => [level + 1, share]),
  advices: advicesByLevel,
  identifyPrices: levels.map(([, from, to]) => [Math.round(least * from), Math.round(most * to)]),
  identificationCost: lookCosts(least, most),
  markupRatio: BID,
}));
