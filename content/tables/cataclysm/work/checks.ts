import { checks } from '#content/checks';

/** Most 元 that a free thing may be worth, so that five of them don't replace a day's work. */
const MOST = 3.6;

export default checks({
  influence_goods_db: {
    gives: ['item.0'],
    rule: ({ item: [itemId, amount] }, content) => {
      const worth = (content.row('item_template_db', itemId)?.sellItemAmount ?? 0) * amount;
      return worth > MOST && `is sold for ${worth}`;
    },
  },
  cataclysm_subsidy_db: { gives: ['rewards[].0'] },
  clean_street_level_db: { gives: ['medalId'] },
  clean_street_prop_db: { wants: ['id'] },
  fishing_level_db: { gives: ['medalId'] },
  medal_db: { wants: ['id'] },
  move_brick_level_db: { gives: ['medalId'] },
  play_method_db: { 'rewards[]': 'item_template_db' },
  ranch_level_db: { gives: ['medalId'] },
  seed_synthesis_level_db: { gives: ['medalId'] },
  steel_level_db: { gives: ['medalId'] },
  wood_level_db: { gives: ['medalId'] },
});
