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
    gives: ['adRewards[].0', 'normalRewards[].0'],
    rule: ({ normalRewards, adRewards }) => (normalRewards.length === 0 || adRewards.length === 0) && 'needs a prize on both sides; [0, 0] hides one',
  },
});
