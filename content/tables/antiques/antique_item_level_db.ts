import { rows } from '@/cfg';

// Cheap things are shown on most days. The best are shown only to a player who could pay for them.
export default rows('antique_item_level_db', 'common', [
  { id: 1, weight: 140, limitMoney: 0, titleIcon: 'game/antiques/title1' },
  { id: 2, weight: 44, limitMoney: 800, titleIcon: 'game/antiques/title2' },
  { id: 3, weight: 12, limitMoney: 2500, titleIcon: 'game/antiques/title3' },
  { id: 4, weight: 3, limitMoney: 7000, titleIcon: 'game/antiques/title4' },
  { id: 5, weight: 1, limitMoney: 18_000, titleIcon: 'game/antiques/title5' },
]);
