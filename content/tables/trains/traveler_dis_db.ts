/*
 * Joins the seven places by lines with a length. From 1 to 4 it is 540 by way of 6, but 580 by way
 * of 3.
 */
import { rows } from '@/cfg';

export default rows('traveler_dis_db', 'common', [
  { id: 1, places: [1, 2], dis: 200 },
  { id: 2, places: [1, 3], dis: 260 },
  { id: 3, places: [1, 6], dis: 240 },
  { id: 4, places: [3, 4], dis: 320 },
  { id: 5, places: [6, 4], dis: 300 },
  { id: 6, places: [4, 5], dis: 280 },
  { id: 7, places: [5, 7], dis: 460 },
  { id: 8, places: [4, 7], dis: 420 },
]);
