/*
 * Supplies evening pictures for the left and right halves of the map while DARK==1 holds.
 */
import { rows } from '@/cfg';

export default rows('mini_map_db', 'common', [
  { id: 1, Condition: 'DARK==1', mapUrlLeft: 'game/_mapBg/mapSmall1/evening', mapUrlRight: 'game/_mapBg/mapSmall2/evening' },
]);
