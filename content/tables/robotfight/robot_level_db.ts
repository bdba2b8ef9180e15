import { propNamed } from '#content/goods/robotProps';
import { rows } from '@/cfg';
import { DUMMY } from '@/game/robotfight/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const TOP = 30;
const FIRST = 733_001_000;

/** Values on level 1. A fight takes each robot about eight rounds, a minute in all. */
const bodies: readonly (readonly [robotId: number, hp: number, power: number, dodge: number, speed: number])[] = [
  [1, 375, 42, 3, 93],
  [2, 250, 35, 5, 95],
  [3, 290, 41, 4, 104],
  [4, 300, 41, 8, 100],
  [5, 332, 42, 4, 95],
  // The dummy hits back by falling onto its attacker, and never dodges.
  [DUMMY, 300, 48, 0, 108],
];

/** The prop that the player gets on every fifth level. */
const gifts: Record<number, number> = {
  5: propNamed('大黑伞'),
  10: propNamed('倒抽屉'),
  15: propNamed('灯球'),
  20: propNamed('躺平'),
  25: propNamed('叫人'),
  30: propNamed('一拳'),
};

/** Each level adds 8 % of the value on level 1. */
const grown = (value: number, level: number): number => Math.round(value * (1 + 0.08 * (level - 1)));

export default rows(
  'robot_level_db',
  'common',
  bodies.flatMap(([robotId, hp, power, dodge, speed], at) =>
    Array.from({ length: TOP }, (_, i) => {
      const level = i + 1;
      const gift = gifts[level];
      return {
        id: FIRST + 100 * at + level,
        robotId,
        level,
        hp: grown(hp, level),
        power: grown(power, level),
        dodge,
        speed,
        needExp: 40 * level,
        levelReward: gift ? ([gift, 1] as [number, number]) : ([ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD, 10 + 2 * level] as [number, number]),
      };
    }),
  ),
);
