/*
 * Makes the digging places from the routes in the city plan.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

/**
 * An empty list drops routes meant for other tables. The first point is the place, so a route
 * needs at least one, and a route without a type falls in area 0.
 */
export default rows(
  'dig_treasure_pos_db',
  'common',
  routes.flatMap(({ table, id, type = 0, points }) => (table === 'dig_treasure_pos_db' ? [{ id, areaId: type, pathPoint: points[0]! }] : [])),
);
