import { crops } from '#content/goods/crops';
import { toolOf } from '#content/goods/farmTools';
import { rows } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';

const LEVELS = 20;
/** Gifts by the level that was reached: seeds of a crop that is sold from now on, or a tool. */
const presents: Record<number, ItemAmount> = {
  2: [toolOf('农家肥'), 1],
  4: [toolOf('除虫喷壶'), 1],
  6: [toolOf('好锄头'), 1],
  7: [toolOf('大水壶'), 1],
  9: [toolOf('农家肥'), 2],
  12: [toolOf('超级肥'), 1],
  15: [toolOf('好锄头'), 1],
  18: [toolOf('超级肥'), 2],
  20: [toolOf('超级肥'), 3],
};

export default rows(
  'farm_level_db',
  'common',
  Array.from({ length: LEVELS }, (_, i) => {
    const next = i + 2;
    return {
      id: i + 1,
      upgradeNeedExp: Math.round(6 * (i + 1) ** 1.4) * 10,
      rewards: [
        ...crops.filter(({ level }) => level === next).map(({ seedId }): ItemAmount => [seedId, 3]),
        ...(presents[next] ? [presents[next]] : []),
      ],
    };
  }),
);
