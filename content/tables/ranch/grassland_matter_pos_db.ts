/*
 * Turns routes marked for this table into positions, taking just their first point.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'grassland_matter_pos_db',
  'common',
  routes.flatMap(({ table, id, points }) => (table === 'grassland_matter_pos_db' ? [{ id: Number(id), pathPoint: points[0]! }] : [])),
);
