import { rows } from '@/cfg';

// Each range begins where the last one ends. Two thirds of the worth is a good price.
export default rows('antique_seal_db', 'common', [
  { id: 1, range: [-1, -0.33], icon: 'game/antiques/deal1' },
  { id: 2, range: [-0.33, -0.1], icon: 'game/antiques/deal2' },
  { id: 3, range: [-0.1, 0.1], icon: 'game/antiques/deal3' },
  { id: 4, range: [0.1, 0.5], icon: 'game/antiques/deal4' },
  { id: 5, range: [0.5, 1000], icon: 'game/antiques/deal5' },
]);
