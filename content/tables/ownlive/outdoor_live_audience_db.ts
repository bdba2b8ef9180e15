/*
 * Flattens the groups of names into one viewer per name, numbered across groups, so an inserted
 * name shifts all later ids.
 */
import { audience } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

export default rows(
  'outdoor_live_audience_db',
  'screens',
  audience.flatMap(([iconType, names]) => names.map((name) => ({ name, iconType }))).map((one, i) => ({ id: 728_016_001 + i, ...one })),
);
