import { rows } from '@/cfg';

/** Places to sleep: the name, and the strength that a night there gives back to the parents. */
const places = [
  ['好再来宾馆', 15],
  ['出租屋', 20],
  ['幸福公寓', 25],
  ['永兴小区', 30],
  ['清水园', 38],
  ['文友山庄', 45],
  ['七月的家', 0],
  ['家园', 38, 'manorBack'],
] as const;

export default rows(
  'live_type_db',
  'common',
  places.map(([name, recoverPower, door], i) => ({ id: i + 1, name, wayPoint: door ?? `liveType${i + 1}`, recoverPower })),
);
