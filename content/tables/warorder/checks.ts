import { checks } from '#content/checks';

export default checks({
  the_war_order_task_db: { baseTaskId: 'base_task_db' },
  the_war_order_level_db: {
    'normalRewards[].0': 'item_template_db',
    'adRewards[].0': 'item_template_db',
    'extraAdReward[].0': 'item_template_db',
    rule: ({ id, level }, { row }) =>
      (id !== level && 'has another id than its level') ||
      (level > 0 && !row('the_war_order_level_db', level - 1) && 'comes after a level that is missing'),
  },
  the_war_order_shop_db: { 'rewardItemIds[].0': 'item_template_db', 'ownItems[].0': 'item_template_db' },
});
