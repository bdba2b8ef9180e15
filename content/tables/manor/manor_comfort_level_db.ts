import { rows } from '@/cfg';

const EVERYTHING = 1_000_000;
/** Comfort at which each level begins, real hours for a house coin, coins that fit into the jar, and the icon. */
const levels = [
  [0, 2, 12, 'tent'],
  [20, 1.8, 16, 'hut'],
  [45, 1.6, 20, 'teapot'],
  [80, 1.4, 25, 'red-envelope'],
  [125, 1.2, 30, 'potted-plant'],
  [180, 1, 36, 'house'],
  [250, 0.9, 42, 'house-with-garden'],
  [340, 0.8, 48, 'houses'],
  [450, 0.6, 54, 'castle'],
  [600, 0.5, 60, 'rainbow'],
] as const;

export default rows(
  'manor_comfort_level_db',
  'common',
  levels.map(([least, manorCoinGenerateSpeed, manorCoinCeiling, icon], i) => ({
    id: i + 1,
    prosperousRange: [least, (levels[i + 1]?.[0] ?? EVERYTHING + 1) - 1] as const,
    manorCoinGenerateSpeed,
    manorCoinCeiling,
    icon: `icon/${icon}`,
  })),
);
