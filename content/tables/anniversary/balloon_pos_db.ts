import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

const EVEN = [
  [1, 44],
  [4, 26],
  [5, 8],
  [6, 10],
  [7, 12],
] as const;

// Balloons float in pairs, so that one with a fuse may bring two gifts.
export default rows(
  'balloon_pos_db',
  'common',
  routes
    .filter(({ table }) => table === 'balloon_pos_db')
    .map(({ id, points: [pathPoint], height }) => ({
      id,
      pathPoint: pathPoint!,
      balloonHeight: height!,
      typeWeight: EVEN,
      oriRatio: 0.3,
      addRatio: 0.1,
      generateInterval: 120,
    })),
);
