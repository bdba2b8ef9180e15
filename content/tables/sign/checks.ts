/*
 * Checks that the days of signing in follow each other without a gap and that their gifts exist.
 */
import { checks } from '#content/checks';

export default checks({
  sign_7_db: {
    // Only kind 1 holds an item id. A buff such as [2, 704002002, 1] is left out of the items
    // given.
    gives: ({ normalRewards, adRewards }) => [normalRewards, adRewards].flatMap(([kind, what]) => (kind === 1 ? [what] : [])),
    // Day 1 has no day before it to look for. The second number is looked up among items or buffs,
    // depending on the kind.
    rule: ({ id, day, normalRewards, adRewards }, { row }) =>
      (id !== day && 'has another id than its day') ||
      (day > 1 && !row('sign_7_db', day - 1) && 'comes after a day that is missing') ||
      ([normalRewards, adRewards].some(([kind, what]) => !(kind === 1 ? row('item_template_db', what) : row('buff_db', what))) &&
        'gives something that is not there'),
  },
  sign_count_reward_7_db: {
    gives: ['rewards.0'],
    rule: ({ rewards: [itemId] }, { row }) => !row('item_template_db', itemId) && 'gives something that is not there',
  },
});
