/*
 * Numbers the areas from 1 in the plan's order, so reordering them changes their ids.
 */
import { areas } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'map_area_db',
  'common',
  areas.map(({ name, indoorPos, outdoorPos }, i) => ({ id: i + 1, areaName: name, indoorPos, outdoorPos })),
);
