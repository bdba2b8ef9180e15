/*
 * Defines the mining hoe. Its id, name and price also stand in items.ts, so change them together.
 */
import { rows } from '@/cfg';

export default rows('farm_tool_db', 'common', [
  {
    id: 9301,
    name: '采矿锄',
    icon: 'icon/pick',
    price: 40,
    buyNeedLevel: 1,
    durability: 120,
    perDurability: 1,
    playAnim: 'gao_atk',
    walkAnim: 'gao_walk',
    idleAnim: 'gao_idle',
  },
]);
