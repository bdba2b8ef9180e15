/*
 * Builds nine ordinary patterns and one star that wins every card.
 */
import { rows } from '@/cfg';

/**
 * The position gives the id, so append new names: one inserted earlier renumbers those after it.
 */
const names = ['baozi', 'radish', 'pumpkin', 'carp', 'lantern', 'teapot', 'moon', 'cat', 'mantou'] as const;

export default rows('lottery2_pattern_db', 'common', [
  ...names.map((name, i) => ({ id: i + 1, icon: `game/scratch/${name}`, goldIcon: `game/scratch/${name}Gold` })),
  { id: 9999, icon: 'game/scratch/star', goldIcon: 'game/scratch/star', bGetAll: 1 as const },
]);
