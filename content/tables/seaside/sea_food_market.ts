import { fish, priceOfFish } from '#content/goods/fish';
import { rows } from '@/cfg';

// The market doesn't ask for pond fish, so it pays only half for them.
const unwanted = ['锦鲤', '金鱼'];

export default rows('sea_food_market', 'common', [
  { id: 1, willBuyFishIds: fish.filter(([, name]) => !unwanted.includes(name)).map(([id]) => id), prices: priceOfFish },
]);
