import { type Standing, stand } from '@/world/home/plans';
import { furniture_type } from '@/world/home/rows';

const { left, right } = furniture_type;
/** The cheapest furniture. The beds in order: the player, father, mother, and 小禾 by the window. */
const pieces: readonly Standing[] = [
  [104004025, 5, 3],
  [104004001, 11, 3],
  [104004001, 14, 3],
  [104004025, 7, 3],
  [104004009, 9, 5],
  [104004044, 13, 5],
  // Kitchen
  [104004038, 0, 5],
  [104004035, 3, 5],
  [104004041, 0, 4],
  [104004042, 0, 2],
  // A table with three seats
  [104004054, 3, 0],
  [104004004, 3, 1],
  [104004003, 2, 1, right],
  [104004003, 6, 1, left],
  [104004027, 4, 0],
  // Shoes by the door, and a corner for homework
  [104004036, 10, 0],
  [104004034, 13, 0],
  [104004027, 12, 0],
  [104004043, 15, 0],
  [104004047, 0, 0],
];
export const FLAT = 'rentedFlat';
export const rentedFurniture = (): Record<number, ReturnType<typeof stand>> => ({ 1: stand(FLAT, 1, pieces) });
