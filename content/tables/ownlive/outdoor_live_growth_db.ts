/*
 * Builds the growth of fans and heat: row 1 with both factors at 1, then a row for each effect
 * under the effect's own id.
 */
import { effects } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

// An hour brings 12 fans on average, and 34 heat, the popularity of the stream.
const usual = { perFansGrowthTime: [8, 12], perHeatGrowthTime: [5, 9] } as const;
/**
 * Effects change the amounts, never the intervals. With fans 2 and heat 1, both amounts range from
 * 2 to 6.
 */
const growth = (fans: number, heat: number) => ({
  perFansGrowthTime: [...usual.perFansGrowthTime] as [number, number],
  perFansGrowthNum: [fans, 3 * fans] as [number, number],
  perHeatGrowthTime: [...usual.perHeatGrowthTime] as [number, number],
  perHeatGrowthNum: [2 * heat, 6 * heat] as [number, number],
});

export default rows('outdoor_live_growth_db', 'screens', [
  { id: 1, ...growth(1, 1) },
  ...effects.map(({ id, fans, heat }) => ({ id, ...growth(fans, heat) })),
]);
