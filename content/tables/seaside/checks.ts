/*
 * Declares how the seaside tables refer to each other, and adds two rules of balance. One makes
 * sure that something bites in the fishing waters at each open hour, the other keeps the worth of
 * a mussel's pearls a little below its price. Both work from rows of other tables, so a change to
 * a fish, a pool or the price of a pearl can make a water or a mussel fail.
 */
import { checks } from '#content/checks';

/** Hours in which the player can fish. */
const open = Array.from({ length: 15 }, (_, i) => 7 + i);

export default checks({
  fish_db: { wants: ['id'] },
  fish_bait_db: { wants: ['id'] },
  finshing_rod_db: { wants: ['id'], id: 'item_durability_db' },
  fish_pool_db: { gives: ['fishId'], fishId: 'fish_db' },
  fishing_waters_db: {
    unlockStoryId: 'story_db',
    lockStoryId: 'story_db',
    rule: ({ fishPoolId }, { rows, row }) => {
      // A pool entry whose fish doesn't exist gives an empty list, which flatMap drops.
      const fish = rows('fish_pool_db').flatMap(({ pool, fishId }) => (pool === fishPoolId ? (row('fish_db', fishId) ?? []) : []));
      // Counts only fish of strength 1, the strength of the bamboo rod, so that a beginner isn't
      // left without a bite. Both ends of a range belong to it, and a range can't pass midnight:
      // from 20 to 4 would fit no hour, so it has to be given as two.
      const bites = (day: number, hour: number) =>
        fish.some(
          ({ bFish, strength, dayOfYears: [first, last], hoursOfDay }) =>
            bFish && strength === 1 && first <= day && day <= last && hoursOfDay.some(([from, to]) => from <= hour && hour <= to),
        );
      // Five days spread over the year, with its first and last, stand for the seasons; one day
      // without a bite is enough to report the hour.
      const empty = open.find((hour) => [1, 90, 180, 270, 365].some((day) => !bites(day, hour)));
      return empty !== undefined && `nothing bites at ${empty}:00 on some days`;
    },
  },
  mussel_db: {
    gives: ['blessingItem', 'id', 'itemWeight[].0'],
    wants: ['id'],
    'itemWeight[].0': 'mussel_item_db',
    blessingItem: 'mussel_item_db',
    // On average, a mussel's pearls must be worth a little less than the mussel costs, including the rare pearl that is guaranteed after some
    // mussels.
    rule: ({ priceRange, numWeight, itemWeight, blessingItem = 0, needBlessingValue }, { row }) => {
      // Mean by weight: [[1, 3], [2, 1]] gives (3 + 2) / 4 = 1.25.
      const mean = (list: readonly (readonly [number, number])[]) =>
        list.reduce((sum, [value, weight]) => sum + value * weight, 0) / list.reduce((sum, [, weight]) => sum + weight, 0);
      const worth = (id: number) => row('mussel_item_db', id)?.sellPrice ?? 0;
      const pearl = mean(itemWeight.map(([id, weight]) => [worth(id), weight]));
      // The guaranteed pearl takes the place of an ordinary one, so only its extra worth counts,
      // spread over the mussels that it takes: 100 instead of 10, with needBlessingValue 9, adds
      // 90 / 10 = 9 to each.
      const certain = blessingItem ? (worth(blessingItem) - pearl) / (needBlessingValue + 1) : 0;
      // Compares with the middle of the price range: 1.25 pearls worth 10 each, plus 1 for the
      // guaranteed one, at a price of 14 to 16 give 13.5 / 15 = 0.9, which passes.
      const part = (mean(numWeight) * pearl + certain) / ((priceRange[0] + priceRange[1]) / 2);
      return Number.isFinite(part) && (part < 0.86 || part > 0.98) && `holds ${part.toFixed(2)} of its price`;
    },
  },
  pearl_compose_item_db: {
    gives: ['failItems[]', 'id', 'superSuccessItems[]'],
    wants: ['needItems[].0'],
    'needItems[].0': 'mussel_item_db',
    'failItems.0': 'item_template_db',
    'superSuccessItems.0': 'item_template_db',
  },
  mussel_item_db: { wants: ['id'] },
  mussel_task_item_db: { gives: ['itemId'], musselId: 'mussel_db', taskId: 'base_task_db', itemId: 'mussel_item_db' },
  go_sea_area_db: { 'creatureWeights[].0': 'go_sea_creature_db' },
  go_sea_reward_db: { gives: ['reward.0'] },
  sea_food_market: { wants: ['willBuyFishIds[]'], 'willBuyFishIds[]': 'fish_db' },
  go_sea_base_config_db: { gives: ['greatRewardId'] },
  go_sea_creature_db: { gives: ['id'], wants: ['id'] },
});
