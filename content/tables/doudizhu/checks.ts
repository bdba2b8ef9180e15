import { checks } from '#content/checks';

export default checks({
  doudizhu_hopeless_db: {
    'farmerCards[]': 'poke_db',
    'landlordCards[]': 'poke_db',
    rule: ({ farmerCards, landlordCards }) => {
      const cards = [...farmerCards, ...landlordCards];
      return new Set(cards).size < cards.length && 'has a card that lies in both hands';
    },
  },
  doudizhu_war_order_level_db: {
    'normalRewards[].0': 'item_template_db',
    'adRewards[].0': 'item_template_db',
    rule: ({ normalRewards, adRewards }) => (normalRewards.length === 0 || adRewards.length === 0) && 'needs a prize on both sides; [0, 0] hides one',
  },
});
