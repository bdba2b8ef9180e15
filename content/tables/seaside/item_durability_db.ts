import { ROD } from '#content/goods/fish';
import { rows } from '@/cfg';

export default rows('item_durability_db', 'common', [
  { id: ROD.bamboo, durability: 40 },
  { id: ROD.glass, durability: 80 },
  { id: ROD.carbon, durability: 150 },
]);
