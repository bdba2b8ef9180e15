/*
 * Takes `drawn` out of each lump and derives both picture paths from it.
 */
import { lumps } from '#content/goods/relics';
import { rows } from '@/cfg';

export default rows(
  'museum_unknown_relic_db',
  'common',
  lumps.map(({ drawn, ...row }) => ({ ...row, icon: `icon/relic-${drawn}`, bigIcon: `game/museum/${drawn}`, bExcludeOwn: true })),
);
