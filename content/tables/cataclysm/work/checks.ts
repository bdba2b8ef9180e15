import { checks } from '#content/checks';

/** 元 that the dearest of the goods that are given away may bring: five of them are no day's work. */
const MOST = 3.6;

export default checks({
  influence_goods_db: {
    'item.0': 'item_template_db',
    rule: ({ item: [itemId, amount] }, content) => {
      const worth = (content.row('item_template_db', itemId)?.sellItemAmount ?? 0) * amount;
      return worth > MOST && `is sold for ${worth}`;
    },
  },
  cataclysm_subsidy_db: { 'rewards[].0': 'item_template_db' },
});
