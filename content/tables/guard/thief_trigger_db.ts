/*
 * Turns the city plan's routes that are marked for thief_trigger_db into trigger rows, each with a
 * single point and a disguise number.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

const DISGUISES = 3;

/**
 * Just the first point of a route is used, so each of these routes needs at least one. A missing
 * type becomes 0. Ids share a disguise in pairs and the disguises go round: ids 1 and 2 get 1, 3
 * and 4 get 2, 5 and 6 get 3, and id 7 gets ceil(3.5) - 1 = 3, 3 % 3 + 1 = 1 again. The formula
 * counts on ids from 1 up, as id 0 would give disguise 0.
 */
export default rows(
  'thief_trigger_db',
  'common',
  routes
    .filter(({ table }) => table === 'thief_trigger_db')
    .map(({ id, type = 0, points }) => ({ id, pathPoint: points[0]!, type, pretendId: ((Math.ceil(id / 2) - 1) % DISGUISES) + 1 })),
);
