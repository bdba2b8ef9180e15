import { crops } from '#content/goods/crops';
import { farmTools } from '#content/goods/farmTools';
import { rows } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';

const LEVELS = 20;
const tool = (name: string): number => farmTools.find((one) => one.name === name)!.id;
/** By the level that has just been reached: seeds of what can be bought from now on, and something to try it with. */
const presents: Record<number, ItemAmount> = {
  2: [tool('农家肥'), 1],
  4: [tool('除虫喷壶'), 1],
  6: [tool('好锄头'), 1],
  7: [tool('大水壶'), 1],
  9: [tool('农家肥'), 2],
  12: [tool('超级肥'), 1],
  15: [tool('好锄头'), 1],
  18: [tool('超级肥'), 2],
  20: [tool('超级肥'), 3],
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
