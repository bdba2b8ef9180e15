import { skillLevels } from '#content/goods/skillLevels';
import { rows } from '@/cfg';
import { play_method } from '@/zvframework/Const';

// `maxWater`: seconds for which the truck can spray before its tank is empty. It grows with the player's level.
export default rows(
  'clean_street_level_db',
  'slot1',
  skillLevels(play_method.clean).map((row) => ({ ...row, maxWater: 55 + 3 * (row.level - 1) })),
);
