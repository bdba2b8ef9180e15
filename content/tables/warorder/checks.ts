/*
 * Checks that the tasks, levels and shop of the pass name things that exist.
 */
import { checks } from '#content/checks';

export default checks({
  the_war_order_task_db: { baseTaskId: 'base_task_db' },
  the_war_order_level_db: {
    gives: ['adRewards[].0', 'normalRewards[].0'],
    'extraAdReward[].0': 'item_template_db',
    // Levels are looked up by id, so the id has to equal the level before the gap check can work.
    // Level 0 has none before it.
    rule: ({ id, level }, { row }) =>
      (id !== level && 'has another id than its level') ||
      (level > 0 && !row('the_war_order_level_db', level - 1) && 'comes after a level that is missing'),
  },
  the_war_order_shop_db: { gives: ['rewardItemIds[].0'], wants: ['price.0'], 'ownItems[].0': 'item_template_db' },
});
