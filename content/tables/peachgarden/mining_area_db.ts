/*
 * Describes two mining areas, each with its own time limit, pair of dividing points and loading
 * id.
 */
import { rows } from '@/cfg';

export default rows('mining_area_db', 'common', [
  { id: 1, limitTime: 120, dividePos1: 'PeachGarden1A', dividePos2: 'PeachGarden1B', enterLodingId: 6 },
  { id: 2, limitTime: 150, dividePos1: 'PeachGarden2A', dividePos2: 'PeachGarden2B', enterLodingId: 7 },
]);
