import { relics } from '#content/goods/relics';
import { rows } from '@/cfg';

/** Museum points by the grade of the relic. A point is worth three 元. */
const PROFIT = { 1: 3, 2: 8, 3: 20, 4: 60 } as const;

export default rows(
  'museum_relic_db',
  'later',
  relics.map(({ id, name, drawn, grade, type, tells, weight }) => ({
    id,
    name,
    icon: `icon/relic-${drawn}`,
    desc: tells,
    relicQuality: grade,
    weight,
    donateProfit: PROFIT[grade],
    type,
  })),
);
