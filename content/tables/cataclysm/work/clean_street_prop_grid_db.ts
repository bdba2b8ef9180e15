/*
 * Lists five grid places and the level for each; two need only level 1.
 */
import { rows } from '@/cfg';

export default rows('clean_street_prop_grid_db', 'slot1', [
  { id: 1, unlockLevel: 1 },
  { id: 2, unlockLevel: 1 },
  { id: 3, unlockLevel: 3 },
  { id: 4, unlockLevel: 5 },
  { id: 5, unlockLevel: 8 },
]);
