import { fish, priceOfFish } from '#content/goods/fish';
import { rows } from '@/cfg';

// Pond fish are somebody's old friends: he takes them, but not gladly.
const unwanted = ['锦鲤', '金鱼'];

export default rows('sea_food_market', 'common', [
  { id: 1, willBuyFishIds: fish.filter(([, name]) => !unwanted.includes(name)).map(([id]) => id), prices: priceOfFish },
]);
