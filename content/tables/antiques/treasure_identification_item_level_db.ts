/*
 * Lists the six levels of treasure. caughtRatio falls from 0.3 at level 1 to 0.01 at level 5, but
 * level 6, 仿的, has 1.
 */
import { rows } from '@/cfg';

export default rows('treasure_identification_item_level_db', 'common', [
  { id: 1, name: '凑数', icon: 'game/antiques/level1', caughtRatio: 0.3 },
  { id: 2, name: '将就', icon: 'game/antiques/level2', caughtRatio: 0.2 },
  { id: 3, name: '规矩', icon: 'game/antiques/level3', caughtRatio: 0.1 },
  { id: 4, name: '难得', icon: 'game/antiques/level4', caughtRatio: 0.02 },
  { id: 5, name: '传家', icon: 'game/antiques/level5', caughtRatio: 0.01 },
  { id: 6, name: '仿的', icon: 'game/antiques/level6', caughtRatio: 1 },
]);
