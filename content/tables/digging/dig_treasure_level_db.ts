/*
 * Defines five levels whose weights add up to 100, so a weight reads as a percentage: level 5 has
 * 1.
 */
import { rows } from '@/cfg';

export default rows('dig_treasure_level_db', 'common', [
  { id: 1, weight: 50, lightColor: '#fff3dc' },
  { id: 2, weight: 30, lightColor: '#7fd06a' },
  { id: 3, weight: 14, lightColor: '#5fb4f0' },
  { id: 4, weight: 5, lightColor: '#c08af0' },
  { id: 5, weight: 1, lightColor: '#ffb03a' },
]);
