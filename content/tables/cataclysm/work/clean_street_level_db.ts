import { skillLevels } from '#content/goods/skillLevels';
import { rows } from '@/cfg';
import { play_method } from '@/zvframework/Const';

// Seconds of water in the tank, which grows with the level.
export default rows(
  'clean_street_level_db',
  'slot1',
  skillLevels(play_method.clean).map((row) => ({ ...row, maxWater: 55 + 3 * (row.level - 1) })),
);
