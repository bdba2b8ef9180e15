/*
 * Lists the three grassland tools. Their ids must also exist in item_durability_db, as the ranch
 * checks demand.
 */
import { rows } from '@/cfg';

export default rows('ranch_tool_db', 'common', [
  { id: 10_002_540, price: 30, icon: 'icon/insect-net', perDurability: 10 },
  { id: 10_002_541, price: 30, icon: 'icon/green-shovel', perDurability: 10 },
  { id: 10_002_542, price: 30, icon: 'icon/watering-can', perDurability: 10 },
]);
