/*
 * Gives ore levels 1 to 6 their `hp`, from 30 to 84.
 */
import { rows } from '@/cfg';

export default rows(
  'peach_garden_ore_level_db',
  'common',
  [30, 40, 50, 60, 72, 84].map((hp, i) => ({ id: i + 1, hp })),
);
