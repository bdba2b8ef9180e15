/*
 * Flattens the sayings of each moment into one list, numbered in that order; a saying without a
 * face smiles.
 */
import { sayings } from '#content/goods/agronomist';
import { rows } from '@/cfg';
import type { FarmMoment, FarmSayingRow } from '@/game/farm/rows';

export default rows(
  'farm_saying_db',
  'later',
  (Object.keys(sayings) as FarmMoment[])
    .flatMap((moment) => sayings[moment].map(([says, face = 'smile']) => ({ moment, says, face })))
    .map((saying, i): FarmSayingRow => ({ id: i + 1, ...saying })),
);
