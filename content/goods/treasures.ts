import type { ItemTemplateRow } from '@/game/bag/rows';
import type { TreasureIdentificationAdviceRow, TreasureIdentificationItemRow } from '@/game/salvage/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { goods } from './goods';

type Old = readonly [name: string, icon: string, least: number, most: number, weight: number, desc: string];

/** What people locked away and lost: 元 as long as nobody has looked closely. */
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

/** From worthless to splendid, and 6 for a good copy: how often, and its worth in parts of the first guess. */
const levels: readonly (readonly [weight: number, least: number, most: number])[] = [
  [26, 0.2, 0.5],
  [26, 0.5, 0.9],
  [20, 0.9, 1.3],
  [12, 1.6, 2.6],
  [4, 3.5, 6],
  [12, 0.2, 0.3],
];
/** What somebody who knows such things says before he is paid for it. */
const advices: readonly (readonly string[])[] = [
  ['这个嘛……重量是有的。', '老倒是老，老得有点……累了。'],
  ['看得出用过，用得很……实在。', '擦一擦，也许……也就是擦过了。'],
  ['嗯，手艺是规矩的。规矩里头……', '不算稀罕，但也不……'],
  ['哦？等等，灯拿近一点……', '这道纹，现在的人做不出……'],
  ['……（他把茶放下了。）', '你先别急着卖。你先坐……'],
  ['太好了。好得有点……太好了。', '新得很像旧的，旧得很像……'],
];
const ADVICE = 723002001;
export const treasureAdvices: TreasureIdentificationAdviceRow[] = advices.flat().map((content, i) => ({ id: ADVICE + i, content }));

export const treasures: TreasureIdentificationItemRow[] = olds.map(([name, icon, least, most, weight, desc], i) => ({
  id: i + 1,
  name,
  desc,
  itemId: idOf(i),
  icon: `icon/brown-${icon}`,
  weight,
  priceRange: [least, most],
  levelWeight: levels.map(([share], level) => [level + 1, share]),
  advices: advices.map((lines, level) => lines.map((_, j) => ADVICE + 2 * level + j)),
  identifyPrices: levels.map(([, from, to]) => [Math.round(least * from), Math.round(most * to)]),
}));
