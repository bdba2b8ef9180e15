/*
 * Turns each route that the city plan marks for this table into a parked driver, by pairing it
 * with an entry of `drivers`.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

// Drivers who park where it is forbidden.
const drivers: readonly (readonly [name: string, look: string, car: string])[] = [
  ['谭司机', 'p14', 'taxi'],
  ['陶师傅', 'customer3', 'car'],
  ['滕老板', 'customer8', 'mini'],
  ['谭小姐', 'p13', 'car'],
  ['陶科长', 'customer1', 'mini'],
  ['滕船长', 'customer5', 'taxi'],
  ['谭菜农', 'p10', 'car'],
  ['陶老师', 'customer9', 'mini'],
];

export default rows(
  'driven_car_npc_db',
  'common',
  routes
    .filter(({ table }) => table === 'driven_car_npc_db')
    .map(({ id, points }) => {
      // Route ids count from 1: route 3 takes `drivers[2]`, 滕老板 in a mini. An id above 8 finds no
      // driver and throws here, so a new route needs a new driver.
      const [name, spineId, car] = drivers[id - 1]!;
      return { id, name, spineId, carPrefab: `game/prefabs/traffic/${car}`, pathPoints: points.map((point): [string] => [point]) };
    }),
);
