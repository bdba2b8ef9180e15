/*
 * Checks fireworks and their secret orders. A rule returns a complaint as text, or something falsy
 * when the row is fine.
 */
import { checks } from '#content/checks';

/** Whether one secret order of fireworks contains another. The shorter one would always be complete first. */
const holds = (whole: readonly number[], part: readonly number[]): boolean => whole.some((_, from) => part.every((id, i) => whole[from + i] === id));

export default checks({
  inCode: { gives: [10000280], wants: [10000280] },
  year2024_fireworks_db: {
    gives: ['id'],
    wants: ['id'],
    rule: ({ emitTime, effTime, destroyTime, buyPriceOther, type }) => {
      // Type 3 is exempt, so it may cost nothing.
      if (type !== 3 && buyPriceOther <= 0) return 'it needs a price above 0';
      if (destroyTime < effTime) return 'it must not be gone before it bursts';
      // A trail may end at the very moment of the burst: with `effTime` 2, `[0, 2]` passes and
      // `[1, 2.5]` fails.
      return emitTime.some(([start, end]) => end <= start || end > effTime) && 'its trails must end before it bursts';
    },
  },
  year2024_fireworks_egg_db: {
    gives: ['id'],
    wants: ['ids[]'],
    id: 'year2024_fireworks_db',
    'ids[]': 'year2024_fireworks_db',
    rule: ({ id, ids }, content) => {
      if (ids.length < 2 || ids.length > 6) return 'an order has two to six fireworks, as the rack has tubes';
      // An unknown id gives `undefined`, which isn't 1 either, so it is refused too.
      if (ids.some((one) => content.row('year2024_fireworks_db', one)?.type !== 1)) return 'only what can be launched belongs into an order';
      // Skips the order itself, which would contain itself. Two equal orders are each reported.
      const other = content.rows('year2024_fireworks_egg_db').find((egg) => egg.id !== id && holds(ids, egg.ids));
      return other && `the order ${other.id} would always come before it`;
    },
  },
  year2024_fireworks_config_db: { gives: ['eggBigRewardIds[]'] },
});
